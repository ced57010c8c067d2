// Lets the view drift on the marksman range, by the weight and balance of the weapon. One turns its object
// sideways, another one up and down; all share their strength.
#pragma once

#include "engine/object/Component.h"

class WeaponSway final : public Component {
 public:
  enum class SwayAxis { up, right } swayAxis = SwayAxis::up;

  static inline float amplitude = 0.01f, frequency = 0.01f;  // cycles a second

  static void Sway();  // as the weapon does by itself
  static void Sway(float newAmplitude, float newFrequency);
  static void Sway(bool sweigh);

  void Wake() override;
  void EveryFrame() override;

 private:
  static void HandleBipod();
  void MoveOffset();

  bool swaying_ = false;
  float randomOffset_ = 0;              // seconds, to and fro below the target
  float swing_ = 0, offsetTarget_ = 0;  // seconds
};
