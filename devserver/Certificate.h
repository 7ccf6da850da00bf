#pragma once

#include <openssl/evp.h>
#include <openssl/pem.h>
#include <openssl/rand.h>
#include <openssl/x509v3.h>

#include <filesystem>
#include <memory>
#include <string>

// The certificates of a server for playing and testing: an authority of its own, and the server's certificate, signed
// by it and bearing the name that clients expect.
//
//     authority.pem   what the client is given to trust
//     server.pem, server.key   what the server shows and proves
namespace certificate {
using Key = std::unique_ptr<EVP_PKEY, void (*)(EVP_PKEY *)>;
using Paper = std::unique_ptr<X509, void (*)(X509 *)>;

inline void extend(X509 *paper, X509 *issuer, int kind, const std::string &value)
{
	X509V3_CTX context;
	X509V3_set_ctx(&context, issuer, paper, nullptr, nullptr, 0);
	X509_EXTENSION *extension = X509V3_EXT_conf_nid(nullptr, &context, kind, value.c_str());
	X509_add_ext(paper, extension, -1);
	X509_EXTENSION_free(extension);
}

// A certificate for `key` that is good for ten years; without an issuer it is an authority and signs itself.
inline Paper write(const std::string &name, EVP_PKEY *key, X509 *issuer, EVP_PKEY *issuerKey)
{
	Paper paper(X509_new(), X509_free);
	X509_set_version(paper.get(), 2);
	int64_t number = 0;
	RAND_bytes(reinterpret_cast<unsigned char *>(&number), 7);
	ASN1_INTEGER_set_int64(X509_get_serialNumber(paper.get()), number);
	X509_gmtime_adj(X509_getm_notBefore(paper.get()), -24 * 3600);
	X509_gmtime_adj(X509_getm_notAfter(paper.get()), 3650L * 24 * 3600);
	X509_set_pubkey(paper.get(), key);
	X509_NAME_add_entry_by_txt(X509_get_subject_name(paper.get()), "CN", MBSTRING_UTF8,
							   reinterpret_cast<const unsigned char *>(name.c_str()), -1, -1, 0);
	X509_set_issuer_name(paper.get(), X509_get_subject_name(issuer ? issuer : paper.get()));
	if (issuer) {
		extend(paper.get(), issuer, NID_subject_alt_name, "DNS:" + name);
	} else {
		extend(paper.get(), paper.get(), NID_basic_constraints, "critical,CA:TRUE");
		extend(paper.get(), paper.get(), NID_key_usage, "critical,keyCertSign");
	}
	X509_sign(paper.get(), issuerKey, EVP_sha256());
	return paper;
}

inline void save(const std::string &path, auto writeInto)
{
	std::unique_ptr<BIO, int (*)(BIO *)> file(BIO_new_file(path.c_str(), "w"), BIO_free);
	if (file)
		writeInto(file.get());
}

// Makes the three files in `folder`, unless they are there already.
inline void make(const std::string &folder, const std::string &serverName)
{
	namespace fs = std::filesystem;
	if (fs::exists(folder + "/server.key"))
		return;
	fs::create_directories(folder);
	Key authorityKey(EVP_EC_gen("P-256"), EVP_PKEY_free), serverKey(EVP_EC_gen("P-256"), EVP_PKEY_free);
	Paper authority = write("devserver authority", authorityKey.get(), nullptr, authorityKey.get());
	Paper server = write(serverName, serverKey.get(), authority.get(), authorityKey.get());
	save(folder + "/authority.pem", [&](BIO *file) { PEM_write_bio_X509(file, authority.get()); });
	save(folder + "/server.pem", [&](BIO *file) { PEM_write_bio_X509(file, server.get()); });
	save(folder + "/server.key.new",
		 [&](BIO *file) { PEM_write_bio_PrivateKey(file, serverKey.get(), nullptr, nullptr, 0, nullptr, nullptr); });
	fs::permissions(folder + "/server.key.new", fs::perms::owner_read | fs::perms::owner_write);
	fs::rename(folder + "/server.key.new", folder + "/server.key");
}
}
