/*
 * Takes a marker as the weapon's new start or end if its local x is smaller, then places the
 * centre midway between the two.
 */
#include "menu/ItemInfo.h"

#include "engine/Text.h"
#include "engine/object/SceneObject.h"

void ItemInfo::AddMarker(Ref<SceneObject> marker) {
  if (!marker) return;
  const bool isStart = Contains(marker->Name(), "Start");
  Ref<SceneObject>& replaced = isStart ? weaponStart : weaponEnd;
  if (marker->LocalPosition().x >= replaced->LocalPosition().x) return;
  replaced = marker;
  myCentre = (weaponStart->LocalPosition().x + weaponEnd->LocalPosition().x) / 2;
  adjustedCentre = true;
}
