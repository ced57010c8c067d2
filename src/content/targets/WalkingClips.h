// How the undead move: they walk, run, claw and fall.
#pragma once

#include "engine/animation/Animation.h"

namespace WalkingClips {

// Those that go forward last a second for each metre, so that no foot slides when they are played as fast as
// the figure moves.
void AddTo(Animation& animation);

}  // namespace WalkingClips
