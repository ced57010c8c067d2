// The game-wide state: one component for the whole run, and static members that everybody reads.
// It is the sum of its families, each of which holds static members only.
#pragma once

#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/Medals.h"
#include "catalogue/ProductTable.h"
#include "catalogue/RangeRecords.h"
#include "catalogue/RangeScoring.h"
#include "catalogue/Ratings.h"
#include "catalogue/StoreTables.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponData.h"
#include "catalogue/WeaponTables.h"
#include "device/DebugOverlay.h"
#include "economy/Equipping.h"
#include "economy/Prices.h"
#include "economy/Purchases.h"
#include "economy/TimegateController.h"
#include "economy/Unlocking.h"
#include "economy/WeaponRatings.h"
#include "engine/object/Component.h"
#include "game/LoadingScreen.h"
#include "game/PlayerState.h"
#include "game/PushDispatch.h"
#include "profile/UsageStatistics.h"
#include "profile/WeaponConfigFiles.h"
#include "screens/FrameRateWatch.h"
#include "simulator/weapon/WeaponModels.h"
#include "state/ActiveEquipment.h"
#include "state/Characters.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/InterfaceFlags.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"
#include "state/Ranks.h"
#include "state/ScreenLists.h"
#include "state/StorageFolders.h"
#include "state/Tuning.h"
#include "state/TutorialFlags.h"
#include "upgrades/RatingPreviews.h"

class GlobalControl final : public Component,
                            public ActiveEquipment,
                            public AttachmentTables,
                            public CamouflageTables,
                            public CatalogueLookups,
                            public Characters,
                            public DebugMode,
                            public DebugOverlay,
                            public Equipping,
                            public FrameRateWatch,
                            public GameFlow,
                            public InterfaceFlags,
                            public LoadingScreen,
                            public Medals,
                            public PlayerSettings,
                            public PlayerState,
                            public Prices,
                            public ProductTable,
                            public Purchases,
                            public PushDispatch,
                            public RangeRecords,
                            public RangeRunState,
                            public RangeScoring,
                            public Ranks,
                            public RatingPreviews,
                            public Ratings,
                            public ScreenLists,
                            public StorageFolders,
                            public StoreTables,
                            public Tuning,
                            public TutorialFlags,
                            public Unlocking,
                            public UpgradeTables,
                            public UsageStatistics,
                            public WeaponConfigFiles,
                            public WeaponData,
                            public WeaponModels,
                            public WeaponRatings,
                            public WeaponTables {
  static inline Ref<GlobalControl> present_;

 public:
  static inline const Ref<GlobalControl>& SELFREFERENCE = present_;
  static Ref<GlobalControl> GetInstance();  // none when no scene holds it

  Ref<TimegateController> timeGateController;

  void Wake() override;
  void FirstFrame() override;

  // What the player record and buttons of the scene ask for by name.
  HAS_OPERATIONS(GlobalControl)

 private:
  Routine StartGame();
};
