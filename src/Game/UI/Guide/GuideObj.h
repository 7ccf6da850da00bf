#pragma once

#include <vector>

// The tutorial. The server asks for a guide by the number of a feature; it waits here until the player stands where it
// begins, is played, and the server is told. Guides follow each other in the order in which they were asked for.
class GuideObj
{
public:
	static GuideObj &GetInstance();

	// A guide that the server asks for.
	void runGuide(int guideId);

	// Starts the first guide when its screen is on top; called every frame.
	void update();

	// Its notice was closed without a look at the feature: it comes again.
	void announceAgain() { run = isOnce = true; }

	// Ends the active guide, whether it was seen to its end or couldn't go on.
	void finish(bool acknowledge);

	// The last script leads on into what the game itself shows next: the server will say when that is over.
	void leaveToServer() { leftToServer = true; }

	// Tells the server that a guide has been seen, though it may go on for a while.
	void acknowledge(int guideId);

	void removeAllModule(); // on the way back to the title

	const std::vector<int> &getIds() const { return ids; }
	bool isContainsId(int guideId) const;

private:
	void removeModule(int guideId);

	std::vector<int> ids; // the first is the active one
	bool run = true;	  // false while it is played
	bool isOnce = true;	  // the player may still be led to where a guide begins
	bool leftToServer = false;
	int acknowledged = -1; // the last one, before its end
};
