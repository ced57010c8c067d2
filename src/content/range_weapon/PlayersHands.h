// The hands that hold a weapon on a range, with arms that come from the player's elbows. The supporting hand
// leaves with what it takes out of the weapon. In a left-handed player's hands all is mirrored.
#pragma once

#include <array>
#include <future>
#include <vector>

#include "content/modelling/Model.h"
#include "engine/object/Component.h"

class PlayersHands final : public Component {
 public:
  static void Add(const Ref<SceneObject>& onModel, const Model::Built& built);

  void FirstFrame() override;
  void LateFrame() override;

 private:
  enum Side { Shooting, Supporting };
  struct Part {
    Ref<SceneObject> object;
    Vector3 place;  // at rest
  };

  void AddHand(Side side, Vector3 wrist);
  Vector3 Taken() const;  // where the supporting hand is, off its place

  std::shared_future<std::array<Shared<Mesh>, 2>> meshes_;  // made by other processors
  std::array<Ref<SceneObject>, 2> hands_, forearms_;
  std::vector<Part> worked_;  // by the supporting hand
  Ref<SceneObject> crane_;    // of a revolver
};
