// What shots and explosions leave behind.
#pragma once

namespace Impacts {

void Register();

}  // namespace Impacts
