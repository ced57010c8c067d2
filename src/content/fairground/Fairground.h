// The fairground of the daily events.
#pragma once

namespace Fairground {

void Register();

}  // namespace Fairground
