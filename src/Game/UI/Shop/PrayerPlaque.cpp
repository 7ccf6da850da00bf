/*
 * Plays the movements of one plaque and the flight of a star between two points. A plaque changes
 * at once through show, or through turnTo, which plays two movements in a row and ends in show.
 * Both raise the counter `turns`, by which an overtaken turn notices that it must stop.
 */
#include "Game/UI/Shop/PrayerPlaque.h"

#include "Game/UI/Art/AddArmature.h"
#include "platform/armature/Particles.h"

// The movements of the plaque and of its star.
enum PlaqueMovement
{
	// These values are passed on as movement numbers, so their order has to fit the armature in
	// `art`.
	Hangs,
	Sways,
	StarAppears,
	StarFlies,
	TurnsAway,
	TurnsBack,
	IsLit,
	StarStays,
};
static const char art[] = "effect/effect_qifu";

PrayerPlaque::PrayerPlaque(Widget &place) : place(place), wood(addArmature(place, art, Hangs)) {}

void PrayerPlaque::show(const PrayerState::Plaque &plaque)
{
	turns++;
	state = plaque.state;
	wood.showDisplay("Layer3", plaque.id);
	wood.play(state == PLAQUE_LIT ? IsLit : Hangs);
	if (star)
		star->remove();
	if (state != PLAQUE_STAR)
		return;
	Armature &appears = addArmature(place, art, StarAppears, {}, 1);
	appears.onEnd(appears.owner(), [&appears] { appears.play(StarStays); });
	star = Ref<Node>(appears);
}

void PrayerPlaque::turnTo(const PrayerState::Plaque &plaque, std::function<void()> turned)
{
	if (star)
		star->remove();
	wood.play(TurnsAway);
	// An overtaken turn ends silently and never calls `turned`.
	wood.onEnd(wood.owner(), [this, plaque, turned, turn = ++turns] {
		if (turn != turns)
			return;
		// The face is changed between the two movements, while the plaque is turned away.
		wood.showDisplay("Layer3", plaque.id);
		wood.play(TurnsBack);
		wood.onEnd(wood.owner(), [this, plaque, turned, turn] {
			if (turn != turns)
				return;
			show(plaque);
			turned();
		});
	});
}

void PrayerPlaque::sway()
{
	if (state == PLAQUE_DARK)
		wood.play(Sways);
}

void flyStar(Node &layer, Point from, Point to, float after, float seconds, std::function<void()> arrived)
{
	constexpr float rest = 0.2f;
	Armature &star = addArmature(layer, art, StarFlies, from, 5);
	// The star waits visibly at its start, and `arrived` comes after + seconds + 0.2 seconds from
	// now.
	star.run(sequence(wait(after), moveTo(seconds, to), wait(rest), call([&layer, to, arrived] {
						  auto burst = std::make_shared<Particles>("particle/pe_hun_over.plist");
						  burst->at = to;
						  layer.add(burst, 5);
						  if (arrived)
							  arrived();
					  }),
					  removeSelf()));
}
