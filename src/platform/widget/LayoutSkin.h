#pragma once

#include "platform/base/Json.h"

// The looks and the repeated pieces that all layouts share: `skin.json` and the files in `parts/`.
namespace LayoutSkin {
// The entry with everything that its kind and its "skin" set beneath it. What the entry says itself, holds.
Json dressed(const Json &entry, const std::string &kind, const std::string &widget);

// Puts the shared part in the place of an entry that names one with "use", filled with what the entry gives.
Json expanded(const Json &entry, const std::string &widget, int depth = 0);

// The kind that an entry names ("button" in {"button": "close"}), or "" when it names none.
std::string kindOf(const Json &entry, const std::string &widget);

void forgetAll();
}
