// The patterns that weapons can be painted with, by the names that the catalogue gives them.
#pragma once

namespace Camouflages {

void Register();  // "CamouflageTextures/<name>"

}  // namespace Camouflages
