// The cards of what can be bought for a weapon.
#pragma once

#include <string>

#include "engine/object/Ref.h"
#include "engine/object/Row.h"
#include "state/ActiveEquipment.h"

class SceneObject;
struct StoreItem;

namespace ItemIcon {

// More rounds in the magazine that the weapon comes with, or its barrel at another length.
bool IsNativeLevel(Row<StoreItem> item);

// The template of its card; empty for an item without one.
std::string PathOf(Row<StoreItem> item, Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON);

// The card without what lists write on it. Training has no picture, and so tells what it is.
Ref<SceneObject> Show(Row<StoreItem> item, const Ref<SceneObject>& place, float scale,
                      Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON);

}  // namespace ItemIcon
