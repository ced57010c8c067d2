// Darkens a button and takes its touches until the tutorial has reached a step, or while a step leads to
// another button.
#pragma once

#include "engine/physics/BoxCollider.h"
#include "engine/ui/Button.h"

class TutorialDisable : public Component {
 public:
  int disableBeforeStep = 0;
  Ref<Button> btn;
  Ref<BoxCollider> btnBox;
  Ref<Control> overlay;
  bool firstLoad = true;

  void FirstFrame() override;
  Routine FindCollider();
  void Enabled() override;
  virtual void CheckStatus();
  Routine CoverCollider();
  void StartCover();
  void EndCover();

 private:
  static inline Ref<SceneObject> darkSpawn;
};

// Covered and uncovered only by the steps themselves.
class TutorialChallengeCover final : public TutorialDisable {
 public:
  void CheckStatus() override {}
};
