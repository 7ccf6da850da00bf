/*
 * Shows a card's level and values before and after an advance, and the talent that goes with its
 * new advance level. Both states come with the Advance that the form is opened with, so nothing is
 * looked up among the player's cards.
 */
#include "Game/UI/TeamForm/UI_team_advanceSuccess.h"

#include "Game/Cons/Looks.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Art/Hammer.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "platform/widget/TextLabel.h"

void UI_team_advanceSuccess::create()
{
	PopUp::create();
	z = 10;
	shade = 220;
	Widget &board = show("ui_team_gradeSuccess");
	Advance advance = given<Advance>();
	showCard(advance.curData);
	showTalent(advance.curData);

	CardStats before = advance.oldData.getCurData(), now = advance.curData.getCurData();
	// One name serves two labels: "life" fills "life1" with the old value and "life2" with the new
	// one.
	auto row = [this](const std::string &value, int from, int to) {
		setNumber(value + "1", from);
		setNumber(value + "2", to);
	};
	row("level", advance.oldData.m_level, advance.curData.m_level);
	// Without a gain in level the old number and its sign are hidden, and only the present level
	// remains.
	for (const char *part : {"level1", "levelGrew"})
		setVisible(part, advance.curData.m_level > advance.oldData.m_level);
	row("life", before[0], now[0]);
	row("attack", before[1], now[1]);
	row("defence", before[2], now[2]);
	flashWord(*layer, 2, 0);

	constexpr float untilTaps = 1, untilItGoes = 2.5f;
	// The second wait begins inside the first, so the form closes by itself at 1 + 2.5 = 3.5, or
	// at a tap from 1 on.
	after(untilTaps, [this, &board] {
		board.onTap([this] { closeForm(); });
		after(untilItGoes, [this] { closeForm(); });
	});
}

void UI_team_advanceSuccess::showCard(const Card &card)
{
	showCardBoard(*layer, card);
	Widget &board = widget("cardBoard");
	board.setScale(2.2f);
	board.run(scaleTo(0.3f, 1));
	auto &glow = addArmature(*board.parent(), "UIRes/effect_C1_2/effect_C1_2", 0, board.at, -1, 0);
	glow.setScale(2.5f);
	glow.run(scaleTo(0.3f, 1.2f));
}

void UI_team_advanceSuccess::showTalent(const Card &card)
{
	const auto &talents = card.m_data->dower;
	// Advance level 1 belongs to talent 0. At level 0 the unsigned subtraction wraps to a huge
	// number, which fails the size check below, so no talent is named.
	size_t slot = size_t(card.m_addLevel) - 1;
	const DowerSkillData *talent = slot < talents.size() ? getDowerSkillData(talents[slot]) : nullptr;
	auto &line = widget("textLayer").make<TextLabel>("", 30.0f);
	line.setMarkup("[c 0xF19149]天赋解锁:[c 0xFFFF00] " + (talent ? talent->name : "无"));
	line.setTextStroke(2, rgb(0x2a1a24)); // the light falls on it
	line.anchor = {0.5f, 0.5f};
	line.at = {widget("textLayer").size.width / 2, widget("textLayer").size.height / 2};
}
