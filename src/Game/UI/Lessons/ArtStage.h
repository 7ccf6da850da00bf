#pragma once

#include <string>

// How far an art has been trained, in words: 无节操, 五, 就地打滚. The arts count from 0: hit points, attack, defence.
struct ArtStage
{
	ArtStage(int art, int level); // what the words don't reach counts as the nearest stage

	std::string title, numeral;
	std::string name; // behind a colon; empty for the last two stages

	std::string text() const { return title + numeral + "式"; }
};
