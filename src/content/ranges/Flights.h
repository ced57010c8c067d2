// How the player moves on between the stages of an event, and the undead towards the player.
#pragma once

namespace Flights {

void Register();

}  // namespace Flights
