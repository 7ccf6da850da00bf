/*
 * Follows a soul stone to the card that it makes, and shows that card, the stones held and the
 * stages named in its record. `stone` is set at the start of create(), since showCount() and the
 * request to compose both work from it. When the stones change, only the count and its button are
 * renewed; the list of stages stays.
 */
#include "Game/UI/TeamForm/UI_team_dropView.h"

#include "Game/Cons/Looks.h"
#include "Game/objs/Player.h"
#include "Game/objs/StageProgress.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "Game/UI/OpenWith.h"
#include "Game/UI/Rows.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "message/Changes.h"
#include "message/ids/Equip.h"
#include "message/Request.h"
#include "platform/widget/Image.h"
#include "platform/widget/ListView.h"

void UI_team_dropView::create()
{
	PopUp::create();
	stone = given<DropsOf>().pieceId;
	// The way goes from the stone's record by mix_id to the card. Without a card the form closes
	// before any board is shown, so the steps below can rely on one.
	const CardCfg *card = getCardCfg(recordOrEmpty<PieceCfg>(stone).mix_id);
	if (!card)
		return closeForm();
	show("ui_team_pieceDrop");
	showPartner(*card);
	showCount();
	on<PiecesChanged>([this] { showCount(); });

	auto &list = widget<ListView>("listLayer");
	list.setItemModel("ui_team_fubenItem");
	// Drops whose chapter has no record are left out here, because addDrop() dereferences the same
	// lookup without asking.
	for (const DropSource &drop : card->dropfrom)
		if (getFuBenCfg(drop.chapter))
			addDrop(drop);
	if (!card->source.empty()) {
		Widget &source = list.append(widget("sourceBoard").clone());
		source.visible = true;
		::setText(source, "sourceText", card->source);
	}
	// Counted after both the stages and the source line, so the empty line comes only when there
	// is neither.
	if (list.count() == 0)
		showEmptyLine(list, "召不来，路上也遇不着，商店里偶尔淘得到");
}

void UI_team_dropView::showPartner(const CardCfg &card)
{
	constexpr Point feet{0, -92}; // on the dais
	// The picture tables are read one index above the quality: quality 2 takes entry 3.
	size_t color = size_t(card.quality) + 1;
	setPicture("cardBoard", cardResPath[color]);
	showCardArt(widget("cardBoard"), card.id, {.scale = 0.65f, .feet = feet, .badge = false});
	setPicture("soldierMark", wordsResPath[color]);
	widget("name").setTextColor(qualityColor(card.quality));
	setText("name", card.name);
}

void UI_team_dropView::showCount()
{
	int held = player().getCardPieceByNum(stone);
	int needed = piecesNeeded(pieceType_card, recordOrEmpty<PieceCfg>(stone).quality);
	setMarkup("leftNum", stoneCount(held, needed));
	setEnabled("btn_combine", held >= needed);
	onTap("btn_combine", [this] {
		// The form closes right after sending and does not wait for the answer.
		request(SEND_EQUIP, C_EQUIP_COMPOSE).i(stone).send();
		closeForm();
	});
}

// ---- where they drop ----

// The stage's preparation, with its map below.
static void goTo(const DropSource &drop)
{
	GameUIManager::returnToUI("MainUI");
	queueForm(mapOfChapter(drop.chapter), ChapterMap{drop.chapter});
	// stage0 counts from 0 and stages are asked for from 1, so stage0 4 means stage 5.
	askStage(drop.chapter, drop.stage0 + 1);
}

void UI_team_dropView::addDrop(const DropSource &drop)
{
	const FuBenCfg &chapter = *getFuBenCfg(drop.chapter);
	const StageCfg *stage = chapter.stage(drop.stage0 + 1);
	BigStageInfo progress = stageProgress().getBigStageInfo(drop.chapter);
	// The comparison is strict: for stage0 4, `cleared` must be at least 5. Until then the
	// pictures are grey and the button is off.
	bool reached = progress.opened && progress.cleared > drop.stage0;

	Widget &row = widget<ListView>("listLayer").appendModel();
	for (auto &[picture, file] : {std::pair{"bgImage", chapter.bgPic}, {"titleImage", chapter.namePic}}) {
		auto &image = ::widget<Image>(row, picture);
		image.setPicture(file);
		image.grey = !reached;
	}
	::setText(row, "bossName", stage ? "敌人：" + stage->name : "");
	::setEnabled(row, "btn_go", reached);
	::onTap(row, "btn_go", [drop] { goTo(drop); });
}
