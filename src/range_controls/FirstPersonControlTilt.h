// The control rig of the marksman range: it turns the view as the player tilts the device.
#pragma once

#include "engine/object/Component.h"

class FirstPersonControlTilt final : public Component {};
