#include "platform/native/SealedText.h"

#include "platform/native/Files.h"

#include <openssl/evp.h>
#include <openssl/rand.h>

#include <memory>
#include <stdexcept>

namespace {
const std::string mark = "sealed1:";
constexpr size_t keySize = 32, nonceSize = 12, tagSize = 16;

std::string randomBytes(size_t count)
{
	std::string bytes(count, '\0');
	if (RAND_bytes(reinterpret_cast<unsigned char *>(bytes.data()), int(count)) != 1)
		throw std::runtime_error("no random numbers to be had");
	return bytes;
}

// The installation's key, made when it is first needed.
std::string key()
{
	std::string path = VogFileUtils::getWritablePath() + "key";
	auto stored = VogFileUtils::loadOutputstreamToFile(path);
	std::string bytes;
	while (stored && stored->left() > 0)
		bytes += char(stored->b());
	if (bytes.size() != keySize) {
		bytes = randomBytes(keySize);
		VogFileUtils::saveOutputstreamToFile(path, {bytes});
	}
	return bytes;
}

const unsigned char *raw(const std::string &bytes) { return reinterpret_cast<const unsigned char *>(bytes.data()); }
unsigned char *raw(std::string &bytes) { return reinterpret_cast<unsigned char *>(bytes.data()); }

using Cipher = std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX *)>;

std::string toHex(const std::string &bytes)
{
	std::string text;
	for (unsigned char byte : bytes) {
		text += "0123456789abcdef"[byte >> 4];
		text += "0123456789abcdef"[byte & 15];
	}
	return text;
}

std::string fromHex(std::string_view text)
{
	std::string bytes;
	for (size_t k = 0; k + 1 < text.size(); k += 2)
		bytes += char(std::strtol(std::string(text.substr(k, 2)).c_str(), nullptr, 16));
	return bytes;
}
}

std::string sealText(const std::string &text)
{
	std::string nonce = randomBytes(nonceSize), hidden(text.size(), '\0'), tag(tagSize, '\0');
	Cipher cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
	int length = 0;
	bool done = EVP_EncryptInit_ex(cipher.get(), EVP_aes_256_gcm(), nullptr, raw(key()), raw(nonce)) == 1 &&
				EVP_EncryptUpdate(cipher.get(), raw(hidden), &length, raw(text), int(text.size())) == 1 &&
				EVP_EncryptFinal_ex(cipher.get(), raw(tag), &length) == 1 &&
				EVP_CIPHER_CTX_ctrl(cipher.get(), EVP_CTRL_GCM_GET_TAG, tagSize, raw(tag)) == 1;
	return done ? mark + toHex(nonce + tag + hidden) : "";
}

std::optional<std::string> unsealText(const std::string &sealed)
{
	if (!sealed.starts_with(mark))
		return sealed;
	std::string bytes = fromHex(std::string_view(sealed).substr(mark.size()));
	if (bytes.size() < nonceSize + tagSize)
		return {};
	std::string nonce = bytes.substr(0, nonceSize), tag = bytes.substr(nonceSize, tagSize);
	std::string hidden = bytes.substr(nonceSize + tagSize), text(hidden.size(), '\0'), rest(tagSize, '\0');
	Cipher cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
	int length = 0;
	bool done = EVP_DecryptInit_ex(cipher.get(), EVP_aes_256_gcm(), nullptr, raw(key()), raw(nonce)) == 1 &&
				EVP_DecryptUpdate(cipher.get(), raw(text), &length, raw(hidden), int(hidden.size())) == 1 &&
				EVP_CIPHER_CTX_ctrl(cipher.get(), EVP_CTRL_GCM_SET_TAG, tagSize, raw(tag)) == 1 &&
				EVP_DecryptFinal_ex(cipher.get(), raw(rest), &length) == 1;
	return done ? std::optional(text) : std::nullopt;
}
