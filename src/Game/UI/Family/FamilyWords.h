#pragma once

#include <string>

// What `UI_family_changeNotice` is opened with: which of a family's texts is written, and how it reads now.
struct FamilyWords
{
	enum Form
	{
		notice = 1,
		manifesto = 2,
	};
	int formType = notice;
	std::string str;
};
