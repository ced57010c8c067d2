// What sounds cost to compute, each once in a run of the game. Goals are for one core.
#include <benchmark/benchmark.h>

#include "catalogue/Catalogue.h"
#include "catalogue/WeaponData.h"
#include "content/Content.h"
#include "content/music/Band.h"
#include "content/music/Scores.h"
#include "content/sounds/Interface.h"
#include "content/sounds/Shots.h"
#include "content/sounds/Speech.h"
#include "content/sounds/Things.h"

namespace {

// Goal: under 3 ms.
void Shot(benchmark::State& state, std::string_view weapon) {
  BuildCatalogue();
  for (auto _ : state)
    benchmark::DoNotOptimize(Shots::Fired(weapon, *WeaponData::characteristics.at(weapon), 0));
}
BENCHMARK_CAPTURE(Shot, OfAPistol, "M9")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Shot, OfALongRangeRifle, "AWSM")->Unit(benchmark::kMillisecond);

void Made(benchmark::State& state, void (*make)(Tape&), float seconds, bool loops) {
  for (auto _ : state) {
    Tape sound(seconds, "a sound");
    sound.loops = loops;
    make(sound);
    benchmark::DoNotOptimize(sound.Finish(-25));
  }
}
// Goal: under 5 ms.
BENCHMARK_CAPTURE(Made, Tap, Interface::Tap, 0.15f, false)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Made, BreakingGlass, Things::Glass, 1.2f, false)->Unit(benchmark::kMillisecond);
// Goal: under 60 ms.
BENCHMARK_CAPTURE(Made, TwelveSecondsOfWind, Things::Wind, 12.0f, true)->Unit(benchmark::kMillisecond);

// Goal: under 30 ms.
void SpokenLine(benchmark::State& state) {
  for (auto _ : state) {
    const auto line = Speech::Say("Perfect reload.", Speech::Speaker::Watch);
    benchmark::DoNotOptimize(line->Samples().size());
  }
}
BENCHMARK(SpokenLine)->Unit(benchmark::kMillisecond);

// Goal: under 2 seconds, for nearly two minutes.
void MusicOfTheMenus(benchmark::State& state) {
  for (auto _ : state) benchmark::DoNotOptimize(Music::Play(Music::Scores().front())->Samples().size());
}
BENCHMARK(MusicOfTheMenus)->Unit(benchmark::kMillisecond);

}  // namespace
