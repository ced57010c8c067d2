// What a run on a range costs.
#include <benchmark/benchmark.h>

#include "LandingScreen.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "catalogue/WeaponTables.h"
#include "economy/Equipping.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "events/RangeLaunch.h"
#include "game/MenuSceneHandler.h"
#include "profile/Player.h"
#include "range/RangeState.h"
#include "range/display/RunDisplay.h"
#include "range/targets/TargetHandler.h"
#include "screens/guidance/TutorialLink.h"
#include "state/GameFlow.h"

namespace {

// Takes the steps of a player in their order: the tutorial is set far ahead, a pistol equipped,
// the first event of the default pistol ladder selected, and its range loaded and started. Frames
// run until the range has a camera, since only then is it started, and again until the run is
// active. Callers can rely on an active run when this returns.
void BeginARun() {
  ReachTheLandingScreen();
  Player::Instance()->tutorialStage = 100;
  Menu<TutorialLink>()->GameLoadedFromSave();
  Equipping::EquipWeapon(WeaponTables::weapon_M9);
  const Row<Ladder> ladder = Ladders::ladder_Default_Pistol;
  GameFlow::SelectEvent(ladder, ladder->ladderEvents[0]);
  Menu<RangeLaunch>()->LoadRange(GameFlow::CURRENTACTIVEEVENT);
  PlayUntil([] { return Range() && Range()->playerCamera; });
  FindFirst<MenuSceneHandler>()->StartRange();
  PlayUntil([] { return Range()->run.rangeIsActive; });
}

// Goal: under 0.2 ms with 30 targets and under 1 ms with 200, drawing aside.
void FrameOfARun(benchmark::State& state) {
  BeginARun();
  const auto figure = Resources::LoadTemplate("RangeTargets/Target_Wendle");
  for (int i = 0; i < state.range(0); ++i) {
    // Twenty to a row, one unit apart, with two units between the rows. Target 45 is in column 5
    // of row 2 and stands at x = -5, z = 19; with 200 targets the last row is at z = 33.
    const float column = static_cast<float>(i % 20), row = static_cast<float>(i / 20);
    Instantiate(figure, {column - 10, 0, 15 + 2 * row})->Get<TargetHandler>()->isReady = true;
  }
  Range()->layout.targetUpTime = 1e9f;  // the run goes on
  for (auto _ : state) Loop::Frame(FrameLength);
  World::Clear();
}
BENCHMARK(FrameOfARun)->ArgName("targets")->Arg(30)->Arg(200)->Unit(benchmark::kMillisecond);

// A frame in which the figures change. Goal: under 0.1 ms.
void DisplayOfARun(benchmark::State& state) {
  BeginARun();
  const auto display = Range<RunDisplay>();
  for (auto _ : state) {
    // The score grows in each round, so every update has a new figure to show. The frame after it
    // is timed too, and with it whatever the change sets off there.
    ++display->run.runningScore;
    display->UpdateScoreGUI();
    Loop::Frame(FrameLength);
  }
  World::Clear();
}
BENCHMARK(DisplayOfARun)->Unit(benchmark::kMillisecond);

}  // namespace
