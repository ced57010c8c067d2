// Targets without a face: plates with rings, steel discs, and sheets of paper on a clamp.
#pragma once

namespace Plates {

void Register();

}  // namespace Plates
