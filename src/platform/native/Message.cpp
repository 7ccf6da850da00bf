#include "platform/native/Message.h"

#include "platform/native/ByteStream.h"

std::string Message::packed() const { return ByteWriter().i(int64_t(body.size())).i(type).i(command).bytes + body; }

std::optional<size_t> Message::readHead(const std::string &head)
{
	ByteReader in(head);
	int length = in.i();
	type = in.i();
	command = in.i();
	if (!in.ok() || length < 0 || size_t(length) > longestBody)
		return {};
	return length;
}
