// What tells people of one kind from each other: their heads, on bodies that are alike.
#pragma once

#include "content/clay/Bodies.h"
#include "content/clay/Heads.h"

struct Person {
  enum class Hair { None, Parted, Curls, Short, Crop };  // none is seen below what they wear
  enum class Beard { None, Moustache, Full };

  Face face;
  Hair hair = Hair::None;
  Beard beard = Beard::None;
  Vector3 hood{0, 0, 0};  // its wool, of those who hide

  static const Person& Of(Bodies::Kind kind, int who);
  void AddHair(Clay& clay) const;
};
