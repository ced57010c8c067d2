// A rack of weapons to choose from. The camera drifts along it or is dragged. A tap on a weapon takes it up
// and brings it in front of the camera, where it sways until it is put back.
#pragma once

#include <optional>

#include "engine/object/SceneObject.h"
#include "engine/physics/Physics.h"

class GunSelectionHandler final : public Component {
 public:
  bool gunSelected = false;              // a weapon is in front of the camera
  Ref<SceneObject> selectedWeaponPivot;  // where it stands there
  Ref<SceneObject> activeGunTransform;   // that weapon
  Ref<SceneObject> returnTransform;      // its place in the rack
  Ref<SceneObject> returnObjectControl;  // puts it back
  Ref<SceneObject> downSelected;         // the weapon that the pointer pressed
  bool lockSelection = false;            // a weapon moves
  bool menuInputOnly = false;            // a ribbon lies over the rack
  int lerpRate = 5;                      // ways a second

  float panOriginalPosition = 0.12f;  // of the camera, along its local x
  Vector2 panOffsetBounds{-10, 10};
  float panOffsetMultiplier = 1, manualPanMultiplier = 0.0025f, panningSpeedFactor = 32;
  int rotateRate = 5;  // degrees a second

  void FirstFrame() override;
  void EveryFrame() override;

  void WeaponHit(Ref<SceneObject> weapon);
  Routine ReturnToPosition();

 private:
  void HandlePointer();
  std::optional<RayHit> Touched(Vector2 pixel) const;
  void ManualPan(float pointer);
  void AutomaticPan();
  void ResetTouch();
  void PivotSelection();
  void MoveCamera(float x);
  void EnableReturn(bool isOn);
  Routine BringToCamera();
  Routine MoveGun(Ref<SceneObject> gun, Ref<SceneObject> destination);

  struct Drag {
    float pointer, camera;  // where it began
  };
  std::optional<Drag> drag_;
  float panTime_ = 0;  // seconds
  bool isSwayingBack_ = false;
};
