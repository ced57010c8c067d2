/*
 * Puts the failure of a run into words, testing the causes in a fixed order so that the first one
 * that holds is reported: death, casualties, time, then targets or points.
 */
#include "range/display/RunGoal.h"

#include "range/FinalScore.h"
#include "state/RangeRunState.h"
#include "state/TutorialFlags.h"

std::string RunGoal::WhyFailed() {
  const auto score = As<FinalScore>();
  if (run.playerDied) return "No health left";
  if (run.HasTooManyCasualties()) return fmt::format("Too many casualties: {}", run.hostagesShot);
  const std::string targets =
      fmt::format("{} of {} targets", RangeRunState::counters.RANGETARGETSHIT, layout.TargetsToHit());
  // Hitting 7 of 10 before the time ran out reads "Too slow: 7 of 10 targets".
  if (run.timeRanOut) return "Too slow: " + targets;
  if (TutorialFlags::AIMINGTUTORIALON) return "Only " + targets;  // these lessons hide the score
  return fmt::format("Too few points: {} of {}", score->Points(), score->PointsToPass(run.playerHealth));
}
