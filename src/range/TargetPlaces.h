// Where the targets of an event stand.
#pragma once

#include <string>
#include <vector>

#include "engine/object/SceneObject.h"

struct TargetPlaces {
  std::string target;                   // template of what stands where a place asks for nothing else
  std::vector<Ref<SceneObject>> slots;  // in order

  // The places of a layout in the order of their names. Its camera's place is none of them.
  static std::vector<Ref<SceneObject>> Below(const SceneObject& spawns);
  static std::string PathOf(int pack, const std::string& eventRange);
};
