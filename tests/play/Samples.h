#pragma once

#include "Game/UI/BaseForm.h"

// What a screen is opened with, to be looked at without a server. They stand in a file beside the tests of their room,
// tests/screens/TeamSamples.cpp:
//
//	static const Samples team = {
//		{"UI_item_desc", [] { return ShownObject{createObj(TYPE_ITEM, 1001001, 2)}; }},
//		{"UI_menu", [] { createFamilyMenu("族务", {}); }}, // opens it by itself
//	};
//
// A screen that needs nothing, or that a sample reply brings (tests/model/SampleReplies.h), needs none. Further samples
// of the same screen are told to it afterwards.
class Samples
{
public:
	struct Sample
	{
		template <typename Function> Sample(std::string form, Function make) : form(std::move(form))
		{
			if constexpr (std::is_void_v<std::invoke_result_t<Function>>)
				show = make;
			else
				give = [make] { return Payload(make()); };
		}

		std::string form;
		std::function<Payload()> give; // or
		std::function<void()> show;
	};
	Samples(std::initializer_list<Sample> samples);
};

// A client's account after every sample reply, and what these hand to the screens.
struct SampleAccount
{
	SampleAccount();

	// Opens the screen with its first sample.
	void open(const std::string &form) const;

	// What it is told afterwards: its other samples, then the replies'.
	std::vector<Payload> news(const std::string &form) const;

	std::map<std::string, std::vector<Payload>> told; // by form
	std::vector<Payload> events;					  // for every screen
};
