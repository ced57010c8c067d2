#include "engine/physics/Physics.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/physics/Simulation.h"

std::optional<RayHit> Physics::Cast(const Ray& ray, float length, Layers layers) {
  const std::vector<RayHit> hits = Simulation::UpToDate().Along(ray, length, layers);
  const auto nearest = std::ranges::min_element(hits, {}, &RayHit::distance);
  return nearest == hits.end() ? std::nullopt : std::optional(*nearest);
}

std::vector<RayHit> Physics::CastAll(const Ray& ray, float length, Layers layers) {
  std::vector<RayHit> hits = Simulation::UpToDate().Along(ray, length, layers);
  // Of two at the same distance the older collider comes first, whatever way the search took.
  std::ranges::sort(hits, {}, [](const RayHit& hit) { return std::pair(hit.distance, hit.collider->id); });
  return hits;
}

std::optional<RayHit> Physics::CastLine(Vector3 from, Vector3 to, Layers layers) {
  return Cast({from, Normalised(to - from)}, glm::distance(from, to), layers);
}

std::vector<Ref<Collider>> Physics::OverlapSphere(Vector3 centre, float radius, Layers layers) {
  return Simulation::UpToDate().Within(centre, radius, layers);
}
