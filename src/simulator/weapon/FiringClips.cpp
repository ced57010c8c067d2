/*
 * Sorts clip names by the words in them and picks the clip for a shot by fire mode. A mode without
 * a clip of its own falls back to the stabilised or the plain one.
 */
#include "simulator/weapon/FiringClips.h"

#include <utility>

#include "engine/Text.h"

void FiringClips::KeepFireClip(const std::string& name) {
  const std::pair<const char*, std::string*> kinds[] = {
      {"Empty", &animationFireEmpty},   {"Stabilised", &animationFireStabilised},
      {"Dry", &animationFireDry},       {"Start", &animationFireStart},
      {"Loop", &animationFireLoop},     {"End", &animationFireEnd},
      {"Single", &animationFireSingle}, {"Burst", &animationFireBurst}};
  // The first word that matches decides, so a name with both "Empty" and "Loop" is kept as Empty.
  for (const auto& [word, clip] : kinds) {
    if (!Contains(name, word)) continue;
    *clip = name;
    return;
  }
  animationFire = name;
}

bool FiringClips::hasLoopAnim() const {
  return !animationFireStart.empty() && !animationFireLoop.empty() && !animationFireEnd.empty();
}

const std::string& FiringClips::ClipOfShot(FireModes mode, bool isSteady) {
  if (mode == FireModes::Semi && hasFireSingleAnim()) return animationFireSingle;
  if (mode == FireModes::Burst && hasBurstFireAnim()) return animationFireBurst;
  if (mode == FireModes::Full && hasLoopAnim()) {
    // exchange returns the old value: the first automatic shot gets the start clip, later ones the
    // loop, for as long as loopStarted stays true.
    return std::exchange(loopStarted, true) ? animationFireLoop : animationFireStart;
  }
  return isSteady && hasStableFire() ? animationFireStabilised : animationFire;
}
