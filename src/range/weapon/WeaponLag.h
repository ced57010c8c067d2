// Lets the weapon trail behind the player's view, and the surroundings pass over its metal.
#pragma once

#include "simulator/weapon/RangeGunState.h"

class WeaponLag : public virtual RangeGunState {
 public:
  void InitRotateGun();  // from the pose in the player's hand

 protected:
  void Follow();  // in every frame

 private:
  const SceneObject& View() const;  // what it trails behind
  void RotateGun();
  float ClampAngle(float angle) const;
  void MatchLighting(const SceneObject& view);
  void CollectMirroring();

  Quaternion gunRotationReset_ = NoTurn;
  float turnInSpeed_ = 40;         // parts of a turn that it makes up in a second: less the heavier it is
  float minRot_ = 0, maxRot_ = 0;  // degrees
  Vector3 lastFrameRotation_{0, 0, 0};  // of the view
  std::vector<Shared<Material>> cubeMaterials_;
};
