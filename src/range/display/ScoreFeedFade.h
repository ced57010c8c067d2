// Lets the line of the score feed fade once it has been written.
#pragma once

#include "engine/object/Component.h"

class ScoreFeedFade final : public Component {
 public:
  void ResetFeed();  // back to opaque

  void Wake() override { ResetFeed(); }
  void EveryFrame() override;

 private:
  float currentAlpha_ = 0;
};
