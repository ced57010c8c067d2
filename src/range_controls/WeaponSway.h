// Lets the view drift on the marksman range, by the weight and balance of the weapon.
#pragma once

#include "engine/object/Component.h"

class WeaponSway final : public Component {
 public:
  enum class SwayAxis { up, right } swayAxis = SwayAxis::up;

  static inline float amplitude = 0.01f, frequency = 0.01f;  // cycles a second

  static void InitSway();
  static void Sway();  // as the weapon does by itself
  static void Sway(float newAmplitude, float newFrequency);
  static void Sway(bool sweigh);
};
