// The weapons' ratings and what enters into them, by weapon id. One more entry at the end belongs to the
// weapon that previews are computed with.
#pragma once

#include <algorithm>

#include "engine/object/Array.h"

class Ratings {
 public:
  // The ratings, as fractions of the values below.
  static inline Array<float> DAMAGE, STABILITY, ACCURACY, CAPACITY, OPERATIONSPEED, DAMAGEPERSECOND;
  static inline Array<float> CAPABILITY;  // overall, 0 to 1
  static inline float HIPMULTIPLIER = 2;  // how much wider the weapon in use shoots without sighting

  // What a rating lacks of a whole one; nothing once training has brought it beyond that.
  static float Lack(float rating) { return std::max(0.0f, 1 - rating); }

  static constexpr float MAXDAMAGE = 300;
  static constexpr float MAXSTABILITY = 100;
  static constexpr float MAXACCURACY = 100;
  static constexpr float MAXCAPACITY = 100;
  static constexpr float MAXOPERATIONSPEED = 100;
  static constexpr float MAXDAMAGEPERSECOND = 750;

  // What attachments add.
  static inline Array<float> GRIPSTABILITYBONUS, BIPODSTABILITYBONUS, STOCKSTABILITYBONUS,
      SUPPRESSORSTABILITYBONUS;
  static inline Array<float> SCOPEACCURACYBONUS, LASERACCURACYBONUS, FLASHLIGHTACCURACYBONUS;
  static inline Array<float> LAUNCHERDAMAGEBONUS, MELEEDAMAGEBONUS;
  static inline Array<float> NEWMAGAZINECAPACITY;

  // What the weapon itself, its ammunition and the player's training add.
  static inline Array<float> HEAVYBARRELSTABILITYBONUS, TRAININGSTABILITYBONUS;
  static inline Array<float> BARRELLENGTHACCURACYBONUS, TRAININGACCURACYBONUS, AMMUNTIONACCURACYBONUS,
      AMMUNITIONTYPEACCURACYPENALTY;
  static inline Array<float> AMMUNITIONDAMAGEBONUS;
  static inline Array<float> RELOADSPEEDMULTIPLIER, SIGHTINGSPEEDMULTIPLIER, ACTIONSPEEDMULTIPLIER;

  static constexpr float GRAVITATIONALCONSTANT = 9.81f;
  static constexpr float POWDERESCAPEVELOCITYCONSTANT = 1220;

  static void BuildRatings();
};
