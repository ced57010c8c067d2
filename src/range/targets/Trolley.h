// The rails, the wheels and the sound of a target that moves.
#pragma once

#include <vector>

#include "engine/audio/SoundSource.h"
#include "engine/object/Component.h"

class Trolley final : public Component {
 public:
  static constexpr float Radius = 0.045f;  // of its wheels, in metres

  struct Rail {
    Ref<SceneObject> track;    // a metre long
    Ref<SceneObject> ends[2];  // its buffers
  };

  // ---- Set on the template, which rolls along x

  std::vector<Ref<SceneObject>> axles;
  Ref<SceneObject> ground;  // on which both rails lie
  Rail rails[2];

  // Whoever the target holds by then rolls with it.
  void LayRails(Vector3 start, Vector3 way);

  void LateFrame() override;

 private:
  void BeHeard(bool rolls) const;

  Vector3 start_{0, 0, 0};  // of its way
  Vector3 last_{0, 0, 0};   // where it was in the last frame
  static inline Ref<SoundSource> heard_;
};
