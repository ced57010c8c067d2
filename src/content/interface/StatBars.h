// Stand-ins for the bars of ratings: a single one, and the panel of five that shows a weapon.
#pragma once

#include <string_view>

#include "engine/object/Ref.h"

class SceneObject;
class StatisticDiffer;

namespace StatBars {

inline constexpr float Length = 0.8f;  // of the whole scale, from the object's place to the right

// Makes an object a bar, with all the parts that its component needs.
Ref<StatisticDiffer> BuildBar(Ref<SceneObject> place);

// Gives an object the weapon's name and the five bars below it, as StatsManager looks for them.
void FillPanel(const Ref<SceneObject>& panel);
// An object with the weapon's name and the five bars below it, as StatsManager looks for them.
Ref<SceneObject> BuildPanel(std::string_view name, Ref<SceneObject> parent);

}  // namespace StatBars
