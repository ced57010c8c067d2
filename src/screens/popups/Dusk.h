// Popups darken what lies behind them. It stays dark for a moment after the last one, or it would flash up
// between two that follow each other.
#pragma once

#include <vector>

#include "engine/ui/Control.h"

// On a black plate behind all popups.
class Dusk final : public Component {
 public:
  static constexpr float Darkness = 0.8f;  // of a shade

  std::vector<Ref<Control>> shades;  // of the popups

  void LateFrame() override;

 private:
  void Cover(const Control& shade);  // what it covers

  float shade_ = 0;   // how much of one there still is
  float lasted_ = 0;  // seconds since a popup's own was as dark
};
