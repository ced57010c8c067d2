// What a player is told about operating a weapon, step by step.
#pragma once

#include <vector>

#include "content/armoury/Mechanics.h"
#include "simulator/weapon/WeaponRecords.h"

namespace Lessons {

std::vector<TutorialStep> Of(ReceiverType type, const Mechanics& mechanics, bool hasLid);

}
