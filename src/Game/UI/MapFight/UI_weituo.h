#pragma once

#include "Game/UI/BaseForm.h"

// The chapter whose letter is read.
struct ChapterLetter
{
	int m_fubenId = 70001;
};

// The letter that asks for help at the start of a chapter. It unrolls, somebody peeps over its edge, and a stamp falls.
class UI_weituo : public BaseForm
{
public:
	void create() override;

private:
	void unroll(Node &letter, Node &paper);
	void addOnlooker(Node &letter);
	void addStamp(Node &letter);
};
