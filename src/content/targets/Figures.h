// Boards on a strut that rise, take hits and drop: all that a range puts up to be shot at.
#pragma once

namespace Figures {

void Register();

}  // namespace Figures
