// A run that another player challenges to beat: its replay, its result and who shot it.
#pragma once

#include "engine/object/Array.h"
#include "profile/RangeResult.h"

struct PlaybackStorage {
  Array<std::uint8_t> replayData;  // a whole replay file
  int challengeRange = 0, challengeScore = 0, challengeWeapon = 0;

  static constexpr std::string_view NameInFiles = "StorageManager+PlaybackStorage";
  void Members(auto& member) {
    member("replayData", replayData);
    member("challengeRange", challengeRange);
    member("challengeScore", challengeScore);
    member("challengeWeapon", challengeWeapon);
  }
};

struct Challenge {
  Shared<PlaybackStorage> playback;
  Shared<RangeResult> result;
  std::optional<std::string> UserName;
  int UserId = 0;

  static constexpr std::string_view NameInFiles = "StorageManager+Challenge";
  void Members(auto& member) {
    member("playback", playback);
    member("result", result);
    member("UserName", UserName);
    member("UserId", UserId);
  }
};
