// Where the player and the targets of each event stand on its range.
#pragma once

#include <span>
#include <string>
#include <string_view>

#include "engine/object/SceneObject.h"

namespace Layouts {

struct Layout {
  std::string_view name;    // behind the range's own
  int post;                 // of the ground's; -1 for the marksmen's lookout
  float yaw;                // where the player looks, degrees
  float nearest, farthest;  // targets, in metres
  float spread;             // degrees to each side

  Vector3 Foot(int pack) const;  // of the player
};

std::span<const Layout> Of(int pack);  // of the two packs in the open
std::string PathOf(int pack, std::string_view name);

inline constexpr float EyeHeight = 1.62f;

// The place that the player looks from, degrees to the right of z.
void AddEye(const Ref<SceneObject>& layout, Vector3 foot, float yaw, float fieldOfView);

void Register();

}  // namespace Layouts
