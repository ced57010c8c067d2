// The grounds that are shot on, with the posts that players shoot from.
#pragma once

#include <array>

#include "content/ranges/Ground.h"
#include "state/RangePack.h"

namespace Grounds {

// Players look along z there, more or less.
using Posts = std::array<Vector2, 8>;  // x and z
inline constexpr size_t Stands = 3;    // so many have a roof, the others are low

struct Range {
  Ground ground;
  Posts posts;
  std::array<Vector3, 4> lamps;  // on their masts
  Vector3 alarm;                 // in front of a wall
};

const Range& Yard();                         // behind a warehouse
const Range& Village();                      // of house fronts
const Range& Valley();                       // beyond either of them, for marksmen
inline constexpr Vector3 Lookout{0, 5, 62};  // where those stand

inline const Range& Of(int pack) { return pack == RangePack::Allied ? Village() : Yard(); }

}  // namespace Grounds
