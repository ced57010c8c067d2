// What stands around to be shot to pieces, and the sounds of the surroundings.
#pragma once

namespace SetPieces {

void Register();

}  // namespace SetPieces
