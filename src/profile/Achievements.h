// The achievements. Code that sees a feat forces its tag; rules over the player's state are validated by tag
// or all at once. States are copied into the player record, which whoever saves the player writes.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "profile/AchievementData.h"

struct LocalAchievement {
  int uniqueId;  // what the player record knows it by; not its place in the list
  std::string nameOfItem;
  std::string shortNameOfItem;  // names its icon
  std::string descriptionOfItem;
  bool (*validator)();
  std::vector<std::string> tags;
  int scoreAmount = 1;
  bool isHidden = false;
  std::optional<std::string> earnedDate;  // "yyyy-MM-dd"
  bool isUnlocked = false;
  static inline int acListIteration = 0;
  int listIndex = acListIteration++;  // its place in the list

  void Unlock();  // today, with a banner
  void UnlockNoTriggers() { isUnlocked = true; }
  void UnlockOnPreviousDate(const std::string& newDate);
  void Relock() { isUnlocked = false; }  // the date stays
  void RelockNoTriggers() { isUnlocked = false; }
  void RelockResetDate();
  bool GetIsUnlocked() const { return isUnlocked; }
  int GetId() const { return uniqueId; }

  void SetValidator(bool (*newValidator)()) { validator = newValidator; }
  void Validate();  // unlocks it when its rule is fulfilled
  bool CheckForTag(std::string_view checkTag) const;
  AchievementData GetBaseData() const;
};

class Achievements {
 public:
  static std::vector<LocalAchievement>& Container();

  static void ForceUnlock(const std::string& inputTag);
  static void Validate(const std::vector<std::string>& inputTags);
  static void ValidateAll();

  static void SaveToPlayer();
  static void LoadFromPlayer();
  static void RelockAll();  // for a new player in place of a deleted one
};
