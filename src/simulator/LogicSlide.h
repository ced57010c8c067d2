// The slide, bolt, pump or charging handle under the player's finger.
#pragma once

#include "simulator/WeaponPart.h"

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
};
