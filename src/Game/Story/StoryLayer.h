#pragma once

#include "Game/DialogManager.h"

// The short picture story that opens a chapter: a picture moves in a band across the window while columns of text
// appear beside it, from right to left. The client's command queue makes it, drives it and, when its steps are over,
// ends it.
class StoryLayer : public CmdRuner
{
public:
	explicit StoryLayer(const std::string &path); // "script/Story_0101"
	~StoryLayer() override;

	struct Step : Cmd
	{
		using Cmd::Cmd;
		std::string text; // of a column
		DialogLine line;
		std::function<void(StoryLayer &)> m_fun; // moves the picture
		float m_time = 0;
	};

	void startCmd(Cmd &cmd) override;
	void runCmd(Cmd &cmd, float dt) override;

	static constexpr float bandHeight = 566;

	Node *m_drawLayer = nullptr; // pictures in the band; its origin is the band's lower left corner
	Node *m_textLayer = nullptr;
	Ref<> picture; // the one that moves now

private:
	void buildBand();
	void buildSkip();
	void readSteps(const std::string &name);
	void uncover(const std::string &text);
	void appear(const std::string &text);
	Node &column(const std::string &text);

	std::shared_ptr<Node> m_realLayer; // the black behind everything
	Node *m_bgLayer = nullptr;
	Ref<> box; // of a line that is spoken
	int columns = 0;
	float timeLeft = 0;
};
