// The look of the stand-in interface: its colours, and how each style of piece is made.
#pragma once

#include "content/interface/Layout.h"
#include "engine/object/Ref.h"

class SceneObject;
class Control;

namespace Theme {

inline constexpr Colour Ink{0.035f, 0.035f, 0.04f, 1}, Steel{0.08f, 0.08f, 0.085f, 1},
    Slate{0.2f, 0.2f, 0.205f, 1}, Brass{0.84f, 0.57f, 0.2f, 1}, Cream{0.96f, 0.94f, 0.89f, 1},
    Mist{0.72f, 0.71f, 0.68f, 1};

// Sets the colours of plain controls.
void Apply();

bool CoversPicture(Style style);

// Gives an object what the piece's style asks for, and its size, text and colours. Lengths across have been
// fitted to the picture.
void Dress(const Ref<SceneObject>& object, const Piece& piece);

}  // namespace Theme
