// What the player's save file keeps of one achievement.
#pragma once

#include "profile/backend/ServerManager.h"

struct AchievementData {
  int AssociatedProductId = 0;  // the achievement's own id
  int ScoreAmount = 0;
  std::optional<std::string> AchievementEarnedDate;  // "yyyy-MM-dd"; empty or absent while locked
  std::uint64_t UserId = 0;

  static constexpr std::string_view NameInFiles = "Player+AchievementData";
  static constexpr bool IsListed = true;
  void Members(auto& member) {
    member("AssociatedProductId", AssociatedProductId);
    member("ScoreAmount", ScoreAmount);
    member("AchievementEarnedDate", AchievementEarnedDate);
    if (member.IsReading()) {
      UserId = ServerManager::Session->UserId;
    } else {
      member("UserId", UserId);
    }
  }
};
