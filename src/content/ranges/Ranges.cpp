/*
 * Ties the paths of ranges to the code that builds them, then lets layouts, flights, zombie walks
 * and set pieces register theirs.
 */
#include "content/ranges/Ranges.h"

#include "content/ranges/Flights.h"
#include "content/ranges/Layouts.h"
#include "content/ranges/Scenery.h"
#include "content/ranges/SetPieces.h"
#include "content/ranges/ZombieWalks.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "game/SpawnedRangeHandler.h"
#include "range/targets/RangeExtraObject.h"

namespace {

// The builder keeps its own copy of the pack, as it runs after this call has returned. The Yard is
// looked up by the name that Scenery gives it, and a range without one goes without the extra
// object.
void RegisterRange(std::string_view path, int pack) {
  Resources::RegisterTemplate(path, [pack](const std::string&) {
    const auto range = Scenery::Build(pack);
    range->Add<SpawnedRangeHandler>();
    if (const auto yard = range->Find("Yard")) yard->Add<RangeExtraObject>();
    return range;
  });
}

}  // namespace

void Ranges::Register() {
  RegisterRange("RangePrefabs/Prefab_ShootingAlley", 0);
  RegisterRange("RangePrefabs/Prefab_DefaultRange", 1);
  RegisterRange("RangePrefabs/Prefab_AlliedRange", 2);
  Layouts::Register();
  Flights::Register();
  ZombieWalks::Register();
  SetPieces::Register();
}
