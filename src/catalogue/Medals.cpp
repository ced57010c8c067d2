#include "catalogue/Medals.h"

std::string_view Medals::MedalOf(int scorePercent) {
  if (scorePercent <= 0) return "";
  if (scorePercent < BRONZECUTOFF) return "Failed";
  if (scorePercent < SILVERCUTOFF) return "Bronze";
  if (scorePercent < GOLDCUTOFF) return "Silver";
  return scorePercent < PLATINUMCUTOFF ? "Gold" : "Platinum";
}
