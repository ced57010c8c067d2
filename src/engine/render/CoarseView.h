// On a camera that only sees a place, which may have fewer pixels than what other cameras draw over it.
#pragma once

#include "engine/object/Component.h"

class CoarseView final : public Component {};
