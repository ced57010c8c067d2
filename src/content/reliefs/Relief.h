// What is struck in metal: marks that stand out of a plate, some of them filled with enamel. A mark is a
// shape as Canvas has them, so every sign that exists can be struck. The plate's edge is 1 away from the
// middle.
#pragma once

#include <vector>

#include "content/pictures/Canvas.h"

// Linear colours.
namespace Metals {
inline constexpr Vector3 Brass{0.93f, 0.66f, 0.28f}, Bronze{0.72f, 0.36f, 0.16f}, Copper{0.90f, 0.46f, 0.26f},
    Silver{0.74f, 0.74f, 0.73f}, Gold{1.0f, 0.72f, 0.22f}, Platinum{0.64f, 0.94f, 1.08f},
    Iron{0.125f, 0.125f, 0.135f};
}
namespace Enamels {
inline constexpr Vector3 None{-1, 0, 0}, Red{0.27f, 0.012f, 0.010f}, Green{0.008f, 0.060f, 0.030f},
    Blue{0.008f, 0.032f, 0.105f}, Black{0.010f, 0.011f, 0.013f}, White{0.68f, 0.65f, 0.56f},
    Orange{0.62f, 0.16f, 0.012f}, Yellow{0.72f, 0.42f, 0.03f}, Sky{0.05f, 0.18f, 0.27f},
    Purple{0.060f, 0.012f, 0.095f}, Olive{0.050f, 0.058f, 0.020f}, Brown{0.085f, 0.030f, 0.011f},
    Rose{0.62f, 0.22f, 0.22f};
}

struct Mark {
  Canvas::Shape shape;
  Vector3 enamel = Enamels::None;  // in a frame of wire; without one it is metal all over
  float height = 1;                // below 0 it is cut into what is there
};
using Marks = std::vector<Mark>;

Marks operator+(Marks below, const Marks& above);

struct Relief {
  enum class Plate { Round, Shield, None };  // without one there are only the marks

  Vector3 ground = Enamels::None;
  Vector3 metal = Metals::Brass;
  Marks marks;
  Plate plate = Plate::Round;
  float bevel = 0.045f;  // how long the edges of bare metal are
  bool isFilled = true;  // or its cells wait for their enamel

  // Painted by another processor; until then there is nothing to see.
  Shared<Texture> Strike(int side) const;
};
