#pragma once

#include "platform/scene/Stage.h"
#include "platform/widget/TextLabel.h"
#include "platform/widget/TouchLayer.h"

// What boards are made of, whether they are screens or stand on the scene by themselves.

// Darkens the window behind a pop-up; `addColorBg` with its sound.
void darkenBehind(Node &pop, int alpha = 180);
void addColorBg(Node *pop, int alpha = 180);

// Lets a board jump in; `popped` is called when it is at its largest.
void topboardEffect(Node &board, std::function<void()> popped = {});

// Breaks a plain text that needs several lines where they become about equally long, behind a comma if one is near.
void evenLines(TextLabel &text);

// A board with a short text alone, as large as that needs.
void loadTextBoard(TouchLayer &pop, const std::string &text);

// A pop-up that explains something; it stands on the scene, not among the screens. Long texts have a layout of their
// own.
void createShuoMingLayer(const std::string &title, const std::string &text,
						 const std::string &layout = "ui_resolve_explain");

// The guide comes up on a screen and says something, until the player taps anywhere.
void letGuideSpeak(TouchLayer &screen, const std::string &words);

// Covers the window with the turning umbrella; nothing below takes touches meanwhile.
std::shared_ptr<TouchLayer> loadingCover(int touchPriority = 0);
