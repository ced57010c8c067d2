// What the ribbons of cards have in common, be they of weapons or of what can be bought for them.
#pragma once

#include <string_view>

#include "engine/ui/ScrollList.h"

namespace CardRibbon {

// A list that fills the window, on a plate through which nothing can be touched.
Ref<ScrollList> AddList(const Ref<SceneObject>& ribbon, Vector2 window);

// Until it is brought in it is out of sight, so far from its place.
void KeepAway(const Ref<SceneObject>& ribbon, Vector3 offset);

// Over a card: the sign of "cash" or "coin", so large, and the amount beside it.
void AddPrice(const Ref<SceneObject>& overlay, std::string_view kind, Vector2 place, float size);

}  // namespace CardRibbon
