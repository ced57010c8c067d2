// Iron sights that a tap folds up and down.
#pragma once

#include "simulator/parts/WeaponPart.h"

class LogicVerticalIronSights final : public WeaponPart {
 public:
  void FirstFrame() override;
  Routine HandleDown();

 private:
  struct Sight {
    Ref<SceneObject> sight;
    float folded = 0, raised = 0;  // degrees about its x axis
  };
  void AddSight(std::string_view name);

  std::vector<Sight> sights_;  // the rear one first
  bool sightsAreVertical_ = false, sightsAreAnimating_ = false;
};
