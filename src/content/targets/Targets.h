// What is shot at.
#pragma once

namespace Targets {

void Register();

}  // namespace Targets
