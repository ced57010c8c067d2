/*
 * Finds the surface by the tag of the object if the table has it, and otherwise by what the object
 * belongs to; what fits nothing counts as wood.
 */
#include "range/weapon/HitSurface.h"

#include <array>
#include <string_view>

#include "range/targets/RoundPart.h"
#include "range/targets/TargetHandler.h"

HitSurface SurfaceOf(const SceneObject& hit) {
  constexpr std::array<std::pair<std::string_view, HitSurface>, 7> Tags = {{
      {"Impact_Concrete", HitSurface::Concrete},
      {"Impact_Dust", HitSurface::Dust},
      {"Impact_Metal", HitSurface::Metal},
      {"Impact_Wood", HitSurface::Wood},
      {"RangeExtra", HitSurface::Metal},  // lamps, hydrants and the like
      {"PaperTarget", HitSurface::Paper},
      {"PaperTarget2", HitSurface::Paper},
  }};
  const auto tagged = std::ranges::find(Tags, hit.Tag(), &std::pair<std::string_view, HitSurface>::first);
  if (tagged != Tags.end()) return tagged->second;
  // Asked after the table, so an object with one of its tags keeps that surface even if it is part
  // of a body.
  if (RoundPart::IsBody(hit)) return HitSurface::Cloth;
  const auto target = hit.GetAbove<TargetHandler>();
  return target && target->isSteel ? HitSurface::Metal : HitSurface::Wood;
}
