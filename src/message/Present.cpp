/*
 * Brings payloads to forms, at once or through the command queue, and gathers state changes until
 * tellChanges() hands them out.
 */
#include "message/Present.h"

#include <vector>

void present(const std::string &form, const Payload &payload, Presentation how)
{
	Front &screens = front();
	bool open = screens.isOpen(form);

	if (how == QueueOpen) {
		screens.queue([form, payload] { front().open(form, payload); });
	} else if (how == OpenNew || (!open && how != RefreshIfOpen)) {
		// QueueRefresh gets here only with the form closed, and then opens it at once.
		if (how == HomeThenOpen || how == QueueRefresh)
			screens.returnTo("MainUI");
		screens.open(form, payload);
	} else if (how == QueueRefresh) {
		screens.queue([form, payload] { front().tell(form, payload); });
	} else if (open && how != OpenUnlessOpen) {
		screens.tell(form, payload);
	}
}

static std::vector<Payload> changes;

void changed(const Payload &event)
{
	for (Payload &known : changes) {
		if (known.type == event.type) {
			// The newer event replaces the older one of its type, so listeners get the last data.
			known = event;
			return;
		}
	}
	changes.push_back(event);
}

void tellChanges()
{
	// Emptied before anybody is told: a change that a listener notes waits for the next call and
	// can't disturb the loop.
	auto told = std::move(changes);
	changes.clear();
	for (const Payload &event : told)
		front().tellAll(event);
}
