/*
 * Lists a run's figures as text. WithUnits takes the plain list and replaces four entries by their
 * index, so the order in Plain and the indices 1, 2, 7 and 8 have to change together.
 */
#include "screens/RunStatistics.h"

#include <fmt/format.h>

#include "profile/RangeResult.h"

namespace {

// With two decimals, and nothing before the point of what is below 1.
std::string Decimal(float value, std::string_view unit) {
  // The rounding comes first: 0.456 becomes ".46s", while 0.999 becomes "1.00s" and keeps its
  // leading digit.
  const std::string text = fmt::format("{:.2f}{}", value, unit);
  return text.starts_with("0.") ? text.substr(1) : text;
}

}  // namespace

std::vector<std::string> RunStatistics::WithUnits(const RangeResult& result) {
  constexpr float InchesPerMetre = 39.37f, StoredPerMetre = 12;
  std::vector<std::string> texts = Plain(result);
  texts[1] = Decimal(result.Time, "s");
  texts[2] = Decimal(result.AccuracyPercentage, "%");
  texts[7] = Decimal(result.AverageTime, "s");
  // 24 as stored are 2 metres, shown as "78.74 inches".
  texts[8] = Decimal(result.AverageDistance / StoredPerMetre * InchesPerMetre, " inches");
  return texts;
}

std::vector<std::string> RunStatistics::Plain(const RangeResult& result) {
  const auto text = [](auto number) { return fmt::format("{}", number); };
  return {text(result.Score),
          text(result.Time),
          text(result.AccuracyPercentage),
          text(result.BonusPoints),
          text(result.BulletsFired),
          text(result.TargetsHit),
          text(result.TargetsMissed),
          text(result.AverageTime),
          text(result.AverageDistance),
          text(result.bullseyes),
          text(result.LongestStreak),
          text(result.totalReloads),
          "1"};
}
