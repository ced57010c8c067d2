/*
 * Registers nothing, as the body of its one function is empty.
 */
#include "content/control_rig/ControlRig.h"

void ControlRig::Register() {}
