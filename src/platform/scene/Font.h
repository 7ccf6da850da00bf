#pragma once

#include "platform/scene/Geometry.h"

#include <memory>
#include <string>

struct SDL_Surface;
typedef struct _TTF_Font TTF_Font;

// The pixels of a letter: white, as strong as their alpha.
struct Inked
{
	std::shared_ptr<SDL_Surface> surface; // none for blanks
	Rect part;							  // of the surface, without empty borders
	Point offset;						  // of its lower left corner from the pen's place on the base line, y up
};

// A font file in one size, which measures and draws letters. All sizes are pixels. Each thread opens its own.
class Font
{
public:
	Font(const std::string &path, int size);
	~Font();
	Font(const Font &) = delete;
	Font &operator=(const Font &) = delete;

	bool has(char32_t letter) const;
	int advance(char32_t letter) const;
	Inked draw(char32_t letter, int rim) const; // with a rim it is the letter grown by that much

private:
	TTF_Font *handle = nullptr; // none when the file is no font
	int wide = 0;				// of every Chinese letter
};
