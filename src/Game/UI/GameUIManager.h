#pragma once

#include "Game/CmdRuner.h"
#include "Game/UI/BaseForm.h"

// The open screens, from the lowest to the topmost. A screen that fills the window hides those below it. The manager
// also carries out the queue's commands that open screens.
struct GameUIManager
{
	// Opens the command's screen unless the player's level is too low for it, which a toast says.
	static std::shared_ptr<BaseForm> openForm(UICommandSet &cmd);

	// Whether a feature is still closed to the player; says so if it is.
	static bool tooEarly(const std::string &feature);

	static std::shared_ptr<BaseForm> getUIFormByName(const std::string &name); // the lowest of that name
	static std::shared_ptr<BaseForm> getTopUIFormByName(const std::string &name);
	static std::shared_ptr<BaseForm> getCurForm(); // the topmost of all
	static bool isOpen(const std::string &name) { return getUIFormByName(name) != nullptr; }
	static const std::vector<std::shared_ptr<BaseForm>> &openForms();

	static void closeUIForm(BaseForm *form);
	static void closeUIFormByName(const std::string &name);
	static void closeAllUIForm();

	// Closes what lies above the topmost screen of that name; the tutorial stays.
	static void returnToUI(const std::string &name);
	static void resetShow();

	// Opens a screen on the home screen, unless it is open already.
	static void openFromHome(const std::string &name, const Payload &data = Nothing{});

	// What the keys of the bottom bar do: back to the screen if it is open, else to the home screen and on to it.
	static void openOrReturn(const std::string &name);

	// Hands a struct to every open screen.
	static void tellAll(const Payload &payload);

	// Lets go of the screens that were closed; called at the end of each frame.
	static void releaseClosed();

	// True while all screens are being closed: those that close then neither open another nor ask the server any more.
	static bool leavingGame;

	// The runner of the queue's screen commands.
	static CmdHooks &runner();

private:
	static void end(const std::shared_ptr<BaseForm> &form);
};
