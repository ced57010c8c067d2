/*
 * Lists the places where targets can stand in a layout and builds the path of the template that
 * holds them.
 */
#include "range/modes/TargetPlaces.h"

#include <fmt/format.h>

#include "catalogue/RangePacks.h"
#include "screens/TransformExtensions.h"

std::vector<Ref<SceneObject>> TargetPlaces::Below(const SceneObject& spawns) {
  std::vector<Ref<SceneObject>> places = TransformExtensions::GetOrderChildren(spawns);
  std::erase_if(places, [](const auto& place) { return place->Name() == "SPAWNPOINT_StaticRangeCamera"; });
  return places;
}

std::string TargetPlaces::PathOf(int pack, std::string_view eventRange, std::string_view kind) {
  const auto at = static_cast<size_t>(pack);
  // Only rangeLevels is checked for the pack, so rangePrefix must have at least as many entries.
  return fmt::format("RangePrefabs/Targets/{}/{}_{}{}", RangePacks::rangeLevels.at(at), kind,
                     RangePacks::rangePrefix[at], eventRange);
}
