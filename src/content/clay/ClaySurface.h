// What the surface of clay looks like at a place, before any light falls on it.
#pragma once

#include "content/clay/Clay.h"

struct ClaySurface {
  Vector3 colour;
  float rough, mirror;
  Vector3 bump{0, 0, 0};    // by which its normal leans: grain, weave and strands
  Vector3 strand{0, 1, 0};  // the way that hair runs
  bool isMetal = false;     // then the mirrored light has its colour

  static ClaySurface At(const Clay& clay, int stuff, Vector3 place);
};
