// The cartridge on top of a magazine, which is gone with the last one.
#pragma once

#include <optional>

#include "content/modelling/Model.h"

namespace NextRound {

// The middle of its base; none where a magazine shows no cartridge, or all of them.
std::optional<Vector3> PlaceIn(const Model::Built::Piece& magazine);

// What is left of the magazine without it.
Shared<Mesh> TakenFrom(const Model::Built::Piece& magazine);

}  // namespace NextRound
