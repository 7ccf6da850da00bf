#pragma once

class Node;
class Treasure;

// What every sheet of a treasure tells: its plate and name, what it gives now and at higher levels, its story, and the
// partners whom it binds to. The bonds are the last rows of the sheet's list.
void showTreasure(Node &screen, const Treasure &treasure);
