#pragma once

#include "Game/UI/BaseForm.h"

// How long the waiting screen may stay.
struct WaitingLimit
{
	bool isClose = true; // false: as long as it takes
};

// Covers the screens while a request is answered. After 10 seconds without an answer it closes itself; in the game the
// client then connects anew.
class UI_zhuanju : public BaseForm
{
public:
	void create() override;
};

// `startWaiting(true)` is counted: the screen stays until it was stopped as often. With `false` it stays as long as it
// takes.
void startWaiting(std::optional<bool> isClose = {});
void stopWaiting();
bool isWaiting();

// The loading screen between login and game: a hundred frames, each of which may do a piece of work. What is queued
// waits for its end.
class GameLoading : public BaseForm
{
public:
	void create() override;
	void startCmd(Cmd &) override {}
	void runCmd(Cmd &cmd, float) override;
	void endCmd(Cmd &) override { closeForm(); }

private:
	int step = 0;
};

// What the loading screen does at each of its steps, 0 to 100.
struct Loading
{
	std::function<void(int step)> doLoading;
};
