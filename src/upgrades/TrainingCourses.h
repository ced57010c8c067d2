// The four courses in which the player is trained on a weapon, each a line of five levels.
#pragma once

#include <array>
#include <string>

#include "catalogue/UpgradeBundle.h"

enum class TrainingType { Reload, Sighting, Accuracy, Mastery };

namespace TrainingCourses {

inline constexpr size_t Levels = 5;  // of each course

inline constexpr std::array All = {TrainingType::Reload, TrainingType::Sighting, TrainingType::Accuracy,
                                   TrainingType::Mastery};

Row<UpgradeBundle> LevelsOf(TrainingType course);
TrainingType CourseOf(UpgradeType type);
std::string GainOf(const AttributeUpgrade& level);  // over no training; of mastery, over all other training

// For the weapon in use. Of a complete course there is no next level.
int OwnedLevels(TrainingType course);
Row<AttributeUpgrade> NextLevel(TrainingType course);
bool IsComplete(TrainingType course);

}  // namespace TrainingCourses
