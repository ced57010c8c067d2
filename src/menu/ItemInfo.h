// Says which weapon an object of the gun rack shows.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/Row.h"

struct Weapon;

class ItemInfo final : public Component {
 public:
  Row<Weapon> weaponInfo;
};
