/*
 * Measures the free way in a direction up to the first upright obstacle, or returns the full
 * length asked for.
 */
#include "range/targets/Solids.h"

#include "engine/object/SceneObject.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"

float Solids::RoomFrom(Vector3 place, Vector3 way, float most) {
  for (const RayHit& hit : Physics::CastAll({place, way}, most)) {
    // The normal's height is the cosine of the slope: a wall has 0 and counts, ground rising 30
    // degrees has 0.87 and does not. The limit of 0.5 lies at 60 degrees.
    const bool stands = hit.collider->object->Tag().starts_with("Impact_") && std::abs(hit.normal.y) < 0.5f;
    if (stands) return hit.distance;
  }
  return most;
}
