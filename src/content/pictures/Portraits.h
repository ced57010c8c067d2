// The portraits of those who speak to the player, and the material that shows the present one.
#pragma once

namespace Portraits {

void Register();
void PaintAhead();  // so that nobody waits for a speaker's first words

}  // namespace Portraits
