#pragma once

// The way to the title screen: the store's splash, the title's opening animation, the search for an update, the list of
// servers.

void logo();		   // once, at the start
void enterCover();	   // again after every return to the title
void prepareLetters(); // draws those that most screens write, while nobody waits for them
void leaveTitle();	   // breaks off its search for updates and servers
void gamebegin();	   // the title screen itself
