#pragma once

#include "platform/scene/Picture.h"
#include "platform/widget/Widget.h"

// A bar that is full to so many percent.
class LoadingBar : public Widget
{
public:
	explicit LoadingBar(const std::string &fill = "", const std::string &trough = "");

	void setPercent(float percent); // 0 to 100, held to that
	float percent() const { return value; }
	void setPicture(const std::string &fill) override;
	void setTrough(const std::string &trough);
	void draw(Canvas &, const Affine &, const Ink &) override;

	bool fromRight = false;
	float rim = 0; // of the trough, that the filling leaves free

protected:
	std::shared_ptr<Widget> fresh() const override { return std::make_shared<LoadingBar>(); }
	void copyFrom(const Widget &model) override;
	Rect filled() const; // in the node's own space

private:
	PicturePtr fill, trough;
	float value = 0;
};
