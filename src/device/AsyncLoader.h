// Brings the music that plays until the player switches to another range pack.
#pragma once

#include "engine/audio/Sound.h"
#include "engine/object/Component.h"

class AsyncLoader final : public Component {
 public:
  Shared<Sound> backgroundGeneral, backgroundRangeResults, backgroundInRange;

  void Wake() override;
};
