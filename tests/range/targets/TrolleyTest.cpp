/*
 * Checks the trolley under a moving target: its wheels roll without sliding, its rails stay in
 * place and end before an obstacle, and two trolleys never sound together. The tests set the
 * movement on a target that is still down, raise it, and give it 0.1 s before they look at the
 * trolley.
 */
#include "range/targets/Trolley.h"

#include "engine/time/Time.h"
#include "range/targets/TargetTest.h"
#include "state/PlayerSettings.h"

namespace {

class TrolleyTest : public TargetTest {
 protected:
  Ref<TargetHandler> PutMoving(Vector3 place) {
    const auto target = Put("RangeTargets/Target_Wendle", place);
    target->targetHasMovement = true;
    target->targetMoveOffset = {2, 0, 0};
    return target;
  }
  static bool IsHeard(const Ref<TargetHandler>& target) {
    return target->trolley->object->Get<SoundSource>()->IsPlaying();
  }
};

TEST_F(TrolleyTest, RollsBetweenItsBuffersWithWhomTheTargetHolds) {
  const auto captor = PutMoving({0, 0, 10}), hostage = Put("RangeTargets/Default/Target_Default_Civilian");
  hostage->TargetPopup(captor->object, Vector3(-0.45f, 0, 0.25f));
  captor->TargetPopup();
  Pass(0.1f);
  const Trolley& trolley = *captor->trolley;
  const float begin = trolley.rails[0].ends[0]->Position().x, end = trolley.rails[0].ends[1]->Position().x;
  const auto wheel = trolley.axles[0];
  for (int i = 0; i < 100; ++i) {
    // A wheel that rolls touches the rail with a point that stands still for that instant. The
    // point one radius below the axle is therefore kept in the wheel's own coordinates and looked
    // up again a frame later. The tolerance leaves room for the small arc of one step.
    const Vector3 onRail = wheel->Position() - Up * Trolley::Radius, inWheel = wheel->ToLocal(onRail);
    Frames(1, 0.02);
    EXPECT_NEAR(glm::distance(wheel->ToWorld(inWheel), onRail), 0, 0.006f) << "it slides";
    EXPECT_NEAR(trolley.rails[0].ends[0]->Position().x, begin, 0.001f);
    EXPECT_LT(begin, hostage->object->Position().x - 0.3f);
    EXPECT_GT(end, captor->object->Position().x + 0.3f);
  }
}

TEST_F(TrolleyTest, RailsEndBeforeWhatStandsBeyondTheWay) {
  const auto wall = NewObject("Wall");
  wall->Retag("Impact_Concrete");
  wall->SetPosition({2.7f, 0, 10.6f});  // behind whoever comes there
  wall->Add<BoxCollider>();
  const auto target = PutMoving({0, 0, 10});
  target->TargetPopup();
  Pass(0.1f);
  for (const auto& rail : target->trolley->rails) {
    const Vector3 end = rail.ends[1]->Position();
    // The two depths tell the rails apart: the one beyond 10.1 ends at 2.2, half a unit before the
    // middle of the wall, and the nearer one at 2.42.
    EXPECT_NEAR(end.x, end.z > 10.1f ? 2.2f : 2.42f, 0.001f) << end.z;
  }
}

TEST_F(TrolleyTest, IsHeardWhileItRolls) {
  const auto one = PutMoving({0, 0, 10}), other = PutMoving({0, 0, 15});
  one->TargetPopup();
  Pass(0.1f);
  EXPECT_TRUE(IsHeard(one));
  other->TargetPopup();
  Pass(0.1f);
  EXPECT_FALSE(IsHeard(other)) << "both would be a roar";

  const std::pair<const char*, std::function<void(bool)>> silences[] = {
      {"paused", [](bool on) { Time::scale = on ? 0 : 1; }},
      {"muted", [](bool on) { PlayerSettings::AUDIO_DISABLE_SFX.Choose(on); }},
      {"over", [&](bool on) { range->run.rangeIsEnding = on; }}};
  for (const auto& [what, silence] : silences) {
    silence(true);
    Pass(0.1f);
    EXPECT_FALSE(IsHeard(one) || IsHeard(other)) << what;
    silence(false);
    Pass(0.1f);
    // Two bools that differ mean that exactly one trolley sounds again, whichever of them it is.
    EXPECT_NE(IsHeard(one), IsHeard(other)) << what;
  }
  one->TargetDrop(), other->TargetDrop();
  Pass(0.1f);
  EXPECT_FALSE(IsHeard(one) || IsHeard(other)) << "they fall";
}

}  // namespace
