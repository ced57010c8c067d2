// Which medal an event's score earns. What medals pay stands in economy/RunPrize.
#pragma once

#include <array>
#include <string_view>

class Medals {
 public:
  // The lowest percentage of an event's score that earns each.
  static constexpr int BRONZECUTOFF = 50;
  static constexpr int SILVERCUTOFF = 70;
  static constexpr int GOLDCUTOFF = 90;
  static constexpr int PLATINUMCUTOFF = 100;

  static constexpr std::array<std::string_view, 5> Names = {"Failed", "Bronze", "Silver", "Gold", "Platinum"};

  static std::string_view MedalOf(int scorePercent);  // empty without a score
  static int StarsOf(std::string_view medal);         // 0 to 4
};
