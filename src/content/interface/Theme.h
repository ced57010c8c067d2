// The look of the stand-in interface: its colours, and how each style of piece is made.
#pragma once

#include "content/interface/Layout.h"
#include "engine/object/Ref.h"

class SceneObject;
class Control;

namespace Theme {

// Ink lies between the interface and the world, Steel carries, Slate can be pressed. Brass is what matters:
// the next step, what is chosen, what is earned. Texts are Cream, their labels Mist, and those on brass are
// engraved.
inline constexpr Colour Ink{0.03f, 0.034f, 0.034f, 1}, Steel{0.07f, 0.077f, 0.075f, 1},
    Slate{0.18f, 0.19f, 0.186f, 1}, Brass{0.83f, 0.61f, 0.28f, 1}, Cream{0.96f, 0.94f, 0.89f, 1},
    Mist{0.69f, 0.69f, 0.65f, 1}, Engraving{0.12f, 0.065f, 0.02f, 1};
// What gets better and what gets worse.
inline constexpr Colour Gain{0.45f, 0.72f, 0.36f, 1}, Loss{0.82f, 0.32f, 0.22f, 1};

// Sets the colours of plain controls.
void Apply();

bool CoversPicture(Style style);

// Gives an object what the piece's style asks for, and its size, text and colours. Lengths across have been
// fitted to the picture.
void Dress(const Ref<SceneObject>& object, const Piece& piece);

}  // namespace Theme
