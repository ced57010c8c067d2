// The light of the scene at one moment: its sky, air and lamps, and what of them reaches what a camera sees.
#pragma once

#include <vector>

#include "engine/object/Ref.h"
#include "engine/object/Shared.h"
#include "engine/render/ViewSides.h"

class Camera;
class Light;
class Texture;

// Laid out as the programs read it.
struct ViewFacts {
  static constexpr int MostLights = 4;

  Matrix4 toPicture{1};
  Matrix4 toShadow{1};          // from the world into the shadow map
  Vector4 eye{0, 0, 0, 1};      // and the exposure
  Vector4 right{1, 0, 0, 0};    // of the camera, and how much a pixel shows at a distance of 1
  Vector4 above, below;         // the light from everywhere, and how bright what metal mirrors is
  Vector4 haze;                 // and how much of it a metre adds
  Vector4 pool;                 // the middle's x and z, and 1 / the width
  Vector4 shadow;               // how far apart the map is read, and how far off the surface
  Vector4 places[MostLights];   // of a sun the way to it; of a lamp its place, and 1 / range squared
  Vector4 colours[MostLights];  // times the intensity; of a spot light also the sharpness of its edge
  Vector4 ways[MostLights];     // where a lamp shines, and the cosine at which its light ends
  Vector4 wind;                 // where it blows along x and z, its strength, and the angle of its waves
};

struct View {
  ViewFacts facts;
  int suns = 0, lamps = 0;
  bool isExposed = false, hasHaze = false, hasPool = false, hasShadows = false, hasWind = false;
  const Texture* surroundings = nullptr;
  float pixelSize = 0;  // at a distance of 1
  Vector3 cameraRight, cameraUp;
};

class Lighting {
 public:
  Lighting();

  Colour background;

  View SeenBy(const Camera& camera, int pictureHeight) const;
  // What makes dust and smoke there as dark as what they rise from: white on a sunny day.
  Colour OnDust(Vector3 place) const;
  // The sun whose shadows are seen, if any.
  Ref<Light> ShadowSun() const;

 private:
  void AddLights(const Camera& camera, View& view) const;

  std::vector<Ref<Light>> lights_;  // those that cast shadows first, then the other suns
  Vector4 above_, below_, haze_, wind_;
  bool isExposed_ = false, hasWind_ = false;
  float exposure_ = 1;
  Shared<Texture> surroundings_;
};
