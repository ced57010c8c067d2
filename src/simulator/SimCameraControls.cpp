/*
 * Wake gives its own name to NotBuilt and sets up nothing.
 */
#include "simulator/SimCameraControls.h"

#include <cstdlib>

#include "engine/Log.h"

void SimCameraControls::Wake() { NotBuilt("SimCameraControls::Wake"); }
