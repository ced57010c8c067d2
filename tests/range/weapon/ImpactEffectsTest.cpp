/*
 * Hits walls of different tags and looks at the effects and sounds that ImpactParticle calls up.
 * InitImpacts has to come first, since it prepares the gun's effects. The tests then read the
 * active children of "Impact Particles" and the sources below "Impact Sounds". Effects that have
 * run out become inactive, so that the active ones tell what the latest hits have shown.
 */
#include "engine/resources/Resources.h"
#include "range/targets/RoundPart.h"
#include "range/weapon/TrackForSeconds.h"
#include "range/weapon/TrueShape.h"
#include "support/RangeWeaponTest.h"

class ImpactEffectsTest : public RangeWeaponTest {
 protected:
  ImpactEffectsTest() {
    // The wildcard answers for every effect with one that gives a single particle, so the tests
    // depend on names and places and not on how an effect looks.
    Resources::RegisterTemplate("Particles/*", [](const std::string&) {
      const auto effect = NewObject();
      effect->Add<ParticleSystem>()->burst = 1;
      effect->Add<TrackForSeconds>();
      return effect;
    });
  }

  // Hits a thing of its own.
  Ref<SceneObject> Hit(std::string_view tag, float distance = 10) {
    const auto wall = AddWall(tag, distance + 0.5f);
    gun->ImpactParticle(*Physics::Cast({Zero, Forward}, 20));
    return wall;
  }
  static std::vector<std::string> Shown() {
    std::vector<std::string> names;
    for (const auto& effect : Find("Impact Particles")->Children()) {
      // The name is cut at its bracket: "impact_wood_large(Clone)" becomes "impact_wood_large". A
      // name without one stays whole.
      if (effect->IsActive()) names.push_back(effect->Name().substr(0, effect->Name().find('(')));
    }
    return names;
  }
};

TEST_F(ImpactEffectsTest, FollowTheSurfaceAndTheRounds) {
  using Names = std::vector<std::string>;
  struct Case {
    const char* tag;
    bool explosive, incendiary;
    Names shown;
  };
  for (const auto& [tag, explosive, incendiary, shown] :
       {Case{"Impact_Concrete", false, false, {"impact_concrete_large"}},
        {"Impact_Metal", false, false, {"impact_metal_large"}},
        {"Target", false, false, {"impact_wood_large"}},
        {"PaperTarget", false, false, {}},
        {"Impact_Dust", true, false, {"impact_concrete_large", "PS_Explosive_small"}},
        {"Impact_Dust", true, true, {"impact_concrete_large", "PS_Incindary_medium"}}}) {
    gun = NewObject("Gun")->Add<PlainGun>();
    // The kind of round is set before InitImpacts. With both flags on, the incendiary effect
    // appears alone and not beside the explosive one.
    gun->explosiveRounds = explosive;
    gun->incendiaryRounds = incendiary;
    gun->InitImpacts();
    const auto wall = Hit(tag);
    EXPECT_EQ(Shown(), shown) << tag;
    DestroyNow(wall);
    Frames(300);
    EXPECT_EQ(Shown(), Names()) << tag;
    // Each gun makes its own container. The old one has to go, or Find could return it for the
    // next case.
    DestroyNow(Find("Impact Particles"));
  }
}

TEST_F(ImpactEffectsTest, LieOnWhatIsSeenInTheBoxThatWasHit) {
  gun->InitImpacts();
  const auto shape = AddWall("Impact_Wood", 10.5f)->Add<TrueShape>();
  const auto hit = *Physics::Cast({Zero, Forward}, 20);
  // A side is the plane where normal * point + distance is 0. Up with 1 puts the top at y = -1,
  // below the ray at y = 0, so nothing is hit. -Forward with 10.2 puts the face at z = 10.2, where
  // the effect must lie.
  shape->sides = {{Up, 1}};  // all of it is below
  gun->ImpactParticle(hit);
  EXPECT_TRUE(Shown().empty());
  shape->sides = {{-Forward, 10.2f}};
  gun->ImpactParticle(hit);
  float away = 0;
  for (const auto& effect : Find("Impact Particles")->Children()) {
    if (effect->IsActive()) away = effect->Position().z;
  }
  EXPECT_FLOAT_EQ(away, 10.2f);
}

TEST_F(ImpactEffectsTest, RaiseClothFromBodies) {
  gun->InitImpacts();
  const auto body = AddWall("Target", 10);
  // The tag alone would give wood, as for any other target. This part makes it a body.
  body->Add<RoundPart>();
  gun->ImpactParticle(*Physics::Cast({Zero, Forward}, 20));
  EXPECT_EQ(Shown(), std::vector<std::string>{"impact_cloth_large"});
  DestroyNow(body);
}

TEST_F(ImpactEffectsTest, AreHeardOnceForEachShotThatMeetsNoTarget) {
  Resources::Register<Sound>("Audio/Hits/*", [](const std::string&) { return Sound::Tone(1000, 0.5f); });
  gun->InitImpacts();
  const auto heard = [&](std::string_view tag) {
    const auto hit = Hit(tag);
    gun->ImpactParticle(*Physics::Cast({Zero, Forward}, 20));  // another pellet
    // The tone still sounds after these 10 frames, and the 60 below let it end before the next tag
    // is tried.
    Frames(10);
    const auto sounds = Find("Impact Sounds")->GetAllBelow<SoundSource>();
    const auto count = std::ranges::count_if(sounds, [](const auto& sound) { return sound->IsPlaying(); });
    DestroyNow(hit);
    Frames(60);
    return count;
  };
  EXPECT_EQ(heard("Impact_Concrete"), 1);
  EXPECT_EQ(heard("PaperTarget"), 1);
  EXPECT_EQ(heard("Target"), 0) << "it has a sound of its own";
}

TEST_F(ImpactEffectsTest, LookNoLargerCloseBy) {
  gun->InitImpacts();
  float largest = 0;
  for (const float distance : {20.0f, 12.0f, 6.0f, 3.0f}) {
    const auto wall = Hit("Impact_Wood", distance);
    for (const auto& effect : Find("Impact Particles")->Children()) {
      for (const Particle& particle : effect->Get<ParticleSystem>()->Living()) {
        // Size over distance is how large a particle looks. The limit is its look at 12, so nearer
        // ones must shrink: at 6 to half their size, at 3 to a quarter.
        largest = std::max(largest, particle.size / glm::distance(particle.place, eye->Position()));
      }
    }
    DestroyNow(wall);
  }
  EXPECT_NEAR(largest, ParticleSettings().size / 12, 1e-4f);
}

TEST_F(ImpactEffectsTest, SetTheSameThingsOnFireInEveryPlay) {
  const auto flames = [&] {
    gun = NewObject("Gun")->Add<PlainGun>();
    gun->incendiaryRounds = true;
    gun->InitImpacts();
    std::vector<int> hits;
    const auto target = Hit("Target");
    for (int i = 0; i < 40; ++i) {
      const auto before = Shown();
      gun->ImpactParticle(*Physics::Cast({Zero, Forward}, 20));
      // No frame passes in this loop, so no effect can run out, and a change in what is shown
      // comes from the hit itself. The two lists of such hits must be equal.
      if (Shown() != before) hits.push_back(i);
    }
    const auto flame = Find("PS_flame_3sec(Clone)");
    target->SetPosition({5, 0, 10});
    Frames();
    EXPECT_EQ(flame->Position(), Vector3(5, 0, 10.5f));  // it burns on what it hit
    DestroyNow(target);
    DestroyNow(Find("Impact Particles"));
    return hits;
  };
  const auto first = flames();
  EXPECT_GT(first.size(), 0u);
  EXPECT_EQ(flames(), first);
}
