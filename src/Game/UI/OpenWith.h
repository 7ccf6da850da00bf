#pragma once

// What some screens are opened with, for those who open them from elsewhere.

// The tab to show first, counted from 0.
struct FirstTab
{
	int tab = 0;
};

// The page of the line-up to show first; 0 leaves it to the screen.
struct TeamPage
{
	int turnWhere = 0;
};
