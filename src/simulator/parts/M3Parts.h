// The M3's ejection cover, which is its safety, and the lever that cocks it while the cover is open.
#pragma once

#include "simulator/parts/WeaponPart.h"

class M3_EjectionCover final : public WeaponPart {
 public:
  float ejectionCoverDragResistance = 0;  // how far the finger goes before the cover flips

  void FirstFrame() override { Start(SetUp()); }
  void HandleDown();
  bool CheckIfCoverIsUp() const { return coverUp_; }

  HAS_OPERATIONS(M3_EjectionCover)

 private:
  Routine SetUp();
  Routine RotateDustCover();

  Ref<SceneObject> ejectionCover_;
  float upRotation_ = 0, downRotation_ = 0, offset_ = 0;
  bool coverUp_ = false;
};

// The model has its bolt and crank twice: to be handled, and for the clips of ranges. Each takes the others
// away, and leaves.
class Range_M3Init final : public Component {
 public:
  void InitCustom();
  HAS_OPERATIONS(Range_M3Init)
};

// The same for a model that is always cycled by clips.
class Range_STENMKIISInit final : public Component {
 public:
  void InitCustom();
  HAS_OPERATIONS(Range_STENMKIISInit)
};

class M3_CockingLever final : public WeaponPart {
 public:
  // Set on the model.
  float leverAngleMultiplier = 50;               // degrees for each unit that the finger travels to the back
  float boltOffset = 2.05f, boltMult = 0.0066f;  // the bolt stands at offset - multiplier * the lever's angle

  void FirstFrame() override { Start(SetUp()); }
  void HandleDown();
  Routine HandleRelease();

  HAS_OPERATIONS(M3_CockingLever)

 private:
  Routine SetUp();
  void PlaceLever(float angle);

  Ref<M3_EjectionCover> cover_;
  Ref<SceneObject> lever_, bolt_;
  float forwardRotation_ = 0, backRotation_ = 0, previousRotation_ = 0, offset_ = 0;
  float boltMin_ = 0, boltMax_ = 0;
  SlidePosition leverPosition_ = SlidePosition::Returned;
};
