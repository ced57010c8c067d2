/*
 * Times one building of the catalogue together with the product and camo tables, as the average of
 * 200 rounds in one process.
 */
#include <benchmark/benchmark.h>

#include "catalogue/Catalogue.h"
#include "catalogue/ProductTable.h"

// Must stay below 5 ms.
static void BuildTheCatalogue(benchmark::State& state) {
  for (auto _ : state) {
    BuildCatalogue();
    ProductTable::BuildProductTable();
    ProductTable::BuildCamoTable();
  }
}
BENCHMARK(BuildTheCatalogue)->Unit(benchmark::kMillisecond)->Iterations(200);
