// Objects may carry it; it does nothing in the game.
#pragma once

#include "engine/object/Component.h"

class LogicPistol final : public Component {};
