#pragma once

#include "Game/UI/Boards/PopUp.h"

// The settings: volumes, what the phone reminds of, and the ways to notices, gift codes and out of the game.
class UI_option : public PopUp
{
public:
	void create() override;
	void free() override;

private:
	void showVolume(const char *slider, const char *option, int standard, void (*set)(float volume));
	void showSwitch(const char *box, const char *option, int standard);
};
