/*
 * Counts the rounds that leave the weapon for each way to pull the trigger: mouse button, space
 * key, fire pad and the end of a held breath. The fixture makes a plain gun the current one and
 * loads it before the player stands on the range. Shots takes any of these ways as a function,
 * presses, waits, releases and gives the ammunition lost, so the same checks run for all of them.
 */
#include "range/RangeState.h"
#include "range/controls/ControlsTest.h"
#include "range/controls/SliderControl.h"
#include "simulator/weapon/RangeGunState.h"
#include "support/Given.h"
#include "support/RangeWeaponTest.h"

namespace {

class TriggerTest : public ControlsTest {
 protected:
  // Handler and gun are in the shared state before the rig is made. The gun gets its camera last,
  // when the rig stands.
  TriggerTest() {
    Given(RangeState::CURRENTRANGEHANDLER) = NewObject("Range")->Add<SpawnedRangeHandler>();
    gun = NewObject("Gun")->Add<PlainGun>();
    gun->object->Add<SoundSource>();
    gun->Gun = NewObject("Model", gun->object);
    gun->GunAnim = gun->Gun->Add<Animation>();
    gun->rateOfFire = 0.1f;
    gun->Load(gun->maxMagCapacity);
    Given(RangeGunState::CURRENTGUNHANDLER) = gun;
    StandOnRange(ControlType::Thumbstick);
    gun->scopeCam = Camera::Main();
  }

  // Held for half a second.
  int Shots(const std::function<void(bool isDown)>& press) {
    const int before = gun->ammo;
    press(true);
    Frames(30);
    press(false);
    Frames(3);
    return before - gun->ammo;
  }

  static void Click(bool isDown) { InputSource::MouseButton(0, isDown); }
  static void PressSpace(bool isDown) { InputSource::Key("space", isDown); }
  // Press and lift come from two Finger objects with the same default number, so the touch has to
  // outlast the object that began it.
  static void TouchPad(bool isDown) {
    Finger thumb;
    isDown ? thumb.Press(Finger::PixelOf("FireBackgroundParent/Background_Fire")) : thumb.Lift();
  }

  Ref<PlainGun> gun;
};

TEST_F(TriggerTest, EachPressFiresAsTheSelectorSays) {
  for (const auto& press : {Click, PressSpace, TouchPad}) {
    gun->fireMode = FireModes::Semi;
    EXPECT_EQ(Shots(press), 1);
    // A second press fires again, so the release in between has reset the trigger.
    EXPECT_EQ(Shots(press), 1);
    gun->fireMode = FireModes::Full;
    // Half a second at a rateOfFire of 0.1 has to give at least five rounds.
    EXPECT_GE(Shots(press), 5);
  }
}

TEST_F(TriggerTest, QuickTapsWithNoFrameBetweenThemAllFire) {
  gun->fireMode = FireModes::Semi;
  const int before = gun->ammo;
  Finger thumb;
  // All three taps are given before any frame runs, so none may be lost or merged. The ten long
  // frames then leave a full second for the rounds to follow each other.
  for (int tap = 0; tap < 3; ++tap) thumb.Tap(Finger::PixelOf("FireBackgroundParent/Background_Fire"));
  Frames(10, 0.1);
  EXPECT_EQ(before - gun->ammo, 3);
}

TEST_F(TriggerTest, TwoFingersOnTheTriggerFireOnce) {
  EXPECT_EQ(Shots([](bool isDown) {
              Click(isDown);
              TouchPad(isDown);
            }),
            1);
}

TEST_F(TriggerTest, TheTriggerRestsWhileTheRunIsPausedOrTheWeaponLocked) {
  const auto expectRest = [this] {
    for (const auto& press : {Click, PressSpace, TouchPad}) EXPECT_EQ(Shots(press), 0);
  };
  RangeRunState::AllowAiming(false);
  expectRest();
  RangeRunState::AllowAiming(true);
  // The first argument keeps the player's controls on, the second locks the weapon; that is why
  // the view still turns below.
  RangeRunState::AllowControls(true, false);
  expectRest();
  InputSource::MouseMovedBy({100, 0});
  Frames();
  EXPECT_GT(View().x, 0) << "but the player can look around";
}

TEST_F(TriggerTest, HeldBreathFiresAtItsEndUnlessTheWeaponIsLocked) {
  PlayerSettings::SNIPESLIDE.Choose(true);
  // The constructor has already stood the player here with the plain thumbstick, so the slider is
  // added by hand.
  rig->Add<SliderControl>();
  Frames(200);
  const auto slide = [this](bool isDown) {
    if (!isDown) return finger.Lift();
    const Vector2 middle = Finger::PixelOf("SniperSliderBackgroundParent/SnipeSlider_SliderObject");
    finger.Press(middle + Vector2(0, 80));
    finger.MoveTo(middle - Vector2(0, 100), 20);
  };
  for (const bool isFree : {false, true}) {
    RangeRunState::AllowControls(true, isFree);
    // The flag is compared as a number: no round while the weapon is locked, exactly one when it
    // is free.
    EXPECT_EQ(Shots(slide), isFree);
    Frames(67);  // the slider goes back
  }
}

}  // namespace
