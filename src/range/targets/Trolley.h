// Rolls a target along its way on rails, which stay where they are laid.
#pragma once

#include <vector>

#include "engine/audio/SoundSource.h"
#include "engine/object/Component.h"

class Trolley final : public Component {
 public:
  static constexpr float Radius = 0.045f;  // of its wheels, in metres

  // ---- Set on the template, which rolls along x

  std::vector<Ref<SceneObject>> axles;
  Ref<SceneObject> rails;
  Ref<SceneObject> track;    // of them, a metre long
  Ref<SceneObject> ends[2];  // their buffers

  // Whoever the target holds by then rolls with it.
  void LayRails(Vector3 start, Vector3 way);

  void LateFrame() override;

 private:
  void BeHeard(bool rolls) const;

  Vector3 middle_{0, 0, 0};  // of the rails
  Vector3 last_{0, 0, 0};    // where it was in the last frame
  static inline Ref<SoundSource> heard_;
};
