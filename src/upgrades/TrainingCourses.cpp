/*
 * Ties each training course to its bundle of levels and tells how far the active weapon has come
 * in it. The number of owned levels also serves as the index of the next one, so levels have to be
 * owned in the order of the bundle.
 */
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
    // Reload has no case of its own. CourseOf falls back on Reload too, so the two agree.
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

// Accuracy rises by points of its rating, speed by a part of itself. Mastery begins where speed has doubled.
std::string TrainingCourses::GainOf(const AttributeUpgrade& level) {
  const float amount = level.adjustmentAmount;
  if (level.upgradeType == UpgradeType::Accuracy) return fmt::format("+{:.0f}", amount);
  // The amount is a factor: 1.25 gives +25%. Mastery counts by half, so 2.2 gives +60%.
  return fmt::format("+{:.0f}%", (amount - 1) * (level.upgradeType == UpgradeType::Mastery ? 50 : 100));
}

int TrainingCourses::OwnedLevels(TrainingType course) {
  return UpgradeTables::ATTRIBUTEUPGRADEOWNERSHIP[CatalogueLookups::GetActiveWeaponID()]
                                                 [LevelsOf(course)->indexReference];
}

Row<AttributeUpgrade> TrainingCourses::NextLevel(TrainingType course) {
  // With two levels owned, upgrades[2] is next. Completion is tested first, since the index would
  // then pass the end; null means that nothing is left.
  return IsComplete(course) ? nullptr : LevelsOf(course)->upgrades[OwnedLevels(course)];
}

bool TrainingCourses::IsComplete(TrainingType course) {
  return OwnedLevels(course) >= LevelsOf(course)->upgrades.Length();
}
