#pragma once

// Plans the reminders that the phone shows while the client isn't running: dessert times, full meters, and a word to a
// new player. Called whenever the client leaves the foreground.
void ALL_PUSH();
