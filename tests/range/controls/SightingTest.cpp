/*
 * Plays runs of real events and checks when the sights go up or down and how labels of targets
 * grow once they are up. Each test opens an event, begins the run, gives a click or taps, and then
 * asks IsRaised, which also lets the time pass that the movement needs.
 */
#include "range/display/RangeDisplay.h"
#include "simulator/weapon/RangeGunState.h"
#include "state/PlayerSettings.h"
#include "support/RangeTest.h"

namespace {

class SightingTest : public RangeTest {
 protected:
  // Not a mere query: it runs 90 frames, a second and a half, so that a movement just started is
  // over before isSighted is read.
  static bool IsRaised() {
    Frames(90);
    return RangeGun()->isSighted;
  }
};

TEST_F(SightingTest, TheWeaponIsRaisedAndLoweredByMouseOrThumb) {
  StartBehindTutorial();
  PlayerSettings::CONTROLSTYLE.Choose(1);
  OpenEvent(Ladders::ladder_Default_Pistol, 0);
  BeginRun();
  const auto click = [] {
    InputSource::MouseButton(1, true);
    InputSource::MouseButton(1, false);
  };
  // Waits for each tap to end and leaves two frames before the next, so the taps arrive apart yet
  // close enough to count as a pair.
  const auto tapTwice = [] {
    for (int tap = 0; tap < 2; ++tap) {
      Finger thumb;
      thumb.Tap(Vector2(150, 200));
      while (thumb.IsBusy()) Frames();
      Frames(2);
    }
  };
  click();
  EXPECT_TRUE(IsRaised());
  click();
  EXPECT_FALSE(IsRaised());
  tapTwice();
  EXPECT_TRUE(IsRaised());
  tapTwice();
  EXPECT_FALSE(IsRaised());
}

TEST_F(SightingTest, LabelsOfFarTargetsGrowWithWhatIsSeenThroughAScope) {
  OpenEvent(Ladders::ladder_Default_Marksman, 0, WeaponTables::weapon_Vintorez);
  BeginRun();
  const auto sizeOfLabel = [] {
    Frames();
    return Menu<RangeDisplay>()->rangeWorldIndicators->Child(0)->LocalScale().x;
  };
  const float fromHip = sizeOfLabel();
  InputSource::MouseButton(1, true);
  InputSource::MouseButton(1, false);
  EXPECT_TRUE(IsRaised());
  EXPECT_GT(sizeOfLabel(), fromHip);
}

}  // namespace
