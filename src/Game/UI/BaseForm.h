#pragma once

#include "Game/Cmd.h"
#include "platform/widget/Lookup.h"
#include "platform/widget/TouchLayer.h"
#include "platform/widget/UIListViewExTwo.h"

#include <map>
#include <set>
#include <typeindex>

// A screen. It says in `create` what it shows and what a tap does; the screen manager opens, covers and closes it.
//
//	void UI_pack::create()
//	{
//		BaseForm::create();
//		load("ui_pack");
//		onTap("chushou", [] { open("UI_pack_chushou"); });
//		on<ItemsChanged>([this] { refreshItem(); });
//	}
//
// Closing takes it off the screen at once and runs `free`; its memory stays until the end of the frame, so a screen may
// close itself, and others, from inside its own functions.
class BaseForm : public std::enable_shared_from_this<BaseForm>
{
public:
	virtual ~BaseForm() = default;

	virtual void create();	  // builds the layer
	virtual void free() {}	  // the closing work, once; `GameUIManager::leavingGame` tells whether the player has left
	virtual void onClose() {} // after the "close" button has closed it
	virtual void recoverShow() {} // others above it were closed to come back here

	// An ordinary screen ends the command that opened it at once; one that holds the queue goes on.
	virtual void startCmd(Cmd &cmd) { cmd.Over(); }
	virtual void runCmd(Cmd &cmd, float) { cmd.Over(); }
	virtual void endCmd(Cmd &) {}

	void closeForm();
	bool closed() const { return life.ended(); }
	const Owner &owner() const { return life; }

	// What the tutorial looks for: in the bottom menu bar first, then in the screen. `findAs` adds what has no name of
	// its own there: a row of a list, a key of a board that opens later.
	virtual Widget *getWidget(std::string_view widgetName);
	Widget *getMainMenuBtn(std::string_view widgetName);
	void findAs(const std::string &widgetName, std::function<Widget *()> find)
	{
		findable[widgetName] = std::move(find);
	}

	// Whether a part of the screen that the tutorial waits for is open.
	virtual bool isShowSubForm(std::string_view) const { return false; }

	std::string name; // under which it is registered
	std::shared_ptr<TouchLayer> layer;
	int z = 0;				  // of its layer on the main scene
	bool fillsWindow = false; // what lies below isn't drawn
	bool isPassing = false;	  // comes and goes by itself, such as a toast

	// ---- what screens are written with ----

	// Builds a layout into the screen's layer and gives its root.
	Widget &load(const std::string &layout, int layoutZ = 0);

	void onTap(std::string_view widgetName, std::function<void()> function);
	void setText(std::string_view widgetName, std::string_view text) { ::setText(*layer, widgetName, text); }
	void setMarkup(std::string_view widgetName, std::string_view text) { ::setMarkup(*layer, widgetName, text); }
	void setNumber(std::string_view widgetName, int64_t number) { ::setNumber(*layer, widgetName, number); }
	void setVisible(std::string_view widgetName, bool visible) { ::setVisible(*layer, widgetName, visible); }
	void setPicture(std::string_view widgetName, const std::string &picture)
	{
		::setPicture(*layer, widgetName, picture);
	}
	void setPercent(std::string_view widgetName, float percent) { ::setPercent(*layer, widgetName, percent); }
	void setEnabled(std::string_view widgetName, bool enabled) { ::setEnabled(*layer, widgetName, enabled); }
	template <typename Kind = Widget> Kind &widget(std::string_view widgetName)
	{
		return ::widget<Kind>(*layer, widgetName);
	}

	void onFrame(std::function<void(float dt)> function) { layer->onFrame(std::move(function)); }
	void after(float seconds, std::function<void()> function);

	// Asks the server again when what it said is old: at midnight, since much is counted by the day, and after the link
	// was lost in the middle of the game.
	void keepCurrent(std::function<void()> ask);

	// Takes a struct that opened the screen, that a reply brought, or that tells of a change in the player's state:
	// `on<StageInfo>([this](const StageInfo &info) { ... })`, or without the argument.
	template <typename News, typename Function> void on(Function function)
	{
		listeners.push_back({typeid(News), [function](const Payload &payload) {
								 if constexpr (std::is_invocable_v<Function, const News &>)
									 function(*payload.as<News>());
								 else
									 function();
							 }});
	}

	// What the screen was opened with or told last of this type; `ifGiven` tells whether it was.
	template <typename News> News given(News otherwise = News()) const
	{
		auto *found = ifGiven<News>();
		return found ? *found : otherwise;
	}
	template <typename News> const News *ifGiven() const
	{
		asked.insert(typeid(News));
		auto found = known.find(typeid(News));
		return found == known.end() ? nullptr : found->second.as<News>();
	}

	void take(const Payload &payload);

	// The same for what is meant for this very screen: the log tells when it has no use for it.
	void hand(const Payload &payload);

private:
	friend struct GameUIManager;
	void wireClose();

	std::map<std::type_index, Payload> known;
	mutable std::set<std::type_index> asked;
	std::map<std::string, std::function<Widget *()>, std::less<>> findable;

	struct Listener
	{
		std::type_index type;
		std::function<void(const Payload &)> function;
	};
	std::vector<Listener> listeners;
	Owner life;
};

// Screens by the names under which everything else knows them.
using FormMaker = std::function<std::shared_ptr<BaseForm>()>;
std::map<std::string, FormMaker> &UIFORM();
template <typename Form> void registerForm(const std::string &name)
{
	UIFORM()[name] = [] { return std::make_shared<Form>(); };
}

// Takes the player to a screen at once and tells whether it opened: a feature may still be closed, or only be
// announced. Either is said.
bool open(const std::string &form, const Payload &data = Nothing{});

// What a key does that leads to a screen: `onTap("btn_army", lead("UI_team"));`
std::function<void()> lead(const std::string &form, const Payload &data = Nothing{});

// Opens it when everything that is queued is over.
void queueForm(const std::string &form, const Payload &data = Nothing{});
