// The cases in which the dealer shows his weapons, in four sizes, and what stands beside them on the counter.
// A case is modelled as a weapon is, in millimetres: x to the viewer's right, z to the back.
#pragma once

#include "engine/object/SceneObject.h"
#include "state/ItemEnums.h"

namespace GunCase {

struct Size {
  float length, depth;  // outside
};
Size SizeOf(CaseType type);

constexpr float Wall = 14, FoamFrom = 10, FoamTop = 52;  // its thickness, and heights above its foot

// A place below a template's root for things that are modelled so. The case leans towards the viewer, and the
// game turns the root by -90 degrees around x.
Ref<SceneObject> AddFrame(std::string_view name, const Ref<SceneObject>& root, CaseType type);

void Register();

}  // namespace GunCase
