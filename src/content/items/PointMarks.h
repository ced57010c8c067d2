// What marks a weapon's points on the screen, and the dots of reflex sights.
#pragma once

namespace PointMarks {

void Register();

}
