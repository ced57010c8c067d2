// What a player changes on a weapon in the simulator, by taps.
#include "attachments/SimGUIFunctions.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponConfig.h"
#include "catalogue/WeaponTables.h"
#include "economy/ItemOwnership.h"
#include "economy/TimegateController.h"
#include "economy/Unlocking.h"
#include "engine/render/Camera.h"
#include "menu/Ribbons.h"
#include "screens/controls/StatisticDiffer.h"
#include "screens/controls/TimerController.h"
#include "simulator/SimManager.h"
#include "state/ActiveEquipment.h"
#include "store/PurchasePopups.h"
#include "upgrades/TrainingPopup.h"
#include "upgrades/UpgradeModeManager.h"
#include "upgrades/UpgradeTest.h"
#include "upgrades/WorkshopOrders.h"

namespace {

// The helpers lead through the screens as a player would, by taps, and look up the screen and the
// weapon anew at each call. Where a test has a Program, what comes after it sees the game started
// again, with just what was saved.
class ModificationTest : public UpgradeTest {
 protected:
  // The wait is needed because the weapon is loaded after the showcase closes, and the upgrades
  // belong to that weapon. A failed assertion leaves this helper but not the test that called it.
  static void OpenUpgrades() {
    OpenShowcase();
    Tap("ShowcasePanel/BtnStandAch/Button_Achievements");
    ASSERT_TRUE(FramesUntil([] { return bool(FindTagged("LocalControl")); }, 5));
    Tap("SimulatorUI/SIMUI_Upgrades");
    ASSERT_TRUE(Screen());
  }

  // Null while no ribbon is open or when it belongs to another screen. The other helpers rely on
  // OpenUpgrades having checked this.
  static Ref<UpgradeModeManager> Screen() {
    const auto ribbon = Menu<Ribbons>()->currentSelectionRibbon;
    return ribbon ? ribbon->Get<UpgradeModeManager>() : nullptr;
  }
  static Ref<SimGUIFunctions> Weapon() { return FindTagged("LocalControl")->Get<SimGUIFunctions>(); }

  // The category icons are shown outside a category, so an open one is left first. "Scopes" leads
  // to the icon Attach_Category_Icon_Scopes(Clone).
  static void Open(std::string_view category) {
    if (Screen()->GetModMode() != ModMode::None) Screen()->ReturnToCategoryList(), Frames(30);
    Tap(fmt::format("Attach_Category_Icon_{}(Clone)", category));
  }

  // Null may also mean that the list hasn't been filled that far yet, as rows are added while it
  // is scrolled.
  static Ref<Control> EntryOf(Row<StoreItem> item) {
    for (const auto& entry : Screen()->activeScrollList->Rows()) {
      if (entry->data.As<Row<StoreItem>>() == item) return entry;
    }
    return nullptr;
  }
  // Scrolls to the end until the row exists or nothing more is added. The row is then brought into
  // view, because the tap goes to its place on the screen, and the frames at the end let the
  // screen settle.
  static void TapEntry(Row<StoreItem> item) {
    const auto list = Screen()->activeScrollList;
    while (!EntryOf(item) && list->Position() < 1) list->SetPosition(1), Frames(2);
    ASSERT_TRUE(EntryOf(item)) << item->nameOfItem;
    list->ScrollTo(list->IndexOf(EntryOf(item)));
    Frames();
    const auto camera = MenuDriver::present->object->Get<Camera>();
    Finger finger;
    finger.Tap(Vector2(camera->WorldToScreen(EntryOf(item)->object->Position())));
    while (finger.IsBusy()) Frames();
    Frames(60);
  }
  // The first tap shows what an item would change, the second one asks what it costs.
  static void AskFor(Row<StoreItem> item) {
    // A row that is selected already needs one tap, since two would go a step too far.
    if (Screen()->selectedItem != EntryOf(item)) TapEntry(item);
    TapEntry(item);
  }
  // Paying this way mounts the item at once, whereas the button for cash leads to the choice
  // between waiting and having it now.
  static constexpr const char* PayCoins = "APC_CoinGroup/APC_PurchBtnB";

  static constexpr const char* Preview = "AttachmentDiffer(Clone)/ScreenBottomAlign/ATD_StatisticDiffer";

  // A hidden bar shows none.
  static std::string Change(std::string_view path) {
    // The text of a transparent bar may be left from an earlier item, so the colour decides.
    const auto bar = Find(path)->Get<StatisticDiffer>();
    return bar->sliderForeground->GetColour().a > 0 ? bar->differenceText->Text() : "";
  }
  // Searches all the points of the weapon, unlike GetAttachmentOnRail, which is about the selected
  // one.
  static bool IsMounted(Row<StoreItem> item) {
    return std::ranges::any_of(Weapon()->attachIndicators,
                               [&](const auto& point) { return point && point->attachment == item; });
  }
};

// Every list, to its end.
TEST_F(ModificationTest, WhateverTheWeaponTakesIsInAList) {
  for (const Row<::Weapon>& weapon : {WeaponTables::weapon_G36K, WeaponTables::weapon_M870}) {
    Own(weapon);
    Program([&] {
      OpenUpgrades();
      std::vector<Row<StoreItem>> listed;
      // Scrolls until a pass adds no more rows. With 20 rows at first and 40 in all, the count
      // goes from -1 to 20 to 40, and the next look finds 40 again and stops.
      const auto read = [&] {
        const auto list = Screen()->activeScrollList;
        for (int count = -1; count != list->Count(); Frames(3)) count = list->Count(), list->SetPosition(1);
        for (const auto& entry : list->Rows()) listed.push_back(entry->data.As<Row<StoreItem>>());
      };
      for (const std::string& category : Weapon()->GenerateCategoryArray()) {
        // This category shows training courses and not a list of items.
        if (category == "Upgrades") continue;
        Open(category);
        read();
      }
      std::vector<Row<StoreItem>> wanted(UpgradeTables::upgradeGroup_Ammunition.begin(),
                                         UpgradeTables::upgradeGroup_Ammunition.end());
      // Every point has a list of its own under the same category, so each is selected and read in
      // turn.
      for (const auto& point : Weapon()->upgradeIndicators) {
        Weapon()->SetUpgradeAttachmentIndex(point->attachPoint);
        Screen()->TouchCategorySelected("Modpoint");
        Frames(30);
        read();
        wanted.insert(wanted.end(), point->compatibleUpgrades.begin(), point->compatibleUpgrades.end());
      }
      for (const auto& attachment : AttachmentTables::AVAILABLEATTACHMENTS) {
        // A stock has to be among those that the weapon names as compatible. Other attachments are
        // judged by their purchase status alone.
        const bool fits = attachment->attachmentType != AttachmentType::Stock ||
                          std::ranges::count(Weapon()->compatibleStocks, attachment) > 0;
        if (fits && attachment->itemPurchaseStatus[weapon->weaponID] == 0) wanted.push_back(attachment);
      }
      // The weapon's camouflage flags stand in the same order as the table, so one index serves
      // both.
      for (int i = 0; i < CamouflageTables::CAMOUFLAGES.Length(); ++i) {
        if (weapon->camouflageIndex[i] == 1) wanted.push_back(CamouflageTables::CAMOUFLAGES[i]);
      }
      // Keeps the loop below from passing because hardly anything was wanted.
      EXPECT_GT(wanted.size(), 60u);
      for (const auto& item : wanted) {
        EXPECT_TRUE(std::ranges::count(listed, item) > 0) << weapon->nameOfItem << ": " << item->nameOfItem;
      }
    });
  }
}

TEST_F(ModificationTest, RailsAndSideMountsHaveListsOfTheirOwn) {
  Own(WeaponTables::weapon_AK47);  // whose first point is a side mount
  OpenUpgrades();
  // The second visit shows that neither list has kept rows of the other.
  for (int visit = 0; visit < 2; ++visit) {
    Open("Modpoint");
    EXPECT_TRUE(EntryOf(UpgradeTables::upgradeAttachment_RailLong) &&
                !EntryOf(UpgradeTables::upgradeAttachment_WARSAW_PSO1));
    Open("Warsaw");
    EXPECT_TRUE(!EntryOf(UpgradeTables::upgradeAttachment_RailLong) &&
                EntryOf(UpgradeTables::upgradeAttachment_WARSAW_PSO1));
  }
  AskFor(UpgradeTables::upgradeAttachment_WARSAW_PSO1);
  EXPECT_TRUE(Change("APC_SliderTop").starts_with("+")) << "it brings a sight, not rails";
  Tap("AttachmentPurchaseConfirmation/Cross");
  // Fills the list once more while it is open. A row that was added again would be counted twice
  // below.
  Screen()->TouchCategorySelected("Warsaw");
  Frames(30);
  std::vector<Row<StoreItem>> listed;
  for (const auto& entry : Screen()->activeScrollList->Rows()) {
    listed.push_back(entry->data.As<Row<StoreItem>>());
    EXPECT_EQ(std::ranges::count(listed, listed.back()), 1) << listed.back()->nameOfItem;
  }
}

// A finger on the weapon leads to what fits there.
TEST_F(ModificationTest, ATouchedPointOpensItsList) {
  Own(WeaponTables::weapon_G36K);
  OpenUpgrades();
  const std::pair<Direction, Row<StoreItem>> rails[] = {
      {Direction::Up, AttachmentTables::attachment_CarryHandle},
      {Direction::Down, AttachmentTables::attachment_Laser},
      {Direction::Magazine, AttachmentTables::attachment_NativeMag2},
      {Direction::Barrel, AttachmentTables::attachment_SMGSuppressor}};
  for (const auto& [place, item] : rails) {
    // Selects the point just to learn which object it is. The selection is dropped again, so that
    // the tap alone can bring it back.
    ASSERT_TRUE(Weapon()->SearchForRailDirection(place, true));
    const Ref<SceneObject> touched = Weapon()->GetActiveRail();
    Weapon()->DeselectActiveIndex();
    Finger finger;
    // The point's own origin may lie beside the area that can be touched, so the offset of the
    // collider is added.
    finger.Tap(Vector2(SimManager::simCamera->WorldToScreen(touched->ToWorld(Weapon()->colliderOffset))));
    while (finger.IsBusy()) Frames();
    Frames(60);
    EXPECT_TRUE(EntryOf(item)) << item->nameOfItem;
    EXPECT_EQ(Weapon()->GetActiveRail(), touched);
  }
}

TEST_F(ModificationTest, SightsGoOnTopAndAccessoriesDoNot) {
  using enum Direction;
  // With the selected point active, the category is opened, and rail is where the selection must
  // be afterwards.
  struct Case {
    Direction selected;
    const char* category;
    Direction rail;
    // Whether the list is opened from the point itself first. On the P90 a selected left rail
    // gives way to the top for scopes, but it is kept when this is set.
    bool isTouched = false;
  };
  const std::vector<Case> upAndDown = {{Magazine, "Accessories", Down},
                                       {Up, "Accessories", Down},
                                       {Barrel, "Scopes", Up},
                                       {Down, "Scopes", Up}},
                          upAndSides = {{Up, "Accessories", Right},
                                        {Left, "Accessories", Left},
                                        {Left, "Scopes", Up},
                                        {Left, "Scopes", Left, true}},
                          onlyUp = {{Up, "Accessories", Up}, {Magazine, "Accessories", Up}};
  // The three weapons differ in where accessories can go: below, at the sides, or, on the TMP, on
  // top for want of another rail.
  const std::pair<Row<::Weapon>, std::vector<Case>> weapons[] = {{WeaponTables::weapon_G36K, upAndDown},
                                                                 {WeaponTables::weapon_P90, upAndSides},
                                                                 {WeaponTables::weapon_TMP, onlyUp}};
  for (const auto& [weapon, cases] : weapons) {
    Own(weapon);
    // A new program for each weapon, so that no selection is carried over to the next one.
    Program([&] {
      OpenUpgrades();
      for (const auto& [selected, category, rail, isTouched] : cases) {
        ASSERT_TRUE(Weapon()->SearchForRailDirection(selected, true));
        if (isTouched) Screen()->TouchCategorySelected("Accessories");
        Open(category);
        EXPECT_EQ(Weapon()->GetActiveRailDirection(), rail) << weapon->nameOfItem << ", " << category;
      }
      // Whatever was selected last, this category has to move the selection to the magazine.
      Open("Magazines");
      EXPECT_EQ(Weapon()->GetActiveConnectionType(), AttachmentConnectionType::Magazine);
    });
  }
}

TEST_F(ModificationTest, NoSightIsHungBelowAWeapon) {
  Own(WeaponTables::weapon_AK47);
  Program([] {
    OpenUpgrades();
    Open("Scopes");
    EXPECT_TRUE(EntryOf(UpgradeTables::upgradeAttachment_WARSAW_PSO1)) << "whose side mount takes others";
  });
  Own(WeaponTables::weapon_MP5A3);
  OpenUpgrades();
  // The second point of this weapon is the one below, and the rail bought here goes there.
  const auto grip = Weapon()->upgradeIndicators.at(1);
  Weapon()->SetUpgradeAttachmentIndex(grip->attachPoint);
  Screen()->TouchCategorySelected("Modpoint");
  Frames(30);
  AskFor(grip->compatibleUpgrades.front());
  Tap(PayCoins);
  // There is a rail now, so the refusal that follows is about its place and not about a missing
  // rail.
  ASSERT_TRUE(Weapon()->TestForRailPoint());
  Open("Scopes");
  EXPECT_EQ(Screen()->GetModMode(), ModMode::None);
  Tap("GenericPopup/GP-Button-Okay");
  Open("Modpoint");
  // The lower point was selected last, yet the list opens for the upper one, where a rail would
  // help.
  EXPECT_EQ(Weapon()->activeUpgradePointIndex, 0) << "on top";
}

TEST_F(ModificationTest, ARailAndTheSightOnItAreThereAfterARestart) {
  const Row<StoreItem> rail = UpgradeTables::upgradeAttachment_RailLong,
                       sight = AttachmentTables::attachment_ACOG,
                       weaker = AttachmentTables::attachment_Holographic;
  Own(WeaponTables::weapon_MP5A3);
  // The program ends by being killed, so the purchases have to be saved by the time they are made.
  Program(
      [&] {
        OpenUpgrades();
        Open("Scopes");
        EXPECT_EQ(Screen()->GetModMode(), ModMode::None);  // there is no rail yet
        Tap("GenericPopup/GP-Button-Okay");
        Open("Modpoint");
        AskFor(rail);
        Tap(PayCoins);
        EXPECT_EQ(Weapon()->GetUpgradeOnRail(), rail);

        Open("Scopes");
        TapEntry(sight);
        // The gain must be the same three times: on trying the sight, in the question about the
        // price, and when it is mounted. Measured against itself, a mounted sight would show none.
        EXPECT_EQ(Change(Preview), "+17");
        AskFor(sight);
        EXPECT_EQ(Change("APC_SliderTop"), "+17");
        EXPECT_FALSE(ItemOwnership::CheckOwnership(sight));
        Tap(PayCoins);
        EXPECT_EQ(Weapon()->GetAttachmentOnRail(), sight);
        EXPECT_EQ(Change(Preview), "+17") << "as long as it is there";

        AskFor(weaker);
        // Measured against the sight that is mounted, so the weaker one shows a loss.
        EXPECT_EQ(Change("APC_SliderTop"), "-9");
        Tap("AttachmentPurchaseConfirmation/Cross");
        EXPECT_EQ(Weapon()->GetAttachmentOnRail(), sight);
        // Two items are paid for out of 100 coins. The one that was asked for and then declined
        // costs nothing.
        EXPECT_EQ(Player::CoinsOwned(), 100 - rail->coinPriceOfItem - sight->coinPriceOfItem);
        Open("Accessories");
        // A selection kept from the former list would make the first tap count as the second.
        EXPECT_FALSE(Screen()->selectedItem) << "one tap would ask for it";

        Open("Modpoint");
        // Choosing the rail again must not rebuild it, as the sight would be lost with it.
        TapEntry(rail);  // which is selected, and there already
        EXPECT_TRUE(IsMounted(sight));
      },
      IsKilled);
  OpenUpgrades();
  Open("Modpoint");
  EXPECT_EQ(Weapon()->GetUpgradeOnRail(), rail);
  // The sight stands on the bought rail, so the rail has to be restored for the sight to have a
  // place.
  EXPECT_TRUE(IsMounted(sight));
}

TEST_F(ModificationTest, AmmunitionInUseStillShowsWhatItAdds) {
  const Row<StoreItem> ammunition = UpgradeTables::upgradeGroup_Ammunition[1];
  Own(WeaponTables::weapon_G36K, {ammunition});
  OpenUpgrades();
  Open("Ammo");
  TapEntry(ammunition);
  // Kept for comparison, since what matters is that the gain stays the same and not how large it
  // is.
  const std::string gain = Change(Preview);
  EXPECT_TRUE(gain.starts_with("+")) << gain;
  // The second tap puts the ammunition in use. From then on a comparison with the present state
  // would show no change.
  TapEntry(ammunition);
  Open("Ammo");
  Frames(60);
  EXPECT_EQ(Change(Preview), gain);
}

// What was bought once isn't put on the weapon again.
TEST_F(ModificationTest, APurchaseIsAppliedOnce) {
  const Row<StoreItem> suppressor = AttachmentTables::attachment_SMGSuppressor;
  Own(WeaponTables::weapon_MP5A3);
  Program([&] {
    OpenUpgrades();
    Open("Barrel");
    AskFor(suppressor);
    Tap(PayCoins);
    EXPECT_EQ(Weapon()->GetAttachmentOnRail(), suppressor);
    // The item is taken off while the popup of its purchase can still be closed. Closing it must
    // not mount the item a second time.
    Tap("ScreenBottomAlign/ATD_Detach");
    EXPECT_FALSE(Weapon()->GetAttachmentOnRail());
    Menu<PurchasePopups>()->PurchaseConfirmationClose();
    Frames(10);
    EXPECT_FALSE(Weapon()->GetAttachmentOnRail());
  });
  // An order left in the saved state would be carried out at this start.
  OpenUpgrades();
  Open("Barrel");
  EXPECT_FALSE(Weapon()->GetAttachmentOnRail()) << "nor at the next visit";
}

TEST_F(ModificationTest, WhatIsOnItsWayIsMountedWhenThePlayerPaysForHavingItNow) {
  const Row<StoreItem> sight = AttachmentTables::attachment_Holographic;
  Own(WeaponTables::weapon_G36K);
  OpenUpgrades();
  Open("Scopes");
  AskFor(sight);
  Tap("APC_CashGroup/APC_PurchBtnA");
  // Paid for with cash, the item is on its way and doesn't belong to the player yet.
  EXPECT_FALSE(ItemOwnership::CheckOwnership(sight));
  Tap("TimeGatePopup/Wait");
  Open("Scopes");
  // The timer on the row is the sign that something is still to come, and it has to be gone after
  // the fast delivery.
  EXPECT_TRUE(EntryOf(sight)->object->GetBelow<TimerController>());
  Tap("Fast_Delivery");
  Tap("TimeGatePopup/Now");
  EXPECT_EQ(Weapon()->GetAttachmentOnRail(), sight);
  EXPECT_FALSE(EntryOf(sight)->object->GetBelow<TimerController>());
}

TEST_F(ModificationTest, WhatThePlayerMountsGivesWayToNoEarlierOrder) {
  const Row<StoreItem> ordered = AttachmentTables::attachment_ACOG,
                       chosen = AttachmentTables::attachment_Holographic;
  Own(WeaponTables::weapon_G36K, {chosen});
  OpenUpgrades();
  // The player doesn't own this sight, so the order stays open until the item is unlocked below.
  WorkshopOrders::PutOnWeapon(ordered);
  Open("Scopes");
  Unlocking::UnlockProductID(WeaponTables::weapon_G36K->weaponID, ordered->productID);
  // The first tap tries the sight and the second mounts it, by which time the earlier order could
  // be carried out as well.
  for (int i = 0; i < 2; ++i) TapEntry(chosen);
  ASSERT_EQ(Weapon()->GetAttachmentOnRail(), chosen);
  // Gives the open order a chance to be carried out, which must not push the chosen sight off.
  Tap("SimulatorUI/SIMUI_Upgrades");
  Frames(60);
  EXPECT_TRUE(IsMounted(chosen));
}

TEST_F(ModificationTest, AStockThatComesWhileTheWeaponStandsAsideStaysOnIt) {
  const Row<StoreItem> ordered = AttachmentTables::attachment_ARStock;
  Own(WeaponTables::weapon_G36K, {ordered});
  OpenUpgrades();
  // The first tap puts the weapon aside and the second brings it back. The order is made in
  // between, while the weapon isn't in use.
  Tap("SimulatorUI/SIMUI_MyGuns");
  WorkshopOrders::PutOnWeapon(ordered);
  Tap("SimulatorUI/SIMUI_MyGuns");
  ASSERT_TRUE(IsMounted(ordered));
  const auto stock = Find("Z_Stock"), end = Find("Z_StockMax"), touched = stock->Find("C_Attachment");
  // The finger has to land on the collider, whose centre is given in the coordinates of its own
  // object.
  const Vector3 middle = touched->ToWorld(touched->Get<BoxCollider>()->Centre());
  const Vector2 butt(SimManager::simCamera->WorldToScreen(middle));
  Finger finger;
  finger.Drag(butt, butt - Vector2(300, 0));
  while (finger.IsBusy()) Frames();
  // The drag is long enough to reach the end of the way, where the stock must stop. A stock that
  // was mounted but couldn't be moved would fail here.
  EXPECT_FLOAT_EQ(stock->Position().z, end->Position().z);
}

// An event may ask for a sight that needs a rail first.
TEST_F(ModificationTest, ARequiredSightIsMountedAsSoonAsThereIsARail) {
  const Row<StoreItem> rail = UpgradeTables::upgradeAttachment_RailLong,
                       sight = AttachmentTables::attachment_CompactVariable;
  Own(WeaponTables::weapon_MP5A3, {rail});
  OpenUpgrades();
  ActiveEquipment::RequireItem(sight);
  const Ref<SceneObject> below = Find("Up_2Grip");
  // Starts from the lower point, where a rail is of no use for a sight, so no purchase may be
  // offered there.
  Weapon()->SetUpgradeAttachmentIndex(below);  // where he was last
  Weapon()->UpgradeChosen(rail.As<UpgradeAttachment>());
  Screen()->OfferFollowUp();
  EXPECT_FALSE(Find("AttachmentPurchaseConfirmation")) << "it would hang below";
  // From here on the sight counts as ordered, and the game must not ask the player to pay for it
  // again.
  TimegateController::present->AddGatedItem(sight);
  // Called as a touch on the point would do it, so the lower point stays selected even though the
  // required sight needs the upper one.
  Screen()->TouchCategorySelected("Modpoint");
  const int selected = Weapon()->activeUpgradePointIndex;
  EXPECT_EQ(Weapon()->upgradeIndicators[static_cast<size_t>(selected)]->attachPoint, below)
      << "he touched that one";
  Frames(60);
  Screen()->ReturnToCategoryList();
  // Asks once more after leaving the list, so that opening the category by its icon now looks for
  // a fitting point.
  ActiveEquipment::RequireItem(sight);
  Frames(30);
  Open("Modpoint");
  TapEntry(rail);
  // Nothing is on the selected point, which shows that it isn't the lower one, where a rail was
  // mounted above. The first tap has just tried the rail.
  EXPECT_FALSE(Weapon()->GetUpgradeOnRail());
  TapEntry(rail);
  EXPECT_FALSE(Find("AttachmentPurchaseConfirmation")) << "it is paid for, and on its way";
  Unlocking::ForceGateUnlock(WeaponTables::weapon_MP5A3->weaponID, sight->productID);
  // The sight is unlocked and its delivery marked as arrived, without waiting for the timer.
  TimegateController::present->pendingUnlocks[0]->hasUnlocked = 1;
  // The rail is in place already, so this tap has nothing to mount but the sight that was waiting
  // for it.
  TapEntry(rail);
  EXPECT_EQ(Weapon()->GetAttachmentOnRail(), sight);
  EXPECT_EQ(Weapon()->GetActiveRailDirection(), Direction::Up);
  // Once the sight is on, the request is settled and must not come up again.
  EXPECT_FALSE(ActiveEquipment::SIMFOLLOWUPPURCHASE);
  for (int visit = 0; visit < 2; ++visit) {
    Open("Scopes");
    EXPECT_FALSE(EntryOf(sight)->object->GetBelow<TimerController>()) << "it has come";
  }
}

TEST_F(ModificationTest, WhoBuysARailForARequiredSightIsOfferedTheSight) {
  const Row<StoreItem> sight = AttachmentTables::attachment_Holographic,
                       other = AttachmentTables::attachment_ACOG;
  Own(WeaponTables::weapon_MP5A3);
  OpenUpgrades();
  ActiveEquipment::RequireItem(sight);
  Open("Modpoint");
  AskFor(UpgradeTables::upgradeAttachment_RailLong);
  Tap(PayCoins);
  // With the rail bought, the list of sights opens by itself and the question about the required
  // one stands in front of it.
  EXPECT_TRUE(EntryOf(sight)) << "behind the question";
  Tap("APC_CashGroup/APC_PurchBtnA");
  Tap("TimeGatePopup/Wait");
  // Waiting doesn't settle the request, since the sight can't be mounted before it arrives.
  EXPECT_EQ(ActiveEquipment::SIMFOLLOWUPPURCHASE, sight) << "until it comes";

  ActiveEquipment::RequireItem(other);
  // These taps are on the list that is still open. The first one selects the sight and the second
  // asks for its price.
  for (int i = 0; i < 2; ++i) TapEntry(other);
  Tap(PayCoins);
  EXPECT_EQ(Weapon()->GetAttachmentOnRail(), other);
  EXPECT_FALSE(EntryOf(other)->object->Find("Purchase_Overlay")->IsActive()) << "it is paid for";
}

TEST_F(ModificationTest, ARequiredLampLeavesTheSightInItsPlace) {
  const Row<StoreItem> sight = AttachmentTables::attachment_Holographic,
                       lamp = AttachmentTables::attachment_FlashlightPistol;
  Own(WeaponTables::weapon_TMP, {sight, lamp});
  OpenUpgrades();
  Open("Scopes");
  for (int i = 0; i < 2; ++i) TapEntry(sight);
  // The first point of this weapon is at the side. The rail put there gives the lamp a place of
  // its own.
  const auto side = Weapon()->upgradeIndicators[0];
  Weapon()->SetUpgradeAttachmentIndex(side->attachPoint);
  Weapon()->UpgradeChosen(side->compatibleUpgrades[0]);
  ActiveEquipment::RequireItem(lamp);
  Screen()->OfferFollowUp();
  // Both have to be mounted, so the lamp must take the new rail and not the one on top.
  EXPECT_TRUE(IsMounted(sight) && IsMounted(lamp));
}

TEST_F(ModificationTest, ACourseGoesFromLevelToLevel) {
  Own(WeaponTables::weapon_G36K);
  OpenUpgrades();
  Open("Upgrades");
  const auto& levels = TrainingCourses::LevelsOf(TrainingType::Sighting)->upgrades;
  const auto& bars = Menu<TrainingPopup>()->GetTrainingStatHolders();
  // In the first round level 0 is bought and level 1 must still be missing, in the second level 1
  // is bought and level 2 missing. The same button has to move on to the next level by itself.
  for (int level = 0; level < 2; ++level) {
    Tap("Shown_Both/StatSighting/TrainingStat(Clone)/Buy");
    Tap("ScreenBottomAlign/SUPC_PurchBtnA");
    EXPECT_TRUE(ItemOwnership::CheckOwnership(levels[level]));
    EXPECT_FALSE(ItemOwnership::CheckOwnership(levels[level + 1]));
    // The bar of this course stays selected after a purchase, so the player can go on at once.
    EXPECT_TRUE(bars[1]->GetSelected());
  }
}

TEST_F(ModificationTest, TakenOffTheWeaponsOwnMagazineComesBack) {
  const Row<StoreItem> drum = AttachmentTables::attachment_Drum556,
                       larger = AttachmentTables::attachment_NativeMag10;
  Own(WeaponTables::weapon_G36K, {drum, larger});
  OpenUpgrades();
  Open("Magazines");
  EXPECT_EQ(EntryOf(larger)->Text(), "40 Round Magazine");
  TapEntry(drum);
  // A magazine that isn't mounted is shown as a preview, while one of the weapon's own kind
  // changes the magazine that is there and needs none.
  EXPECT_TRUE(Weapon()->previewItem);
  TapEntry(larger);
  EXPECT_FALSE(Weapon()->previewItem);
  // The other magazine was selected in between, so the drum needs both taps again.
  for (int i = 0; i < 2; ++i) TapEntry(drum);
  EXPECT_EQ(Weapon()->GetAttachmentOnRail(), drum);
  // The weapon's own magazine is hidden while another is in its place, and it has to return when
  // that one is detached.
  EXPECT_FALSE(Weapon()->nativeMagazineActive);
  Tap("ScreenBottomAlign/ATD_Detach");
  EXPECT_FALSE(Weapon()->GetAttachmentOnRail());
  EXPECT_TRUE(Weapon()->nativeMagazineActive);
}

TEST_F(ModificationTest, ALongerBarrelIsThereAfterARestart) {
  const Row<StoreItem> longer = AttachmentTables::attachment_BarrelExtension3;
  Own(WeaponTables::weapon_GalilAce);
  Program(
      [&] {
        OpenUpgrades();
        Open("Barrel");
        // This weapon starts at level 1, so the purchase has to raise it by one and not merely
        // away from zero.
        EXPECT_EQ(Weapon()->activeBarrelLevel, 1);
        AskFor(longer);
        Tap(PayCoins);
        EXPECT_EQ(Weapon()->activeBarrelLevel, 2);
        // Another tap on what is already there must keep the longer barrel and say so on the
        // button.
        TapEntry(longer);
        EXPECT_EQ(Find("ATD_Attach/maintext")->Get<SpriteText>()->Text(), "EQUIPPED");
      },
      IsKilled);
  OpenUpgrades();
  EXPECT_EQ(Weapon()->activeBarrelLevel, 2);
}

TEST_F(ModificationTest, NoOtherPaintIsChosenBehindTheQuestion) {
  Own(WeaponTables::weapon_AK47);
  OpenUpgrades();
  Open("Camo");
  // The second round shows that closing the question leaves the list usable and the rule in force.
  for (int times = 0; times < 2; ++times) {
    AskFor(CamouflageTables::CAMOUFLAGES[2]);
    // This tap falls on a row behind the open question. It has to be ignored, or the player would
    // pay for another paint than the one he chose.
    TapEntry(CamouflageTables::CAMOUFLAGES[3]);
    EXPECT_EQ(Screen()->selectedItem, EntryOf(CamouflageTables::CAMOUFLAGES[2]));
    Tap("SUPurchaseConfirmation/Cross");
  }
}

TEST_F(ModificationTest, PaintIsThereAfterARestart) {
  const Row<Camouflage> paint = CamouflageTables::CAMOUFLAGES[2];
  const Row<StoreItem> suppressor = AttachmentTables::attachment_SMGSuppressor;
  Own(WeaponTables::weapon_AK47, {paint, suppressor});
  Program(
      [&] {
        OpenUpgrades();
        Open("Camo");
        // One tap tries the paint, the second applies it, and the slider comes in for a paint that
        // is on.
        for (int i = 0; i < 2; ++i) TapEntry(paint);
        EXPECT_TRUE(Screen()->camouflageSlider->IsIn());
        Open("Barrel");
        for (int i = 0; i < 2; ++i) TapEntry(suppressor);
        Tap("ATD_CamoBkg/ATD_CamoEnable");
        // Tapping the mounted suppressor again must not mount it anew, since it would lose the
        // paint that was just switched on for it.
        TapEntry(suppressor);  // which is there already
        EXPECT_TRUE(Weapon()->CheckIfActiveItemHasCamo());
      },
      IsKilled);
  OpenUpgrades();
  Open("Camo");
  // Opening the list has to select the stored paint, without a tap by the player.
  EXPECT_EQ(Screen()->selectedItem, EntryOf(paint));
  EXPECT_TRUE(Screen()->camouflageSlider->IsIn());
  // After the first tap the row says what the next one will do. The second tap takes the paint
  // off, and then there is nothing more to announce.
  for (const char* const hint : {"TAP TO APPLY", ""}) {
    TapEntry(CamouflageTables::camo_None_0);
    // The hint may be missing altogether, which counts the same as an empty one.
    const auto nextTap = Find("Selected_Overlay/NextTap");
    EXPECT_EQ(nextTap ? nextTap->Get<Control>()->Text() : "", hint);
  }
  EXPECT_FALSE(Screen()->camouflageSlider->IsIn());
  EXPECT_EQ(StorageManager::weaponConfig->camouflageTexture, "");
}

}  // namespace
