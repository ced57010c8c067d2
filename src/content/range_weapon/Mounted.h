// What is mounted below or beside the barrel of a weapon at rest, where the weapon's own model lies: a hand
// holds it, or keeps out of its way.
#pragma once

#include <optional>
#include <vector>

#include "content/modelling/Model.h"

struct Mounted {
  using Pieces = std::vector<Model::Built::Piece>;
  struct Handhold {
    Vector3 at;
    bool isUpright;  // taken by a fist, not from below
  };

  Pieces mounts, items;  // rails and magazines, and what hangs on rails
  std::optional<Handhold> handhold;

  static Mounted On(const SceneObject& weapon);
};
