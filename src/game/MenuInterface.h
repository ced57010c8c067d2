// The menu driver: everything that the game shows or asks through screens and popups. It is the sum of its
// families; each family stands in the folder of its subject.
#pragma once

#include "events/AfterResults.h"
#include "events/AlleyNotices.h"
#include "events/LevelUp.h"
#include "events/MapEventList.h"
#include "events/MapLaunch.h"
#include "events/RangeLaunch.h"
#include "events/RankDisplay.h"
#include "events/ResultsScreen.h"
#include "events/RunExit.h"
#include "events/TournamentPopup.h"
#include "events/WeaponOffers.h"
#include "game/BackNavigation.h"
#include "game/InterfaceWarmUp.h"
#include "game/PopupSwitch.h"
#include "game/TabBarLinks.h"
#include "menu/ControlOptions.h"
#include "menu/DebugActions.h"
#include "menu/LandingScreen.h"
#include "menu/LogInFlow.h"
#include "menu/NotificationOptions.h"
#include "menu/PhotoMode.h"
#include "menu/ProcessingWatch.h"
#include "menu/ProfileScreen.h"
#include "menu/Ribbons.h"
#include "menu/ShowcaseLaunch.h"
#include "menu/SimulatorLaunch.h"
#include "menu/SimulatorMenus.h"
#include "menu/SoundOptions.h"
#include "menu/StatisticsScreen.h"
#include "menu/SupportCodes.h"
#include "range/RangeOptions.h"
#include "range/RunPause.h"
#include "range/RunStart.h"
#include "range/StageLink.h"
#include "range/controls/RunButtons.h"
#include "range/display/RangeDisplay.h"
#include "range/display/ReloadGame.h"
#include "range/display/ScoreFeed.h"
#include "range/display/SimpleRangePanel.h"
#include "screens/AmmoBox.h"
#include "screens/CurrencyCounters.h"
#include "screens/Fades.h"
#include "screens/InterfaceMeasures.h"
#include "screens/ScreenRequests.h"
#include "screens/controls/Tweens.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/guidance/TutorialPopups.h"
#include "screens/popups/AchievementBanner.h"
#include "screens/popups/DialoguePopups.h"
#include "screens/popups/LargePopup.h"
#include "screens/popups/MessagePopups.h"
#include "screens/popups/SpeechBubbles.h"
#include "store/DailyReward.h"
#include "store/DealerOffer.h"
#include "store/DealerScreen.h"
#include "store/DeliveryPopups.h"
#include "store/PurchasePopups.h"
#include "store/SaleDisplay.h"
#include "store/StoreWindow.h"
#include "tutorials/TutorialEndings.h"
#include "upgrades/PurchaseDecision.h"
#include "upgrades/SimpleUpgradesScreen.h"
#include "upgrades/TrainingPopup.h"
#include "upgrades/UpgradeDisplay.h"
#include "upgrades/UpgradeFitting.h"
#include "upgrades/UpgradeLessons.h"
#include "upgrades/UpgradeLists.h"
#include "upgrades/UpgradePurchases.h"

// Joins the families into one object, so that a family can reach what another provides through the
// bases they share. Those shown inherit their base virtually, which leaves a single copy of it
// here however many families bring it in; a new family should do the same, or the object holds
// that base twice. Wake sets menu_, which outsiders can read but not replace through
// selfReference. FirstFrame then starts StartUp, which binds the fields before it calls
// AttachHandlers and SetInitialStates. EveryFrame and FocusChanged hand their work on to the
// families.
class MenuInterface final : public AchievementBanner,
                            public AfterResults,
                            public AlleyNotices,
                            public AmmoBox,
                            public BackNavigation,
                            public ControlOptions,
                            public CurrencyCounters,
                            public DailyReward,
                            public DealerOffer,
                            public DealerScreen,
                            public DebugActions,
                            public DeliveryPopups,
                            public DialoguePopups,
                            public Fades,
                            public InterfaceMeasures,
                            public InterfaceWarmUp,
                            public LandingScreen,
                            public LargePopup,
                            public LevelUp,
                            public LogInFlow,
                            public MapEventList,
                            public MapLaunch,
                            public MessagePopups,
                            public NotificationOptions,
                            public PhotoMode,
                            public PopupSwitch,
                            public ProcessingWatch,
                            public ProfileScreen,
                            public PurchaseDecision,
                            public PurchasePopups,
                            public RangeDisplay,
                            public RangeLaunch,
                            public RangeOptions,
                            public RankDisplay,
                            public ReloadGame,
                            public ResultsScreen,
                            public Ribbons,
                            public RunButtons,
                            public RunExit,
                            public RunPause,
                            public RunStart,
                            public SaleDisplay,
                            public ScoreFeed,
                            public ScreenRequests,
                            public ShowcaseLaunch,
                            public SimpleRangePanel,
                            public SimpleUpgradesScreen,
                            public SimulatorLaunch,
                            public SimulatorMenus,
                            public SoundOptions,
                            public SpeechBubbles,
                            public StatisticsScreen,
                            public StoreWindow,
                            public SupportCodes,
                            public StageLink,
                            public TabBarLinks,
                            public TournamentPopup,
                            public TrainingPopup,
                            public TutorialEndings,
                            public TutorialLink,
                            public TutorialPopups,
                            public Tweens,
                            public UpgradeDisplay,
                            public UpgradeFitting,
                            public UpgradeLessons,
                            public UpgradeLists,
                            public UpgradePurchases,
                            public WeaponOffers {
  static inline Ref<MenuInterface> menu_;

 public:
  static inline const Ref<MenuInterface>& selfReference = menu_;  // set when the driver wakes

  static Ref<MenuInterface> GetInstance();  // none when no scene holds the driver

  void Wake() override;
  void FirstFrame() override { Start(StartUp()); }
  void EveryFrame() override;
  void FocusChanged(bool focused) override;

 private:
  Routine StartUp();
  void AttachHandlers();
  void SetInitialStates();
  void OnApplicationResumed();
  void OnLostFocus();
};
