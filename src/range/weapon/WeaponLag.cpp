/*
 * Turns the weapon's pivot against the player's view and lets it spring back to its pose at rest.
 * InitRotateGun takes down that pose, the limits around it and the view's first angles; Follow
 * then works from the change since the last frame. Materials that mirror the surroundings are
 * gathered once and given the view's rotation each time.
 */
#include "range/weapon/WeaponLag.h"

#include <algorithm>

#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "device/QualityHandler.h"
#include "engine/render/MeshRenderer.h"
#include "engine/time/Time.h"
#include "range/RangeState.h"
#include "range/weapon/ScopeReticle.h"
#include "state/ActiveEquipment.h"
#include "state/PlayerSettings.h"

void WeaponLag::InitRotateGun() {
  constexpr float Farthest = 7;  // degrees to each side
  if (!weaponPivot) return;
  gunRotationReset_ = weaponPivot->Rotation();
  // Brings the angle to between -180 and 180, as the limits may lie on both sides of zero: 350
  // becomes -10, with limits of -17 and -3.
  const float yaw = Repeat(weaponPivot->Angles().y + 180, 360) - 180;
  minRot_ = yaw - Farthest;
  maxRot_ = yaw + Farthest;
  // A weight of 0 gives 25, one of 10 gives 13 and one of 20 gives 1.
  turnInSpeed_ = Lerp(25, 1, InverseLerp(0, 20, ActiveEquipment::ACTIVEWEAPON->characteristics->weight));
  if (scopeCam) lastFrameRotation_ = View().LocalAngles();
}

// Of who uses the stick the body turns, of who swipes the eye.
const SceneObject& WeaponLag::View() const {
  const auto range = Range();
  const bool isBody = PlayerSettings::CONTROLSTYLE != 0 && range && range->playerCameraControls;
  return isBody ? *range->playerCameraControls : *scopeCam->object;
}

void WeaponLag::Follow() {
  if (!weaponPivot || !scopeCam) return;
  const bool isHeldStill = isSighted && HasSniperScope();
  if (!isHeldStill) RotateGun();
  if (PlayerSettings::USEREFLECTIONSHADERS) MatchLighting(*scopeCam->object);
}

// It springs back, and is left behind by as much as the view has turned. Its pivot faces the player, so what
// tilts that up lowers the muzzle.
void WeaponLag::RotateGun() {
  weaponPivot->SetRotation(Slerp(weaponPivot->Rotation(), gunRotationReset_,
                                 Time::frame * (isSighted ? sightedResetSpeed : rotationReturnSpeed)));
  const Vector3 current = weaponPivot->LocalAngles(), seen = View().LocalAngles();
  const Vector3 ideal = current + (lastFrameRotation_ - seen) * Vector3(-1, 1, 1);
  const float part = Time::frame * turnInSpeed_ * (isSighted ? turningSightedMultiplier : 1);
  Vector3 turned;
  // Goes just a part of the way to the ideal. The rest is not made up later, since the view's
  // angles are taken down anew below.
  for (int axis = 0; axis < 3; ++axis) turned[axis] = ClampAngle(LerpAngle(current[axis], ideal[axis], part));
  weaponPivot->SetLocalAngles(turned);
  lastFrameRotation_ = seen;
  As<ScopeReticle>()->SlideDot(turned.y);
}

float WeaponLag::ClampAngle(float angle) const {
  const float wrapped = Repeat(angle, 360);
  // Angles above 180 stand for negative ones. With limits of -7 and 7, 350 is held at 353 and 10
  // at 7. The inner minimum keeps the lower bound from passing 360, as std::clamp needs its bounds
  // in order.
  if (wrapped > 180) return std::clamp(wrapped, std::min(minRot_ + 360, 360.0f), 360.0f);
  return std::clamp(wrapped, minRot_, maxRot_);
}

void WeaponLag::MatchLighting(const SceneObject& view) {
  // As long as nothing has been found, the search is repeated at each call, so a quality handler
  // that comes late is still used.
  if (cubeMaterials_.empty()) CollectMirroring();
  const Matrix4 turn = PoseMatrix(Zero, view.Rotation(), One);
  for (const auto& material : cubeMaterials_) material->Set("_Rotation", turn);
}

void WeaponLag::CollectMirroring() {
  const auto quality = QualityHandler::GetInstance();
  if (!quality) return;
  for (const auto& renderer : Gun->GetAllBelow<MeshRenderer>()) {
    for (const auto& material : renderer->SharedMaterials()) {
      // Renderers can share a material, which needs to be set up and turned just once.
      const bool isNew = std::ranges::find(cubeMaterials_, material) == cubeMaterials_.end();
      if (!material || material->shader != "Custom/GunShader" || !isNew) continue;
      material->Set("_ReflTex", quality->GetCubemap());
      cubeMaterials_.push_back(material);
    }
  }
}
