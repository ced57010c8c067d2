// The plain look of controls that bring no pictures of their own: plates with rounded corners. A theme
// changes these colours before it builds an interface.
#pragma once

#include "engine/render/Material.h"
#include "engine/render/Mesh.h"

struct Look {
  // How the light falls on a plate, whatever its colour.
  enum class Finish {
    Plain,   // a mark
    Panel,   // carries others: a fine edge, and a little lighter at the top
    Raised,  // can be pressed
    Lifted,  // can be pressed, and the mouse rests on it
    Sunk,    // holds a value
    Pressed,
    Chosen,  // dark in its colour, with a bright edge
  };

  static inline Colour text{1, 1, 1, 1};
  static inline Colour plate{0.17f, 0.24f, 0.33f, 1};
  static inline Colour lit{0.85f, 0.55f, 0.15f, 1};  // selected, switched on
  static inline Colour disabled{0.25f, 0.26f, 0.28f, 0.35f};
  static inline Colour disabledPicture{0.4f, 0.4f, 0.4f, 1};  // times its own
  static inline Colour track{0.12f, 0.16f, 0.21f, 1};
  static inline Colour fill{0.85f, 0.55f, 0.15f, 1};
  static inline Colour knob{0.92f, 0.92f, 0.90f, 1};
  static inline float corner = 0.03f;  // radius in units of the interface

  // A plate of any size, its corners always the same.
  static void AddPlate(Mesh& mesh, Vector2 bottomLeft, Vector2 topRight, Colour colour,
                       Finish finish = Finish::Plain);
  static Shared<Material> PlateMaterial();
  // A whole picture with the same corners.
  static void AddPicture(Mesh& mesh, Vector2 bottomLeft, Vector2 topRight, Colour colour);
};
