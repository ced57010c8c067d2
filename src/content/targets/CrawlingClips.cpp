#include "content/targets/CrawlingClips.h"

#include <string>
#include <vector>

#include "content/targets/Limbs.h"

namespace {

// Degrees. Whoever leans by 90 lies on the belly; legs go backwards and arms go up with more.
struct Pose {
  float time;
  float lean, yaw, roll;
  float hips;       // metres above the ground
  float leg, knee;  // of either leg, one of which is gone
  float rightArm, leftArm;
  float head;
};

constexpr float HipHigh = 0.89f;    // as they stand, metres
constexpr float BehindHips = 0.2f;  // where the middle of the way is, metres

// The foot of a figure is what it turns about, so it has to be where the hips get to their height.
Vector3 FootOf(const Pose& pose) {
  const float lean = glm::radians(pose.lean), lies = std::sin(lean);
  return {0, pose.hips - HipHigh * std::cos(lean), -(HipHigh + BehindHips) * lies};
}

Shared<Clip> Of(std::string name, bool loops, const std::vector<Pose>& poses) {
  Limbs limbs;
  for (const Pose& pose : poses) {
    limbs.whole.positions.push_back({pose.time, FootOf(pose)});
    limbs.whole.angles.push_back({pose.time, {pose.lean, pose.yaw, pose.roll}});
    for (auto* const hip : {&limbs.rightHip, &limbs.leftHip})
      hip->angles.push_back({pose.time, {pose.leg, 0, 0}});
    for (auto* const knee : {&limbs.rightKnee, &limbs.leftKnee})
      knee->angles.push_back({pose.time, {pose.knee, 0, 0}});
    limbs.rightArm.angles.push_back({pose.time, {-pose.rightArm, 0, 0}});
    limbs.leftArm.angles.push_back({pose.time, {-pose.leftArm, 0, 0}});
    limbs.head.angles.push_back({pose.time, {-pose.head, -pose.yaw, 0}});
  }
  return Shared<Clip>::Make(
      Clip{.name = std::move(name), .length = poses.back().time, .loops = loops, .parts = limbs.All()});
}

}  // namespace

void CrawlingClips::AddTo(Animation& animation) {
  // time, lean, yaw, roll, hips, leg, knee, arms, head
  static const Shared<Clip> clips[] = {Of("ZombieTrip", false,
                                          {{0, 4, 0, 0, 0.89f, 0, 4, 0, 0, 0},
                                           {0.16f, 18, 6, 4, 0.62f, -30, 75, 20, 30, 10},
                                           {0.36f, 62, 3, 3, 0.14f, 20, 20, 45, 45, 20},
                                           {0.44f, 70, 0, 0, 0.11f, 18, 8, 30, 38, 34},
                                           {0.55f, 64, 0, 0, 0.12f, 22, 8, 50, 5, 50}}),
                                       Of("ZombieCrawl", true,
                                          {{0, 64, 7, 5, 0.12f, 22, 8, 50, 0, 50},
                                           {0.2f, 67, 0, 0, 0.11f, 20, 14, 24, 30, 52},
                                           {0.35f, 64, -7, -5, 0.12f, 22, 8, 0, 50, 50},
                                           {0.55f, 67, 0, 0, 0.11f, 20, 4, 30, 24, 52},
                                           {0.7f, 64, 7, 5, 0.12f, 22, 8, 50, 0, 50}}),
                                       Of("ZombieGrab", true,
                                          {{0, 60, 5, 4, 0.12f, 26, 8, 8, 40, 56},
                                           {0.45f, 52, 8, 6, 0.12f, 34, 8, 0, 95, 60},
                                           {0.62f, 62, -4, -2, 0.12f, 24, 8, 8, 22, 44},
                                           {1.1f, 52, -8, -6, 0.12f, 34, 8, 95, 0, 60},
                                           {1.27f, 62, 4, 2, 0.12f, 24, 8, 22, 8, 44},
                                           {1.5f, 60, 5, 4, 0.12f, 26, 8, 8, 40, 56}}),
                                       Of("ZombieSlump", false,
                                          {{0, 58, 0, 0, 0.12f, 26, 8, 30, 20, 60},
                                           {0.22f, 84, 5, 3, 0.11f, 4, 6, 70, 78, 4},
                                           {0.3f, 81, 6, 3, 0.11f, 7, 9, 68, 76, 10},
                                           {0.4f, 84, 6, 3, 0.11f, 4, 6, 70, 78, 2}})};
  for (const auto& clip : clips) animation.Add(clip);
}
