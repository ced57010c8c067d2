// What the dealer's shop costs.
#include <benchmark/benchmark.h>

#include "catalogue/Catalogue.h"
#include "content/Content.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "menu/MenuInterface.h"
#include "profile/Player.h"
#include "state/GlobalControl.h"
#include "store/dealer/DealerManager.h"

namespace {

constexpr double FrameLength = 1.0 / 60;

void ReachTheLandingScreen() {
  Log::ShowOnTerminal(false);
  BuildCatalogue();
  Content::Register();
  Scenes::Load(Content::FirstScene);
  const auto canBeUsed = [] {
    const auto menu = MenuInterface::selfReference;
    return menu && Scenes::Present() == "Menu" && !GlobalControl::isLoading && menu->tabBarShowing;
  };
  while (!canBeUsed()) Loop::Frame(FrameLength);
  Player::Instance()->firstWeaponRecieved = true;
}

void EnterTheShop() {
  const auto menu = MenuInterface::selfReference;
  menu->LaunchDealer();
  while (!menu->dealerManager || menu->dealerManager->weaponCases.empty()) Loop::Frame(FrameLength);
}

// Goal: under 50 ms, drawing aside, with 27 cases.
void OpeningTheShop(benchmark::State& state) {
  ReachTheLandingScreen();
  Resources::LoadTemplate("Dealer/Dealer");
  for (auto _ : state) EnterTheShop();
  World::Clear();
}
BENCHMARK(OpeningTheShop)->Iterations(1)->Unit(benchmark::kMillisecond);

// Goal: under 0.2 ms, drawing aside.
void FrameOfATurningArc(benchmark::State& state) {
  ReachTheLandingScreen();
  EnterTheShop();
  for (int i = 0; i < 200; ++i) Loop::Frame(FrameLength);
  const auto shop = MenuInterface::selfReference->dealerManager;
  for (auto _ : state) {
    if (!shop->isTransitioning) {
      state.PauseTiming();
      for (int i = 0; i < 120; ++i) Loop::Frame(FrameLength);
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
