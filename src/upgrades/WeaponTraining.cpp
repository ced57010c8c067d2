#include "upgrades/WeaponTraining.h"

#include "engine/Log.h"
#include "profile/Achievements.h"
#include "state/GlobalControl.h"
#include "upgrades/ItemChoice.h"
#include "upgrades/ItemPurchase.h"

void WeaponTraining::CreateTrainingList() { ShowProgress(); }

void WeaponTraining::ShowProgress() { NotBuilt("MenuInterface::UpdateTrainingProgressBars"); }

// A complete course offers its last level again.
void WeaponTraining::TrainingSelected(TrainingType type) {
  selectedTraining_ = type;
  Click();
  const auto next = TrainingCourses::NextLevel(type);
  const auto& levels = TrainingCourses::LevelsOf(type)->upgrades;
  As<ItemPurchase>()->BringInPurchasePrompt(next ? next : levels[levels.Length() - 1]);
}

void WeaponTraining::TrainingClosed(Row<StoreItem> level, bool isBought) {
  const TrainingType course = TrainingCourses::CourseOf(level.As<AttributeUpgrade>()->upgradeType);
  if (isBought && course == TrainingType::Mastery && TrainingCourses::IsComplete(course)) {
    Achievements::ForceUnlock("force_alltraining");
  }
  ShowProgress();
  attachManager->didChangeConfig = true;
  As<ItemChoice>()->SaveChanges();
}
