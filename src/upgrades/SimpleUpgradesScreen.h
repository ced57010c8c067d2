// The engineer's workshop, in which weapons are upgraded one step at a time: six kinds of upgrades, of which
// the player sees one item after the other.
#pragma once

#include <array>

#include "engine/ui/SpriteText.h"
#include "menu/AroundShowcase.h"
#include "upgrades/UpgradeLists.h"

class SimpleUpgradesScreen : public virtual AroundShowcase {
 public:
  Bound<SpriteText> simpleUpgradesDialougeName{
      Screens, "SimpleUpgradesUI/SU_SetElements/SU_ImageLabel/SU_ImageLabelText"};
  std::array<Bound<SceneObject>, UpgradeLists::AllUpgradeLists.size()> upgradeCovers{{
      {Screens, "SimpleUpgradesUI/SU_NavButtons/SU_ToggleStates/SU_ToggleState_Accuracy"},
      {Screens, "SimpleUpgradesUI/SU_NavButtons/SU_ToggleStates/SU_ToggleState_Capacity"},
      {Screens, "SimpleUpgradesUI/SU_NavButtons/SU_ToggleStates/SU_ToggleState_DamagePerSecond"},
      {Screens, "SimpleUpgradesUI/SU_NavButtons/SU_ToggleStates/SU_ToggleState_OperationSpeed"},
      {Screens, "SimpleUpgradesUI/SU_NavButtons/SU_ToggleStates/SU_ToggleState_Stability"},
      {Screens, "SimpleUpgradesUI/SU_NavButtons/SU_ToggleStates/SU_ToggleState_Essential"},
  }};

  UpgradeList activeUpgradeMode = UpgradeList::Accuracy;
  bool displayUpgradeOffer = false;  // the next visit follows an offer of the engineer's

  void LaunchModShowcase();
  void LaunchModShowcaseOffer();
  Routine OpenWorkshop(Row<StoreItem> wanted) override;

  void selectAccuracySU() { toggleSimpleSelection(UpgradeList::Accuracy); }
  void selectCapacitySU() { toggleSimpleSelection(UpgradeList::Capacity); }
  void selectDamageSU() { toggleSimpleSelection(UpgradeList::DPS); }
  void selectOperationSU() { toggleSimpleSelection(UpgradeList::OperationSpeed); }
  void selectStabilitySU() { toggleSimpleSelection(UpgradeList::Stability); }
  void selectEssentialSU() { toggleSimpleSelection(UpgradeList::Essential); }
  void toggleSimpleSelection(UpgradeList panelSelect);

  void toggleRecommendedUpgradeSU_Left() { ShowNext(-1); }
  void toggleRecommendedUpgradeSU_Right() { ShowNext(1); }
  bool HasNext(int direction) const;  // something that can be shown before or after the present item

  Row<StoreItem> ShownUpgrade() const;                      // none in an empty list
  void DisplaySimpleUpgradeItem(Row<StoreItem> storeItem);  // or else one of its kind

  HAS_OPERATIONS(SimpleUpgradesScreen)

 private:
  struct Position {
    UpgradeList list;
    int index;
  };

  int& ShownIndex() { return shownIndices_[static_cast<size_t>(activeUpgradeMode)]; }
  int NextIndex(int from, int direction) const;  // -1 when nothing follows
  void ShowNext(int direction);
  static UpgradeList OfferedList();
  static std::optional<Position> Search(const std::function<bool(Row<StoreItem>)>& fits);
  static std::optional<Position> SearchMountFor(Position position);

  std::array<int, UpgradeLists::AllUpgradeLists.size()> shownIndices_{};
};
