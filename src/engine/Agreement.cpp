/*
 * Reads and writes a counted list of typed values and looks up single entries. The count travels
 * first, then each entry's type followed by its value.
 */
#include "engine/Agreement.h"

int Agreement::getInt(int place) const
{
	// Place 1 is entries[0], so 0 and below are out of range as well.
	if (place < 1 || place > int(entries.size()))
		return 0;
	auto value = std::get_if<int>(&entries[place - 1].value);
	return value ? *value : 0;
}

std::string Agreement::getString(int place) const
{
	if (place < 1 || place > int(entries.size()))
		return "";
	auto value = std::get_if<std::string>(&entries[place - 1].value);
	return value ? *value : "";
}

Agreement readAgreement(ByteReader &in)
{
	Agreement agreement;
	agreement.entries = in.list(in.i(), [](ByteReader &in) {
		// For an unknown type nothing more is read, so the next entry must begin right behind it.
		Agreement::Entry entry{in.b(), {}};
		if (entry.type == Agreement::intType)
			entry.value = in.i();
		else if (entry.type == Agreement::stringType)
			entry.value = in.s();
		return entry;
	});
	return agreement;
}

void writeAgreement(ByteWriter &out, const Agreement &agreement)
{
	out.i(agreement.entries.size());
	for (const Agreement::Entry &entry : agreement.entries) {
		out.b(entry.type);
		// The value held decides what follows; an entry of unknown type goes out as its type
		// alone.
		if (auto number = std::get_if<int>(&entry.value))
			out.i(*number);
		else if (auto text = std::get_if<std::string>(&entry.value))
			out.s(*text);
	}
}
