// The best result that the player has reached in one event of a ladder.
#pragma once

#include <string_view>

struct EventHighScore {
  int highScore = 0;
  int scorePercent = 0;        // of the score that is possible
  int weaponId = 0;            // of the weapon that reached it
  int prizeMoneyReceived = 0;  // paid for this event so far

  static constexpr std::string_view NameInFiles = "EventHighScore";
  void Members(auto& member) {
    member("highScore", highScore);
    member("scorePercent", scorePercent);
    member("weaponId", weaponId);
    member("prizeMoneyReceived", prizeMoneyReceived);
  }
};
