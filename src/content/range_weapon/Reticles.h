// What is seen through a telescope: its cross, and the dark around the picture.
#pragma once

namespace Reticles {

void Register();

}  // namespace Reticles
