// What the menus cost.
#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

#include "LandingScreen.h"
#include "catalogue/WeaponTables.h"
#include "engine/object/World.h"
#include "engine/render/Graphics.h"
#include "engine/resources/Resources.h"
#include "game/MenuInterface.h"
#include "state/ActiveEquipment.h"

namespace {

// Goal: under 2 s, drawing aside. The waits pass as fast as their frames are done.
void FromTheStartToTheLandingScreen(benchmark::State& state) {
  for (auto _ : state) ReachTheLandingScreen();
  World::Clear();
}
BENCHMARK(FromTheStartToTheLandingScreen)->Iterations(1)->Unit(benchmark::kMillisecond);

// Goal: under 1 ms, drawing aside.
void FrameOfTheLandingScreen(benchmark::State& state) {
  ReachTheLandingScreen();
  for (auto _ : state) Loop::Frame(FrameLength);
  World::Clear();
}
BENCHMARK(FrameOfTheLandingScreen)->Unit(benchmark::kMillisecond);

// Goal: under 16 ms on a software renderer, at 1280 by 720 pixels.
void FrameOfTheLandingScreenDrawn(benchmark::State& state) {
  if (!Graphics::OpenOffScreen()) return state.SkipWithError("no way to draw");
  ReachTheLandingScreen();
  for (auto _ : state) {
    Graphics::drawsAnyway = 1;
    Loop::Frame(FrameLength);
    glFinish();
  }
  World::Clear();
  Graphics::Close();
}
BENCHMARK(FrameOfTheLandingScreenDrawn)->Unit(benchmark::kMillisecond);

// A player to whom all of the event map is open.
void BeginBehindTutorial() {
  ReachTheLandingScreen();
  Menu<TutorialLink>()->tutorialHandler->tutorialEventIndex = 100;
  ActiveEquipment::TakeWeapon(WeaponTables::weapon_M9);
}

// Goal: under 16 ms, drawing aside. What can be made before is made behind the loading screen.
void FirstOpeningOfTheEventMap(benchmark::State& state) {
  if (!Graphics::OpenOffScreen()) return state.SkipWithError("no way to draw");
  BeginBehindTutorial();
  Graphics::rests = true;
  for (auto _ : state) {
    Instantiate(Resources::LoadTemplate("UI-Prefabs/MapView/MapViewPrefab"));
    Loop::Frame(FrameLength);
  }
  Graphics::rests = false;
  World::Clear();
  Graphics::Close();
}
BENCHMARK(FirstOpeningOfTheEventMap)->Iterations(1)->Unit(benchmark::kMillisecond);

// Goal: under 1 ms, drawing aside.
void OpeningTheEventMap(benchmark::State& state) {
  BeginBehindTutorial();
  const auto original = Resources::LoadTemplate("UI-Prefabs/MapView/MapViewPrefab");
  for (auto _ : state) {
    const auto map = Instantiate(original);
    Loop::Frame(FrameLength);
    state.PauseTiming();
    Destroy(map);
    Loop::Frame(FrameLength);
    state.ResumeTiming();
  }
  World::Clear();
}
BENCHMARK(OpeningTheEventMap)->Unit(benchmark::kMillisecond);

}  // namespace
