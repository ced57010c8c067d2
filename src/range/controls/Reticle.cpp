/*
 * Each frame moves the four arms out by the weapon's present spread and hides them while it is
 * sighted or being sighted. FirstFrame keeps the starting distance, to which each later spread is
 * added.
 */
#include "range/controls/Reticle.h"

#include "engine/render/MeshRenderer.h"
#include "simulator/weapon/RangeGunState.h"

void Reticle::FirstFrame() {
  object->SetPosition({500, 0, 0});
  reticleOrigSize_ = spreadDistance;
}

void Reticle::EveryFrame() {
  const auto weapon = RangeGun();
  if (!weapon || !weapon->accuracyStatsCalculated) return;
  const float spread = weapon->currentBallisticSpread +
                       RangeGunState::accuracyOffset * weapon->effectiveWeaponTypeHipMultiplier;
  // From a starting distance of 10, a spread of 2 puts the arms at 10 + 2 * 5 = 20.
  SetPos(reticleOrigSize_ + spread * reticleExtaggeration);
  Show(!weapon->isSighted && !weapon->isSighting);
}

void Reticle::SetPos(float newSpread) {
  spreadDistance = newSpread;
  const auto place = [](const Ref<SceneObject>& arm, Vector2 way) {
    if (!arm) return;
    const Vector3 stands = arm->LocalPosition();
    // A zero in the way means that this coordinate stays, so an arm moves along one axis only.
    arm->SetLocalPosition({way.x != 0 ? way.x : stands.x, way.y != 0 ? way.y : stands.y, stands.z});
  };
  place(reticleTop, {0, newSpread});
  place(reticleBottom, {0, -newSpread});
  place(reticleLeft, {-newSpread, 0});
  place(reticleRight, {newSpread, 0});
}

void Reticle::Show(bool isSeen) const {
  for (const Ref<MeshRenderer>& part : object->GetAllBelow<MeshRenderer>()) part->SetEnabled(isSeen);
}
