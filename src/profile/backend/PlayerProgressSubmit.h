// The player's progress in one bundle, as a backend would take it.
#pragma once

#include "profile/Player.h"

// Gathers progress fields and names them, through Members, to a visitor that the caller supplies;
// the struct itself neither reads nor writes.
struct PlayerProgressSubmit {
  Player::LadderNumbers LadderProgress;
  Player::LadderScores LadderEventScores;
  Player::LadderNumbers LadderHighScores;
  Array<int> WeaponExperience;
  bool FirstWeaponRecieved = false;
  bool IsFreeAmmoRefillUsed = false;
  bool FacebookCoinsClaimed = false;
  int TutorialStage = 0;
  int PreviousRank = 0;
  ::ExtraData ExtraData;

  static constexpr std::string_view NameInFiles = "Player+PlayerProgressSubmit";
  // The strings are independent of the C++ names: renaming a field leaves them as they are, but
  // respelling "firstWeaponRecieved" changes what the visitor sees. Their order differs from the
  // declarations too.
  void Members(auto& member) {
    member.Typed("ladderEventScores", LadderEventScores);
    member.Typed("ladderProgress", LadderProgress);
    member.Typed("ladderHighScores", LadderHighScores);
    member.Typed("weaponExperience", WeaponExperience);
    member("firstWeaponRecieved", FirstWeaponRecieved);
    member("isFreeAmmoRefillUsed", IsFreeAmmoRefillUsed);
    member("facebookCoinsClaimed", FacebookCoinsClaimed);
    member("tutorialStage", TutorialStage);
    member("previousRank", PreviousRank);
    member.Typed("extraData", ExtraData);
  }
};
