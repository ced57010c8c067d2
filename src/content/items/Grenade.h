// What launchers fire.
#pragma once

namespace Grenade {

void Register();

}
