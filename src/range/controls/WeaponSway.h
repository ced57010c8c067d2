// Lets the view drift on the marksman range, by the weight and balance of the weapon. One turns its object
// sideways, another one up and down; all share their strength.
#pragma once

#include "engine/object/Component.h"

class WeaponSway final : public Component {
  static inline float amplitude_ = 0.01f, frequency_ = 0.01f;
  static inline float swayTracker_ = 0, amplifyMultiplier_ = 1;

 public:
  enum class SwayAxis { up, right } swayAxis = SwayAxis::up;

  static inline const float& amplitude = amplitude_;
  static inline const float& frequency = frequency_;      // cycles a second
  static inline const float& swayTracker = swayTracker_;  // amplitude that was asked for last

  static void Amplify(float multiplier) { amplifyMultiplier_ = multiplier; }  // by the player's movements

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
