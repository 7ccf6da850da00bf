#pragma once

#include <vector>

// Counts the first steps of an installation, each at most once: nobody waits for the report, and nothing is sent when
// the settings name no address for it.
void sendLogInfo(int step);
bool checkLogInfo(int step); // whether it was counted before

// Counts an event that is told apart the first few times: the first of the steps that was not counted yet.
void sendFirstLogInfo(const std::vector<int> &steps);
