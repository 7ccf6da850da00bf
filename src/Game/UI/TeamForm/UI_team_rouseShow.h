#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "Game/UI/TeamForm/Places.h"

// A card's frame flies out of the page, turns over and fills the window with the awakened form; a tap sends it home.
// Opened with an `AwakenedCard`.
class UI_team_rouseShow : public PopUp
{
public:
	void create() override;

private:
	void addFaces();
	void appear();
	void goHome();
	void turnOver(Size scale, bool awakened, std::function<void()> done);

	AwakenedCard shown;
	Widget *frame = nullptr;
	Node *normal = nullptr, *awake = nullptr;
	Node *ground = nullptr; // dark, round the frame
	Size full;				// how far the frame grows to fill the window
	bool ready = false;
};
