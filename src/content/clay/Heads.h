// What all heads of clay share. The middle of a head lies between its eyes.
#pragma once

#include "content/clay/Clay.h"

struct Face {
  Vector3 skin, eyes, hair;
  float smile = 0.12f;  // how far the mouth's corners are up
  float open = 0;       // how far its lips part, so that teeth are seen
  bool isWoman = false;
  float jaw = 1, nose = 1, brow = 1;  // how strong they are
  float lids = 0.92f;                 // how far open the upper one is
  Vector3 turn{0, 0, 0};
  float stubble = 0;
  float age = 0;  // how deep its folds are
};

namespace Heads {

// Linear colours that several people share.
inline constexpr Vector3 Fair{0.47f, 0.265f, 0.18f}, Tanned{0.37f, 0.20f, 0.125f},
    Brown{0.20f, 0.095f, 0.055f}, Dark{0.022f, 0.014f, 0.010f}, BlueEyes{0.08f, 0.15f, 0.22f},
    BrownEyes{0.18f, 0.08f, 0.033f};

// Skull, features, ears, neck and brows; begins the table.
void Add(Clay& clay, const Face& face);
void AddShortHair(Clay& clay, Vector3 colour, float thickness = 0.5f);

}  // namespace Heads
