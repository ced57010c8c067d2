// Whatever is sold for a weapon gets on it, comes off, goes back, and is there the next time.
#include "attachments/WeaponInit.h"
#include "attachments/mounting/Fit.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/WeaponConfig.h"
#include "catalogue/WeaponTables.h"
#include "economy/Unlocking.h"
#include "engine/Text.h"
#include "events/RequiredItem.h"
#include "menu/SimulatorLaunch.h"
#include "menu/SimulatorMenus.h"
#include "profile/WeaponConfigFiles.h"
#include "state/ActiveEquipment.h"
#include "upgrades/UpgradeLists.h"
#include "upgrades/UpgradeTest.h"
#include "upgrades/WorkshopOrders.h"

namespace {

// The helpers work on the weapon that TakeInHand has loaded last, and on the configuration stored
// for it. They are meant to be called in the order of the test: buy, compare, handle, load again,
// ask from the map.
class EveryPurchaseTest : public UpgradeTest {
 protected:
  // The former weapon has to be gone, the new one there and its WeaponInit finished. The reference
  // to the former one turns false when its object is destroyed; without that check the old weapon
  // could pass for the new one.
  static void TakeInHand(Row<Weapon> weapon) {
    const auto menu = Menu<SimulatorLaunch>();
    const auto former = SimulatorMenus::GetLocalControl();
    menu->Start(menu->OpenGunSimDelay(weapon, nullptr));
    ASSERT_TRUE(FramesUntil([&] {
      const auto control = SimulatorMenus::GetLocalControl();
      return !former && control && !control->Get<WeaponInit>();
    })) << weapon->nameOfItem;
    Frames(2);
  }

  static Ref<SimGUIFunctions> Points() { return UpgradeLists::WeaponPoints(); }

  // In no order, since a mount's rails stand behind those that were there before.
  static std::vector<std::string> Carried() {
    // Empty places are kept as empty names, so two results also differ when the number of places
    // does.
    std::vector<std::string> names;
    for (const auto& list :
         {StorageManager::weaponConfig->railAttachmentNames, StorageManager::weaponConfig->upgradeNames}) {
      for (const auto& name : list) names.push_back(name.value_or(""));
    }
    std::ranges::sort(names);
    return names;
  }

  // Builds the lists afresh, since a purchase can change what is offered. Locked items and
  // attribute upgrades are left out, and an item that is twice in a list is reported.
  static std::vector<Row<StoreItem>> Offered() {
    const auto lists = Menu<UpgradeLists>();
    lists->GenerateUpgradeList();
    std::vector<Row<StoreItem>> items;
    for (const UpgradeList list : UpgradeLists::AllUpgradeLists) {
      for (const Row<StoreItem>& item : lists->UpgradesIn(list)) {
        EXPECT_EQ(std::ranges::count(lists->UpgradesIn(list), item), 1) << item->nameOfItem;
        if (item->typeOfItem != TypeOfItem::AttributeUpgrade && !lists->IsLocked(list, item))
          items.push_back(item);
      }
    }
    return items;
  }

  static void BuyEverything(const Weapon& weapon) {
    // Ends when nothing is left to sell, so a bought item has to vanish from the offer. Asking
    // again after each purchase also finds what a new rail has opened.
    for (auto items = Offered(); !items.empty(); items = Offered()) {
      const Row<StoreItem> item = items.front();
      Unlocking::UnlockProductID(weapon.weaponID, item->productID);
      WorkshopOrders::PutOnWeapon(item);
      EXPECT_EQ(std::ranges::count(Carried(), item->shortNameOfItem), 1) << item->nameOfItem;
      const auto attachment = item.As<Attachment>();
      EXPECT_TRUE(!attachment || attachment->IsNativeLevel() ||
                  Fit::HasPlaceFor(attachment, ActiveEquipment::ACTIVEWEAPON))
          << item->nameOfItem << " isn't sold in the store";
    }
  }

  // Off and on again, point by point.
  static void HandleEverything() {
    const auto points = Points();
    // Goes through a copy, because taking things off and putting them on may change the list
    // itself.
    for (const auto& point : std::vector(points->attachIndicators)) {
      // Kept before the removal, which empties the point, so that the same item can go back on.
      const auto item = point ? point->attachment : nullptr;
      if (!item) continue;
      const auto before = Carried();
      points->SetAttachmentIndex(point->attachPoint);
      points->RemoveAttachment();
      EXPECT_FALSE(point->attachedObject) << item->nameOfItem;
      points->AttachmentChosen(item);
      EXPECT_TRUE(point->attachedObject) << item->nameOfItem;
      EXPECT_EQ(Carried(), before) << item->nameOfItem;
    }
  }

  // The map knows rails by their names alone.
  static void CompareRails() {
    // Points without "Rail" in their names are passed over. For the others, the answer drawn from
    // the name must agree with the direction found on the model.
    for (const auto& point : Points()->attachIndicators) {
      if (!point || !Contains(point->attachPoint->Name(), "Rail")) continue;
      const bool facesUp = PointSelection::GetRailDirection(point->attachPoint) == Direction::Up;
      EXPECT_EQ(Fit::IsOnTop(point->attachPoint->Name()), facesUp) << point->attachPoint->Name();
    }
  }

  // An event asks for something that is in the player's drawer.
  static void AskFromMap(Row<Weapon> weapon) {
    // The second halves are references, so they show what is fitted after the equipping and not
    // what was there when the table was made.
    const std::pair<const char*, const Row<Attachment>&> kinds[] = {
        {"Launcher", ActiveEquipment::ACTIVELAUNCHER},
        {"Flashlight", ActiveEquipment::ACTIVEFLASHLIGHT},
        {"Scope", ActiveEquipment::ACTIVESCOPE}};
    for (const auto& [kind, fitted] : kinds) {
      // The question also settles which item the next call equips, as that call takes no argument.
      if (!RequiredItem::GetItemOwnership(kind)) continue;
      RequiredItem::EquipRequiredItem();
      EXPECT_TRUE(fitted) << kind;
    }
    // Asks for the scope once more, but leaves the fitting to the start of the simulator this
    // time.
    if (!RequiredItem::GetItemOwnership("Scope")) return;
    TakeInHand(weapon);
    ASSERT_TRUE(ActiveEquipment::ACTIVESCOPE);
    EXPECT_GE(ActiveEquipment::ACTIVESCOPE->magnification, 5);
  }
};

TEST_F(EveryPurchaseTest, IsOfUseOnEveryWeapon) {
  Own(WeaponTables::weapon_M9);
  OpenShowcase();
  for (const Row<Weapon> weapon : WeaponTables::AVAILABLEWEAPONS) {
    if (weapon->isAlternate) continue;
    SCOPED_TRACE(weapon->nameOfItem);
    TakeInHand(weapon);
    BuyEverything(*weapon);
    CompareRails();
    HandleEverything();
    const auto carried = Carried();
    // Loads the same weapon again, so what it carries now has to come from the stored
    // configuration.
    TakeInHand(weapon);
    EXPECT_EQ(Carried(), carried) << "is gone after a restart";
    AskFromMap(weapon);
  }
}

}  // namespace
