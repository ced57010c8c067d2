// People, zombies and plates on a strut that rise, take hits and drop.
#pragma once

namespace Figures {

void Register();

}  // namespace Figures
