#pragma once

#include "platform/scene/Action.h"

// Shakes for a node. Each ends where it began.
ActionPtr createXieShake(); // across
ActionPtr createUpShake();
ActionPtr createDownShake();
ActionPtr createRotateShake();
