#include "range/display/RunGoal.h"

#include "catalogue/Competitors.h"
#include "catalogue/EventRules.h"
#include "engine/Text.h"
#include "range/FinalScore.h"
#include "range/display/RangeDisplay.h"
#include "state/GameFlow.h"
#include "state/RangeRunState.h"

namespace {

std::string NameOfRival(int event) {
  return Competitors::GetCharacterName(
      Competitors::GetCharacterIndex(Competitors::GetCompetitionCharacter(event)));
}

}  // namespace

// ---- Before the run

void RunGoal::ShowGoal() {
  const std::string task = Task();
  Menu<RangeDisplay>()->runGoal->SetText(task.empty() ? "The clock starts after the countdown."
                                                      : task + "\n" + WhatItTakes());
}

// Empty for modes that no ladder has.
std::string RunGoal::Task() const {
  const int targets = Targets(), limit = Truncate(layout.rangeEndTime);
  switch (GameFlow::CURRENTGAMEMODE) {
    case GameMode::SimpleRange:
    case GameMode::MarksmanRange:
    case GameMode::ActionRange: {
      const bool hasInnocents = layout.totalHostages + layout.totalCivilianTargets > 0;
      return fmt::format(
          "{} targets{}{}", targets,
          layout.isCountDownTimer ? fmt::format(" within {} seconds", limit)
                                  : fmt::format(", each up for {} seconds", Truncate(layout.targetUpTime)),
          hasInnocents ? fmt::format(", {} casualties at most", FinalScore::CasualtiesForgiven) : "");
    }
    case GameMode::Zombie:
      return fmt::format("{} zombies", targets);
    case GameMode::SideshowRange:
      return fmt::format("Hit {} targets within {} seconds", targets, limit);
    default:
      return "";
  }
}

std::string RunGoal::WhatItTakes() {
  const auto score = As<FinalScore>();
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  if (mode == GameMode::SideshowRange) {  // whoever is in time has a medal
    return fmt::format("Platinum within {} seconds", Truncate(score->TimeForPlatinum()));
  }
  const int event = Truncate(layout.listIndex);
  const bool hasRival = EventRules::isCompetitionRange() && event > 0;  // behind the qualifier
  const std::string prize = hasRival ? NameOfRival(event) + " is beaten" : "Bronze";
  return fmt::format("{} from {} points{}", prize, WithCommas(score->PointsToPass()),
                     mode == GameMode::Zombie ? ", and more once you are hurt" : "");
}

// ---- After it

std::string RunGoal::WhyFailed() {
  const auto score = As<FinalScore>();
  if (run.playerDied) return "No health left";
  if (run.hostagesShot > FinalScore::CasualtiesForgiven) {
    return fmt::format("Too many casualties: {}", run.hostagesShot);
  }
  if (run.timeRanOut) {
    return fmt::format("Too slow: {} of {} targets", RangeRunState::counters.RANGETARGETSHIT, Targets());
  }
  return fmt::format("Too few points: {} of {}", WithCommas(score->Points()),
                     WithCommas(score->PointsToPass()));
}
