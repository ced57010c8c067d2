#include "range/targets/FarDetail.h"

#include <cmath>

#include "engine/object/SceneObject.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Texture.h"

float FarDetail::PixelsForMetre(const Camera& eye, Vector3 place) {
  const float away = glm::distance(eye.object->Position(), place);
  const float high = 2 * away * std::tan(glm::radians(eye.fieldOfView / 2));  // metres from bottom to top
  return static_cast<float>(Graphics::Picture()->Height()) / high;
}

// Coarser ones begin where their triangles are no larger than a few pixels.
size_t FarDetail::LevelFor(float pixelsForMetre, size_t levels) {
  constexpr float Fine = 175;  // each coarser one is for half as many
  size_t level = 0;
  for (float least = Fine; pixelsForMetre < least && level + 1 < levels; least /= 2) ++level;
  return level;
}

bool FarDetail::IsShadowInOne(float pixelsForMetre) { return pixelsForMetre < 75; }
