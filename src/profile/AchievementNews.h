// What has been unlocked and not yet announced.
#pragma once

#include <deque>
#include <string>

class AchievementNews {
 public:
  static void NewAchievementPop(const std::string& newName, const std::string& newShortName) {
    achQueue.push_back({newName, newShortName});
  }

 protected:
  struct Banner {
    std::string title, shortName;
  };
  static inline std::deque<Banner> achQueue;
};
