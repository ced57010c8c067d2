#include "upgrades/TrainingCourses.h"

#include "catalogue/CatalogueLookups.h"
#include "catalogue/UpgradeTables.h"

Row<UpgradeBundle> TrainingCourses::LevelsOf(TrainingType course) {
  switch (course) {
    case TrainingType::Sighting:
      return UpgradeTables::upgradeBundle_SightSpeed;
    case TrainingType::Accuracy:
      return UpgradeTables::upgradeBundle_Accuracy;
    case TrainingType::Mastery:
      return UpgradeTables::upgradeBundle_Mastery;
    default:
      return UpgradeTables::upgradeBundle_ReloadSpeed;
  }
}

TrainingType TrainingCourses::CourseOf(UpgradeType type) {
  switch (type) {
    case UpgradeType::Mastery:
      return TrainingType::Mastery;
    case UpgradeType::Accuracy:
      return TrainingType::Accuracy;
    case UpgradeType::SightingSpeed:
      return TrainingType::Sighting;
    default:
      return TrainingType::Reload;
  }
}

int TrainingCourses::OwnedLevels(TrainingType course) {
  return UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[CatalogueLookups::GetActiveWeaponID()]
                                                 [LevelsOf(course)->indexReference];
}

Row<AttributeUpgrade> TrainingCourses::NextLevel(TrainingType course) {
  return IsComplete(course) ? nullptr : LevelsOf(course)->upgrades[OwnedLevels(course)];
}

bool TrainingCourses::IsComplete(TrainingType course) {
  return OwnedLevels(course) >= LevelsOf(course)->upgrades.Length();
}
