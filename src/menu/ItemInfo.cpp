#include "menu/ItemInfo.h"

#include "engine/object/SceneObject.h"

void ItemInfo::AddMarker(Ref<SceneObject> marker) {
  if (!marker) return;
  const bool isStart = marker->Name().find("Start") != std::string::npos;
  Ref<SceneObject>& replaced = isStart ? weaponStart : weaponEnd;
  if (marker->LocalPosition().x >= replaced->LocalPosition().x) return;
  replaced = marker;
  myCentre = (weaponStart->LocalPosition().x + weaponEnd->LocalPosition().x) / 2;
  adjustedCentre = true;
}
