// What touches may do at the moment. The locks are flags: whoever opens one opens it for all.
#pragma once

#include <optional>
#include <vector>

#include "simulator/SimLinks.h"

class InputLocks : public virtual SimLinks {
 public:
  bool inputLocked = false;              // for the weapon and its mount points
  bool inputLockedUntilRelease = false;  // until the finger lifts
  bool released = false;                 // no finger is down
  bool weaponInteractionLocked = false;
  bool menuInputOnly = false;                                       // something lies in front of the weapon
  bool pivotLocked = false, zoomLocked = false, panLocked = false;  // of the camera
  std::vector<Ref<BoxCollider>> triggerColliders;
  bool modModeActive = false;

  // Without its holder, who may be named, a lock opens by itself.
  void LockInput(bool locked, Ref<Component> holder = nullptr);
  void LockInputUntilRelease() { inputLockedUntilRelease = !released; }
  void LockWeaponInteraction(bool locked) { weaponInteractionLocked = locked; }
  void SetCameraLocks();
  void LockCameraForMapView();
  void UnlockCamera();
  void ToggleCameraInput();
  void EnableSimTriggers(bool enable);
  void ToggleModMode();

  HAS_OPERATIONS(InputLocks)

 protected:
  void OpenAbandonedLock();

 private:
  void LockCamera(bool pan, bool pivot, bool zoom);

  std::optional<Ref<Component>> lockHolder_;
};
