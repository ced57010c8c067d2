/*
 * Answers the call to calibrate with a NotBuilt report alone.
 */
#include "range/TiltCalibration.h"

#include "engine/Log.h"

void TiltCalibration::SniperCalibrate() { NotBuilt("SpawnedRangeHandler::SniperCalibrate"); }
