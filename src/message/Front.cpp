/*
 * Never returns null: without a front of its own, the silent one answers.
 */
#include "message/Front.h"

static Front silent;
static Front *current = &silent;

Front &front() { return *current; }

void setFront(Front *front) { current = front ? front : &silent; }
