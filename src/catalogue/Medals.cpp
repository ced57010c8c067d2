/*
 * Turns a score percentage into a medal name and that name into stars, counted by its position in
 * Names.
 */
#include "catalogue/Medals.h"

#include <algorithm>

std::string_view Medals::MedalOf(int scorePercent) {
  if (scorePercent <= 0) return "";
  if (scorePercent < BRONZECUTOFF) return "Failed";
  if (scorePercent < SILVERCUTOFF) return "Bronze";
  if (scorePercent < GOLDCUTOFF) return "Silver";
  return scorePercent < PLATINUMCUTOFF ? "Gold" : "Platinum";
}

int Medals::StarsOf(std::string_view medal) {
  const auto* const found = std::ranges::find(Names, medal);
  // An unknown or empty name gets 0, just as Failed does.
  return found == Names.end() ? 0 : static_cast<int>(found - Names.begin());
}
