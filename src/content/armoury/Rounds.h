// Cartridges as weapons show them and throw them out, and the flash at the muzzle.
#pragma once

namespace Rounds {

void Register();

}
