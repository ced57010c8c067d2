// The object that outlives all scenes: it starts the game, and the player's record calls it by name. What the
// whole game shares stands in classes of its own, each in the folder of its subject.
#pragma once

#include "engine/object/Component.h"
#include "game/PlayerState.h"
#include "profile/UsageStatistics.h"
#include "profile/WeaponConfigFiles.h"

class GlobalControl final : public Component, PlayerState, UsageStatistics, WeaponConfigFiles {
  static inline Ref<GlobalControl> present_;

 public:
  static inline const Ref<GlobalControl>& SELFREFERENCE = present_;

  void Wake() override;
  void FirstFrame() override;
  void Quitting() override;

  // What the player record and buttons of the scene ask for by name.
  HAS_OPERATIONS(GlobalControl)

 private:
  Routine StartGame();
};
