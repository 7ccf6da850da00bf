/*
 * Keeps the newest battles in the world's own store and shows one again by its number.
 * `keepReport` turns the bytes of the waves into letters; `replay` turns them back, then sends the
 * waves and after them the field.
 */
#include "Reports.h"

using namespace devserver;

// A battle as it was sent. Texts in a kept file are UTF-8, so its bytes are written as letters from A to P.
struct Report
{
	int id = 0, kind = 0, map = 0;
	std::string own, other;
	// Goes in step with `waves`: won[k] belongs to waves[k].
	std::vector<bool> won;
	std::vector<std::string> waves;

	KEPT(Report, id, kind, map, own, other, won, waves)
};

struct Reports
{
	int lastId = 0;
	std::vector<Report> latest;

	KEPT(Reports, lastId, latest)
};

// Two letters for each byte, the high half first: 0x4F becomes EP.
static std::string lettersOf(const std::string &bytes)
{
	std::string letters;
	// Unsigned, since a negative byte would give letters outside A to P.
	for (unsigned char byte : bytes)
		letters += {char('A' + byte / 16), char('A' + byte % 16)};
	return letters;
}

static std::string bytesOf(const std::string &letters)
{
	std::string bytes;
	// Takes pairs; a single letter at the end is passed over.
	for (size_t k = 0; k + 1 < letters.size(); k += 2)
		bytes += char((letters[k] - 'A') * 16 + letters[k + 1] - 'A');
	return bytes;
}

int devserver::keepReport(World &world, const Battle &battle, const FieldOfBattle &field)
{
	constexpr size_t most = 60;
	// These are references into the store, so the raised number stays there and isn't given again
	// when old reports go.
	auto &[lastId, latest] = world.own<Reports>("reports");
	Report report{++lastId, field.kind, field.map, field.own, field.other};
	for (const Battle::Wave &wave : battle.waves) {
		report.won.push_back(wave.won);
		report.waves.push_back(lettersOf(wave.record.bytes));
	}
	latest.push_back(std::move(report));
	// The oldest stands in front and makes room for the newest.
	if (latest.size() > most)
		latest.erase(latest.begin());
	return lastId;
}

void devserver::replay(Guest &guest, int id)
{
	auto &latest = guest.world.own<Reports>("reports").latest;
	auto found = std::ranges::find(latest, id, &Report::id);
	if (found == latest.end())
		return guest.say("战报垫了桌脚，找不着了");
	Battle battle;
	for (size_t k = 0; k < found->waves.size(); k++)
		battle.waves.push_back({.won = found->won[k], .record = {bytesOf(found->waves[k])}});
	tellWaves(guest, battle);
	tellField(guest, {.kind = found->kind, .map = found->map, .other = found->other, .own = found->own}, battle);
}
