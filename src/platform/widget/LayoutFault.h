#pragma once

#include <stdexcept>
#include <string>

// What is wrong with a layout: the widget, and the reason in plain words. Who opened the file adds its name.
struct LayoutFault : std::runtime_error
{
	LayoutFault(const std::string &widget, const std::string &reason)
		: std::runtime_error((widget.empty() ? "" : widget + ": ") + reason)
	{
	}
};
