// Switches its object off in the friends' map view, which has nothing to search.
#pragma once

#include "engine/object/SceneObject.h"
#include "state/GameFlow.h"

class HideFriendsSearch final : public Component {
 public:
  void Enabled() override {
    if (GameFlow::CURRENTGAMEMODE == GameMode::MapviewFreinds) object->SetActive(false);
  }
};
