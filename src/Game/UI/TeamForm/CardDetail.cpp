/*
 * Fills one long scrolling page with a card's figure, values, skills, bonds and talents. A derived
 * screen calls setShowId once create has loaded the layout; it writes the introduction, prepares
 * the tap on the figure and stacks the boards. Each board is told where to begin and returns where
 * the next one does, so the order of the calls in showBoards is the order on the page, and the
 * last result gives the page's length.
 */
#include "Game/UI/TeamForm/CardDetail.h"

#include "Game/Cons/Looks.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "Game/UI/TeamForm/Places.h"
#include "platform/scene/Stage.h"
#include "platform/widget/ScrollView.h"

void CardDetail::create()
{
	PopUp::create();
	shade = 0;
	fillsWindow = true;
	show("ui_team_soldierInfo");
}

void CardDetail::setShowId(const std::shared_ptr<const Card> &card, const std::string &level, float keys)
{
	showIntroduction(*card, level);
	letAwaken(card);
	showBoards(*card, keys);
}

// ---- who he is ----

void CardDetail::showIntroduction(const Card &card, const std::string &level)
{
	showCardBoard(*layer, card);
	showCardName(*layer, card);
	showCardStats(*layer, card);
	setText("soldierLevel", level);
	setText("textInfo", card.getLongDesc());

	showRole(widget("cardType"), card);
	setVisible("btn_sound", !card.m_data->s_common.empty());
	// The handler keeps its own copy of the card, since the reference may be gone by the time of
	// the tap.
	onTap("btn_sound", [card] { card.playCardEffect(CARD_EFFECT_COMMON); });
}

// A tap on the figure shows the awakened form, if there is one: it takes the frame's place.
void CardDetail::letAwaken(const std::shared_ptr<const Card> &card)
{
	bool awakens = !card->m_data->z_cardres.empty();
	setVisible("textHandle", awakens);
	widget("soldierImage").setTouch(awakens);
	if (!awakens)
		return;
	onTap("soldierImage", [this, card] {
		Widget &frame = widget("cardBoard");
		card->playCardEffect(CARD_EFFECT_AROUSAL);
		// The frame may no longer exist when the other screen calls this, so it is held by a Ref
		// and checked.
		auto showAgain = [frame = Ref(frame)] {
			if (frame)
				frame->visible = true;
		};
		// The frame is cloned while it is still visible, and hidden only if the other screen did
		// open; otherwise nothing would bring it back.
		if (open("UI_team_rouseShow", AwakenedCard{card, frame.clone(), frame.toWindow({}), showAgain}))
			frame.visible = false;
	});
}

// ---- what he can do ----

static std::vector<NamedText> skillsOf(const std::vector<SkillRow> &skills, size_t first, size_t end)
{
	constexpr std::array colors{rgb(0x00ff00), rgb(0xff8600), rgb(0x7f00ff)};
	std::vector<NamedText> entries;
	// The end is cut to what the card has: with two skills, the range 2 to 3 gives no entries. The
	// colour goes by the skill's place in the card's own list, so the third skill has the third
	// colour even when it stands alone, and later ones share it.
	for (size_t i = first; i < std::min(end, skills.size()); i++)
		entries.push_back({skills[i].name, skills[i].text, colors[std::min(i, colors.size() - 1)],
						   wordColor(color_Words), skills[i].kind});
	return entries;
}

static std::vector<NamedText> talentsOf(const Card &card)
{
	std::vector<NamedText> entries;
	for (const TalentRow &row : talentRows(*card.m_data, card.m_addLevel)) {
		std::string text = row.talent->desc;
		// An openLevel of 5 puts "【升段+5解锁】" before the description, which then turns grey.
		if (row.locked)
			text = "[c 0xFF9E00]【升段+" + std::to_string(row.openLevel) + "解锁】 [c 0x7D7D7D]" + text;
		entries.push_back(
			{row.talent->name, text, wordColor(row.locked ? color_Grey : color_Words), wordColor(color_Words)});
	}
	return entries;
}

// The boards are put up from the lowest to the highest; then the page is as long as they need.
void CardDetail::showBoards(const Card &card, float keys)
{
	constexpr float head = 120, figure = 490; // the title, and what stands above the boards
	const CardCfg &data = *card.m_data;
	float y = placeBoard("dowerBoard", talentsOf(card), "该伙伴没有天赋", 20);
	y = placeBonds(card, y);
	y = placeBoard("hetiBoard", skillsOf(data.skill, 2, 3), "", y);
	y = placeBoard("zskillBoard", skillsOf(data.z_skill, 0, 9), "", y);
	y = placeBoard("skillBoard", skillsOf(data.skill, 0, 2), "该伙伴没有技能", y);

	auto &page = widget<ScrollView>("scroll");
	// The view reaches from above the keys to below the title: a window 960 high with keys of 100
	// leaves 740.
	page.setBox({0, keys, page.size.width, VogGetWinSize().height - head - keys});
	page.setContentSize({page.size.width, y + figure});
	page.jumpToTop();
}

// Gives where the next board begins. Without entries it says so, or isn't there.
float CardDetail::placeBoard(const char *name, const std::vector<NamedText> &entries, const std::string &none, float y)
{
	constexpr float title = 34, between = 40;
	Widget &board = widget(name);
	board.visible = !entries.empty() || !none.empty();
	// Giving back y unchanged lets the next board take this place without a gap.
	if (!board.visible)
		return y;
	// The first entry decides for the whole board: with a mark its name column is 62 wide instead
	// of 22.
	TextColumns columns{.name = entries.empty() || entries[0].mark.empty() ? 22.0f : 62.0f};
	if (std::string(name) == "jibanBoard" && !entries.empty())
		columns.bottom = 50;
	columns.nameAbove = std::string(name) == "hetiBoard"; // the skills of two have long names
	std::vector<NamedText> shown = entries;
	// Reached without entries only when there is a text to show instead, which becomes the one
	// entry.
	if (shown.empty())
		shown.push_back({none, "", wordColor(color_Words), {}});
	float height = addNamedTexts(board, shown, columns) + columns.bottom + title;
	board.pinY = Widget::Pin::near; // the figure keeps to the upper edge
	board.setBox({board.box().x, y, board.size.width, height});
	// A board that begins at 20 and is 200 high lets the next begin at 260.
	return y + height + between;
}

float CardDetail::placeBonds(const Card &card, float y)
{
	auto bonds = bondsOf(card, wordColor(color_LightGreen));
	setVisible("textHint", !bonds.empty());
	widget("jibanBoard").setTouch(!bonds.empty());
	// Keeps just the id, so the handler doesn't depend on the card.
	if (!bonds.empty())
		onTap("jibanBoard", [id = card.m_dataId] { queueForm("UI_team_cooView", CardKind{id}); });
	return placeBoard("jibanBoard", bonds, "该伙伴没有联携", y);
}
