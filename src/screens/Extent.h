// The rectangle that something fills on the interface, in the world.
#pragma once

#include "engine/object/SceneObject.h"

struct Extent {
  Vector2 low{0, 0}, high{0, 0};

  // Of its text, or of the box that takes its touches; else it is a mere spot.
  static Extent Of(const SceneObject& object);

  Vector2 Middle() const { return (low + high) / 2.0f; }
  bool operator==(const Extent&) const = default;
};
