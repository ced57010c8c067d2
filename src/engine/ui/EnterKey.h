// Marks a button that the enter key taps, as long as a finger could.
#pragma once

#include "engine/object/Component.h"

class EnterKey final : public Component {};
