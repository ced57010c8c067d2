/*
 * Finds the main camera, starts the drawing and converts points between the world, the viewport
 * and pixels. The pixel conversions build on those of the viewport and add the camera's rect and
 * the size of its target or the screen. The third number is the distance along the view on all
 * these ways, so a point can go there and back.
 */
#include "engine/render/Camera.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/object/World.h"
#include "engine/render/SceneDrawing.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "engine/render/TextureStore.h"

namespace {

// Of the whole screen or target.
Vector2 PictureSize(const Camera& camera) {
  if (camera.target) return {camera.target->Width(), camera.target->Height()};
  return {Screen::width, Screen::height};
}

}  // namespace

Ref<Camera> Camera::Main() {
  for (const Ref<SceneObject>& object : FindAllTagged("MainCamera")) {
    for (const Ref<Camera>& camera : object->GetAll<Camera>()) {
      if (camera->IsEnabled()) return camera;
    }
  }
  return nullptr;
}

void Camera::Draw() {
  SceneDrawing().Draw(*this);
  if (target) TextureStore::EndDrawing(*target);
}

float Camera::Aspect() const {
  const Vector2 size = PictureSize(*this);
  // The left half of a picture of 1920 x 1080 gives 960 / 1080, about 0.89.
  return size.x * rect[2] / (size.y * rect[3]);
}

Matrix4 Camera::ViewMatrix() const {
  // The object's scale is left out, as it would stretch the picture.
  return glm::inverse(PoseMatrix(object->Position(), object->Rotation(), One));
}

Matrix4 Camera::ProjectionMatrix() const {
  // Left-handed, with z growing away from the camera as in the conversions below, and depths from
  // -1 to 1.
  if (!orthographic) return glm::perspectiveLH_NO(glm::radians(fieldOfView), Aspect(), nearPlane, farPlane);
  const float halfWidth = orthographicSize * Aspect();
  return glm::orthoLH_NO(-halfWidth, halfWidth, -orthographicSize, orthographicSize, nearPlane, farPlane);
}

// Reckoned in the camera's own space rather than with inverted matrices: the interface lies at x = 500, where
// those would be a pixel off.
Vector3 Camera::ViewportToWorld(Vector3 point) const {
  // Half the height that is seen at this distance: 60 degrees and a distance of 10 give 0.577 * 10
  // = 5.77.
  const float halfHeight =
      orthographic ? orthographicSize : std::tan(glm::radians(fieldOfView) / 2) * point.z;
  const Vector3 own{(point.x * 2 - 1) * halfHeight * Aspect(), (point.y * 2 - 1) * halfHeight, point.z};
  return object->Position() + object->Rotation() * own;
}

Vector3 Camera::WorldToViewport(Vector3 point) const {
  const Vector3 own = glm::inverse(object->Rotation()) * (point - object->Position());
  // In perspective this is negative behind the camera, which mirrors the point, so callers have to
  // look at the sign of z.
  float halfHeight = orthographic ? orthographicSize : std::tan(glm::radians(fieldOfView) / 2) * own.z;
  if (halfHeight == 0) halfHeight = 1e-6f;  // beside the camera: far outside the picture
  return {own.x / (halfHeight * Aspect()) / 2 + 0.5f, own.y / halfHeight / 2 + 0.5f, own.z};
}

Vector3 Camera::WorldToScreen(Vector3 point) const {
  const Vector3 viewport = WorldToViewport(point);
  const Vector2 size = PictureSize(*this);
  return {(rect[0] + viewport.x * rect[2]) * size.x, (rect[1] + viewport.y * rect[3]) * size.y, viewport.z};
}

Vector3 Camera::ScreenToWorld(Vector3 point) const {
  const Vector2 size = PictureSize(*this);
  return ViewportToWorld(
      {(point.x / size.x - rect[0]) / rect[2], (point.y / size.y - rect[1]) / rect[3], point.z});
}

Ray Camera::ScreenRay(Vector2 pixel) const {
  const Vector3 origin = ScreenToWorld({pixel, nearPlane});
  // Perspective rays spread from the camera, so nearPlane must be above 0 there, or the way would
  // have no length.
  const Vector3 way = orthographic ? object->ForwardDirection() : origin - object->Position();
  return {origin, Normalised(way)};
}
