// Where the weapon itself stands while menus lie beside it.
#pragma once

#include "simulator/view/CameraRig.h"
#include "state/ScreenEnums.h"

class WeaponPlacement : public virtual CameraRig {
 public:
  void UpdateCameraForShowcaseMode(ShowcaseMode mode);
  void ForceResetCameraRig();
  Routine ResetCameraRig();  // gradually, the shorter way round
  void UpdateCameraForMode(ModMode mode);
  void ModeCameraToNode(Ref<SceneObject> node);  // whose height and place along the weapon it takes
  void SetGunPosition(Vector3 destination);
  Routine LerpGunPosition(Vector3 destination);
  static float GetGunOffset();
  static Vector3 GetGunModeOffset();

 private:
  static constexpr float RestingTilt = 90;
  Vector3 SpotBesideRatings();
  float RoomBelowBar(float farther);
  float HalfHeightAt(float farther) const;
  void ResetRig();
  bool IsRigAtRest() const;
};
