// Constants that balance the game.
#pragma once

#include <string>

#include "engine/math/Math.h"

class Tuning {
  static inline bool slides_ = false;

 public:
  static constexpr int timeGateThreshold = 2000;  // prize money above which a purchase is delivered later
  static constexpr bool DEBUGTIMEGATE = false;    // deliveries take seconds, to try them out

  static constexpr float REFLEXSIGHTMULTIPLIER = 0.95f;
  static constexpr Colour RETICLECOLOUR{1, 0, 0, 1};  // of reflex sights
  static constexpr bool AIMASSISTENABLED = true;
  static constexpr float WAVEMODETARGETUPTIME = 3;  // seconds
  static constexpr int MAXGRENADES = 2;
  static constexpr bool USEPARALLAXACCURACY = true;
  static constexpr float PARALLAXCUTOFF = 30;
  static constexpr float MAXPARALLAX = 3;
  static constexpr float SNIPERROTMULT = 1;
  static constexpr float DEFAULTHIPMULTIPLIER = 2;
  static inline const bool& USESLIDINGTRIGGERS = slides_;
  static constexpr float CAMERATOUCHRATIO = 2;
  static constexpr float VOLUMESOUND = 1;
  static constexpr int ACHIEVEMENTROWS = 3;
  static constexpr float ACHIEVEMENTSPACING = 0.02f;
  static constexpr bool DISPLAYALLACHIEVEMENTS = false;  // as if all were unlocked
  static inline const std::string RANGEPREFABLOCATION = "RangePrefabs/";
  static inline const std::string RANGEWEAPONPREFABLOCATION = "RangeWeapons/";
};
