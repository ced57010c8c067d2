// Rays, lines and contacts in the scene. Queries hit enabled colliders of active objects, triggers included,
// at the places that the objects have now.
#pragma once

#include <cstdint>
#include <optional>
#include <vector>

#include "engine/math/Math.h"
#include "engine/object/Ref.h"

class Collider;

struct Ray {
  Vector3 origin;
  Vector3 direction;  // of length 1
  Vector3 At(float distance) const { return origin + direction * distance; }
};

struct RayHit {
  Ref<Collider> collider;
  Vector3 point;
  Vector3 normal;
  Vector2 textureCoordinates;  // of mesh and cloth colliders
  float distance = 0;
};

struct Contact {
  Ref<Collider> own, other;
  Vector3 point;  // the first one
};

// Bit n stands for layer n.
using Layers = std::uint32_t;
inline constexpr Layers AllLayers = ~Layers(0);
inline constexpr Layers OnlyLayer(int layer) { return Layers(1) << layer; }

class Physics {
 public:
  static constexpr float StepLength = 0.02f;  // seconds of game time

  // A ray doesn't hit a collider that it starts in.
  static std::optional<RayHit> Cast(const Ray& ray, float length, Layers layers = AllLayers);
  static std::vector<RayHit> CastAll(const Ray& ray, float length, Layers layers = AllLayers);  // by distance
  static std::optional<RayHit> CastLine(Vector3 from, Vector3 to, Layers layers = AllLayers);
  static std::vector<Ref<Collider>> OverlapSphere(Vector3 centre, float radius, Layers layers = AllLayers);

  static inline Vector3 gravity{0, -9.81f, 0};

  // As many steps as the game time since the last one holds: step callbacks, then contacts and triggers.
  static void Advance(float gameSeconds);
};
