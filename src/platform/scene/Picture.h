#pragma once

#include "platform/base/Signal.h"
#include "platform/scene/Geometry.h"

#include <memory>
#include <optional>
#include <string>

struct SDL_Texture;

// One texture of the graphics card. Small pictures and all glyphs share large pages, so that a whole screen is drawn in
// a few calls.
struct Page;

// Margins that keep their size when a picture is stretched.
struct Slice
{
	float left = 0, top = 0, right = 0, bottom = 0;
};

// A picture file or a frame of a sheet, ready to be drawn.
struct Picture
{
	std::shared_ptr<Page> page;
	std::shared_ptr<const void> room; // keeps its place on the page
	Rect source;					  // on the page, in pixels, from its upper left corner
	Point offset;	   // lower left corner of what is drawn within the whole picture: empty borders are cut away
	Size size;		   // the whole picture
	float density = 1; // pixels in a point
	std::optional<Slice> slice;
	float air = 0; // room for its shadow that lies outside of the widget's rectangle

	std::string file; // where it came from, and which part of that file it is
	Rect part;
	mutable std::shared_ptr<const Picture> greyCopy;

	// The size of the widget that shows it unstretched.
	Size natural() const { return {size.width - 2 * air, size.height - 2 * air}; }
};

using PicturePtr = std::shared_ptr<const Picture>;

// Finds and keeps pictures. A name is that of a frame of a loaded sheet ("UI_button/button_hong.png") or the path of a
// file under the resource root. What is missing is logged once and drawn as a plain stand-in.
namespace Pictures {
PicturePtr get(const std::string &name);

// Whether there is such a frame or file; logs nothing.
bool has(const std::string &name);

// Whether it is a loaded sheet's frame without a folder in its name: these players may put into their texts.
bool isIcon(std::string_view name);

// Reads a sheet; its frames can be found from now on. Twice does no harm.
bool loadSheet(const std::string &plist);

// A frame of one certain sheet, loaded if need be: armatures use equal names in different sheets.
PicturePtr frame(const std::string &plist, const std::string &name);

// The same picture without colour.
PicturePtr grey(const PicturePtr &picture);

// A plain square of white that can be stretched and tinted.
PicturePtr white();

// Marks that unused textures may go; it happens at the end of the frame.
void forgetUnused();
void forgetUnusedNow();

// Told before they go: who keeps pictures only to have them ready lets go of them.
extern Signal<> forgetting;

// Drops everything; for tests and when the window closes.
void forgetAll();
}
