// The player on a range: eyes, thumbs and crosshair.
#pragma once

namespace ControlRig {

void Register();

}  // namespace ControlRig
