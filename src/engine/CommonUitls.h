#pragma once

#include "platform/armature/Armature.h"
#include "platform/scene/Stage.h"
#include "platform/widget/TextLabel.h"
#include "platform/widget/TouchLayer.h"

#include <string>
#include <vector>

// Small things that every screen needs.

// ---- texts ----

// The pieces of a text. Pieces of fewer than two bytes are left out, wherever they stand.
std::vector<std::string> string_split(const std::string &text, const std::string &separator = "|");

// ---- marks on widgets ----

// Puts a red dot in the widget's upper right corner, with a number if one is given; or takes it away.
void showRedPoint(bool show, Widget *widget, int number = 0);

// Marks an item's picture as a piece: with its number in the lower left corner, if it has one.
void addPieceBoard(Widget *image, int index = 0, Color color = rgb(0xffff00));
void removePieceBoard(Widget *image);

// ---- pop-ups ----

// Darkens the window behind a pop-up; `addColorBg` with its sound.
void darkenBehind(Node &pop, int alpha = 180);
void addColorBg(Node *pop, int alpha = 180);

// Lets a board jump in; `popped` is called when it is at its largest.
void topboardEffect(Node &board, std::function<void()> popped = {});

// Breaks a plain text that needs several lines where they become about equally long, behind a comma if one is near.
void evenLines(TextLabel &text);

// A pop-up that explains something; it stands on the scene, not among the screens.
void createShuoMingLayer(const std::string &title, const std::string &text);

// Covers the window with the turning umbrella; nothing below takes touches meanwhile.
std::shared_ptr<TouchLayer> loadingCover(int touchPriority = 0);

// ---- armatures ----

// The armature goes when a pass of its movement has ended.
void CCArmatureEffect(const std::shared_ptr<Armature> &armature);

// Frame events of the bone "soundevent" name a sound.
void SoundAndEffectEventListener(Armature &armature);
