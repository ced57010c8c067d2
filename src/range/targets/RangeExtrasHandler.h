// Something of the range that reacts to a shot: a light, an alarm, a hydrant.
#pragma once

#include <string>
#include <vector>

#include "engine/animation/ParticleSystem.h"
#include "engine/audio/Sound.h"
#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"

class RangeExtrasHandler final : public Component {
 public:
  std::string miscInfo = "light";
  int hitsBeforeDisable = 1;  // -1 for never
  enum class DisableType { BecomeInactive, DisableFunction } disableType = DisableType::BecomeInactive;
  Ref<ParticleSystem> particleEffect;
  Shared<Sound> audioClip;
  std::vector<Ref<SceneObject>> extraDisable;  // that go out with it

  void Hit(bool isByGrenade = false);
  void ForcedHit();  // it is out, without a sound and without a score
  void Reset();
  const std::string& GetMiscInfo() const { return miscInfo; }

 private:
  void SetActive(bool isActive);

  int currentHits_ = 0;
  bool disabled_ = false;
};
