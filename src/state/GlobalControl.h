// The game-wide state: one component for the whole run, and static members that everybody reads and writes.
// It is the sum of its families, each of which holds static members only.
#pragma once

#include "engine/object/Operations.h"
#include "profile/UsageStatistics.h"
#include "profile/WeaponConfigFiles.h"
#include "state/ActiveEquipment.h"
#include "state/AttachmentTables.h"
#include "state/CamouflageTables.h"
#include "state/CatalogueLookups.h"
#include "state/Characters.h"
#include "state/DebugOverlay.h"
#include "state/Equipping.h"
#include "state/GameFlow.h"
#include "state/InterfaceFlags.h"
#include "state/LoadingScreen.h"
#include "state/Ownership.h"
#include "state/PlayerSettings.h"
#include "state/PlayerState.h"
#include "state/Prices.h"
#include "state/ProductTable.h"
#include "state/Purchases.h"
#include "state/PushDispatch.h"
#include "state/RangeRecords.h"
#include "state/RangeRunState.h"
#include "state/RangeScoring.h"
#include "state/RanksAndLists.h"
#include "state/RatingPreviews.h"
#include "state/Ratings.h"
#include "state/StorageFolders.h"
#include "state/StoreTables.h"
#include "state/Tuning.h"
#include "state/TutorialFlags.h"
#include "state/UpgradeTables.h"
#include "state/WeaponData.h"
#include "state/WeaponRatings.h"
#include "state/WeaponTables.h"
#include "store/TimegateController.h"

// Inheriting the families lets callers write GlobalControl::SetGameMode for a member that GameFlow
// declares; both spellings reach the same static member, so no instance is needed. Code that uses
// one family can include its header alone, as WeaponSoundPlayer.cpp does with PlayerSettings. A
// new static member needs a name that no other family has: if two bases declare it, its use
// through GlobalControl is ambiguous and doesn't compile, even when the parameters differ. A name
// declared in this class hides the same name in all bases. Only timeGateController and the methods
// that aren't static belong to the component in the scene.
class GlobalControl final : public Component,
                            public ActiveEquipment,
                            public AttachmentTables,
                            public CamouflageTables,
                            public CatalogueLookups,
                            public Characters,
                            public DebugOverlay,
                            public Equipping,
                            public GameFlow,
                            public InterfaceFlags,
                            public LoadingScreen,
                            public Ownership,
                            public PlayerSettings,
                            public PlayerState,
                            public Prices,
                            public ProductTable,
                            public Purchases,
                            public PushDispatch,
                            public RangeRecords,
                            public RangeRunState,
                            public RangeScoring,
                            public RanksAndLists,
                            public RatingPreviews,
                            public Ratings,
                            public StorageFolders,
                            public StoreTables,
                            public Tuning,
                            public TutorialFlags,
                            public UpgradeTables,
                            public UsageStatistics,
                            public WeaponConfigFiles,
                            public WeaponData,
                            public WeaponRatings,
                            public WeaponTables {
 public:
  static inline bool debugDisplay = false;  // debug logging everywhere, and the overlay that shows it

  static inline Ref<GlobalControl> SELFREFERENCE;
  static Ref<GlobalControl> GetInstance();  // none when no scene holds it

  static bool ArrayContains(const Array<int>& array, int item);

  Ref<TimegateController> timeGateController;

  void Wake() override;
  void FirstFrame() override;

  // What the player record and buttons of the scene ask for by name.
  OPERATIONS(GlobalControl, LoadInfo, InitNewGameState, SetWeaponIndexFromProductID, CollectWeaponConfigs,
             GameLoadedFromSave, MakeEmptyScores)

 private:
  Routine StartGame();
};
