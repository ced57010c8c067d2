// The weapon dealer's screen: the way into the shop and out of it, and what is said about the weapon in
// focus.
#pragma once

#include "catalogue/Weapon.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "engine/ui/ScrollList.h"
#include "screens/Ways.h"
#include "screens/controls/StatsManager.h"

class DealerManager;

// Each Bound member names its object by a path under Screens, so moving or renaming a part of the
// DealerUI layout means changing the path here too.
class DealerScreen : public virtual Ways {
 public:
  Bound<Panel> dealerTopPanel{Screens, "DealerUI/DEALER_TopPanel"};
  Bound<Panel> dealerBottomPanel{Screens, "DealerUI/DEALER_BottomPanel"};
  Bound<SpriteText> dealerWeaponNameStrip{Screens, "DealerUI/DEALER_TopPanel/DEALER_GunName"};
  Bound<SpriteText> dealerWeaponNameType{Screens, "DealerUI/DEALER_TopPanel/DEALER_GunType"};
  Bound<SceneObject> dealerAlliedLogo{Screens, "DealerUI/DEALER_TopPanel/Pack_Logos/DEALER_ALLIEDLOGO"};
  Bound<Panel> dealerStatPanelLeft{Screens, "DealerUI/DEALER_TopPanel/StatLeftAligner/DUI_StatsPanelLeft"};
  Bound<SpriteText> dealerStatsDesc{
      Screens, "DealerUI/DEALER_TopPanel/StatLeftAligner/DUI_StatsPanelLeft/DEALER_GunDescription_Stats"};
  // Mirrored in x while the stats panel is open.
  Bound<SceneObject> dealerStatOpenArrow{
      Screens, "DealerUI/DEALER_TopPanel/BtnStandStats/Button_Stats/DUI_Arrow_Icon_Stats"};
  Bound<SpriteText> dealerTextObject{Screens,
                                     "DealerUI/DEALER_TopPanel/BtnStandStats/Button_Stats/DUI_HideText"};
  Bound<StatsManager> dealerRatings{Screens,
                                    "DealerUI/DEALER_TopPanel/StatsRightAligner/DUI_StatsPanelRight"};
  Bound<ScrollList> dealerCategories{Screens, "DealerUI/DEALER_BottomPanel/ScrollList_DealerCategory"};
  Bound<ScrollList> dealerWeapons{Screens, "DealerUI/DEALER_BottomPanel/ScrollList_DealerWeapons"};
  Bound<Button> dealerListBack{Screens, "DealerUI/DEALER_BottomPanel/DUIDEALER_Back"};
  // Shown for weapons whose productID is listed in NEWPACKWEAPONS.
  Bound<SceneObject> dealerNewButton{Screens, "DealerUI/DEALER_BottomPanel/DEALER_NEWITEM"};
  Bound<SceneObject> dealerAltInfo{Screens, "DealerUI/DEALER_BottomPanel/DEALER_AlternateUnlockInfo"};
  Bound<Button> dealerArrowLeft{Screens, "DealerUI/BtnStatArrowLeft/Button_ArrowLeft"};
  Bound<Button> dealerArrowRight{Screens, "DealerUI/BtnStatArrowRight/Button_ArrowRight"};
  Bound<Button> dealerViewButton{Screens, "DealerUI/View"};

  // Null while the shop is closed. The delivery and purchase popups test it too, to learn whether
  // there is a dealer to refresh.
  Ref<DealerManager> dealerManager;
  // Set by ShowDealerStats; DealerOpenStats passes it the opposite value.
  bool dealerStatsIsOpen = false;

  void LaunchDealer() override;
  // Start it through LaunchDealer, which holds the check against a second entry.
  Routine LaunchDealerDelay();
  void TutorialLoadDealerFirstWeapon() { LaunchDealer(); }
  void LoadSpecialStore();  // from the event map
  // Ends at once when no shop is open or an exit is already running.
  Routine ExitDealer();
  void ExitDealerFromDialogue() { Start(ExitDealer()); }

  void DealerNextCase();
  void DealerPrevCase();
  void DealerToggleFullscreen();
  // Also false when the shop is closed.
  bool IsDealerCloseUp() const;
  void DealerOpenStats();  // or closes them
  void ShowDealerStats(bool isOpen);
  void HideDealerPanels();
  // isOwned affects only the hint about alternates.
  void DealerUpdateInfo(Row<Weapon> weapon, bool isOwned);

  void HighlightFirstWeaponPurchaseButton();
  Routine ReHiPurchDealer();  // again, for a player who still learns

  HAS_OPERATIONS(DealerScreen)

 private:
  // Bridges the time between the tap and the moment dealerManager is set.
  Running entering_;
  // Bridges the fade on the way out, while dealerManager is still set.
  bool isLeaving_ = false;
};
