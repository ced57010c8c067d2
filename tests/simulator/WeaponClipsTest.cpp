/*
 * Checks how a weapon manager finds its clips among those of the model, which of them it plays for
 * a shot, a reload or a dragged slide, and how shots and other sounds are heard. A test calls
 * Build first, and the lambda handed to it adds the clips and objects which that test needs. After
 * that the test drives the manager or the loop directly and compares what is playing, posed or
 * logged. Where state carries over from one call to the next, as in automatic fire or in the turn
 * of the sound sources, the order of the calls is part of the test.
 */
#include "engine/resources/Resources.h"
#include "support/SimulatorTest.h"

namespace {

using WeaponClipsTest = SimulatorTest;

TEST_F(WeaponClipsTest, ClipsAreKnownByWordsInTheirNames) {
  // Many names contain others: "Fire" is in six of them, "AmmoFeed" in "AmmoFeedBack" and "Charge"
  // in "RangeCharge". A rule that looks for the short word alone would put the wrong clip into a
  // field.
  Build([this] {
    for (const char* name :
         {"Fire_copy",   "FireEmpty_copy", "FireStabilised", "FireDry",     "FireSingle",
          "FireBurst",   "MagTilt",        "MagEject",       "ReloadOpen",  "ReloadDetach",
          "ReloadClose", "Reload_Range",   "Reload1",        "Reload2",     "AmmoFeedBack",
          "AmmoFeed",    "StripLoad",      "Charge",         "RangeCharge", "SimChargeLocked",
          "Idle"})
      AddClip(name);
  });
  const SimWeaponManager& m = *manager;
  // SimChargeLocked contains two of the words and so fills two fields. Reload_Range, RangeCharge
  // and Idle are added too but expected in no field.
  const std::pair<std::string, std::string> cases[] = {{m.animationFire, "Fire_copy"},
                                                       {m.animationFireEmpty, "FireEmpty_copy"},
                                                       {m.animationFireDry, "FireDry"},
                                                       {m.animationFireStabilised, "FireStabilised"},
                                                       {m.animationFireSingle, "FireSingle"},
                                                       {m.animationFireBurst, "FireBurst"},
                                                       {m.animationMagTilt, "MagTilt"},
                                                       {m.animationMagEject, "MagEject"},
                                                       {m.animationLidOpen, "ReloadOpen"},
                                                       {m.animationMagDetach, "ReloadDetach"},
                                                       {m.animationLidClose, "ReloadClose"},
                                                       {m.animationFeedBack, "AmmoFeedBack"},
                                                       {m.animationFeedForward, "AmmoFeed"},
                                                       {m.animationStripLoad, "StripLoad"},
                                                       {m.animationCharge, "Charge"},
                                                       {m.animationSimCharge, "SimChargeLocked"},
                                                       {m.animationChargeLocked, "SimChargeLocked"}};
  for (const auto& [known, name] : cases) EXPECT_EQ(known, name);
  // Just the numbered clips count as reloads, in the order they were added. ReloadOpen,
  // ReloadDetach and ReloadClose went to the lid and the magazine above.
  EXPECT_EQ(m.animationReloading, (std::vector<std::string>{"Reload1", "Reload2"}));
}

TEST_F(WeaponClipsTest, AutomaticFireBeginsLoopsAndBeginsAnew) {
  Build([this] {
    for (const char* name : {"FireStart", "FireLoop", "FireEnd", "Fire"}) AddClip(name);
  });
  // Fires once and names the clip that plays right after it, with no frame in between.
  const auto shoot = [this] {
    manager->PlayFireAnimation(FireAnimation::Fire);
    return Playing();
  };
  EXPECT_EQ(shoot(), "FireStart");
  EXPECT_EQ(shoot(), "FireLoop");
  EXPECT_EQ(shoot(), "FireLoop");
  // Ending the fire resets the sequence. Without it the next shot would go on with FireLoop.
  manager->PlayFireAnimation(FireAnimation::EndFire);
  EXPECT_EQ(shoot(), "FireStart");
  // In semi-automatic mode the same request plays the plain clip, though the start and loop clips
  // are there as well.
  manager->receiverProperties.fireMode = FireModes::Semi;
  EXPECT_EQ(shoot(), "Fire");
}

TEST_F(WeaponClipsTest, ADraggedSlideShowsTheClipThatFarOnItsWayAndBack) {
  Build([this] {
    NewObject("Bolt", model);
    // The bolt moves from z 0 to z 2 while the clip runs from 0 to 2, so its z tells which moment
    // of the clip is shown.
    model->Get<Animation>()->Add(Shared<Clip>::Make(
        Clip{.name = "SimCharge", .length = 2, .parts = {{"Bolt", {{0, Zero}, {2, {0, 0, 2}}}}}}));
  });
  // The way back takes the first half of the clip and the way forward the second. Position 0.5
  // going forward is therefore shown at 2 - 0.5 = 1.5, and position 1 is the turning point for
  // both.
  const struct {
    float position;
    bool back;
    float shown;
  } cases[] = {{0, true, 0}, {1, true, 1}, {1, false, 1}, {0.5f, false, 1.5f}};
  for (const auto& [position, back, shown] : cases) {
    manager->PlaySlideAnimationAtPosition(position, back);
    EXPECT_NEAR(Find("Bolt")->LocalPosition().z, shown, 1e-5f) << position << back;
    // The slide is merely posed, so no clip may be running afterwards.
    EXPECT_EQ(Playing(), "");
  }
}

TEST_F(WeaponClipsTest, AMissingClipIsNamedAndNothingElseHappens) {
  Build([this] { AddClip("Reload"); });
  manager->RequestReloadAnimation(0);
  // The model has no eject clip, and index 1 lies behind its one reload clip. Both requests may
  // leave a line in the log but must not disturb the reload that is playing.
  manager->PlayMagEjectAnimation();
  manager->RequestReloadAnimation(1);
  EXPECT_EQ(Playing(), "Reload");
  EXPECT_TRUE(Logged("Model has no clip"));
  EXPECT_TRUE(Logged("Animation outside range"));
}

TEST_F(WeaponClipsTest, SoundsTakeTheWeaponsSourcesInTurn) {
  Build();
  const auto sound = Sound::Tone(440, 1);
  const auto sources = model->GetAll<SoundSource>();
  // The index moves on before it is used, so the first sound comes from source 1, and after source
  // 2 it wraps to 0.
  for (const size_t expected : {1u, 2u, 0u, 1u}) {
    // The tone of the round before would still count as playing, so all sources are silenced
    // first.
    for (const auto& source : sources) source->Stop();
    loop->PlaySound(sound);
    for (size_t i = 0; i < sources.size(); ++i) EXPECT_EQ(sources[i]->IsPlaying(), i == expected);
  }
  // Slowed time lowers the pitch by a factor of 0.7, on top of a shift of up to 0.1 either way,
  // which gives 0.63 to 0.77. Many rounds are played, as a single pitch within the bounds would
  // prove little.
  Time::scale = 0.33f;
  for (int i = 0; i < 50; ++i) {
    loop->PlaySoundWithPitchShift(sound, 0.1f);
    const float pitch = sources[static_cast<size_t>(loop->audioCurrentSource)]->pitch;
    EXPECT_TRUE(pitch >= 0.9f * 0.7f && pitch <= 1.1f * 0.7f) << pitch;
  }
}

TEST_F(WeaponClipsTest, ASuppressedShotSoundsLikeItsCharge) {
  Resources::Register<Sound>("Audio/Supressor_*", [](const std::string&) { return Sound::Tone(100, 1); });
  Build();
  manager->fireSounds.fire = click;
  const auto shoot = [this] {
    manager->Start(manager->PlayFireSound());
    Frames(10);
  };
  // The charge chooses the number at the end of the sound's name: 1.25 leads to "2", 1.75 to "4"
  // and 6 to "10".
  const std::pair<float, const char*> cases[] = {{1.25f, "2"}, {1.75f, "4"}, {6, "10"}};
  for (const auto& [charge, strength] : cases) {
    weapon->characteristics->ammunition->chargeMass = charge;
    manager->ToggleWeaponSuppression();
    shoot();
    EXPECT_TRUE(Plays(Resources::Load<Sound>(std::string("Audio/Supressor_") + strength))) << strength;
    // Switches the suppressor off again, so that each round starts without it and the shot after
    // the loop is a loud one.
    manager->ToggleWeaponSuppression();
  }
  EXPECT_FALSE(Plays(click));
  shoot();
  EXPECT_TRUE(Plays(click));
}

}  // namespace
