// The slide, bolt, pump or charging handle under the player's finger.
#pragma once

#include "simulator/parts/BoltLever.h"
#include "simulator/parts/RecoilSpring.h"
#include "simulator/parts/WeaponPart.h"

class LogicSlide final : public WeaponPart {
 public:
  void FirstFrame() override;

  void HandleDown(const std::string& objectHit);  // in every frame of a touch
  Routine HandleRelease();
  void HandleSlideRelease();  // toggles the lever that holds the slide open
  void ForceSlidePosition(SlidePosition newPosition);
  void OnBoltExtend();
  void OnBoltReturn();
  void OnReloadComplete();

  HAS_OPERATIONS(LogicSlide)

 private:
  void FindParts(const Ref<SceneObject>& root);
  void FindSlideRelease();

  void RotateLever();
  void EvaluateLever();
  void ToggleSlideHandle(bool engage);
  void HandleSlide();
  void UpdateSlidePosition();
  void LerpAnimationOnSlide();
  void MoveTo(float z);

  bool IsAtRest() const;
  bool IsHardlyDrawn() const;
  void EvaluatePosition();
  void EvaluateBolt(float z);
  void EvaluateOther(float z);
  void TakeNextRound();
  bool IsBehindThreshold() const;

  bool ListenForSwipe();
  Routine HandleSwipeCycle();
  Routine HandleFeedThreshold();
  Routine SpringHome();

  // Places along the weapon. It rests at the lowest.
  Ref<SceneObject> slide_;
  float slideReset_ = 0, slideMax_ = 0;
  float slideMin_ = 0;            // up to here a bolt counts as neither at rest nor drawn, and can't turn
  float slideFeedThreshold_ = 0;  // pushed past it, a drawn pump feeds
  bool feedFromThreshold_ = false;
  float slideReturnRate_ = 25;  // ways a second

  float touchOffset_ = 0;               // from the finger to the slide
  float animationLerpProgression_ = 0;  // of a slide that a clip shows, 0 to 1
  bool didSwipe_ = false;
  bool isGoingHome_ = false;  // with a fed round, whatever the finger does

  BoltLever lever_;

  Ref<SceneObject> slideRelease_, slideReleaseReset_, slideReleaseUp_, slideReleaseTrigger_;
  float inTime_ = 0;  // since when the slide has been held at its end

  Ref<SceneObject> slideHandle_;  // folds out while it is held
  bool handleEngaged_ = false;

  RecoilSpring spring_;
};
