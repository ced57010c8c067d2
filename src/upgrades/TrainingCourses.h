// The four courses in which the player is trained on a weapon, each a line of five levels.
#pragma once

#include <array>
#include <string_view>

#include "catalogue/UpgradeBundle.h"

enum class TrainingType { Reload, Sighting, Accuracy, Mastery };

namespace TrainingCourses {

inline constexpr std::array All = {TrainingType::Reload, TrainingType::Sighting, TrainingType::Accuracy,
                                   TrainingType::Mastery};

// What each level adds, as the player is told.
inline constexpr std::array<std::string_view, 5> Gains = {"+5%", "+10%", "+25%", "+50%", "+100%"};

Row<UpgradeBundle> LevelsOf(TrainingType course);
TrainingType CourseOf(UpgradeType type);

// For the weapon in use. Of a complete course there is no next level.
int OwnedLevels(TrainingType course);
Row<AttributeUpgrade> NextLevel(TrainingType course);
bool IsComplete(TrainingType course);

}  // namespace TrainingCourses
