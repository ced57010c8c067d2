// Fruit, bottles, boxes and barrels, the pieces that they break into, and what splashes.
#pragma once

namespace Breakables {

void Register();

}  // namespace Breakables
