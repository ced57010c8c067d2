// A part of a figure that is rounder than the boxes in which it is hit. It is drawn with as many triangles as
// the player can make out, and holes lie on its surface.
#pragma once

#include <future>
#include <optional>
#include <vector>

#include "engine/object/Component.h"
#include "engine/object/Shared.h"
#include "engine/physics/Physics.h"
#include "engine/render/Mesh.h"

class RoundPart final : public Component {
 public:
  using Meshes = std::vector<Shared<Mesh>>;  // the finest first

  // All parts of the figure, which are made while the range loads, and which of them this is. After those of
  // a body comes all of it in one, whose shadow stands for theirs from afar.
  std::shared_future<std::vector<Meshes>> figure;
  size_t part = 0;
  // So many others, which begin there, can take its place. Where the figure first stands decides.
  size_t other = 0, others = 0;
  bool isSteel = false;
  bool isClothed = false;  // and worn and faded like nobody else's clothes

  void ComeOff() { trunk_ = nullptr; }

  void Wake() override;
  void LateFrame() override;

  // Whether what was hit belongs to a figure with such parts: a body, and no board.
  static bool IsBody(const SceneObject& hit);

  struct Spot {
    Ref<SceneObject> part;
    Vector3 point, normal;
    bool isSteel = false;
  };
  // Where a shot that was fired from there meets the figure whose box it hit. None for what isn't round.
  static std::optional<Spot> Under(const RayHit& hit, Vector3 from);

 private:
  const Meshes& Own() const { return figure.get().at(part); }
  void Differ();
  void Look(const Ray& ray, std::optional<Spot>& nearest, float& least) const;

  Ref<RoundPart> trunk_;  // that it belongs to
  float pixels_ = 0;      // for a metre of the trunk, as the player sees it
  bool isOwn_ = false;    // and unlike its neighbours
};
