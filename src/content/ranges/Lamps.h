// A range's lamps, which can be shot out, and the dark that is left then for the player's torch.
#pragma once

#include <string>

#include "content/modelling/Finishes.h"
#include "engine/object/SceneObject.h"

namespace Lamps {

// Makes an object go out when it is hit; what it is tells the range what that means: "light" or "alarm".
void MakeShootable(const Ref<SceneObject>& object, const std::string& what, Vector3 size);

void Add(const Ref<SceneObject>& place, const std::string& what, Vector3 at, Finish glass);

// The air around a lamp that is lit, which the range turns towards the player.
void AddGlow(const Ref<SceneObject>& lamp);

// The range's sky must be tagged "Exclude_NightMode" and stand before the one that is added here.
void AddNight(const Ref<SceneObject>& range, Colour sky, Colour ambient, float exposure);

// Everything on the place and below it looks so by torch; none leaves a surface as it is.
using ByTorch = Shared<Material> (*)(const Material& byDay);
void SwapByTorch(const Ref<SceneObject>& place, ByTorch look);

}  // namespace Lamps
