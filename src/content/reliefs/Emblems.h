// Things that several badges show, upright around the middle and about 1 high. Weapons point to the right.
#pragma once

#include "content/reliefs/Relief.h"

namespace Emblems {

Marks Placed(Marks marks, Vector2 centre, float degrees = 0, float scale = 1);  // turned clockwise

Marks Cartridge(Vector3 tip = Enamels::None, Vector3 ring = Enamels::None);  // coloured as its load is marked
Marks Shell();
Marks Grenade();   // of a launcher
Marks Magazine();  // with a round on top
Marks Pistol();
Marks Rifle();

Marks Reticle(float radius);
Marks Target(float radius);
Marks Burst(Vector3 enamel);
Marks Flame();
Marks Eye(Vector3 iris);
Marks Skull(Vector3 eyes);
Marks Crown();
Marks Laurel();
Marks Number(std::string_view digits, Vector2 centre, float height);

}  // namespace Emblems
