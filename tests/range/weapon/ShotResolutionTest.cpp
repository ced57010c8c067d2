/*
 * Fires at walls straight ahead and reads the outcome from the debug log, which is why the fixture
 * switches debugging on. Hits turns the logged lines into a short text and empties the log, so
 * consecutive calls in a test report separate shots or separate stretches of one flight.
 */
#include "range/replays/Recording.h"
#include "support/RangeWeaponTest.h"

class ShotResolutionTest : public RangeWeaponTest {
 protected:
  ShotResolutionTest() { DebugMode::SwitchDebugging(true); }

  // "Target 10, Wall 10": what was hit since the last call, and for how much.
  std::string Hits() {
    Log::Deliver();
    std::string hits;
    for (const std::string& line : log) {
      if (!line.starts_with("Hit ")) continue;
      // The name stands between "Hit " and " on ", the amount behind the last blank. That blank is
      // kept, so the two join as "Wall 10".
      hits +=
          (hits.empty() ? "" : ", ") + line.substr(4, line.find(" on ") - 4) + line.substr(line.rfind(' '));
    }
    log.clear();
    return hits;
  }
};

TEST_F(ShotResolutionTest, GoesAsDeepAsItsRoundsAllow) {
  struct Case {
    bool penetrates;
    int steps;
    const char* hits;
  };
  for (const char* const tag : {"Fruit", "Wall", "Target", "Wall", "Misc"}) {
    // The number of children grows with each wall, so each stands 5 behind the one before it.
    AddWall(tag, 10 + 5 * static_cast<float>(range->object->ChildCount()))->SetParent(range->object);
  }
  // Eight steps end at the fourth wall and nine reach the fifth. Without penetration the first
  // wall stops the round, however many steps are allowed.
  for (const auto& [penetrates, steps, hits] :
       {Case{false, 9, "Fruit 10"},
        {true, 8, "Fruit 10, Wall 10, Target 10, Wall 10"},
        {true, 9, "Fruit 10, Wall 10, Target 10, Wall 10, Misc 10"}}) {
    gun->penetrationRounds = penetrates;
    gun->extraPenetrations = steps;
    gun->RaycastBullet();
    EXPECT_EQ(Hits(), hits);
  }
}

TEST_F(ShotResolutionTest, RemembersThatTheLastRoundHitWhateverIsBehindTheTarget) {
  AddWall("Target", 10);
  AddWall("Wall", 15);
  gun->penetrationRounds = true;
  gun->Load(1);
  gun->Fire();
  EXPECT_EQ(Hits(), "Target 10, Wall 10");
  EXPECT_TRUE(range->run.usedLastAmmoOnLastRay);
}

// Of two targets side by side, the place that is recorded lies on the other one once it is rounded.
TEST_F(ShotResolutionTest, MeetsTheSameInARunAndInItsReplay) {
  // The using declarations make these inherited members accessible, so the test can set up a
  // recording without playing a run.
  struct Recorder : Recording {
    using Recording::isRecording_, Recording::recording_, Recording::replay_;
  };
  AddWall("Target", 10, One)->SetPosition({-0.497f, 0, 10});
  AddWall("Misc", 10, One)->SetPosition({0.503f, 0, 10});
  // The two walls meet at x = 0.003. The shot at 0.004 just meets Misc, while a place rounded to 0
  // would lie on Target.
  eye->SetPosition({0.004f, 0, 0});
  Recorder::isRecording_ = true;
  gun->RaycastBullet();
  EXPECT_EQ(Hits(), "Misc 10");
  Recorder::isRecording_ = false;
  Recorder::recording_.duration = 1;
  Recorder::recording_.views = {{Zero}, {Zero}};
  Recorder::replay_ = ReplayFile::FromBytes(Recorder::recording_.ToBytes());
  gun->PlaybackHit(0);
  EXPECT_EQ(Hits(), "Misc 10");
}

TEST_F(ShotResolutionTest, CountsAllPelletsAsOneShot) {
  AddWall("Target", 20);
  weapon->weaponType = WeaponType::Shotgun;
  gun->decalCount = 5;
  gun->bulletDamage = 7;
  EXPECT_EQ(Pull(), 1);
  EXPECT_EQ(Hits(), "Target 7, Target 7, Target 7, Target 7, Target 7");
  EXPECT_NEAR(gun->currentBallisticSpread, 0.003f, 1e-6f);  // a fifth of a rifle's
}

TEST_F(ShotResolutionTest, StraysTwiceAsFarFromTheHipAndNoLessThroughAScope) {
  AddWall("Target", 20.5f);
  Given(RangeGunState::accuracyOffset) = 0.05f;
  gun->defaultFOV = 60;
  const auto shoot = [&](bool isSighted, float fieldOfView) {
    // The same seed gives the same random numbers for each shot, so the three points differ by
    // stance and field of view alone.
    Random::Seed(7);
    gun->isSighted = isSighted;
    gun->scopeCam->fieldOfView = fieldOfView;
    gun->RaycastBullet();
    EXPECT_EQ(gun->scopeCam->fieldOfView, fieldOfView);
    return range->run.lastRay.point;
  };
  const Vector3 raised = shoot(true, 60), scoped = shoot(true, 5), fromHip = shoot(false, 60);
  // Without a real deviation the comparisons below would hold for zeros too.
  EXPECT_GT(std::abs(raised.x), 0.01f);
  EXPECT_NEAR(glm::distance(scoped, raised), 0, 0.001f);
  EXPECT_NEAR(fromHip.x, raised.x * 2, 0.001f);
  EXPECT_NEAR(fromHip.y, raised.y * 2, 0.001f);
}

TEST_F(ShotResolutionTest, LetsMarksmensRoundsFallAndTire) {
  GameFlow::SetGameMode(GameMode::MarksmanRange);
  Given(RangeGunState::CURRENT_AMMO_DAMAGE) = 100;  // within 100 metres
  Ratings::ACCURACY[weapon->weaponID] = 1.3f;       // by training
  AddWall("Wall", 30);
  AddWall("Target", 199);
  AddWall("Target", 249);
  gun->Fire();
  EXPECT_EQ(Hits(), "Wall 100");
  Frames(30);  // 0.1, 0.2 and 0.1 seconds for the pieces before
  // Each hit brings nine tenths of the one before: 100, 90 and 81.
  EXPECT_EQ(Hits(), "Target 90");
  EXPECT_NEAR(range->run.lastRay.point.y, -1.99f, 0.03f);
  // The round may leave the line of sight downwards, but not sideways.
  EXPECT_NEAR(range->run.lastRay.point.x, 0, 1e-4f);
  Frames(60);
  EXPECT_EQ(Hits(), "Target 81");
}
