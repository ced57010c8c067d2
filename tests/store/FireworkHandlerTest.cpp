/*
 * Follows a firework from its start to its end: the handler plays an effect made from a template,
 * and later both the effect and the handler are gone while the host object stays.
 */
#include "store/FireworkHandler.h"

#include "engine/animation/ParticleSystem.h"
#include "engine/resources/Resources.h"
#include "support/SceneTest.h"

namespace {

using FireworkTest = SceneTest;

TEST_F(FireworkTest, FireworksBurnOnceAndLeaveNothing) {
  Resources::RegisterTemplate("Particles/PS_Fireworks", [](const std::string&) {
    const auto effect = NewObject();
    // Otherwise IsPlaying below wouldn't prove that the handler started it.
    effect->Add<ParticleSystem>()->playsByItself = false;
    return effect;
  });
  const auto host = NewObject();
  host->Add<FireworkHandler>();
  Frames(3);
  const auto effect = Find("PS_Fireworks(Clone)");
  ASSERT_TRUE(effect);
  EXPECT_TRUE(effect->Get<ParticleSystem>()->IsPlaying());
  Frames(4 * 60);
  EXPECT_FALSE(effect);
  EXPECT_FALSE(host->Get<FireworkHandler>());
}

}  // namespace
