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
  // Of the template with an event's places. Each kind of layout has its own folder and name.
  static std::string PathOf(int pack, std::string_view eventRange,
                            std::string_view kind = "Static/Static_Targets");
};
