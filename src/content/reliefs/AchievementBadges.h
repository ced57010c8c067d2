// What is struck on the badge of each achievement.
#pragma once

#include <string_view>

#include "content/reliefs/Relief.h"

namespace AchievementBadges {

// By the achievement's short name; null when it has none.
const Relief* Of(std::string_view achievement);

}  // namespace AchievementBadges
