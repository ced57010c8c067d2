/*
 * Counts the rounds that leave a gun under each setting of its selector, and follows what happens
 * at the end of a magazine and during a replay. Pull gives the number of shots, which is held
 * against the setting or against an earlier pull.
 */
#include "range/replays/Recording.h"
#include "support/Given.h"
#include "support/RangeWeaponTest.h"

class FiringTest : public RangeWeaponTest {};

TEST_F(FiringTest, FiresAsItsSelectorSays) {
  struct Case {
    FireModes mode;
    int inHalfASecond;
  };
  // At this rate full fire shoots at 0, 0.11, 0.22, 0.33 and 0.44 s, which makes the 5 rounds
  // expected in half a second.
  gun->rateOfFire = 0.11f;
  gun->enableFireSelect = true;
  for (const auto& [mode, shots] :
       {Case{FireModes::Semi, 1}, {FireModes::Burst, 3}, {FireModes::Full, 5}, {FireModes::Safe, 0}}) {
    gun->fireMode = mode;
    EXPECT_EQ(Pull(), shots) << static_cast<int>(mode);
    EXPECT_EQ(Pull(), shots) << "by a new pull, " << static_cast<int>(mode);
  }
}

TEST_F(FiringTest, IsAsFastAfterDaysOfPlay) {
  gun->rateOfFire = 0.055f;
  gun->fireMode = FireModes::Full;
  gun->Load(200);
  const int atFirst = Pull(120);
  // Three days are 259,200 s, where a float can only step by 1/64 s. That is too coarse for shots
  // 0.055 s apart, so a clock of that kind would change the count.
  Time::exactNow += 3 * 24 * 60 * 60;
  Frames();
  EXPECT_EQ(Pull(120), atFirst);
}

TEST_F(FiringTest, ReloadsBehindTheLastRound) {
  AddClip("Reload");
  AddClip("Last", 0.2f);
  gun->animationReloading = {"Reload"};
  gun->animationFireEmpty = "Last";
  gun->hasFiringAnimations = true;
  gun->Load(1);
  EXPECT_EQ(Pull(1), 1);
  EXPECT_EQ(Playing(), "Last");
  EXPECT_EQ(Pull(5), 0);
  Frames(20);
  EXPECT_TRUE(gun->isReloading) << "without another pull";
  Frames(60);
  EXPECT_EQ(gun->ammo, gun->maxMagCapacity);
  EXPECT_FALSE(gun->isReloading);
}

TEST_F(FiringTest, ReloadsAnEmptyMagazineInPlaceOfAShot) {
  gun->Load(0);
  gun->Fire();
  EXPECT_EQ(gun->ammo, gun->maxMagCapacity);  // at once, since its model has no clip
  EXPECT_EQ(range->run.totalReloads, 1);
}

TEST_F(FiringTest, SpendsRoundsButCastsNoRaysWhileARunIsPlayed) {
  AddWall("Target", 10);
  Given(Recording::PLAYBACK_isPlayback) = true;
  gun->Fire();
  EXPECT_EQ(gun->ammo, gun->maxMagCapacity - 1);
  EXPECT_EQ(range->run.shotsOnTargetFired, 0);
  Given(Recording::PLAYBACK_replay).hits = {{{0, 0, 0}, {0, 0, 9.5f}, 0}};
  // The shot above spent its round without scoring. The score comes only from the recorded hit,
  // which is asked for by its index.
  gun->PlaybackHit(0);
  EXPECT_EQ(range->run.shotsOnTargetFired, 1);
}
