// Training on the weapon in hand, which the certificate shows instead of a list.
#pragma once

#include "upgrades/ModificationState.h"
#include "upgrades/TrainingCourses.h"

class WeaponTraining : public virtual ModificationState {
 public:
  void CreateTrainingList();
  void TrainingSelected(TrainingType type);  // offers the next level of that course
  void TrainingClosed(Row<StoreItem> level, bool isBought);

 private:
  static void ShowProgress();

  TrainingType selectedTraining_ = TrainingType::Reload;
};
