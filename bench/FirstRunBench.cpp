// What keeps a player waiting in the very first run on a machine. Run it with MESA_SHADER_CACHE_DISABLE=true.
#include <benchmark/benchmark.h>

#include "LandingScreen.h"
#include "engine/render/Graphics.h"
#include "support/FirstLook.h"

namespace {

// Goal: no frame in view over 50 ms.
void FirstLookAtEverything(benchmark::State& state) {
  if (!Graphics::OpenOffScreen()) return state.SkipWithError("no way to draw");
  ReachTheLandingScreen();
  for (auto _ : state) state.counters["longest frame, ms"] = FirstLook::Take().longest;
  World::Clear();
  Graphics::Close();
}
BENCHMARK(FirstLookAtEverything)->Iterations(1)->Unit(benchmark::kSecond);

}  // namespace
