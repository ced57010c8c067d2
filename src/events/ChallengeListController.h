// Marks the list of challenges in the interface.
#pragma once

#include "engine/object/Component.h"

class ChallengeListController final : public Component {};
