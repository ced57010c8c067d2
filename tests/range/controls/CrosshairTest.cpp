/*
 * Checks two things that follow from the weapon and the targets: how far the marks of the
 * crosshair stand apart, and how the view is drawn to a target. Each test builds its weapon or
 * range from bare objects and puts it into the shared state before StandOnRange. It then changes
 * single fields and runs frames to see the effect.
 */
#include "engine/render/MeshRenderer.h"
#include "game/RangeGunHandler.h"
#include "game/SpawnedRangeHandler.h"
#include "range/RangeState.h"
#include "range/controls/ControlsTest.h"
#include "range/targets/TargetHandler.h"
#include "simulator/weapon/RangeGunState.h"
#include "support/Given.h"

namespace {

TEST_F(ControlsTest, TheCrosshairIsAsWideAsShotsMayStray) {
  const auto weapon = NewObject("Weapon")->Add<RangeGunHandler>();
  Given(RangeGunState::CURRENTGUNHANDLER) = weapon;
  StandOnRange(ControlType::Screen);
  const Ref<SceneObject> crosshair = rig->GetBelow<FirstPersonControls>()->reticle;
  ASSERT_TRUE(crosshair);
  EXPECT_FALSE(crosshair->IsActive()) << "until the run begins";
  crosshair->SetActive(true);
  const auto gap = [&] {
    Frames(2);
    return crosshair->Find("Top")->Position().y - crosshair->Find("Bottom")->Position().y;
  };
  const float narrowest = gap();
  weapon->accuracyStatsCalculated = true;
  weapon->currentBallisticSpread = 0.02f;
  // Each of the two marks adds 5 times the spread to the gap, so a spread of 0.02 widens it by
  // 0.2.
  EXPECT_FLOAT_EQ(gap() - narrowest, 2 * 5 * 0.02f);

  weapon->isSighted = true;
  Frames();
  // Raising the sights turns off the renderer of the mark, so the check looks there and not at
  // whether the object is active.
  EXPECT_FALSE(crosshair->Find("Top")->Get<MeshRenderer>()->IsEnabled());
  Destroy(rig);
  Frames(2);
  EXPECT_FALSE(crosshair) << "it goes with the player";
}

TEST_F(ControlsTest, TheViewIsPulledToTheNearestTargetThatIsUp) {
  const auto range = NewObject("Range")->Add<SpawnedRangeHandler>();
  Given(RangeState::CURRENTRANGEHANDLER) = range;
  const auto addTarget = [&](Vector3 place) {
    const auto object = NewObject("Target");
    object->SetActive(false);  // it doesn't do anything by itself
    object->SetPosition(place);
    const auto target = object->Add<TargetHandler>();
    target->targetCentre = object;
    target->isReady = true;
    range->layout.liveTargets.push_back(target);
    return target;
  };
  // The nearer target is 0.2 to the right and the other 0.3 to the left, so the direction of the
  // pull tells which was chosen. The one behind has no sideways offset and would win if depth were
  // ignored.
  const auto near = addTarget({0.2f, 0, 20});
  addTarget({-0.3f, 0, 20});
  addTarget({0, 0, -20});  // behind the player
  StandOnRange(ControlType::Screen);
  Frames(10);
  EXPECT_GT(View().x, 0);
  // With the nearer target down, the pull must change to the one on the left.
  near->isReady = false;
  const float before = View().x;
  Frames(10);
  EXPECT_LT(View().x, before);
}

}  // namespace
