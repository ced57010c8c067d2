// An indoor range with lanes under lamps, seen from its booth.
#pragma once

#include <vector>

#include "engine/object/SceneObject.h"

namespace Alley {

// Metres, x across and z away from the shooter.
struct Plan {
  float half = 2.5f, end = 25;                    // from wall to wall, and how long
  std::vector<float> lamps = {0};                 // across, in each row
  std::vector<float> lanes = {-1.45f, 0, 1.45f};  // under rails
  std::vector<float> lines = {-0.73f, 0.73f};     // between them, on the floor
  std::vector<Vector2> sheets = {{-1.45f, 15}, {0, 22}, {1.45f, 7}};
  bool sheetsTravel = false;   // along their rails
  float bareUntil = 0;         // walls without panels and signs
  std::vector<Vector3> bulbs;  // more light for what stands there
  std::vector<float> booths = {0};
  int looseLamps = 0;  // of the middle row, whose glass is an object of its own, "LooseLamp"
  // Whoever looks never leaves the booth. So what the floor mirrors can be laid on it, as objects that are
  // named "Mirrored": a lamp's own ones belong to it.
  bool isSeenFromBooth = false;
};

// With its light, surroundings and main camera, which looks along z. One unit is a metre.
Ref<SceneObject> Build(Ref<SceneObject> parent = nullptr, const Plan& plan = {});

// What falls on a place in it.
Vector3 LightAt(const Plan& plan, Vector3 point, Vector3 normal);

inline constexpr float Ceiling = 2.7f;

}  // namespace Alley
