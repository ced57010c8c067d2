/*
 * Plays a small particle system in frames of mostly a quarter of a second and counts what lives
 * afterwards. The fixture fixes burst, lifetime, speed and spread, so that places and counts can
 * be worked out by hand; single tests change what they need. Playing, stopping, clearing and
 * switching off are told apart by whether particles remain and whether new ones come.
 */
#include "engine/animation/ParticleSystem.h"
#include "engine/math/Random.h"
#include "support/SceneTest.h"

namespace {

class ParticleTest : public SceneTest {
 protected:
  ParticleTest() {
    sparks->playsByItself = false;
    sparks->duration = 1;
    sparks->burst = 4;
    sparks->lifetime = 0.5f;
    sparks->spread = 0;
    sparks->speed = 2;
  }

  int Count() const { return static_cast<int>(sparks->Living().size()); }

  // Must stay above sparks, whose initializer uses it.
  Ref<SceneObject> object = NewObject("Sparks");
  Ref<ParticleSystem> sparks = object->Add<ParticleSystem>();
};

TEST_F(ParticleTest, ParticlesFlyChangeAndVanish) {
  object->SetPosition({1, 2, 3});
  object->SetAngles({0, 90, 0});
  sparks->gravity = 8;
  sparks->size = 1;
  sparks->sizeAtEnd = 3;
  sparks->Play();
  // Moved after the burst, to show that particles in flight don't follow their system.
  object->SetPosition(Zero);
  Frames(1, 0.25);
  ASSERT_EQ(Count(), 4);
  const Particle particle = sparks->Living().front();
  // Turned by 90 degrees, forward is x: 1 + 2 * 0.25 = 1.5. Gravity first raises the speed to 8 *
  // 0.25 = 2, which then counts for the whole frame: 2 - 2 * 0.25 = 1.5.
  EXPECT_LT(glm::distance(particle.place, Vector3(1.5f, 1.5f, 3)), 1e-5f) << "forward, down and left behind";
  // Half of the lifetime is over: midway between 1 and 3, and half faded.
  EXPECT_EQ(particle.size, 2);
  EXPECT_EQ(particle.colour.a, 0.5f);
  Frames(1, 0.25);
  EXPECT_EQ(Count(), 0);
  EXPECT_TRUE(sparks->IsAlive()) << "its round isn't over";
  Frames(2, 0.25);
  EXPECT_FALSE(sparks->IsAlive());
}

TEST_F(ParticleTest, ManyLeaveByBurstAndRateUntilItStops) {
  // With quarter-second frames, a rate of 2 gives half a particle a frame, so one after two
  // frames, when the burst has just died. A rate of 8 gives two a frame until the round ends at 1
  // s; the last two outlive it by a frame.
  const struct {
    std::string what;
    bool loops;
    float rate;
    int frames, living;
  } cases[] = {
      {"a rate below one a frame, after the burst", false, 2, 2, 1},
      {"after its end only the last ones live", false, 8, 5, 2},
      {"a loop bursts again", true, 0, 4, 4},
      {"never more than the most", true, 1000, 1, 20},
  };
  sparks->most = 20;
  for (const auto& row : cases) {
    sparks->loops = row.loops;
    sparks->rate = row.rate;
    sparks->Play();
    Frames(row.frames, 0.25);
    EXPECT_EQ(Count(), row.living) << row.what;
    // Stopping ends the supply but leaves the living ones; clearing removes those too.
    sparks->Stop();
    EXPECT_TRUE(sparks->IsAlive());
    sparks->Clear();
    EXPECT_FALSE(sparks->IsAlive());
  }
  sparks->Emit(3);
  EXPECT_EQ(Count(), 3);
  EXPECT_FALSE(sparks->IsPlaying());
}

TEST_F(ParticleTest, PlayingReachesTheSystemsBelowAndEachShotFlashesAnew) {
  const auto smoke = NewObject("Smoke", object)->Add<ParticleSystem>();
  smoke->Stop();
  sparks->Play();
  EXPECT_TRUE(smoke->IsPlaying());
  // Adds a second burst of 4 to the first instead of starting over.
  sparks->Play();
  EXPECT_EQ(Count(), 8);
  object->SetActive(false);
  EXPECT_FALSE(sparks->IsAlive());
  // The smoke still plays by itself when switched on; the fixture turned that off for the sparks.
  object->SetActive(true);
  EXPECT_TRUE(smoke->IsPlaying());
  EXPECT_FALSE(sparks->IsPlaying());
}

TEST_F(ParticleTest, AFlashShorterThanAFrameIsSeenOnce) {
  struct Shooter : Component {
    void FirstFrame() override { object->Get<ParticleSystem>()->Play(); }
  };
  // Far shorter than the frame of 0.25 s, but a particle born during a frame must last until that
  // frame has been shown.
  sparks->lifetime = 0.01f;
  object->Add<Shooter>();
  Frames(1, 0.25);
  EXPECT_EQ(Count(), 4);
  Frames(1, 0.25);
  EXPECT_EQ(Count(), 0);
}

TEST_F(ParticleTest, TheGamesRandomNumbersStayUntouched) {
  Random::Seed(7);
  const int expected = Random::Range(0, 1000000);
  // The same seed must give the same number again, which fails if the particles draw from the
  // game's sequence in between.
  Random::Seed(7);
  sparks->Play();
  Frames();
  EXPECT_EQ(Random::Range(0, 1000000), expected);
}

}  // namespace
