// Sparks that run around a button. Adding the component begins it, and destroying it ends it.
#pragma once

#include <array>

#include "engine/audio/SoundSource.h"
#include "engine/physics/BoxCollider.h"

class HighlightButton final : public Component {
 public:
  bool automaticOperation = false;  // it was started by itself and owns its particles
  int amountOfParticles = 2;
  float speedMultiplier = 1;  // units a second
  std::vector<Ref<SceneObject>> particleObjects;
  Ref<BoxCollider> buttonCollider;

  static void PutOn(const Ref<SceneObject>& button);  // unless it is missing, has some or can't be pressed
  void Show(bool isShown);                            // they may rest for a while

  // Around the object's own box, unless another one is given.
  void Init();
  Routine Init(Ref<BoxCollider> collider);
  Routine FindCollider();
  void SetExtents();
  Routine HoldForAutomaticOperation();

  void FirstFrame() override;
  void EveryFrame() override;
  void Disabled() override;

 private:
  void AddSound();

  bool hasBegun_ = false;
  bool isInit_ = true;                                // it is still being set up
  std::array<Vector2, 4> corners_;                    // from the top left, with the clock
  int phase_ = 0;                                     // the corner that the first particle runs to
  float runningTime_ = 0, alternateRunningTime_ = 0;  // parts of the present edges
  std::array<float, 2> lengthMultipliers_{1, 1};
  Ref<SoundSource> sound_;
};
