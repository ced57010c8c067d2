/*
 * Keeps the flags that decide whether touches reach the weapon and the camera. There is no count
 * of locks, so the last call wins. An input lock may name a holder, and OpenAbandonedLock, run at
 * the start of the input loop's frame, opens it once that holder is gone or inactive.
 */
#include "simulator/InputLocks.h"

#include "engine/object/Operations.h"
#include "simulator/MountPoints.h"
#include "simulator/view/SimCameraControls.h"
#include "state/GameFlow.h"

void InputLocks::LockInput(bool locked, Ref<Component> holder) {
  inputLocked = locked;
  // Forgets the former holder first, so that its end can't open a newer lock.
  lockHolder_.reset();
  if (locked && holder) lockHolder_ = holder;
}

void InputLocks::OpenAbandonedLock() {
  // An empty optional means that no holder was named; such a lock stays until someone opens it.
  if (!lockHolder_) return;
  const Ref<Component>& holder = *lockHolder_;
  // LockInput resets lockHolder_, so the reference is dead after this call.
  if (!holder || !holder->object->IsActive()) LockInput(false);
}

void InputLocks::LockCamera(bool pan, bool pivot, bool zoom) {
  panLocked = pan;
  pivotLocked = pivot;
  zoomLocked = zoom;
}

void InputLocks::SetCameraLocks() {
  if (GameFlow::CURRENTGAMEMODE == GameMode::Upgrades) return LockCamera(true, true, true);
  switch (GameFlow::SHOWCASEMODE) {
    case ShowcaseMode::Simulator:
    case ShowcaseMode::Photo:
      return LockCamera(false, false, false);
    case ShowcaseMode::Lobby:
      return LockCamera(true, false, false);
    case ShowcaseMode::Animated:
      return LockCamera(true, true, true);
    case ShowcaseMode::NoShowcase:
      // Leaves the locks as they were.
      return;
  }
}

void InputLocks::LockCameraForMapView() { LockCamera(true, true, true); }

// Frees the pivot only; pan and zoom become locked.
void InputLocks::UnlockCamera() { LockCamera(true, false, true); }

void InputLocks::ToggleCameraInput() {
  // Each flag flips by itself: after UnlockCamera, zoom opens while the pivot locks.
  zoomLocked = !zoomLocked;
  pivotLocked = !pivotLocked;
  if (pivotLocked) controllerCameraControls->KillInertia();
}

void InputLocks::EnableSimTriggers(bool enable) {
  for (const Ref<BoxCollider>& collider : triggerColliders) {
    if (collider) collider->SetEnabled(enable);
  }
  panLocked = zoomLocked = !enable;
  // Opens the input lock even when the triggers are switched off.
  LockInput(false);
}

void InputLocks::ToggleModMode() {
  modModeActive = !modModeActive;
  controller_gui->ToggleSimTriggers(!modModeActive);
  controller_gui->SetIndicatorDisplay(modModeActive);
  // In other game modes menuInputOnly keeps its value.
  if (GameFlow::CURRENTGAMEMODE == GameMode::Simulator) menuInputOnly = modModeActive;
}

OPERATIONS(InputLocks, EnableSimTriggers, LockWeaponInteraction, ToggleModMode, UnlockCamera)
