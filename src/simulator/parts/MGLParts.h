// A grenade launcher with six chambers in a cylinder that swings open: its catch, the cylinder, and the
// trigger that turns it. The chambers are all its ammunition.
#pragma once

#include <array>

#include "simulator/parts/WeaponPart.h"

class MGL_MagRelease final : public WeaponPart {
 public:
  float swipeResistance = 0.15f;  // set on the model

  void Wake() override;
  void FirstFrame() override;
  void HandleDown();
  bool GetReleaseState() const { return isReleaseEngaged_; }
  void LockMagRelease(bool lockRelease) { isHeld_ = lockRelease; }  // while the cylinder is open

  HAS_OPERATIONS(MGL_MagRelease)

 private:
  Ref<SceneObject> catch_;
  Vector3 resetPosition_{0, 0, 0}, engagedPosition_{0, 0, 0};
  bool isReleaseEngaged_ = false, isHeld_ = false;
};

class MGL_Magazine final : public WeaponPart {
 public:
  static constexpr int Chambers = 6;

  void Wake() override;
  void FirstFrame() override;
  Routine HandleDown();
  Routine RotateMagazine();       // to the next chamber
  bool GetMagazineState() const;  // open or unlocked: it can't fire
  ChamberState GetChamberState() const { return chamberStates_[index_]; }
  void FireCurrentChamber();

  HAS_OPERATIONS(MGL_Magazine)

 private:
  Routine RotateMagazineHinge();

  Ref<SceneObject> magazine_, magazineHinge_;
  Ref<MGL_MagRelease> magRelease_;
  std::array<ChamberState, Chambers> chamberStates_{};  // all loaded
  std::array<Ref<SceneObject>, Chambers> chamberShells_;
  size_t index_ = 0;
  bool isMagazineOpen_ = false;
};

class MGL_Trigger final : public WeaponPart {
 public:
  void Wake() override;
  void FirstFrame() override;
  Routine HandleDown();

  HAS_OPERATIONS(MGL_Trigger)

 private:
  Ref<MGL_Magazine> magController_;
};
