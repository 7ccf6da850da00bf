/*
 * Keeps the open forms in one list sorted by z, the topmost last, and handles opening, finding and
 * closing them. openForm makes a form, lets it build itself, and only then lists and shows it. All
 * closing goes through end, which moves the form to closedForms, where it stays alive until
 * releaseClosed. resetShow then hides whatever lies under a form that fills the window. FormRunner
 * connects this to the command queue.
 */
#include "Game/UI/GameUIManager.h"

#include "Game/objs/Player.h"
#include "Game/tables/Tables.h"
#include "message/Front.h"
#include "platform/base/Log.h"
#include "platform/scene/Stage.h"
#include "QyxConfig.h"

#include <algorithm>

bool GameUIManager::leavingGame = false;

// A form may close itself from one of its own handlers, so closedForms holds on to it until it is
// no longer running.
static std::vector<std::shared_ptr<BaseForm>> forms, closedForms;

const std::vector<std::shared_ptr<BaseForm>> &GameUIManager::openForms() { return forms; }

// ---- opening ----

bool GameUIManager::tooEarly(const std::string &name)
{
	// With an openLevel of 20, a player at 18 gets the toast and true. Names without a feature
	// pass, and isCloseLevel 1 lifts the level check.
	const ModuleCfg *feature = getModuleCfgByFormName(name);
	if (!feature || qyxConfig().isCloseLevel == 1 || player().m_level >= feature->openLevel)
		return false;
	front().toast(feature->non_open_desc);
	return true;
}

// A screen that comes or goes leaves another one under the finger.
static void settleTouches(const BaseForm &form)
{
	if (!form.isPassing)
		stage().touches.settle();
}

static void show(const std::shared_ptr<BaseForm> &form)
{
	settleTouches(*form);
	// A new form goes after those of equal z: among 0, 0, 1 another 0 takes the third place and so
	// covers the older ones.
	auto place =
		std::upper_bound(forms.begin(), forms.end(), form->z, [](int z, const auto &other) { return z < other->z; });
	forms.insert(place, form);
	VogGetMainScene().add(form->layer, form->z);
	GameUIManager::resetShow();
}

std::shared_ptr<BaseForm> GameUIManager::openForm(UICommandSet &cmd)
{
	auto maker = UIFORM().find(cmd.name);
	bool isKnown = maker != UIFORM().end();
	if (!isKnown)
		logOnce("no screen " + cmd.name);
	if (leavingGame || !isKnown || tooEarly(cmd.name)) {
		cmd.Over();
		return nullptr;
	}
	auto form = maker->second();
	form->name = cmd.name;
	// The data has to be known before create, which reads it through given and ifGiven.
	form->known.emplace(cmd.data.type, cmd.data);
	form->create();
	if (form->closed() || !form->layer) { // it closed itself while it was being built
		cmd.Over();
		closedForms.push_back(form);
		return nullptr;
	}
	cmd.ui = form;
	form->wireClose();
	show(form);
	// Handed over only after the form is listed and shown.
	form->hand(cmd.data);
	form->startCmd(cmd);
	return form;
}

// ---- finding ----

std::shared_ptr<BaseForm> GameUIManager::getUIFormByName(const std::string &name)
{
	for (auto &form : forms)
		if (form->name == name)
			return form;
	return nullptr;
}

std::shared_ptr<BaseForm> GameUIManager::getTopUIFormByName(const std::string &name)
{
	auto found = std::find_if(forms.rbegin(), forms.rend(), [&](const auto &form) { return form->name == name; });
	return found == forms.rend() ? nullptr : *found;
}

std::shared_ptr<BaseForm> GameUIManager::getCurForm() { return forms.empty() ? nullptr : forms.back(); }

void GameUIManager::tellAll(const Payload &payload)
{
	// A form may open or close others while it takes the payload, so the loop runs over a copy and
	// skips those closed meanwhile.
	auto told = forms;
	for (auto &form : told)
		if (!form->closed())
			form->take(payload);
}

// ---- closing ----

void GameUIManager::end(const std::shared_ptr<BaseForm> &form)
{
	if (form->closed())
		return;
	settleTouches(*form);
	// Off the list before its life ends, so that whatever this sets off no longer finds the form
	// open.
	std::erase(forms, form);
	closedForms.push_back(form);
	form->life.end();
	form->free();
	if (form->layer)
		form->layer->remove();
}

void GameUIManager::closeUIForm(BaseForm *form)
{
	if (form)
		end(form->shared_from_this());
	resetShow();
}

void GameUIManager::closeUIFormByName(const std::string &name) { closeUIForm(getUIFormByName(name).get()); }

void GameUIManager::closeAllUIForm()
{
	// While this is set openForm refuses everything, so a closing form cannot bring up another.
	// The earlier value is restored, which keeps a nested call from lifting the ban too soon.
	bool already = std::exchange(leavingGame, true);
	auto closing = forms;
	for (auto &form : closing)
		end(form);
	leavingGame = already;
}

void GameUIManager::returnToUI(const std::string &name)
{
	if (!isOpen(name))
		return;
	auto closing = forms;
	// Closes from the top down to the topmost form of that name. With MainUI, A, GuideLayer and B
	// open, a return to MainUI closes B and A and leaves GuideLayer.
	for (auto form = closing.rbegin(); form != closing.rend(); ++form) {
		if ((*form)->name == name) {
			if (!(*form)->closed())
				(*form)->recoverShow();
			break;
		}
		if ((*form)->name != "GuideLayer")
			end(*form);
	}
	resetShow();
}

void GameUIManager::openFromHome(const std::string &name, const Payload &data)
{
	// Checked before anything is closed, so a feature that is still locked leaves the present
	// screens alone.
	if (isOpen(name) || tooEarly(name))
		return;
	returnToUI("MainUI");
	open(name, data);
}

void GameUIManager::openOrReturn(const std::string &name)
{
	if (isOpen(name))
		returnToUI(name);
	else
		openFromHome(name);
}

void GameUIManager::resetShow()
{
	bool covered = false;
	// From the top down, each form is visible until one that fills the window has been passed;
	// that one itself still shows.
	for (auto form = forms.rbegin(); form != forms.rend(); ++form) {
		(*form)->layer->visible = !covered;
		covered = covered || (*form)->fillsWindow;
	}
}

// The list is emptied before its forms are destroyed, so a form closed during that lands in the
// new list and waits for the next call.
void GameUIManager::releaseClosed() { std::exchange(closedForms, {}).clear(); }

// ---- the queue ----

namespace {
class FormRunner : public CmdHooks
{
public:
	void startCmd(Cmd &cmd) override { GameUIManager::openForm(static_cast<UICommandSet &>(cmd)); }
	void runCmd(Cmd &cmd, float dt) override
	{
		// Once its form has closed, the command ends itself, so the queue does not wait for it.
		if (auto form = openFormOf(cmd))
			form->runCmd(cmd, dt);
		else
			cmd.Over();
	}
	void endCmd(Cmd &cmd) override
	{
		if (auto form = openFormOf(cmd))
			form->endCmd(cmd);
	}

private:
	static std::shared_ptr<BaseForm> openFormOf(Cmd &cmd)
	{
		// The command holds its form weakly and does not keep it alive. One that is closed but not
		// yet released counts as gone too.
		auto form = static_cast<UICommandSet &>(cmd).ui.lock();
		return form && !form->closed() ? form : nullptr;
	}
};
}

CmdHooks &GameUIManager::runner()
{
	static FormRunner runner;
	return runner;
}
