/*
 * The three methods hand a name to NotBuilt and do nothing else; the achievement passed in is not
 * used.
 */
#include "menu/AchievementBanner.h"

#include "engine/Log.h"

void AchievementBanner::ShowAchievement(const LocalAchievement& achievement) {
  NotBuilt("MenuInterface::ShowAchievement");
}

void AchievementBanner::CloseAchievement() { NotBuilt("MenuInterface::CloseAchievement"); }

void AchievementBanner::AchievementFinishedClosing() {
  NotBuilt("MenuInterface::AchievementFinishedClosing");
}
