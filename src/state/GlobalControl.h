// The game-wide state: one component for the whole run, and static members that everybody reads and writes.
// It is the sum of its families, each of which holds static members only.
#pragma once

#include "engine/object/Operations.h"
#include "state/ActiveEquipment.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/InterfaceFlags.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"
#include "state/Tuning.h"
#include "state/TutorialFlags.h"

class GlobalControl final : public Component,
                            public ActiveEquipment,
                            public Characters,
                            public GameFlow,
                            public InterfaceFlags,
                            public PlayerSettings,
                            public RangeRunState,
                            public Tuning,
                            public TutorialFlags {
 public:
  static constexpr int VERSIONREFERENCE =
      2;                                    // of weapon configurations; later ones give the weapon's default
  static inline bool debugDisplay = false;  // debug logging everywhere, and the overlay that shows it

  static inline Ref<GlobalControl> SELFREFERENCE;
  static Ref<GlobalControl> GetInstance();  // none when no scene holds it
};
