// Looks at the scene and draws it on the screen or into a texture. Cameras draw in order of depth.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/Shared.h"
#include "engine/physics/Physics.h"

class Texture;

class Camera final : public Component {
 public:
  float depth = 0;
  Layers layers = AllLayers;
  bool orthographic = false;
  float orthographicSize = 1;  // half the visible height
  float fieldOfView = 60;      // degrees, from bottom to top
  float nearPlane = 0.3f, farPlane = 1000;
  enum class Clear { Sky, Colour, Depth } clear = Clear::Sky;
  Colour background{0, 0, 0, 1};
  Shared<Texture> target;        // none for the screen
  float rect[4] = {0, 0, 1, 1};  // left, bottom, width and height, as parts of the screen

  // The first active camera on an object tagged "MainCamera".
  static Ref<Camera> Main();

  // Draws at once, also when it is disabled. Enabled cameras draw by themselves in every frame.
  void Draw();

  // Pixels count from the bottom left of the screen, or of the target.
  Ray ScreenRay(Vector2 pixel) const;
  Vector3 WorldToScreen(Vector3 point) const;  // pixels, and the distance in front of the camera
  Vector3 ScreenToWorld(Vector3 pixelAndDistance) const;
  Vector3 WorldToViewport(Vector3 point) const;  // 0..1, and the distance in front of the camera
  Vector3 ViewportToWorld(Vector3 viewportAndDistance) const;

  Matrix4 ViewMatrix() const;
  Matrix4 ProjectionMatrix() const;
  float Aspect() const;  // width / height
};
