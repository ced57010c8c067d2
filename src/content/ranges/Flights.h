// How the player moves on between the stages of an event.
#pragma once

namespace Flights {

void Register();

}  // namespace Flights
