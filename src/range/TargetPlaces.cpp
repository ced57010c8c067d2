/*
 * Picks out where targets stand below a spawn layout and builds the resource path of their
 * template.
 */
#include "range/TargetPlaces.h"

#include <fmt/format.h>

#include "range_catalogue/PackHandler.h"
#include "shell/TransformExtensions.h"

std::vector<Ref<SceneObject>> TargetPlaces::Below(const SceneObject& spawns) {
  std::vector<Ref<SceneObject>> places = TransformExtensions::GetOrderChildren(spawns);
  // Removed here, so that an index into the list counts target places alone.
  std::erase_if(places, [](const auto& place) { return place->Name() == "SPAWNPOINT_StaticRangeCamera"; });
  return places;
}

std::string TargetPlaces::PathOf(int pack, std::string_view eventRange, std::string_view kind) {
  // A negative pack turns into a huge index here, not a small one.
  const auto at = static_cast<size_t>(pack);
  return fmt::format("RangePrefabs/Targets/{}/{}_{}{}", PackHandler::rangeLevels.at(at), kind,
                     PackHandler::rangePrefix[at], eventRange);
}
