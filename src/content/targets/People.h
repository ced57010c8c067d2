// What the figures of a range look like: who is dangerous has a red edge, who is harmless a white one and
// raised hands, and zombies a green one.
#pragma once

#include <vector>

#include "content/targets/Cutout.h"
#include "content/targets/Stand.h"
#include "state/RangeEnums.h"

namespace People {

struct Person {
  Cutout cutout;
  Outline body, head;
  std::vector<Outline> legs;  // that come off
  std::vector<Area> solid;    // what can be hit of the body, its trunk first
};

// Each pack dresses them in its own way.
Person Gunman(int pack, TargetType type);
Person Civilian(int pack, TargetType type);
Person Zombie(int pack, TargetType type);

}  // namespace People
