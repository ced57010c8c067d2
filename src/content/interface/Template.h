// Templates as tables: what a screen's layout is to the interface, these pieces are to an object that the
// game copies.
#pragma once

#include "content/interface/Layout.h"
#include "engine/object/SceneObject.h"

namespace Template {

// The object that stands there, made with all above it where they are missing.
Ref<SceneObject> Made(Ref<SceneObject> root, std::string_view path);

// Pieces stand where they say from the whole's place, each in front of those before it, and spread or close
// up with the picture like a screen. What stands in a path but isn't a piece itself is a mere place.
void Lay(const Ref<SceneObject>& whole, const std::vector<Piece>& pieces);

// One piece with its place from the whole's, so many layers in front of it. It keeps its shape on every
// picture.
Ref<SceneObject> Add(const Ref<SceneObject>& whole, const Piece& piece, int layer = 1);

}  // namespace Template
