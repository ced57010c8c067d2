// Says which weapon an object of the gun rack shows, and where its middle is.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"
#include "engine/object/Row.h"

struct Weapon;

class ItemInfo final : public Component {
 public:
  Row<Weapon> weaponInfo;
  Ref<SceneObject> weaponStart, weaponEnd;  // the ends of its model
  float originalCentre = 0, myCentre = 0;   // along its local x
  bool adjustedCentre = false;              // by what is mounted on it

  void AddMarker(Ref<SceneObject> marker);
  bool CheckCentre() const { return adjustedCentre; }
  Vector2 GetMyCentre() const { return {originalCentre, myCentre}; }
};
