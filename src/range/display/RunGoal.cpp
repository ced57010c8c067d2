#include "range/display/RunGoal.h"

#include "catalogue/Competitors.h"
#include "catalogue/EventRules.h"
#include "range/FinalScore.h"
#include "range/display/RangeDisplay.h"
#include "state/GameFlow.h"
#include "state/RangeRunState.h"
#include "state/TutorialFlags.h"

namespace {

std::string NameOfRival(int event) {
  return Competitors::GetCharacterName(
      Competitors::GetCharacterIndex(Competitors::GetCompetitionCharacter(event)));
}

}  // namespace

// ---- Before the run

void RunGoal::ShowGoal() { Menu<RangeDisplay>()->runGoal->SetText(Goal()); }

std::string RunGoal::Goal() {
  const int targets = layout.TargetsToHit(), limit = Truncate(layout.rangeEndTime);
  switch (GameFlow::CURRENTGAMEMODE) {
    case GameMode::SimpleRange:
    case GameMode::MarksmanRange:
    case GameMode::ActionRange:
      return fmt::format(
          "{} targets{}{}\n{}", targets,
          layout.isCountDownTimer ? fmt::format(" within {} seconds", limit)
                                  : fmt::format(", each up for {} seconds", Truncate(layout.targetUpTime)),
          layout.Innocents() > 0 ? fmt::format(", {} casualties at most", RangeRun::CasualtiesForgiven) : "",
          WhatItTakes());
    case GameMode::Zombie:
      return fmt::format("{} zombies\n{} unhurt, {} badly hurt", targets, WhatItTakes(),
                         As<FinalScore>()->PointsToPass(0));
    case GameMode::SideshowRange:  // whoever is in time has a medal
      return fmt::format("Hit {} targets within {} seconds\nPlatinum within {} seconds", targets, limit,
                         Truncate(As<FinalScore>()->TimeForPlatinum()));
    case GameMode::MultiTargetRange:
      return fmt::format("{} targets within {} seconds", targets, RangeEvent::modeTime_MultiTarget);
    case GameMode::Destruction:
      return fmt::format("Break everything within {} seconds", RangeEvent::modeTime_Destruction);
    case GameMode::FlyingFruitRange:
      return fmt::format("Break all fruit within {} seconds", RangeEvent::modeTime_FlyingFruit);
    case GameMode::NominatedTarget:
      return "Shoot the target that has the suit on the card";
    case GameMode::WaveMode:
      return "Shoot what rises, for as long as you like";
    default:
      return "";
  }
}

std::string RunGoal::WhatItTakes() {
  const int event = Truncate(layout.listIndex);
  const bool hasRival = EventRules::isCompetitionRange() && event > 0;  // behind the qualifier
  return fmt::format("{} from {} points", hasRival ? NameOfRival(event) + " is beaten" : "Bronze",
                     As<FinalScore>()->PointsToPass(run.playerHealth));
}

// ---- After it

std::string RunGoal::WhyFailed() {
  const auto score = As<FinalScore>();
  if (run.playerDied) return "No health left";
  if (run.HasTooManyCasualties()) return fmt::format("Too many casualties: {}", run.hostagesShot);
  const std::string targets =
      fmt::format("{} of {} targets", RangeRunState::counters.RANGETARGETSHIT, layout.TargetsToHit());
  if (run.timeRanOut) return "Too slow: " + targets;
  if (TutorialFlags::AIMINGTUTORIALON) return "Only " + targets;  // these lessons hide the score
  return fmt::format("Too few points: {} of {}", score->Points(), score->PointsToPass(run.playerHealth));
}
