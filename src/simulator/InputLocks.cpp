#include "simulator/InputLocks.h"

#include <cstdlib>

#include "engine/Log.h"
#include "engine/object/Operations.h"

void InputLocks::SetCameraLocks() { NotBuilt("InputLocks::SetCameraLocks"); }

void InputLocks::LockCameraForMapView() { NotBuilt("InputLocks::LockCameraForMapView"); }

void InputLocks::UnlockCamera() { NotBuilt("InputLocks::UnlockCamera"); }

void InputLocks::ToggleCameraInput() { NotBuilt("InputLocks::ToggleCameraInput"); }

void InputLocks::EnableSimTriggers(bool) { NotBuilt("InputLocks::EnableSimTriggers"); }

void InputLocks::ToggleModMode() { NotBuilt("InputLocks::ToggleModMode"); }

OPERATIONS(InputLocks, EnableSimTriggers, LockWeaponInteraction, ToggleModMode, UnlockCamera)
