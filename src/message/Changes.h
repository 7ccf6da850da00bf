#pragma once

// What can change in the player's state. Forms listen with `on<ItemsChanged>(...)` and read the new state from
// `player()`; each of these is told at most once a frame.

struct PlayerChanged // name, level, experience, VIP level
{
};
struct CurrencyChanged // silver, gold, honour and the other coins
{
};
struct MetersChanged // stamina, energy and when they are full again
{
};
struct CardsChanged
{
};
struct LineUpChanged // battle order
{
};
struct EquipsChanged
{
};
struct TreasuresChanged
{
};
struct JewelsChanged
{
};
struct ItemsChanged
{
};
struct PiecesChanged // soul stones, equipment pieces and treasure pieces
{
};
struct FashionsChanged
{
};
struct FriendsChanged
{
};
struct StagesChanged
{
};
struct RedDotsChanged
{
};
struct FavorChanged // intimacy levels
{
};
struct ChatChanged
{
};

// It is past midnight on this device.
struct NewDay
{
};

// The connection had broken in the middle of the game, and nothing was tapped since. Everything above is told anew;
// what was asked before may never be answered.
struct LoggedInAnew
{
};
