// What the dealer's shop costs.
#include <benchmark/benchmark.h>

#include "LandingScreen.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "game/MenuInterface.h"
#include "profile/Player.h"
#include "store/dealer/DealerManager.h"

namespace {

// Runs frames after the launch until the dealer's manager exists and holds at least one case.
// These waiting frames belong to whatever time the caller measures.
void EnterTheShop() {
  Player::Instance()->firstWeaponRecieved = true;
  const auto menu = MenuInterface::selfReference;
  menu->LaunchDealer();
  PlayUntil([&] { return menu->dealerManager && !menu->dealerManager->weaponCases.empty(); });
}

// Goal: under 50 ms, drawing aside, with 27 cases.
void OpeningTheShop(benchmark::State& state) {
  ReachTheLandingScreen();
  // Called outside the timed loop, so the time this call takes isn't counted.
  Resources::LoadTemplate("Dealer/Dealer");
  for (auto _ : state) EnterTheShop();
  World::Clear();
}
// One iteration only, because the loop doesn't leave the shop again: a second round would launch
// it on top of the first.
BENCHMARK(OpeningTheShop)->Iterations(1)->Unit(benchmark::kMillisecond);

// Goal: under 0.2 ms, drawing aside.
void FrameOfATurningArc(benchmark::State& state) {
  ReachTheLandingScreen();
  EnterTheShop();
  for (int i = 0; i < 200; ++i) Loop::Frame(FrameLength);
  const auto shop = MenuInterface::selfReference->dealerManager;
  for (auto _ : state) {
    // An arc lasts for many frames, and each iteration times one of them. Once it has ended, the
    // clock stands still while 120 frames (2 seconds) pass and the next turn begins, so only
    // frames of a turning arc count.
    if (!shop->isTransitioning) {
      state.PauseTiming();
      for (int i = 0; i < 120; ++i) Loop::Frame(FrameLength);
      // Forward from index 0 and back from any other, so no turn asks for a case before the first.
      shop->activeIndex == 0 ? shop->NextCase() : shop->PrevCase();
      state.ResumeTiming();
      if (!shop->isTransitioning) return state.SkipWithError("the arc doesn't turn");
    }
    Loop::Frame(FrameLength);
  }
  World::Clear();
}
BENCHMARK(FrameOfATurningArc)->Iterations(300)->Unit(benchmark::kMillisecond);

}  // namespace
