// What all targets have in common: the strut that folds, the body on it, and the component that makes it one.
#pragma once

#include <span>

#include "content/modelling/Outline.h"
#include "range/targets/TargetHandler.h"

// A part of a target that can be hit, in centimetres. It is as thick as a board, or reaches as far as a body.
struct Area {
  float left, bottom, right, top;
  float back = -1.5f, front = 1.5f;
  Vector3 pivot{0, 0, 0};  // in metres, around which it turns

  static Area Around(const Outline& outline);
  Vector3 Middle() const { return Vector3(left + right, bottom + top, back + front) / 200.0f; }
  Vector3 Size() const { return Vector3(right - left, top - bottom, front - back) / 100.0f; }
};

struct Stand {
  // The first area is the body's own. The centre is where a hit is best, in metres.
  Stand(TargetType type, std::span<const Area> solid, Vector3 centre, std::string_view sound = "Wood");

  static void AddBox(const Ref<SceneObject>& part, const Area& area);

  Ref<SceneObject> root, body;
  Ref<TargetHandler> handler;
};
