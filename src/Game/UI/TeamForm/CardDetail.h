#pragma once

#include "Game/objs/Card.h"
#include "Game/UI/Boards/PopUp.h"
#include "Game/UI/TeamForm/NamedTexts.h"

// Everything about one card on a long page: figure, values, who he is, and boards with skills, bonds and talents.
class CardDetail : public PopUp
{
public:
	void create() override;

protected:
	// Fills the page; `level` is written as the screen wants it. The part below it stays free for keys.
	void setShowId(const std::shared_ptr<const Card> &card, const std::string &level, float keys);

private:
	void showIntroduction(const Card &card, const std::string &level);
	void letAwaken(const std::shared_ptr<const Card> &card);
	void showBoards(const Card &card, float keys);
	float placeBoard(const char *name, const std::vector<NamedText> &entries, const std::string &none, float y);
	float placeBonds(const Card &card, float y);
};
