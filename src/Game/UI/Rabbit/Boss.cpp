/*
 * Draws and plays what the boss screens have in common: her figure, her music and the three best.
 */
#include "Game/UI/Rabbit/Boss.h"

#include "engine/SoundManager.h"
#include "Game/UI/Art/CardArt.h"
#include "platform/widget/Lookup.h"

void showBoss(Widget &place, float feet)
{
	constexpr int card = 13017;
	constexpr float figure = 372, largest = 1.6f;
	// A place 372 high gives a scale of 1; from about 595 on it stays at 1.6.
	showCardArt(place, card, {std::min(largest, place.size.height / figure), {place.size.width / 2, feet}, 1, false});
}

void playBossMusic() { SoundManager::playEffect("sound/module/ostrivane_boss.mp3", true); }

void showBestThree(Node &screen, const std::vector<std::string> &lines)
{
	for (size_t k = 0; k < 3; k++) {
		std::string place = std::to_string(k + 1);
		Markup line;
		line.color(rgb(0xffff00)).plain(place + "." + (k < lines.size() ? lines[k] : "--"));
		widget(screen, "range" + place).setMarkup(line);
	}
}
