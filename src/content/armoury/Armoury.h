// The weapons as the simulator and the ranges load them: models with all that moves on them, the objects that
// they are handled by, and what they fire.
#pragma once

namespace Armoury {

void Register();

}
