// What it takes to show a weapon for the first time.
#include <benchmark/benchmark.h>

#include "content/weapons/Tables.h"

namespace {

// Goal: under 1 ms each.
void MeshesOf(benchmark::State& state, Model (*table)()) {
  Model::Built weapon;  // its memory is used again, as in a game that runs
  for (auto _ : state) weapon = table().BuildMeshes();
}
BENCHMARK_CAPTURE(MeshesOf, M9, Tables::M9)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(MeshesOf, 460XVR, Tables::XVR460)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(MeshesOf, AK47, Tables::AK47)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(MeshesOf, M870, Tables::M870)->Unit(benchmark::kMillisecond);

// Goal: under 15 ms each.
void OcclusionOf(benchmark::State& state, Model (*table)()) {
  Model::Built weapon = table().BuildMeshes();
  for (auto _ : state) weapon.Darken();
}
BENCHMARK_CAPTURE(OcclusionOf, M9, Tables::M9)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OcclusionOf, 460XVR, Tables::XVR460)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OcclusionOf, AK47, Tables::AK47)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OcclusionOf, M870, Tables::M870)->Unit(benchmark::kMillisecond);

}  // namespace
