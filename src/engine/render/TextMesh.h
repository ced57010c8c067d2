// Text as a mesh of quads. "[#RRGGBB]" and "[#RRGGBBAA]" colour what follows, "\n" begins a new line.
#pragma once

#include <string_view>
#include <vector>

#include "engine/render/Material.h"
#include "engine/render/Mesh.h"

struct TextStyle {
  enum class Anchor {
    UpperLeft,
    UpperCentre,
    UpperRight,
    MiddleLeft,
    MiddleCentre,
    MiddleRight,
    LowerLeft,
    LowerCentre,
    LowerRight,
  };
  // The same text once more underneath, such as its shadow.
  struct Layer {
    Vector2 offset;  // in character sizes
    Colour colour;
  };

  float characterSize = 1;               // height of a line, in units of the object that shows the text
  Anchor anchor = Anchor::MiddleCentre;  // the point of the text that stands at the origin; lines align to it
  float maximumWidth = 0;                // breaks longer lines between words; 0 for never
  bool shrinks = false;                  // when a line is longer, rather than breaking it
  Colour colour{1, 1, 1, 1};             // until a colour code; its alpha is everybody's
  std::vector<Layer> layers;
};

class TextMesh {
 public:
  TextMesh(std::string_view text, const TextStyle& style);

  Shared<Mesh> mesh;
  Vector2 size{0, 0};  // of all lines together

  // The middle of the character at an index into the text as it was given, colour codes included.
  Vector3 PlaceOf(int index) const;

  // What text is drawn with. A renderer may own a copy to fade or tint it.
  static Shared<Material> FontMaterial();

 private:
  std::vector<Vector2> places_;
};
