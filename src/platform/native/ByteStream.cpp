#include "platform/native/ByteStream.h"

#include "platform/base/Text.h"

int ByteReader::i() { return int32_t(number(4)); }

int ByteReader::h() { return int16_t(number(2)); }

int ByteReader::b() { return int(number(1)); }

std::string ByteReader::s()
{
	int length = count();
	std::string text = bytes.substr(position, length);
	position += length;
	return toUtf8(std::move(text));
}

uint32_t ByteReader::number(size_t width)
{
	if (left() < width)
		fail();
	if (failed)
		return 0;
	uint32_t value = 0;
	for (size_t k = 0; k < width; k++)
		value |= uint32_t(uint8_t(bytes[position++])) << 8 * k;
	return value;
}

int ByteReader::checked(int count)
{
	if (count < 0 || size_t(count) > left())
		fail();
	return failed ? 0 : count;
}

ByteWriter &ByteWriter::s(std::string_view text)
{
	i(int64_t(text.size()));
	bytes += text;
	return *this;
}

ByteWriter &ByteWriter::number(int64_t value, int width)
{
	for (int k = 0; k < width; k++)
		bytes += char(uint64_t(value) >> 8 * k);
	return *this;
}
