// The scene as it is at one moment, drawn by one camera after another: what lies outside the view is left
// out, and transparent things come last, the farthest first.
#pragma once

#include <list>
#include <memory>
#include <span>
#include <unordered_map>
#include <vector>

#include "engine/object/Ref.h"
#include "engine/render/Batches.h"
#include "engine/render/Lighting.h"

class Camera;
class Fingerprint;
class Material;
class MeshRenderer;
class ParticleSystem;

class SceneDrawing {
 public:
  SceneDrawing();  // without a drawing context it stays empty
  // Of all that the cameras would show: another one whenever anything differs.
  std::uint64_t Number(std::span<const Ref<Camera>> cameras) const;
  // Into the camera's target, or onto the screen's picture.
  void Draw(const Camera& camera);
  // Into what is drawn into at present, which has so many pixels. The first camera clears it, and the others
  // lie over what it shows.
  void Draw(std::span<const Camera* const> pile, int pixelsWide, int pixelsHigh);

 private:
  struct Thing : Batches::Thing {
    int layer;
    const Mesh* shadow;  // what casts it, or none
    Vector3 centre;
    float radius;
    float distance = 0;  // from the present camera

    bool IsSeenBy(const Camera& camera, const ViewSides& sides) const;
    void AddTo(Fingerprint& all) const;
  };

  // What stands above a renderer and fades or cuts it.
  struct Above {
    float opacity = 1, brightness = 1;
    const std::vector<Vector4>* sides = nullptr;
  };

  void LookAbove();
  void AddThings(const MeshRenderer& renderer);
  void AddParticles(const ParticleSystem& system);
  void AddThing(const Batches::Thing& thing, int layer, const Mesh* shadow);
  const Surface& SurfaceOf(const Material& material);
  // What a camera sees, in the order in which it is drawn.
  struct Seen {
    View view;
    std::vector<const Thing*> solid, blended;
  };

  void Clear(const Camera& camera) const;
  void UpdateShadows();
  Seen SeenBy(const Camera& camera, int pictureHeight);

  std::unordered_map<const MeshRenderer*, Above> above_;  // only those that something fades or cuts
  std::list<std::vector<Vector4>> sides_;
  std::vector<Thing> things_;
  std::vector<std::unique_ptr<Mesh>> particles_;
  std::unordered_map<const Material*, Surface> surfaces_;
  std::unique_ptr<Lighting> lighting_;
  bool hasShadows_ = false;  // drawn for this moment
};
