// The clips that show a weapon firing, known by the words in their names, and which of them shows a shot. An
// empty name stands for none.
#pragma once

#include <string>

#include "state/WeaponEnums.h"

class FiringClips {
 public:
  std::string animationFire, animationFireEmpty, animationFireDry, animationFireStabilised,
      animationFireStart, animationFireLoop, animationFireEnd, animationFireSingle, animationFireBurst;
  bool loopStarted = false;  // of automatic fire

  bool hasEmptyFire() const { return !animationFireEmpty.empty(); }  // for the last shot
  bool hasStableFire() const { return !animationFireStabilised.empty(); }
  bool hasFireSingleAnim() const { return !animationFireSingle.empty(); }
  bool hasBurstFireAnim() const { return !animationFireBurst.empty(); }
  bool hasLoopAnim() const;

 protected:
  void KeepFireClip(const std::string& name);  // with "Fire" in it; the last one of a kind counts
  const std::string& ClipOfShot(FireModes mode, bool isSteady);  // that isn't the last one
};
