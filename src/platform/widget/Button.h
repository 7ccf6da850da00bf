#pragma once

#include "platform/scene/Picture.h"
#include "platform/widget/Captioned.h"

#include <array>

// A picture with a caption that answers a finger: it has a look of its own while it is held, and when it is switched
// off (`bright = false`). A look without a picture of its own is made from the normal one.
class Button : public Captioned
{
public:
	explicit Button(const std::string &normal = "", const std::string &down = "", const std::string &off = "");

	void setPicture(const std::string &name) override { setPictures(name); }
	void setPictures(const std::string &normal, const std::string &down = "", const std::string &off = "");
	const std::string &pictureName() const { return names[0]; }
	void draw(Canvas &, const Affine &, const Ink &) override;

protected:
	std::shared_ptr<Widget> fresh() const override { return std::make_shared<Button>(); }
	void copyFrom(const Widget &model) override;
	void letteringChanged() override;

private:
	std::array<std::string, 3> names; // normal, held, switched off
	std::array<PicturePtr, 3> pictures;
};
