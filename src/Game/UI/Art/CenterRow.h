#pragma once

class ListView;
class UIListViewExTwo;

// Opens a list where the player belongs: the row stands in the middle, as far as the list reaches.
void centerRow(ListView &list, int index);
void centerRow(UIListViewExTwo &list, int index);
