// Cards that tell the player what to shoot: before a run what counts and what must be left alone, and during
// one the sign of the target that counts.
#pragma once

namespace RunCards {

void Register();

}  // namespace RunCards
