#pragma once

namespace devserver {
// What the shop asks for a gold chest and its key. Limited offers ask less.
constexpr int goldChestPrice = 80, goldKeyPrice = 60;
}
