/*
 * Carries what screens share: building the layer, wiring taps, taking news and finding widgets,
 * plus the register through which screens are opened by name. A screen's create must call
 * BaseForm::create first, since load, onTap and the setters use the layer made there. News comes
 * in through take or hand, is kept by type and then goes to the listeners of that type. open runs
 * its command at once, while queueForm leaves it to the command manager.
 */
#include "Game/UI/BaseForm.h"

#include "engine/ResManager.h"
#include "engine/SoundManager.h"
#include "Game/CmdRuner.h"
#include "Game/Cons/Words.h"
#include "Game/UI/GameUIManager.h"
#include "message/Changes.h"
#include "message/Front.h"
#include "platform/base/Log.h"
#include "platform/scene/Stage.h"
#include "QyxConfig.h"

#include <algorithm>

void BaseForm::create()
{
	ResManager::cleanTempRes();
	layer = std::make_shared<TouchLayer>();
	layer->name = name;
}

Widget &BaseForm::load(const std::string &layout, int layoutZ) { return layer->load(layout, layoutZ); }

void BaseForm::onTap(std::string_view widgetName, std::function<void()> function)
{
	::onTap(*layer, widgetName, std::move(function));
}

void BaseForm::after(float seconds, std::function<void()> function)
{
	stage().after(seconds, life, std::move(function));
}

void BaseForm::keepCurrent(std::function<void()> ask)
{
	on<LoggedInAnew>(ask);
	on<NewDay>(ask);
}

void BaseForm::take(const Payload &payload)
{
	known.insert_or_assign(payload.type, payload);
	// A listener may add others or close the screen, so the loop runs over a copy and asks
	// closed() before each call. The payload is stored first, so given already finds it.
	auto told = listeners;
	for (auto &listener : told)
		if (listener.type == payload.type && !closed())
			listener.function(payload);
}

void BaseForm::hand(const Payload &payload)
{
	take(payload);
	// Looked at after take, so a listener or a question that was added while the payload was
	// handled counts as well.
	bool heard = std::any_of(listeners.begin(), listeners.end(),
							 [&](const Listener &listener) { return listener.type == payload.type; });
	if (!heard && !asked.contains(payload.type) && payload.type != typeid(Nothing))
		logOnce(name + " was given what it doesn't know: " + payload.type.name());
}

void BaseForm::closeForm() { GameUIManager::closeUIForm(this); }

// A pop-up's button is 98 points wide and high; any other one leads back from a full screen.
void BaseForm::wireClose()
{
	auto *close = dynamic_cast<Widget *>(layer->find("close"));
	if (!close)
		return;
	close->onTap([this, close] {
		if (close->size == Size{98, 98})
			SoundManager::playCloseFormEffect();
		else
			SoundManager::playReturnEffect();
		BaseForm::closeForm();
		onClose();
	});
}

Widget *BaseForm::getMainMenuBtn(std::string_view widgetName)
{
	Node *bar = layer ? layer->childByTag(MAIN_MENU_TAG) : nullptr;
	if (!bar)
		return nullptr;
	// A board on its way down has tag 0 and isn't found by this.
	if (Node *board = bar->childByTag(MENU_BOARD1_TAG))
		if (auto *found = dynamic_cast<Widget *>(board->find(widgetName)))
			return found;
	return dynamic_cast<Widget *>(bar->find(widgetName));
}

Widget *BaseForm::getWidget(std::string_view widgetName)
{
	if (Widget *found = getMainMenuBtn(widgetName))
		return found;
	// A finder's answer is final: if it gives null, the layer isn't searched.
	if (auto known = findable.find(widgetName); known != findable.end())
		return known->second();
	return layer ? findWidget(*layer, widgetName) : nullptr;
}

std::map<std::string, FormMaker> &UIFORM()
{
	// Made at the first call, so screens can be registered during static initialisation, whatever
	// the order of the source files.
	static std::map<std::string, FormMaker> forms;
	return forms;
}

bool open(const std::string &form, const Payload &data)
{
	bool isKnown = UIFORM().contains(form);
	if (!isKnown && !GameUIManager::tooEarly(form))
		front().toast(comesSoon);
	UICommandSet cmd(form, data);
	return isKnown && GameUIManager::openForm(cmd);
}

std::function<void()> lead(const std::string &form, const Payload &data)
{
	return [form, data] { open(form, data); };
}

void queueForm(const std::string &form, const Payload &data)
{
	CmdManager::getInstance().addCmd(std::make_shared<UICommandSet>(form, data));
}
