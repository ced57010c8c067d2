// The booth that the fairground's mechanisms stand in: a painted wall under a striped awning, lamps, and a
// counter in front.
#pragma once

#include "engine/object/SceneObject.h"

namespace Booth {

// Along z, from the middle of the fairground, in metres.
inline constexpr float PlayerAt = 2.1f, StageAt = 7;
inline constexpr float Half = 2.7f;    // of its width
inline constexpr float Floor = 0.27f;  // of the stage, over the ground

void AddTo(const Ref<SceneObject>& fairground);

}  // namespace Booth
