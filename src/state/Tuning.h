// Constants and switches that balance the game.
#pragma once

#include <string>

#include "engine/math/Math.h"

class Tuning {
 public:
  static inline int timeGateThreshold = 2000;  // prize money above which a purchase is delivered later
  static inline bool DEBUGTIMEGATE = false;    // deliveries take seconds, to try them out

  static inline float REFLEXSIGHTMULTIPLIER = 0.95f;
  static inline Colour RETICLECOLOUR{1, 0, 0, 1};  // of reflex sights
  static inline float CONTROLMULTIPLIER = 1;
  static inline bool AIMASSISTENABLED = true;
  static inline float WAVEMODETARGETUPTIME = 3;  // seconds
  static inline int CURRENT_AMMO_DAMAGE = 25;
  static inline int MAXGRENADES = 2;
  static inline bool USEPARALLAXACCURACY = true;
  static inline float PARALLAXCUTOFF = 30;
  static inline float MAXPARALLAX = 3;
  static inline float SNIPERROTMULT = 1;
  static inline float DEFAULTHIPMULTIPLIER = 2;
  static inline bool USESLIDINGTRIGGERS = false;
  static inline float CAMERATOUCHRATIO = 2;
  static inline float STATDIFFERENCE = 0;  // percent, of the rating last previewed
  static inline float VOLUMESOUND = 1;
  static inline int ACHIEVEMENTROWS = 3;
  static inline float ACHIEVEMENTSPACING = 0.02f;
  static inline bool DISPLAYALLACHIEVEMENTS = false;  // as if all were unlocked
  static inline std::string RANGEPREFABLOCATION = "RangePrefabs/";
  static inline std::string RANGEWEAPONPREFABLOCATION = "RangeWeapons/";
};
