/*
 * Answers scene queries and divides game time into steps of equal length. Each query goes through
 * UpToDate first, so objects moved since the last step are hit where they are now.
 */
#include "engine/physics/Physics.h"

#include <algorithm>

#include "engine/object/World.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Simulation.h"

std::optional<RayHit> Physics::Cast(const Ray& ray, float length, Layers layers) {
  return Simulation::UpToDate().Nearest(ray, length, layers);
}

std::vector<RayHit> Physics::CastAll(const Ray& ray, float length, Layers layers) {
  std::vector<RayHit> hits = Simulation::UpToDate().Along(ray, length, layers);
  // Equal distances are settled by id, so that the order doesn't hang on the search.
  std::ranges::sort(hits, {}, [](const RayHit& hit) { return std::pair(hit.distance, hit.collider->id); });
  return hits;
}

std::optional<RayHit> Physics::CastLine(Vector3 from, Vector3 to, Layers layers) {
  return Cast({from, Normalised(to - from)}, glm::distance(from, to), layers);
}

std::vector<Ref<Collider>> Physics::OverlapSphere(Vector3 centre, float radius, Layers layers) {
  return Simulation::UpToDate().Within(centre, radius, layers);
}

void Physics::Advance(float gameSeconds) {
  static double waiting = 0;  // game time that no step has covered yet
  constexpr double Rounding = 1e-6;
  waiting += gameSeconds;
  // A frame of 0.05 s makes two steps and leaves 0.01, so the bodies are shown halfway through the
  // last step. The callbacks run before the step, so forces they add count in it.
  while (waiting >= StepLength - Rounding) {
    waiting -= StepLength;
    World::PhysicsSteps();
    Simulation::Get().Step();
  }
  Simulation::Get().ShowBetweenSteps(static_cast<float>(waiting / StepLength));
}
