#pragma once

#include "platform/base/Json.h"
#include "platform/widget/Widget.h"

// What the keys of a layout mean: each kind of widget has a table of them.
namespace LayoutKeys {
std::shared_ptr<Widget> make(const std::string &kind);

// Sets what the entry says; a key that the kind doesn't have is a fault. Places and children are others' work.
void apply(Widget &widget, const std::string &kind, const Json &entry, const std::string &name, bool samples);

// Reading values, with a fault that names the key.
float number(const Json &value, const std::string &widget, const std::string &key);
Size pair(const Json &value, const std::string &widget, const std::string &key);
}
