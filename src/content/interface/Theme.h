// The look of the stand-in interface: its colours, and how each style of piece is made.
#pragma once

#include "content/interface/Layout.h"
#include "engine/object/Ref.h"

class SceneObject;
class Control;

namespace Theme {

inline constexpr Colour Ink{0.055f, 0.075f, 0.1f, 1}, Steel{0.13f, 0.18f, 0.24f, 1},
    Slate{0.2f, 0.28f, 0.37f, 1}, Brass{0.8f, 0.58f, 0.22f, 1}, Cream{0.96f, 0.93f, 0.85f, 1},
    Mist{0.66f, 0.73f, 0.8f, 1};

// Sets the colours of plain controls.
void Apply();

bool CoversPicture(Style style);

// Gives an object what the piece's style asks for, and its size, text and colours. Lengths across have been
// fitted to the picture.
void Dress(const Ref<SceneObject>& object, const Piece& piece);

}  // namespace Theme
