// What is said on a range, and by whom.
#pragma once

namespace Announcer {

void Register();

}  // namespace Announcer
