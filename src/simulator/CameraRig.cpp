/*
 * SetFieldOfView passes its name to NotBuilt and ignores the angle.
 */
#include "simulator/CameraRig.h"

#include <cstdlib>

#include "engine/Log.h"

void CameraRig::SetFieldOfView(float) { NotBuilt("CameraRig::SetFieldOfView"); }
