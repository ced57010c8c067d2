/*
 * Times the rating of the weapons alone; the catalogue they come from is built once, before the
 * loop.
 */
#include <benchmark/benchmark.h>

#include "catalogue/Catalogue.h"
#include "economy/WeaponRatings.h"

// Must stay below 0.2 ms.
static void RateAllWeapons(benchmark::State& state) {
  BuildCatalogue();
  for (auto _ : state) WeaponRatings::InitialiseCharactericStats(true);
}
BENCHMARK(RateAllWeapons)->Unit(benchmark::kMillisecond);
