#pragma once

#include <cstdint>
#include <string>

// The few things that the client remembers on the device: the last account, the chosen server, volumes, switches. They
// are changed in memory; the file follows at the next save. The saved password is sealed in the file and nowhere else.
int getUserOption(const std::string &key, int standard);
std::string getUserOption(const std::string &key, const char *standard = "");
bool hasUserOption(const std::string &key);

void setUserOption(const std::string &key, int value);
void setUserOption(const std::string &key, const std::string &value);
void forgetUserOption(const std::string &key);

void saveUserOption();
void loadUserOption(); // once in a run

// Forgets that the file was read: for tests that start the client anew.
void resetUserOptions();
