// Records where the player looks, for as long as the run is recorded. It sits on the player's eye.
#pragma once

#include "engine/object/Component.h"

class PlaybackRecorder final : public Component {
 public:
  void FirstFrame() override;
  void LateFrame() override;  // once the player has turned

 private:
  double started_ = 0;
  int recorded_ = 0;
};
