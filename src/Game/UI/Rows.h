#pragma once

#include "Game/UI/BaseForm.h"

// A list of records, a row for each, in place of a widget of the layout. It keeps the records itself, so that no row
// reads past a list that a reply has shortened.
//
//	items = Rows<ItemPtr>(*this, "listLayer", "ui_pack_item", fillItem);
//	items.onTap([](const ItemPtr &item) { open("UI_item_desc", ShownObject{item}); });
//	items.whenEmpty("行囊空空");
//	items.show(player().items());
//
// The function that fills a row sets everything in it, since rows are used again; it may ask for the row's index, too.
template <typename Record> class Rows
{
public:
	using Fill = std::function<void(Widget &row, const Record &record, int index)>;

	Rows() = default;

	template <typename Function>
	Rows(Node &root, std::string_view place, const std::string &row, Function fill) : state(std::make_shared<State>())
	{
		state->fill = [fill = std::move(fill)](Widget &row, const Record &record, [[maybe_unused]] int index) {
			if constexpr (std::is_invocable_v<Function, Widget &, const Record &, int>)
				fill(row, record, index);
			else
				fill(row, record);
		};
		state->list = Ref(virtualList(root, place, row, [state = state](Widget &shown, int index) {
			auto records = state->records;
			if (index >= int(records->size()))
				return;
			state->fill(shown, (*records)[size_t(index)], index);
			if (state->tap)
				shown.onTap([state, index] { tapRow(*state, index); });
		}));
	}
	template <typename Function>
	Rows(BaseForm &screen, std::string_view place, const std::string &row, Function fill)
		: Rows(*screen.layer, place, row, std::move(fill))
	{
	}

	// Shows these records from now on; the list stays where it was scrolled to.
	void show(std::vector<Record> records)
	{
		state->records = std::make_shared<std::vector<Record>>(std::move(records));
		if (!state->list)
			return;
		showEmptyLine(*state->list, state->records->empty() ? state->emptyLine : "");
		state->list->setCount(int(state->records->size()));
	}

	// What a tap on a row does; for the rows that are shown from now on.
	void onTap(std::function<void(const Record &)> function) { state->tap = std::move(function); }

	// What stands in the middle of the list while there is no record.
	void whenEmpty(const std::string &line) { state->emptyLine = line; }

	const std::vector<Record> &records() const { return *state->records; }
	UIListViewExTwo &list() const { return *state->list; }

	// What the tutorial points at in a list: the widget of that name in the first row.
	Widget *inFirstRow(std::string_view name) const
	{
		Widget *first = state->list->row(0);
		return first ? findWidget(*first, name) : nullptr;
	}

private:
	struct State
	{
		std::shared_ptr<const std::vector<Record>> records = std::make_shared<std::vector<Record>>();
		Fill fill;
		std::function<void(const Record &)> tap;
		std::string emptyLine;
		Ref<UIListViewExTwo> list;
	};

	static void tapRow(const State &state, int index)
	{
		auto records = state.records;
		if (index < int(records->size()))
			state.tap((*records)[size_t(index)]);
	}

	std::shared_ptr<State> state;
};

// The parts of it that are the same for all records.
UIListViewExTwo &virtualList(Node &root, std::string_view place, const std::string &row,
							 std::function<void(Widget &row, int index)> fill);
void showEmptyLine(Widget &list, const std::string &line);
