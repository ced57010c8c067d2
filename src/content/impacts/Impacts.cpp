/*
 * Registers nothing: the body is empty, so calling it changes nothing.
 */
#include "content/impacts/Impacts.h"

void Impacts::Register() {}
