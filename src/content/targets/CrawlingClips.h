// How the undead go on with one leg: they trip, drag themselves along on their hands, and grab. Lengths are
// metres, which are seconds while somebody is on the way.
#pragma once

#include "engine/animation/Animation.h"

namespace CrawlingClips {

void AddTo(Animation& animation);

}  // namespace CrawlingClips
