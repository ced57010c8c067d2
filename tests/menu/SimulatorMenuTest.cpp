/*
 * Checks how the simulator's list of weapons, options, popups and buttons get along with each
 * other and with fingers on the weapon. Tests that begin with EnterSimulator may use `menu` and
 * IsListUp. The others stop at the showcase menu, where `menu` is still unset, and reach their
 * screens through Menu<...>(). A change of weapon takes several frames, with a stretch in which
 * there is no SimManager, so tests let frames pass before they look at the new weapon.
 */
#include "attachments/SimGUIFunctions.h"
#include "economy/OfferManager.h"
#include "game/MenuInterface.h"
#include "simulator/SimManager.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "store/ScrollListController.h"
#include "support/GameTest.h"

namespace {

class SimulatorMenuTest : public GameTest {
 protected:
  void EnterSimulator() {
    StartBehindTutorial();
    // The showcase opens with the M9, so owning the rifle gives the tests a second weapon to
    // change to.
    WeaponTables::weapon_AK47->itemPurchased = true;
    Tap("BtnStandNxt/Button_Next");
    Tap("BtnStandAch/Button_Achievements");
    menu = MenuInterface::selfReference;
    ASSERT_TRUE(SimulatorMenus::GetSimManager());
  }
  // Needs `menu`, so it may be called only after EnterSimulator.
  bool IsListUp() const { return menu->currentSelectionRibbon && menu->weaponRibbonActive; }

  static constexpr const char *MyGuns = "SimulatorUI/SIMUI_MyGuns", *Options = "SimulatorUI/SIMUI_Options";
  Ref<MenuInterface> menu;
};

TEST_F(SimulatorMenuTest, OneModeIsOpenAtATime) {
  EnterSimulator();
  Tap(MyGuns);
  EXPECT_TRUE(IsListUp());
  // The list switches the handling of the weapon off, whereas the options leave it on.
  EXPECT_FALSE(SimulatorMenus::GetSimManager()->IsEnabled());
  Tap(Options);
  EXPECT_FALSE(IsListUp());
  EXPECT_TRUE(SimulatorMenus::GetSimManager()->IsEnabled());
  EXPECT_TRUE(menu->simOptionsPopup->object->IsActive() && menu->simOptionsBtn->IsOn());
  Tap("SimulatorOptions/Cross");
  // The popup and its button are two states that have to change together, also when the cross
  // closes the popup instead of the button.
  EXPECT_FALSE(menu->simOptionsPopup->object->IsActive() || menu->simOptionsBtn->IsOn());
  EXPECT_EQ(menu->GetActiveSimModMode(), ModMode::None);
}

TEST_F(SimulatorMenuTest, AChosenWeaponClosesTheListForGood) {
  EnterSimulator();
  Tap(MyGuns);
  const auto list = menu->currentSelectionRibbon->Get<ScrollListController>();
  const Ref<Control> rifle = list->scrollList->Row(2);
  ASSERT_EQ(rifle->Text(), WeaponTables::weapon_AK47->nameOfItem);
  // The first choice of a row leaves the list up; choosing the same row again takes the weapon and
  // closes the list.
  list->ItemChosen(rifle);
  EXPECT_TRUE(IsListUp());
  list->ItemChosen(rifle);
  Frames(30);
  EXPECT_EQ(FindTagged("LocalControl")->Name(), "SimControl_AK47");
  EXPECT_FALSE(IsListUp());

  // Opening and closing another mode must not bring back the list that the choice has closed,
  // while its own button still does.
  Tap(Options);
  EXPECT_FALSE(IsListUp());
  Tap("SimulatorOptions/Cross");
  Tap(MyGuns);
  EXPECT_TRUE(IsListUp());
}

TEST_F(SimulatorMenuTest, AQuickTapReachesNoButtonThatTheListIsAboutToCover) {
  StartBehindTutorial();
  Tap("BtnStandNxt/Button_Next");
  Finger finger;
  finger.Tap("BtnStandOpt/Button_Options");  // of the player's weapons
  // This tap follows the first without a pause, while the list is still coming in. Had it reached
  // the button, the screen would be SimulatorUI instead of MenuUI.
  finger.Tap("BtnStandAch/Button_Achievements");
  while (finger.IsBusy()) Frames();
  Frames(60);
  EXPECT_EQ(Screen(), "MenuUI");
  EXPECT_TRUE(Menu<SimulatorMenus>()->weaponRibbonActive);
}

TEST_F(SimulatorMenuTest, TheListIsOfferedOnlyToWhoStillWaitsForIt) {
  StartBehindTutorial();
  Tap("BtnStandNxt/Button_Next");
  const auto simulator = Menu<SimulatorMenus>();
  // The second offer finds the list open and must not close it, as a mere toggle would.
  for (const char* const expected : {"opened", "left open"}) {
    simulator->OfferWeapons();
    Frames(30);
    EXPECT_TRUE(simulator->weaponRibbonActive) << expected;
  }
  PressBack();
  GoToMap();
  // The player has gone on to the map, so an offer that comes late must open nothing.
  simulator->OfferWeapons();
  EXPECT_FALSE(simulator->weaponRibbonActive);
}

TEST_F(SimulatorMenuTest, AnOfferWaitsUntilTheListHasClosed) {
  StartBehindTutorial();
  Tap("BtnStandNxt/Button_Next");
  Tap("BtnStandOpt/Button_Options");
  OfferManager::OfferWeapon(WeaponTables::weapon_P90);
  // Asked for once only: the open list holds the dialogue back, and it has to appear by itself
  // after the list has closed.
  Menu<WeaponOffers>()->PresentOffer();
  Frames(60);
  EXPECT_FALSE(Menu<TabBar>()->IsDialogueActive());
  PressBack();
  Frames(60);
  EXPECT_TRUE(Menu<TabBar>()->IsDialogueActive());
}

TEST_F(SimulatorMenuTest, TheLessonsButtonMayBeTappedWhileAWeaponIsOnItsWay) {
  EnterSimulator();
  menu->OpenGun(WeaponTables::weapon_AK47);
  // Taps in each of the first ten frames, so that the button is also tried while one weapon is
  // going and the next isn't there yet.
  for (int frame = 0; frame < 10; ++frame) {
    EXPECT_NO_THROW(menu->ToggleTutorial()) << "in frame " << frame;
    Frames();
  }
}

TEST_F(SimulatorMenuTest, WhatFoundNoWeaponToOpenOnIsClosedByTheNextTap) {
  EnterSimulator();
  menu->OpenGun(WeaponTables::weapon_AK47);
  ASSERT_TRUE(FramesUntil([] { return !SimulatorMenus::GetSimManager(); }, 2));
  // Called in the gap between two weapons, this opens the mode with nothing to work on. The next
  // call has to close it, and the one after that opens it properly.
  menu->SimModify();
  ASSERT_TRUE(FramesUntil([] { return bool(SimulatorMenus::GetSimManager()); }, 2));
  menu->SimModify();
  EXPECT_FALSE(menu->GetModModeActive());
  menu->SimModify();
  EXPECT_TRUE(menu->GetModModeActive());
}

TEST_F(SimulatorMenuTest, AHeldViewIsFreeAtTheNextVisit) {
  EnterSimulator();
  // The button and the manager each keep the state, and the two must agree.
  const auto expect = [&](bool isHeld) {
    EXPECT_EQ(menu->simLockButton->IsOn(), isHeld);
    EXPECT_EQ(SimulatorMenus::GetSimManager()->pivotLocked, isHeld);
  };
  Tap("SimulatorUI/SIMUI_LockView");
  expect(true);
  PressBack();
  Tap("BtnStandAch/Button_Achievements");
  expect(false);
  // One tap has to hold the view again. Were the old state kept somewhere, this tap would free it
  // instead.
  Tap("SimulatorUI/SIMUI_LockView");
  expect(true);
}

TEST_F(SimulatorMenuTest, NoFingerReachesTheWeaponThroughAPopup) {
  EnterSimulator();
  const Vector2 slide(SimManager::simCamera->WorldToScreen(Find("C_Slide")->Position()));
  // The uncovered round comes first and proves that the spot does hit the weapon; without it, a
  // miss under the popup would say nothing.
  for (const bool isCovered : {false, true}) {
    if (isCovered) menu->ShowGenericLargePopup("", "");
    Frames(60);
    Finger finger;
    finger.Press(slide);
    Frames(2);
    EXPECT_EQ(SimulatorMenus::GetSimManager()->hitCollider, !isCovered);
    finger.Lift();
  }
  const auto points = SimulatorMenus::GetLocalControl()->Get<SimGUIFunctions>();
  points->SetIndicatorDisplay(true);
  Frames();
  // A larger z lies farther back, so the popup covers the marks.
  EXPECT_GT(points->attachIndicators[2]->indRoot->Position().z, menu->glpPopup->object->Position().z)
      << "its marks lie behind";
}

TEST_F(SimulatorMenuTest, AFingerOnAButtonLeavesTheWeaponToTheOthers) {
  EnterSimulator();
  const auto weapon = SimulatorMenus::GetSimWeaponManager();
  const auto position = [&] { return weapon->slideClass.position; };
  const Vector2 slide(SimManager::simCamera->WorldToScreen(Find("C_Slide")->Position()));
  Finger hand, thumb(1);
  thumb.Press(Finger::PixelOf(Options));
  // Gives the button two frames to take the thumb before the hand touches the weapon.
  Frames(2);
  hand.Press(slide);
  hand.MoveTo(slide - Vector2(300, 0), 20);
  Frames(30);
  EXPECT_EQ(position(), SlidePosition::Extended);
  // The thumb is still down here, so the slide returns only if the hand alone was holding it.
  hand.Lift();
  Frames(30);
  EXPECT_EQ(position(), SlidePosition::Returned) << "the thumb doesn't hold it";
  thumb.Lift();
  Frames(2);
}

TEST_F(SimulatorMenuTest, TheListOfWeaponsEndsAutomaticFire) {
  EnterSimulator();
  menu->OpenGun(WeaponTables::weapon_AK47);
  Frames(60);
  const auto weapon = SimulatorMenus::GetSimWeaponManager();
  weapon->receiverProperties.fireMode = FireModes::Full;
  weapon->receiverProperties.chamberState = ChamberState::Loaded;
  Finger hand, thumb(1);
  // The list opens when the thumb is lifted, not when it is pressed, which leaves time to start
  // firing first.
  thumb.Press(Finger::PixelOf(MyGuns));
  Frames(2);
  hand.Press(Vector2(SimManager::simCamera->WorldToScreen(Find("C_Trigger")->Position())));
  Frames(30);
  // Shots have to have been fired, or the equal counts at the end would prove nothing.
  EXPECT_GT(weapon->shotsFired, 0);
  thumb.Lift();
  Frames(20);
  EXPECT_TRUE(IsListUp());
  // The hand still holds the trigger from here on, so it is the list that has ended the fire.
  const int shots = weapon->shotsFired;
  Frames(60);
  EXPECT_EQ(weapon->shotsFired, shots);
  hand.Lift();
  Frames(2);
}

TEST_F(SimulatorMenuTest, OptionsChangeTheWeaponOnlyWhenTheyChange) {
  EnterSimulator();
  const auto weapon = SimulatorMenus::GetSimWeaponManager();
  Tap(Options);
  EXPECT_TRUE(menu->simMotionStandard->IsSelected() && menu->simAmmoStandard->IsSelected());
  EXPECT_TRUE(menu->simSFXOn->IsSelected() && menu->simEnvironmentLive->IsSelected());
  // Choosing the same option twice must change nothing more: slow motion applied on top of itself
  // would give 0.33 * 0.33, about 0.11.
  for (int i = 0; i < 2; ++i) {
    menu->SetMotionSlow();
    menu->SetAmmoUnlimited();
    EXPECT_FLOAT_EQ(Time::scale, 0.33f);
    EXPECT_TRUE(weapon->useUnlimitedAmmo);
  }
  // The fallback is 1, so a 0 can only come from a stored value.
  EXPECT_EQ(StoredSettings::GetInt("SIMULATOR_LIMITEDAMMO", 1), 0);
  // Keeps hold of the old scene to see that the new background replaces it rather than lying over
  // it.
  const auto former = menu->showcaseHandler->simScene;
  menu->TurnBasicBackgroundOn();
  Frames();
  EXPECT_FALSE(former);
  EXPECT_EQ(menu->showcaseHandler->simScene->Name(), "SimScene_0(Clone)");
  EXPECT_TRUE(menu->showcaseHandler->simScene->IsActive());
  menu->SetMotionNormal();
  EXPECT_EQ(Time::scale, 1);
}

}  // namespace
