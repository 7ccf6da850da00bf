#pragma once

#include <memory>
#include <typeindex>

// A plain struct on its way to the screens: what a reply brought, or what changed in the player's state. A screen asks
// for the types that it knows and doesn't notice the others.
class Payload
{
public:
	template <typename T> Payload(T value) : type(typeid(T)), value(std::make_shared<const T>(std::move(value))) {}

	// The struct, if it is one of this type.
	template <typename T> const T *as() const
	{
		return type == typeid(T) ? static_cast<const T *>(value.get()) : nullptr;
	}

	std::type_index type;

private:
	std::shared_ptr<const void> value;
};

// What a form gets that is opened or refreshed without any data.
struct Nothing
{
};
