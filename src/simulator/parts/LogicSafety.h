// A safety lever that taps move from position to position.
#pragma once

#include "simulator/parts/WeaponPart.h"

class LogicSafety final : public WeaponPart {
 public:
  void FirstFrame() override;
  void HandleDown();

 private:
  void Apply(const SafetyFunctions& functions);

  Ref<SceneObject> safety_;
  std::vector<Ref<SceneObject>> positions_;  // markers that show how the lever stands
  int safetyIndex_ = 0;
};
