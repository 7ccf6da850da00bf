#pragma once

// Sparks at every touch, wherever it is. Twice does no harm.
void createTouchEffectLayer();
