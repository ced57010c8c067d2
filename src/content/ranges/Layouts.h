// Where the player and the targets of each event stand on its range.
#pragma once

#include <span>
#include <string>
#include <string_view>

#include "engine/math/Math.h"

namespace Layouts {

struct Layout {
  std::string_view name;    // behind the range's own
  int post;                 // of the ground's; -1 for the marksmen's lookout
  float yaw;                // where the player looks, degrees
  float nearest, farthest;  // targets, in metres
  float spread;             // degrees to each side

  Vector3 Foot(int pack) const;  // of the player
};

std::span<const Layout> Of(int pack);
const Layout* Find(int pack, std::string_view name);  // null without one
std::string PathOf(int pack, const Layout& layout);

inline constexpr float EyeHeight = 1.62f;

void Register();

}  // namespace Layouts
