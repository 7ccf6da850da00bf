/*
 * Sends calls out through `platform` and brings events back in. A call is answered on the spot,
 * with nothing if no platform is set, while `fire` only queues the listener until finished work is
 * delivered.
 */
#include "platform/native/Bridge.h"

#include "platform/native/Background.h"

void Bridge::call(const std::string &className, const std::string &method, std::vector<BridgeParameter> parameters)
{
	ask({className, method, std::move(parameters)});
}

std::string Bridge::callText(const std::string &className, const std::string &method)
{
	BridgeAnswer answer = ask({className, method, {}});
	auto text = std::get_if<std::string>(&answer);
	return text ? *text : "";
}

int Bridge::callInt(const std::string &className, const std::string &method)
{
	BridgeAnswer answer = ask({className, method, {}});
	// An answer of another type counts as none: the text "12" gives 0 here.
	auto number = std::get_if<int>(&answer);
	return number ? *number : 0;
}

void Bridge::listen(const Owner &owner, const std::string &className, const std::string &method,
					std::function<void()> function)
{
	listeners[{className, method}] = {owner.watch(), std::move(function)};
}

void Bridge::fire(const std::string &className, const std::string &method)
{
	// Tied to the bridge's own life, since the function uses `this` later.
	handOver(self.watch(), [this, className, method] {
		// Looked up at delivery and not when fired, so the listener left last is the one that
		// runs, and the calling thread never touches the map.
		auto found = listeners.find({className, method});
		if (found == listeners.end() || found->second.owner.expired())
			return;
		auto function = found->second.function; // it may leave another in its place
		function();
	});
}

Bridge &IosBridge()
{
	static Bridge bridge;
	return bridge;
}

Bridge &AndroidBridge()
{
	static Bridge bridge;
	return bridge;
}
