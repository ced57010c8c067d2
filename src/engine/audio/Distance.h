// What distance does to a sound: it fades evenly until nothing of it can be heard any more.
#pragma once

#include "engine/math/Math.h"

namespace Distance {

constexpr float Earshot = 50;  // metres: of shots, impacts and all else that just sounds somewhere

// Steel can be heard from 300 metres nevertheless. So it plays in the same direction where it is still
// heard, and the softer the farther it is.
Vector3 WithinEarshot(Vector3 place);

// For the output device, and for each of its sources; those that aren't positional never fade.
void SetUp();
void FadeUntil(float metres, unsigned source, bool isPositional);

}  // namespace Distance
