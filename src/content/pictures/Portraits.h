// Stand-ins for the portraits of those who speak to the player, and the material that shows the present one.
#pragma once

namespace Portraits {

void Register();

}  // namespace Portraits
