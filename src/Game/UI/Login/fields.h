#pragma once

#include <string>
#include <string_view>

class Node;

// A tap on the box behind a text field opens the keyboard for it.
void bindField(Node &layer, std::string_view field, std::string_view box);

std::string fieldText(Node &layer, std::string_view field);

// What a player types to register an account.
struct Registration
{
	std::string account, password, again, mail;

	// What is wrong with it, to be shown; empty when it can be sent.
	std::string fault() const;
};

// Binds the fields of the registration layout, and reads them.
void bindRegistration(Node &layer);
Registration readRegistration(Node &layer);
