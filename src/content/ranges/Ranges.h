// The shooting ranges, and the layouts of their events.
#pragma once

namespace Ranges {

void Register();

}  // namespace Ranges
