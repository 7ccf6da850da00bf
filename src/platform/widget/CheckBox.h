#pragma once

#include "platform/scene/Picture.h"
#include "platform/widget/Captioned.h"

// A box that a tap marks and unmarks; tabs are check boxes too. The order on a tap is: the tap function, then the box
// flips, then `onChange`. A tap function that unmarks all boxes therefore leaves the tapped one marked.
class CheckBox : public Captioned
{
public:
	explicit CheckBox(const std::string &off = "", const std::string &on = "");

	void setSelected(bool yes) { selected = yes; } // tells nobody
	void setPicture(const std::string &off) override;
	void setPictures(const std::string &off, const std::string &on);
	void draw(Canvas &, const Affine &, const Ink &) override;
	void acted() override;

	bool selected = false;
	Signal<bool> onChange;
	bool captionOnlyWhenOn = false; // a tab that holds another label for its other state

protected:
	std::shared_ptr<Widget> fresh() const override { return std::make_shared<CheckBox>(); }
	void copyFrom(const Widget &model) override;

private:
	PicturePtr off, on;
};
