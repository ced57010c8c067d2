/*
 * Checks what the player sees and hears of a shot: the firing clip, the shaken view and the
 * suppressor's sound. Each test changes one condition at a time, such as the mode, the stance or
 * the cartridge, and reads the clip that plays, the eye's angles or the log.
 */
#include "catalogue/Attachment.h"
#include "support/Given.h"
#include "support/RangeWeaponTest.h"

class WeaponFeedbackTest : public RangeWeaponTest {};

TEST_F(WeaponFeedbackTest, ShowsTheClipThatFitsTheShot) {
  for (const char* const clip : {"Plain", "Single", "Start", "Loop", "Stable", "Empty"}) AddClip(clip);
  gun->hasFiringAnimations = true;
  gun->animationFire = "Plain";
  gun->animationFireSingle = "Single";
  gun->animationFireStart = "Start";
  gun->animationFireLoop = "Loop";
  gun->animationFireEnd = "End";
  gun->animationFireStabilised = "Stable";
  gun->animationFireEmpty = "Empty";
  struct Case {
    FireModes mode;
    bool isSighted;
    int ammo;
    const char* clip;
  };
  // The rows for full fire depend on their order. They are one long burst that starts with 9
  // rounds, goes on with 8 and ends with the last one.
  for (const auto& [mode, isSighted, ammo, clip] : {Case{FireModes::Semi, true, 9, "Single"},
                                                    {FireModes::Burst, false, 9, "Plain"},
                                                    {FireModes::Burst, true, 9, "Stable"},
                                                    {FireModes::Full, true, 9, "Start"},
                                                    {FireModes::Full, true, 8, "Loop"},
                                                    {FireModes::Full, true, 1, "Empty"}}) {
    gun->fireMode = mode;
    gun->isSighted = isSighted;
    gun->Load(ammo);
    // The other modes need the trigger released before they fire again. In full fire a release
    // would end the burst, and "Start" would come instead of "Loop".
    if (mode != FireModes::Full) gun->HandleRelease();
    gun->Fire();
    EXPECT_EQ(Playing(), clip);
    Frames(10);
  }
}

TEST_F(WeaponFeedbackTest, HidesTheBoltFromAMarksmansScopeAndShakesItsView) {
  Ratings::STABILITY[0] = 0.4f;
  GameFlow::SetGameMode(GameMode::MarksmanRange);
  const auto scope = Row<Attachment>::Make();
  scope->attachmentType = AttachmentType::Scope;
  Given(ActiveEquipment::ACTIVESCOPE) = scope;
  AddClip("Charge");
  gun->chargeAnim = "Charge";
  gun->cycleFire = true;
  for (const bool isSighted : {true, false}) {
    // Starts from a level view, so that any angle left afterwards comes from this shot.
    eye->SetAngles(Zero);
    gun->isSighted = isSighted;
    Pull(1);
    EXPECT_EQ(Playing(), isSighted ? "" : "Charge");
    EXPECT_EQ(eye->Angles() != Zero, isSighted);
  }
}

TEST_F(WeaponFeedbackTest, SoundsSofterWithASuppressorForItsCartridge) {
  struct Case {
    float grams;
    const char* strength;
  };
  for (const auto& [grams, strength] : {Case{2.25f, "4"}, {2.75f, "6"}, {7, "10"}}) {
    weapon->characteristics->ammunition->chargeMass = grams;
    gun->AttachSuppresor();
    // The test has no such sound to load, so the complaint about it tells which one was asked for.
    EXPECT_TRUE(Logged(fmt::format("there is no Sound \"Audio/Supressor_{}\"", strength)));
  }
}
