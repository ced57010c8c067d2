// The scene as it is at one moment, drawn by one camera after another: what lies outside the view is left
// out, and transparent things come last, the farthest first.
#pragma once

#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/object/Ref.h"
#include "engine/render/Batches.h"

class Camera;
class Light;
class Material;
class MeshRenderer;
class ParticleSystem;

class SceneDrawing {
 public:
  SceneDrawing();  // without a drawing context it stays empty
  void Draw(const Camera& camera);

 private:
  struct Thing : Batches::Thing {
    int layer;
    Vector3 centre;
    float radius;
    float distance = 0;  // from the present camera
  };
  struct Lighting {
    ViewFacts view;
    int suns = 0, lamps = 0;
  };

  void AddThings(const MeshRenderer& renderer);
  void AddParticles(const ParticleSystem& system);
  void AddThing(const Mesh& mesh, std::uint32_t from, std::uint32_t to, const Surface& surface,
                const Matrix4& place, Colour colour, int layer);
  const Surface& SurfaceOf(const Material& material);
  void Clear(const Camera& camera) const;
  Lighting LightFor(const Camera& camera) const;
  std::vector<Thing*> InOrder(const Camera& camera, const Matrix4& toPicture);

  std::vector<Thing> things_;
  std::vector<std::unique_ptr<Mesh>> particles_;
  std::unordered_map<const Material*, Surface> surfaces_;
  std::vector<Ref<Light>> lights_;
  Colour sky_, ambient_;
};
