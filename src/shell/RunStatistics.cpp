/*
 * Turns the result of a run into texts ready to show, counts as whole numbers and measures with
 * two decimals and a unit.
 */
#include "shell/RunStatistics.h"

#include <fmt/format.h>

#include "profile/RangeResult.h"

namespace {

// With two decimals, and nothing before the point of what is below 1.
std::string Decimal(float value, std::string_view unit) {
  // Rounds before it looks at the start: 0.5 s gives "0.50s" and then ".50s", but 0.999 s gives
  // "1.00s" and stays whole.
  const std::string text = fmt::format("{:.2f}{}", value, unit);
  return text.starts_with("0.") ? text.substr(1) : text;
}

}  // namespace

std::vector<std::string> RunStatistics::WithUnits(const RangeResult& result) {
  // The texts carry no names, so a reader knows them by their place among the thirteen; a new one
  // in between shifts all that follow.
  return {std::to_string(result.Score),
          Decimal(result.Time, "s"),
          Decimal(result.AccuracyPercentage, "%"),
          std::to_string(result.BonusPoints),
          std::to_string(result.BulletsFired),
          std::to_string(result.TargetsHit),
          std::to_string(result.TargetsMissed),
          Decimal(result.AverageTime, "s"),
          Decimal(result.AverageDistance, " inches"),
          std::to_string(result.bullseyes),
          std::to_string(result.LongestStreak),
          std::to_string(result.totalReloads),
          "1"};
}
