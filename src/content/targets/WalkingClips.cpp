/*
 * Makes the clips of the undead out of angles and positions for each limb, and adds them to an
 * animation. Walking and running are computed by one function from a Gait: at each key it asks
 * LegAt for two legs half a stride apart, sinks the body until the longer leg touches the ground,
 * and lets Raised lift a shin that would go under it. Clawing and falling are keyed by hand.
 */
#include "content/targets/WalkingClips.h"

#include <cmath>
#include <glm/gtc/constants.hpp>

#include "content/targets/Limbs.h"
#include "content/targets/Sculptures.h"
#include "engine/math/Numbers.h"

namespace {

using enum Bodies::Part;

constexpr float Thigh = 0.39f, Shin = 0.5f;  // metres
const Vector3 RightKnee = Sculptures::PivotOf(RightShin) - Sculptures::PivotOf(RightThigh),
              LeftKnee = Sculptures::PivotOf(LeftShin) - Sculptures::PivotOf(LeftThigh);

// Degrees, and parts of a whole stride.
struct Gait {
  std::string name;
  float stride;    // that a leg goes to the front and to the back
  float knee;      // how far it bends on its way back to the front
  float standing;  // how long a foot stays on the ground
  // 1 would make both legs alike; 0.7 turns a stride of 21 degrees into 14.7.
  float dragged;   // how much of all that the worse leg does
  float sway, lean;
};

// Angles in degrees, negative hips to the front, the knee's bend added to the hip's. Reach is how
// far the foot hangs below the hip, 0.89 m for a straight leg.
struct Leg {
  float hip, knee;
  float Reach() const {
    return Thigh * std::cos(glm::radians(hip)) + Shin * std::cos(glm::radians(hip + knee));
  }
};

// The foot goes back as evenly as the ground does, and swings to the front again.
Leg LegAt(const Gait& gait, float part, float share) {
  part = Repeat(part, 1);
  const float stride = gait.stride * share;
  if (part < gait.standing) return {Lerp(-stride, stride, part / gait.standing), 4};
  const float swing = (part - gait.standing) / (1 - gait.standing);
  // The root puts the deepest bend at a quarter of the swing, where ZombieWalk reaches 4 + 42 = 46
  // degrees. At both ends the bend is 4 and the hip meets the standing phase, so nothing jumps.
  return {Lerp(stride, -stride, SmoothStep(0, 1, swing)),
          4 + gait.knee * share * std::sin(glm::pi<float>() * std::sqrt(swing))};
}

// The knee's place. As the body leans forward, the shoe would be in the ground: the shin goes up a little.
Vector3 Raised(Vector3 knee, const Leg& leg, float low, float lean) {
  constexpr Vector3 Heel{0, -Shin, -0.08f}, Toe{0, -Shin, 0.15f};
  const Quaternion body = AroundAxis(Right, lean), thigh = AroundAxis(Right, lean + leg.hip),
                   shin = AroundAxis(Right, lean + leg.hip + leg.knee);
  const float high = (body * Up * (Thigh + Shin) + thigh * knee).y - low,
              lowest = high + std::min((shin * Heel).y, (shin * Toe).y);
  // The shift runs along the thigh, so it is divided by the thigh's upright part: 0.02 m too low
  // with a thigh at 30 degrees gives 0.023 m. A shin above the ground stays where it is.
  return knee - Up * (std::min(lowest, 0.0f) / (thigh * Up).y);
}

Shared<Clip> Going(const Gait& gait) {
  constexpr int Keys = 20;
  // A foot on the ground goes through the whole stride in the standing part of the clip, so the
  // full clip covers that way divided by standing. ZombieWalk: 1.78 * sin(21 degrees) / 0.6 = 1.06
  // m, and as many seconds.
  const float covered = 2 * (Thigh + Shin) * std::sin(glm::radians(gait.stride)) / gait.standing;
  const auto clip = Shared<Clip>::Make(Clip{.name = gait.name, .length = covered, .loops = true});
  Limbs limbs;
  // One key more than Keys, because the last repeats the first pose and closes the loop.
  for (int i = 0; i <= Keys; ++i) {
    const float part = static_cast<float>(i) / Keys, time = part * covered,
                turn = part * glm::two_pi<float>();
    const Leg right = LegAt(gait, part, 1), left = LegAt(gait, part + 0.5f, gait.dragged);
    // ZombieWalk starts with a reach of 0.84 m on the right and 0.87 m on the left, so the body
    // sinks by 0.02 m.
    const float low =
        Thigh + Shin - std::max(right.Reach(), left.Reach());  // one foot is always on the ground
    limbs.whole.positions.push_back({time, {0, -low, 0}});
    limbs.whole.angles.push_back(
        {time, {gait.lean, gait.sway * std::sin(turn), 0.6f * gait.sway * std::cos(turn)}});
    limbs.rightHip.angles.push_back({time, {right.hip, 0, 0}});
    limbs.leftHip.angles.push_back({time, {left.hip, 0, 0}});
    limbs.rightKnee.angles.push_back({time, {right.knee, 0, 0}});
    limbs.leftKnee.angles.push_back({time, {left.knee, 0, 0}});
    limbs.rightKnee.positions.push_back({time, Raised(RightKnee, right, low, gait.lean)});
    limbs.leftKnee.positions.push_back({time, Raised(LeftKnee, left, low, gait.lean)});
    limbs.rightArm.angles.push_back(
        {time, {gait.sway * std::sin(turn + 0.6f), gait.sway * std::cos(turn), 0}});
    limbs.leftArm.angles.push_back(
        {time, {-1.5f * gait.sway * std::sin(turn), 0.7f * gait.sway * std::sin(turn + 2), 0}});
    // Taking the lean back keeps the face upright, while the head nods twice in a stride.
    limbs.head.angles.push_back({time,
                                 {-gait.lean + 3 * std::sin(2 * turn), 0,
                                  1.4f * gait.sway * std::sin(turn - 0.9f)}});  // a little later
  }
  clip->parts = limbs.All();
  return clip;
}

// The arms strike in turn, the right from 0.3 to 0.5 s and the left from 0.95 to 1.15 s, over legs
// with a single key. Where a limb has several keys, the first and last agree, so that the loop
// does not jump.
Shared<Clip> Clawing() {
  const auto clip = Shared<Clip>::Make(Clip{.name = "ZombieClaw", .length = 1.3f, .loops = true});
  Limbs limbs;
  limbs.whole.positions = {{0, Zero}};
  limbs.whole.angles = {{0, {3, 5, 0}}, {0.65f, {5, -5, 0}}, {1.3f, {3, 5, 0}}};
  limbs.rightHip.angles = {{0, {-9, 0, 0}}};
  limbs.rightKnee.angles = {{0, {12, 0, 0}}};
  limbs.leftHip.angles = {{0, {8, 0, 0}}};
  limbs.leftKnee.angles = {{0, {4, 0, 0}}};
  limbs.rightKnee.positions = {{0, RightKnee}};
  limbs.leftKnee.positions = {{0, LeftKnee}};
  limbs.rightArm.angles = {
      {0, {-10, 0, 0}}, {0.3f, {-52, 0, 0}}, {0.5f, {18, -12, 0}}, {0.8f, {8, 0, 0}}, {1.3f, {-10, 0, 0}}};
  limbs.leftArm.angles = {
      {0, {12, 8, 0}}, {0.5f, {0, 0, 0}}, {0.95f, {-58, 0, 0}}, {1.15f, {16, 12, 0}}, {1.3f, {12, 8, 0}}};
  limbs.head.angles = {
      {0, {0, 0, 6}}, {0.5f, {10, 0, -4}}, {0.9f, {-4, 0, -7}}, {1.15f, {10, 0, 4}}, {1.3f, {0, 0, 6}}};
  clip->parts = limbs.All();
  return clip;
}

// Its knees give way, its arms fly up, and it comes to lie on the ground, however low its last step was.
Shared<Clip> Falling() {
  const auto clip = Shared<Clip>::Make(Clip{.name = "PopDown", .length = 0.5f});
  // At 0.2 s the thigh is 38 degrees to the front and the shin 66 - 38 = 28 to the back: the
  // figure buckles before it lies stretched out.
  const Clip::Curve hips{{0, Zero}, {0.2f, {-38, 0, 0}}, {0.4f, {-10, 0, 0}}, {0.5f, {-5, 0, 0}}},
      knees{{0, Zero}, {0.2f, {66, 0, 0}}, {0.4f, {16, 0, 0}}, {0.5f, {6, 0, 0}}};
  Limbs limbs;
  limbs.whole.positions = {{0, {0, -0.03f, 0}}, {0.2f, {0, -0.05f, 0}}, {0.38f, {0, 0.08f, 0}}};
  limbs.whole.angles = {
      {0, {4, 0, 0}}, {0.12f, {-12, 4, 0}}, {0.38f, {-90, 8, 0}}, {0.44f, {-86, 8, 0}}, {0.5f, {-90, 8, 0}}};
  limbs.rightHip.angles = hips;
  limbs.rightKnee.angles = knees;
  limbs.leftHip.angles = hips;
  limbs.leftKnee.angles = knees;
  // Going moves the knees, so their plain places are keyed here, as in Clawing.
  limbs.rightKnee.positions = {{0, RightKnee}};
  limbs.leftKnee.positions = {{0, LeftKnee}};
  limbs.rightArm.angles = {{0, Zero}, {0.3f, {-70, 20, 0}}, {0.5f, {-95, 30, 0}}};
  limbs.leftArm.angles = {{0, Zero}, {0.3f, {-50, -30, 0}}, {0.5f, {-85, -45, 0}}};
  limbs.head.angles = {{0, Zero}, {0.15f, {-25, 0, 0}}, {0.4f, {10, 12, 0}}, {0.5f, {-8, 14, 0}}};
  clip->parts = limbs.All();
  return clip;
}

}  // namespace

void WalkingClips::AddTo(Animation& animation) {
  static const Shared<Clip> clips[] = {Going({.name = "ZombieWalk",
                                              .stride = 21,
                                              .knee = 42,
                                              .standing = 0.6f,
                                              .dragged = 0.7f,
                                              .sway = 4,
                                              .lean = 2}),
                                       Going({.name = "ZombieRun",
                                              .stride = 34,
                                              .knee = 85,
                                              .standing = 0.46f,
                                              .dragged = 0.9f,
                                              .sway = 6,
                                              .lean = 9}),
                                       Clawing(), Falling()};
  for (const auto& clip : clips) animation.Add(clip, clip->name);
}
