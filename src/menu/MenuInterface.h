// The menu driver: everything that the game shows or asks through screens and popups. It is the sum of its
// families; each family stands in the folder of its subject.
#pragma once

#include "menu/AchievementBanner.h"
#include "menu/BackNavigation.h"
#include "menu/ControlOptions.h"
#include "menu/CurrencyCounters.h"
#include "menu/DebugActions.h"
#include "menu/DialoguePopups.h"
#include "menu/Fades.h"
#include "menu/InterfaceMeasures.h"
#include "menu/InterfaceWarmUp.h"
#include "menu/LandingScreen.h"
#include "menu/LargePopup.h"
#include "menu/LevelUp.h"
#include "menu/LogInFlow.h"
#include "menu/MapEventList.h"
#include "menu/MapLaunch.h"
#include "menu/MessagePopups.h"
#include "menu/NotificationOptions.h"
#include "menu/PhotoMode.h"
#include "menu/PopupSwitch.h"
#include "menu/ProcessingWatch.h"
#include "menu/ProfileScreen.h"
#include "menu/RangeLaunch.h"
#include "menu/RankDisplay.h"
#include "menu/Ribbons.h"
#include "menu/ScreenRequests.h"
#include "menu/ShowcaseLaunch.h"
#include "menu/SimulatorLaunch.h"
#include "menu/SimulatorMenus.h"
#include "menu/SoundOptions.h"
#include "menu/SpeechBubbles.h"
#include "menu/StatisticsScreen.h"
#include "menu/SupportCodes.h"
#include "menu/TabBar.h"
#include "menu/TutorialEndings.h"
#include "menu/TutorialLink.h"
#include "menu/TutorialPopups.h"
#include "menu/Tweens.h"
#include "range_modes/TournamentPopup.h"
#include "range_ui/AfterResults.h"
#include "range_ui/AlleyNotices.h"
#include "range_ui/EventReward.h"
#include "range_ui/RangeDisplay.h"
#include "range_ui/RangeFlow.h"
#include "range_ui/RangeOptions.h"
#include "range_ui/ReloadGame.h"
#include "range_ui/ResultsScreen.h"
#include "range_ui/RunButtons.h"
#include "range_ui/ScoreFeed.h"
#include "range_ui/SimpleRangePanel.h"
#include "range_ui/WeaponOffers.h"
#include "store/AmmoBox.h"
#include "store/DailyReward.h"
#include "store/DealerOffer.h"
#include "store/DealerScreen.h"
#include "store/DeliveryPopups.h"
#include "store/PurchasePopups.h"
#include "store/StoreWindow.h"
#include "upgrades/SimpleUpgradesScreen.h"
#include "upgrades/TrainingPopup.h"
#include "upgrades/UpgradeDisplay.h"
#include "upgrades/UpgradeFitting.h"
#include "upgrades/UpgradeLessons.h"
#include "upgrades/UpgradeLists.h"
#include "upgrades/UpgradePurchases.h"

// Joins the families of the menu into one component, so that a call through the driver reaches a
// method of any of them. The families derive virtually from MenuDriver, as LandingScreen and
// PhotoMode do, and so share one base with one popup layer and one list of bindings. That base is
// constructed before the families and points Binding::collecting at its list before their fields
// come to life. The first frame starts StartUp as a routine, so the start can stretch over several
// frames. A method name declared in two families is ambiguous when called through the driver and
// must be qualified.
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
                            public EventReward,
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
                            public PurchasePopups,
                            public RangeDisplay,
                            public RangeFlow,
                            public RangeLaunch,
                            public RangeOptions,
                            public RankDisplay,
                            public ReloadGame,
                            public ResultsScreen,
                            public Ribbons,
                            public RunButtons,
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
                            public TabBar,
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
 public:
  static inline Ref<MenuInterface> selfReference;  // set when the driver wakes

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
