#include "platform/native/PushManager.h"

std::vector<PushManager::Notification> PushManager::waiting;

static std::function<void()> planAnew;

void PushManager::sendLocalNotification(int id, const std::string &text, int, int delay, int)
{
	waiting.push_back({id, text, delay});
}

void PushManager::cancelAllLocalNotifications() { waiting.clear(); }

void PushManager::onLeaving(std::function<void()> plan) { planAnew = std::move(plan); }

void PushManager::leaving()
{
	if (planAnew)
		planAnew();
}
