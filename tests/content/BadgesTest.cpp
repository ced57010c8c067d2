#include <gtest/gtest.h>

#include "content/reliefs/AchievementBadges.h"
#include "profile/Achievements.h"

namespace {

// The case leaves out whatever has none.
TEST(BadgesTest, EveryAchievementHasOne) {
  for (const LocalAchievement& achievement : Achievements::Container()) {
    EXPECT_TRUE(AchievementBadges::Of(achievement.shortNameOfItem)) << achievement.shortNameOfItem;
  }
}

}  // namespace
