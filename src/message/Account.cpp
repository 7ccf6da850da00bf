/*
 * Keeps the functions that forget account state and runs them in the order of their registration.
 */
#include "message/Account.h"

#include <vector>

static std::vector<std::function<void()>> &forgetting()
{
	static std::vector<std::function<void()>> functions;
	return functions;
}

void onAccountReset(std::function<void()> forget) { forgetting().push_back(std::move(forget)); }

void resetAccount()
{
	for (auto &forget : forgetting())
		forget();
}
