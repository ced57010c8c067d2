// Lights the scene. Each camera shows its surroundings in the light of up to four: suns first, then the
// nearest. In the open air no lamp is noticed while the sun shines.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"

class Light final : public Component {
 public:
  enum class Kind { Sun, Point, Spot } kind = Kind::Point;  // a sun and a spot shine forward
  Colour colour{1, 1, 1, 1};
  float intensity = 1;
  float range = 10;      // metres, fading to nothing
  float spotAngle = 40;  // degrees, from edge to edge

  // Of a sun. Only the first one that casts shadows does.
  bool castsShadow = false;
  float shadowReach = 5;   // metres around the object's place
  int shadowPixels = 640;  // in that width: the fewer, the softer
  float pool = 0;          // how wide around that place it shines before it fades, in metres; 0: everywhere
};
