#include <benchmark/benchmark.h>

#include "state/Catalogue.h"
#include "state/ProductTable.h"

// Must stay below 5 ms.
static void BuildTheCatalogue(benchmark::State& state) {
  for (auto _ : state) {
    BuildCatalogue();
    ProductTable::BuildProductTable();
    ProductTable::BuildCamoTable();
  }
}
BENCHMARK(BuildTheCatalogue)->Unit(benchmark::kMillisecond)->Iterations(200);
