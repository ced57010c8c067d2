/*
 * Checks how the marksman's view drifts and how held breath stops it. The fixture stands him on
 * his range with the breath slider on and keeps the normal amplitude in own. The tests work the
 * slider by thumb or key, read its stage and the breath left, and compare the drift or amplitude
 * with the normal one. The last test uses the plain fixture to show that other ranges have no
 * sway.
 */
#include "catalogue/Ratings.h"
#include "range/controls/ControlsTest.h"
#include "range/controls/SliderControl.h"
#include "range/controls/WeaponSway.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"

namespace {

constexpr const char* Slider = "SniperSliderBackgroundParent/SnipeSlider_SliderObject";

class SteadinessTest : public ControlsTest {
 protected:
  // The setting is chosen and the bar hidden before StandOnRange, so that the bar has to be
  // brought up by the controls. Sway() works out the amplitude, so own is read after it.
  SteadinessTest() {
    PlayerSettings::SNIPESLIDE.Choose(true);
    menu->sniperBreathBar->SetActive(false);  // as a run before has left it
    StandOnRange(ControlType::ThumbstickSlide, GameMode::MarksmanRange);
    breath = rig->GetBelow<SliderControl>();
    WeaponSway::Sway();
    own = WeaponSway::amplitude;
  }

  // How far the view drifts by itself.
  float Drift() {
    const Vector2 before = View();
    Frames(120);
    return glm::distance(before, View());
  }

  Ref<SliderControl> breath;
  float own = 0;
};

TEST_F(SteadinessTest, HeldBreathSteadiesTheViewForAsLongAsItLasts) {
  EXPECT_GT(Drift(), 0);
  EXPECT_TRUE(menu->sniperBreathBar->IsActive());
  // The thumb lands 80 pixels above the slider's middle and slides to 50 below it in 40 frames; 44
  // frames let it arrive.
  finger.Press(Finger::PixelOf(Slider) + Vector2(0, 80));
  finger.MoveTo(Finger::PixelOf(Slider) - Vector2(0, 50), 40);
  Frames(44);
  ASSERT_TRUE(breath->isHoldingBreath);
  EXPECT_EQ(breath->currentSlideStage, 5);
  EXPECT_EQ(Drift(), 0);
  EXPECT_LT(breath->breathRemaining, 0.9f);

  // The limit on frames makes a breath that never ends fail the test and not hang it.
  for (int frames = 0; frames < 400 && !breath->outOfBreath; ++frames) Frames();
  EXPECT_TRUE(breath->outOfBreath);
  // The finger is still down here, yet the breath is let go and the normal sway returns.
  Frames(90);
  EXPECT_FALSE(breath->isHoldingBreath || breath->outOfBreath);
  EXPECT_EQ(WeaponSway::amplitude, own);
  EXPECT_GT(Drift(), 0);
}

TEST_F(SteadinessTest, TheBreathIsHeldWheneverTheThumbSlides) {
  Frames(200);
  for (int slide = 0; slide < 4; ++slide) {
    finger.Press(Finger::PixelOf(Slider) + Vector2(0, 80));
    finger.MoveTo(Finger::PixelOf(Slider) - Vector2(0, 50), 12);
    Frames(30);
    EXPECT_EQ(breath->currentSlideStage, 5) << slide;
    finger.Lift();
    // Gives the slider time to go back, since each slide has to take it from the start again.
    Frames(67);
  }
}

TEST_F(SteadinessTest, BesideAMouseAKeyHoldsTheBreath) {
  ASSERT_TRUE(Input::IsMouseCaptured());
  InputSource::Key("left shift", true);
  Frames(60);
  EXPECT_EQ(breath->currentSlideStage, 5) << "steady, and not fired";
  EXPECT_EQ(Drift(), 0);
  InputSource::Key("left shift", false);
  Frames(60);
  EXPECT_EQ(breath->currentSlideStage, 0);
  EXPECT_EQ(WeaponSway::amplitude, own);
}

TEST_F(SteadinessTest, TheViewDriftsNoFasterWithMoreFrames) {
  const auto drift = [this](int frames) {
    const Vector2 before = View();
    // Half a second either way, cut into 30 or 60 frames. Drift added by the frame and not by time
    // would come out about twice as large, above the limit of 1.6.
    Frames(frames, 0.5 / frames);
    return glm::distance(before, View());
  };
  const float usual = drift(30);
  EXPECT_LT(drift(60), 1.6f * usual);
}

TEST_F(SteadinessTest, ABipodHelpsWhoLiesDown) {
  const float frequency = WeaponSway::frequency;
  Ratings::BIPODSTABILITYBONUS[ActiveEquipment::ACTIVEWEAPON->weaponID] = 1;
  WeaponSway::Sway();
  // A bonus of 1 leaves 0.4 of the amplitude and doubles the frequency. On the SMG ladder below
  // the bonus is still set but changes nothing.
  EXPECT_FLOAT_EQ(WeaponSway::amplitude, own * 0.4f);
  EXPECT_FLOAT_EQ(WeaponSway::frequency, frequency * 2);
  GameFlow::SelectLadder(Ladders::ladder_Default_SMG);
  WeaponSway::Sway();
  EXPECT_EQ(WeaponSway::amplitude, own);
}

TEST_F(ControlsTest, NobodySwaysOnOtherRanges) {
  StandOnRange(ControlType::Thumbstick);
  WeaponSway::Sway();
  Frames(60);
  EXPECT_EQ(View(), Vector2(0, 0));
}

}  // namespace
