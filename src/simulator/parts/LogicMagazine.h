// Reloading, in the six styles that weapons have.
#pragma once

#include "engine/physics/BoxCollider.h"
#include "simulator/parts/WeaponPart.h"

class LogicMagazine final : public WeaponPart {
 public:
  void FirstFrame() override;

  void HandleDown();  // in every frame of a touch
  Routine HandleRelease();
  void OnMagRemove();
  void SetMagazineAccess(bool access);
  void SetMagDetachState(bool state);

  void EnableSimTriggers(bool enableColliders);
  Routine DisplayStripper();
  void CheckForShotgunReload();
  void OnReloadComplete();

  HAS_OPERATIONS(LogicMagazine)

 private:
  void FindParts(const Ref<SceneObject>& root);
  Routine HideClip();
  void EnableCollider(bool enabled);
  bool ComesOut() const;        // under the finger
  bool IsLoadedByHand() const;  // round by round, or from a clip

  void HandleMagazineResistance();
  void Drag();
  void EvaluateMagazinelocalPosition();
  void OnMagReturn();
  void HandleDetachAnimation(bool detach);

  void PutBack();
  Routine ExchangeMagazine();
  Routine FallAway();

  void HandleHingedReload();
  Routine ExchangeHinged();
  Routine HandleShotgunReload();
  Routine HandleStripper();

  MagazineType magazineType_ = MagazineType::Generic;
  SlidePosition magazineState_ = SlidePosition::Returned;  // Extended when it is out
  Ref<SceneObject> magazine_;                              // or the clip that strips into the weapon
  Ref<BoxCollider> myCollider_;

  // Places and directions are local.
  Vector3 magazineResetPos_{0, 0, 0}, magazineResetAngles_{0, 0, 0}, magazineThreshold_{0, 0, 0};
  Vector3 dropDirection_ = -Up;
  Direction directionToTest_ = Direction::Down;  // of the swipe that frees it
  float magazineOffset_ = 0;                     // from the finger to the magazine

  bool magazineResistanceCleared_ = false, magazineCycled_ = false;  // freed, and out, during this touch
  bool magazineAccessible_ = true;
  bool hasMagDetachAnimation_ = false, magazineDetached_ = false;

  Ref<SceneObject> magRelease_;  // the button that lets it go
  Quaternion magReleaseResetRot_ = NoTurn, magReleaseEngagedRot_ = NoTurn;
};
