#pragma once

#include "platform/base/Json.h"
#include "platform/widget/Widget.h"

// Turns layout files into widgets. A file is read once; every later building copies what was built first.
//
// "UIRes/UIProject/ui_pack.json", "ui_pack.json" and "ui_pack" are the same file. Upper and lower case count. A root
// without a size of its own fills the window. A missing or faulty file gives an empty panel that names the file and the
// fault and has a "close" button.
namespace MyGui {
std::shared_ptr<Widget> createGui(const std::string &path);

// Builds a single widget, or a small tree, that is written in the code.
std::shared_ptr<Widget> createFrom(const Json &layout);

// Gives a button another of the shared looks, "button/plain" for instance: its pictures and the rim of its letters.
void dressButton(Widget &button, const std::string &look);

// What is wrong with a layout file: file, widget and reason; empty when nothing is.
std::string faultIn(const std::string &path);

// While true, what a layout gives as "sample" is shown: for pictures of the layouts themselves.
void showSamples(bool yes);

// Forgets every file that was read; for tests and for layouts that change while the client runs.
void forgetAll();
}
