// The game-wide state: one component for the whole run, and static members that everybody reads and writes.
// It is the sum of its families, each of which holds static members only.
#pragma once

#include "engine/object/Operations.h"
#include "state/ActiveEquipment.h"
#include "state/AttachmentTables.h"
#include "state/CamouflageTables.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/InterfaceFlags.h"
#include "state/PlayerSettings.h"
#include "state/ProductTable.h"
#include "state/RangeRecords.h"
#include "state/RangeRunState.h"
#include "state/RangeScoring.h"
#include "state/RanksAndLists.h"
#include "state/Ratings.h"
#include "state/StoreTables.h"
#include "state/Tuning.h"
#include "state/TutorialFlags.h"
#include "state/UpgradeTables.h"
#include "state/WeaponData.h"
#include "state/WeaponTables.h"

class GlobalControl final : public Component,
                            public ActiveEquipment,
                            public AttachmentTables,
                            public CamouflageTables,
                            public Characters,
                            public GameFlow,
                            public InterfaceFlags,
                            public PlayerSettings,
                            public ProductTable,
                            public RangeRecords,
                            public RangeRunState,
                            public RangeScoring,
                            public RanksAndLists,
                            public Ratings,
                            public StoreTables,
                            public Tuning,
                            public TutorialFlags,
                            public UpgradeTables,
                            public WeaponData,
                            public WeaponTables {
 public:
  static inline bool debugDisplay = false;  // debug logging everywhere, and the overlay that shows it

  static inline Ref<GlobalControl> SELFREFERENCE;
  static Ref<GlobalControl> GetInstance();  // none when no scene holds it
};
