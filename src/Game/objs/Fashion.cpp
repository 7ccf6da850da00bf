/*
 * Compares a costume's end time with the clock; the end second itself is already too late.
 */
#include "Game/objs/Fashion.h"

#include "platform/base/Clock.h"

bool Fashion::canUse() const { return m_overTime == -1 || m_overTime > Clock::wallSeconds(); }
