/*
 * Goes from the particular to the general: the hit object's own tag decides first, then whether it
 * belongs to a body, then the target above it.
 */
#include "range/weapon/Surface.h"

#include <array>
#include <string_view>

#include "range/targets/RoundPart.h"
#include "range/targets/TargetHandler.h"

Surface SurfaceOf(const SceneObject& hit) {
  constexpr std::array<std::pair<std::string_view, Surface>, 7> Tags = {{
      {"Impact_Concrete", Surface::Concrete},
      {"Impact_Dust", Surface::Dust},
      {"Impact_Metal", Surface::Metal},
      {"Impact_Wood", Surface::Wood},
      {"RangeExtra", Surface::Metal},  // lamps, hydrants and the like
      {"PaperTarget", Surface::Paper},
      {"PaperTarget2", Surface::Paper},
  }};
  const auto tagged = std::ranges::find(Tags, hit.Tag(), &std::pair<std::string_view, Surface>::first);
  if (tagged != Tags.end()) return tagged->second;
  if (RoundPart::IsBody(hit)) return Surface::Cloth;
  const auto target = hit.GetAbove<TargetHandler>();
  // What has no listed tag, no body and no target above it counts as wood.
  return target && target->isSteel ? Surface::Metal : Surface::Wood;
}
