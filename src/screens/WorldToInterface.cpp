/*
 * Leads from a world point to the interface in two steps, by way of a fraction of the picture.
 */
#include "screens/WorldToInterface.h"

#include <algorithm>

#include "engine/object/SceneObject.h"
#include "screens/InterfaceMeasures.h"

Vector2 PlaceInPicture(Vector3 worldPoint, const Camera& camera) {
  constexpr float Nearest = 1;  // before the camera
  Vector3 seen = camera.object->ToLocal(worldPoint);
  // A point behind would be projected mirrored. Raising only its depth keeps the side on which it
  // lies.
  seen.z = std::max(seen.z, Nearest);
  return Vector2(camera.WorldToViewport(camera.object->ToWorld(seen)));
}

Vector2 PlaceOnInterface(Vector2 placeInPicture) {
  const Vector2 half(InterfaceMeasures::SPRITEUI_WIDTH, InterfaceMeasures::SPRITEUI_HEIGHT);
  return (placeInPicture * 2.0f - 1.0f) * half;
}
