/*
 * Brings the popups of the menu in and out through HandlePopUp and looks at which children of the
 * popups' parent are active. Asking for one replaces the one before, whereas a generic message may
 * lie on top of it. The flag popUpActive changes at once, but the panels and the dusk behind them
 * need frames to come and go, so a check of what is visible has to wait. Bars and fades that are
 * there from the start are noted in SetUp and left out of every later list.
 */
#include "catalogue/Attachment.h"
#include "catalogue/AttributeUpgrade.h"
#include "catalogue/Camouflage.h"
#include "engine/input/Finger.h"
#include "engine/render/Opacity.h"
#include "engine/resources/Resources.h"
#include "game/MenuInterface.h"
#include "screens/popups/Dusk.h"
#include "screens/popups/Popups.h"
#include "state/ActiveEquipment.h"
#include "support/GameTest.h"

namespace {

class PopupTest : public GameTest {
 protected:
  void SetUp() override {
    StartGame();
    menu = MenuInterface::selfReference;
    Wait();
    // This must be closed and gone before the list below is taken. Otherwise its name would be
    // filtered out for good, and its own row in the first test would find nothing.
    menu->HandlePopUp(PanelType::LoginViaEmailUsername, false);  // a new player is asked for a name
    Wait();
    // atFirst is still empty during this call, so it receives everything that is active now. Later
    // calls leave those names out.
    atFirst = ActivePopups();
  }

  static void Wait() { Frames(15); }

  std::vector<std::string> ActivePopups() const {
    std::vector<std::string> names;
    for (const Ref<SceneObject>& popup : menu->popUpParent->Children()) {
      if (popup->IsActive() && std::ranges::count(atFirst, popup->Name()) == 0)
        names.push_back(popup->Name());
    }
    return names;
  }

  Ref<MenuInterface> menu;
  std::vector<std::string> atFirst;  // bars and fades
};

using Names = std::vector<std::string>;

TEST_F(PopupTest, EachStandsAloneAndIsGoneAfterItsDismissal) {
  // Not every type has a panel of its own: the dialogue and its purchase share one, and
  // TimeGateTimeUp shows none, though it counts as active all the same.
  const std::pair<PanelType, Names> popups[] = {
      {PanelType::Achievement, {"AchievementPopup"}},
      {PanelType::ChallengeComing, {"ChallengesComingSoon"}},
      {PanelType::ScreenShotConfirm, {"ConfirmScreenshotShare"}},
      {PanelType::TimeGate, {"TimeGatePopup"}},
      {PanelType::TimeGateTimeUp, {}},
      {PanelType::AmmoBox, {"AmmoBoxPopup"}},
      {PanelType::Dialogue, {"DialoguePopup"}},
      {PanelType::Generic, {"GenericPopup"}},
      {PanelType::InviteFriend, {"InviteFriendPopup"}},
      {PanelType::Purchase, {"PurchaseConfirmation"}},
      {PanelType::Screenshot, {"ScreenshotPopup"}},
      {PanelType::DealerPurchase, {"DealerPurchaseConfirmation"}},
      {PanelType::SimOptions, {"SimulatorOptions"}},
      {PanelType::AttachPurchase, {"AttachmentPurchaseConfirmation"}},
      {PanelType::LoginSelection, {"LoginSelection"}},
      {PanelType::LoginViaEmail, {"LoginViaEmail"}},
      {PanelType::LoginViaEmailPassword, {"LoginViaEmailPassword"}},
      {PanelType::LoginViaEmailUsername, {"LoginViaEmailUsername"}},
      {PanelType::LoginOffline, {"LoginOffline"}},
      {PanelType::SimpleUpgrade, {"SUPurchaseConfirmation"}},
      {PanelType::RangeTutorial, {"RangeTutorialPopup"}},
      {PanelType::ChallengeSent, {"ChallengeSent"}},
      {PanelType::LoginMerge, {"LoginMergePassword"}},
      {PanelType::SpeechBubble, {"SpeechPopup"}},
      {PanelType::RangeTutorialThin, {"RangeTutorialPopupThin"}},
      {PanelType::InviteSent, {"InviteSent"}},
      {PanelType::DialoguePurchase, {"DialoguePopup"}},
      {PanelType::SimWeapons, {"SimulatorWeaponConfirmation"}},
  };
  for (const auto& [type, names] : popups) {
    SCOPED_TRACE(static_cast<int>(type));
    // Another popup is up before each one comes in, so a type that fails to replace it would leave
    // two names in the list.
    menu->HandlePopUp(PanelType::AmmoBox, true);
    Wait();
    menu->HandlePopUp(type, true);
    EXPECT_TRUE(Popups::popUpActive);
    Wait();
    EXPECT_EQ(ActivePopups(), names);

    menu->HandlePopUp(type, false);
    EXPECT_FALSE(Popups::popUpActive);
    // Dismissal leaves the type in place. Whoever wants to know what is up has to look at
    // popUpActive as well.
    EXPECT_EQ(menu->activePopUp, type);
    Wait();
    EXPECT_EQ(ActivePopups(), Names());
  }
  // This panel is brought in directly and not by a type, so the loop above can't cover it.
  menu->timegateUnlockPopup->BringIn();
  Wait();
  menu->timegateUnlockPopup->Dismiss();
  Wait();
  EXPECT_EQ(ActivePopups(), Names());
}

TEST_F(PopupTest, NothingComesByItselfOverAnyOfThem) {
  // Only these children may be visible while the menu counts as free. Any other child added to the
  // parent must block it, or this test fails.
  constexpr std::string_view BarsAndFades[] = {
      "TabBar", "AchievementEarned", "WatermarkPrefab", "_MainFade", "TournamentFade", "CameraFade", "Dusk"};
  // If something blocked the menu from the start, every check in the loop would pass without
  // proving anything.
  ASSERT_TRUE(menu->IsFree());
  for (const Ref<SceneObject>& popup : menu->popUpParent->Children()) {
    if (std::ranges::count(BarsAndFades, popup->Name()) > 0) continue;
    popup->SetActive(true);
    EXPECT_FALSE(menu->IsFree()) << popup->Name() << " is missing in the table of popups";
    popup->SetActive(false);
  }
}

TEST_F(PopupTest, ItStaysDarkFromOneToTheNext) {
  const auto dusk = menu->popUpParent->Find("Dusk")->Get<Dusk>();
  // Computes how much light gets through all the layers. The dusk's own alpha is taken from 1,
  // then each working shade multiplies what is left: two shades that let 0.7 through each leave
  // 0.49.
  const auto lightBehind = [&] {
    float light = 1 - dusk->object->Get<Control>()->GetColour().a;
    for (const Ref<Control>& shade : dusk->shades) {
      if (shade->IsWorking()) light *= 1 - Dusk::Darkness * Opacity::Of(*shade->object);
    }
    return light;
  };
  menu->HandlePopUp(PanelType::Generic, true);
  Wait();
  const float dark = lightBehind();
  EXPECT_LT(dark, 0.5f);
  menu->HandlePopUp(PanelType::Generic, false);
  for (int frame = 0; frame < 30; ++frame) {
    // The second popup is asked for while the first is still leaving. During the eight frames
    // before that nothing is requested, and yet it has to stay about as dark.
    if (frame == 8) menu->HandlePopUp(PanelType::AmmoBox, true);
    Frames();
    EXPECT_NEAR(lightBehind(), dark, 0.2f) << frame;
  }
  menu->HandlePopUp(PanelType::AmmoBox, false);
  Frames(30);
  // The comparison is exact, so no shade may linger with a trace of opacity.
  EXPECT_EQ(lightBehind(), 1);
}

TEST_F(PopupTest, TheLaterOfTwoRequestsInAFrameWins) {
  menu->HandlePopUp(PanelType::Generic, true);
  menu->HandlePopUp(PanelType::AmmoBox, true);
  Wait();
  EXPECT_EQ(ActivePopups(), Names{"AmmoBoxPopup"});
  // Coming and going in one frame leaves nothing, and the ammo box that was up before doesn't
  // return either.
  menu->HandlePopUp(PanelType::RangeTutorialThin, true);
  menu->HandlePopUp(PanelType::RangeTutorialThin, false);
  Wait();
  EXPECT_EQ(ActivePopups(), Names());
}

TEST_F(PopupTest, AMessageIsReadAndClosedByATap) {
  menu->ShowGenericPopup("The weapon is on its way.");
  Wait();
  EXPECT_EQ(menu->genericPopupText->Text(), "The weapon is on its way.");
  EXPECT_EQ(menu->genericPopupTitle->Text(), "WARINING");
  Finger finger;
  finger.Tap("Pop-Ups/GenericPopup/GP-Button-Okay");
  Wait();
  EXPECT_EQ(ActivePopups(), Names());
}

TEST_F(PopupTest, ASecondTapOnAnItemDoesNotBuyIt) {
  menu->HandlePopUp(PanelType::AttachPurchase, true);
  Wait();
  // After 15 frames the popup is visible but still ignores taps, and after 55 it takes them. A
  // quick second tap, meant for the item in the list, thus can't confirm the purchase.
  EXPECT_FALSE(menu->attachPurchPopup->TakesTaps());
  Frames(40);
  EXPECT_TRUE(menu->attachPurchPopup->TakesTaps());
}

TEST_F(PopupTest, TheKeyClosesAMessageBeforeWhatItCovers) {
  menu->HandlePopUp(PanelType::AttachPurchase, true);
  Wait();
  // Unlike a second call of HandlePopUp, this leaves the purchase in place underneath. One press
  // of the key must then remove the message alone.
  menu->ShowGenericLargePopup("NOT ENOUGH COINS", "");
  Wait();
  PressBack();
  Wait();
  EXPECT_EQ(ActivePopups(), Names{"AttachmentPurchaseConfirmation"});
}

TEST_F(PopupTest, TheAttachmentPurchaseShowsTheItemsIcon) {
  // Every icon is made with all three parts visible and a button that reacts, so the popup itself
  // has to hide the parts and switch off the touches.
  Resources::RegisterTemplate("Icons/*", [](const std::string&) {
    const auto icon = NewObject();
    icon->Add<Button>();
    for (const char* part : {"Ammo_Icon", "Plus", "Other"}) NewObject(part, icon);
    return icon;
  });
  Attachment scope, native;
  scope.shortNameOfItem = "RedDot";
  scope.attachmentType = AttachmentType::Scope;
  native.shortNameOfItem = "NativeMag12";
  native.attachmentType = AttachmentType::Magazine;
  native.additionalTypes = {AttachmentType::Native};
  AttributeUpgrade ammunition, training;
  // Both upgrades bear the same name and differ in their type alone, which only the first is given
  // below.
  ammunition.shortNameOfItem = training.shortNameOfItem = "HollowPoint";
  ammunition.upgradeType = UpgradeType::AmmunitionType;
  Camouflage paint;
  paint.camoTexture = "Camouflage_2";

  // The icon of a native magazine is put together from the weapon's type and the number in the
  // item's name: "NativeMag12" gives 12G_12 on a shotgun and 9x19_12 on an SMG. The other items
  // are named alike for any weapon.
  const struct {
    StoreItem* item;
    WeaponType weapon;
    std::string icon, shownPart;
  } cases[] = {
      {&scope, WeaponType::Rifle, "AttachmentIcon-RedDot(Clone)", ""},
      {&native, WeaponType::Shotgun, "AttachmentIcon-NativePlus_12G_12(Clone)", "Plus"},
      {&native, WeaponType::SMG, "AttachmentIcon-NativePlus_9x19_12(Clone)", "Plus"},
      {&ammunition, WeaponType::Rifle, "UpgradeIcon-Ammo_HollowPoint(Clone)", "Ammo_Icon"},
      {&training, WeaponType::Rifle, "UpgradeIcon-Ammo_HollowPoint(Clone)", "Ammo_Icon"},  // the former one
      {&paint, WeaponType::Rifle, "CamouflageIcon-Camouflage_2(Clone)", ""},
  };
  Weapon weapon;
  ActiveEquipment::TakeWeapon(&weapon);
  for (const auto& [item, type, name, shownPart] : cases) {
    weapon.weaponType = type;
    // Given an item, HandlePopUp returns a routine that the menu has to run, and the icon is
    // placed in its course.
    menu->Start(menu->HandlePopUp(PanelType::AttachPurchase, true, item));
    Wait();
    // The icon of the round before has to be gone, or there would be two. The test stops here if
    // there is none, since the child is read next.
    ASSERT_EQ(menu->attachImagePlacement->ChildCount(), 1);
    const Ref<SceneObject> icon = menu->attachImagePlacement->Child(0);
    EXPECT_EQ(icon->Name(), name);
    EXPECT_FALSE(icon->Get<Control>()->takesTouches) << "it is a picture here";
    // An empty shownPart equals no name, so all the parts must be hidden then.
    for (const Ref<SceneObject>& part : icon->Children()) {
      EXPECT_EQ(part->IsActive(), part->Name() == shownPart) << name << " " << part->Name();
    }
  }
}

}  // namespace
