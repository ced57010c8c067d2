// Lets the sky's own camera look where this object's camera looks.
#pragma once

#include "engine/object/Component.h"

class SkyboxHandler final : public Component {};
