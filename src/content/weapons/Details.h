// Small things that most weapons have. As all tables here: millimetres, x towards the muzzle, the right side
// towards -z.
#pragma once

#include <string_view>

#include "content/modelling/Model.h"

namespace Details {

// On both sides, or on one.
enum class On { Sides, Right, Left };

void Pin(Part& part, Finish finish, Vector2 at, float radius, float surface, On on = On::Sides);
// With a slot for the screwdriver.
void Screw(Part& part, Finish finish, Vector2 at, float radius, float surface, On on = On::Sides,
           float degrees = 20);
// Ridges against slipping, across the weapon's side; each leans forward by so much.
void Ridges(Part& part, Finish finish, float from, float to, int count, Vector2 bottomAndTop, float surface,
            float lean = 0, On on = On::Sides);
// Digits, capitals and "x" cut into a flat side, centred on a place. Who looks at that side can
// read it.
void Engrave(Part& part, std::string_view text, Vector2 at, float height, float surface, On on);
// A painted dot that the shooter sees on a sight.
void SightDot(Part& part, Finish finish, Vector3 at, float radius);
// A barrel's hollow end, below its mouth.
void Bore(Part& part, float mouth, float radius);
// A spring around a rod along the weapon.
void Spring(Part& part, Finish finish, float from, float to, float radius, float height, int coils);

enum class Facing { Up, Down, Left, Right };
// For scopes and grips: slots every 10 mm. It stands on a surface that far from the bore, and may lie aside
// of it.
void Rail(Part& part, Finish finish, float from, float to, float surface, Facing facing = Facing::Up,
          float aside = 0);
// A finger's blade that turns around its pin.
Part& AddTrigger(Model& model, Finish finish, Vector2 pin, float length = 30, float halfWidth = 3.9f);
// The slots of a flash hider around the bore.
void Slots(Part& part, float from, float to, float radius, int count, float width = 3);
// In a magazine's sides, they show how many cartridges are left.
void CountingHoles(Part& magazine, Vector2 first, Vector2 step, int count, float radius, float surface);

}  // namespace Details
