#include "content/targets/TargetClips.h"

#include "engine/animation/Animation.h"

namespace {

constexpr Vector3 Down{-90, 0, 0};  // on its back

Clip::Curve Rising() { return {{0, Down}, {0.2f, {5, 0, 0}}, {0.27f, {-3, 0, 0}}, {0.34f, {0, 0, 0}}}; }

// Its foot stays where it is, and all above it leans.
Shared<Clip> Lean(std::string name, Clip::Curve angles, std::vector<Clip::Part> others = {}) {
  Clip clip{.name = std::move(name), .length = angles.back().time, .parts = std::move(others)};
  clip.parts.push_back({.path = "TargetStrut", .angles = std::move(angles)});
  return Shared<Clip>::Make(std::move(clip));
}

// The boxes in which people are hit give way as a body does. What is seen of them is stiff, and turns around
// the axle of its struts alone.
Shared<Clip> LeanPerson(std::string name, const Clip::Curve& angles, Clip::Curve ofHead) {
  Clip::Curve straight;
  for (const auto& [time, turn] : angles) {
    const Quaternion back = glm::inverse(FromAngles(turn)) * FromAngles({turn.x, 0, 0});
    straight.push_back({time, glm::mod(ToAngles(back) + 180.0f, 360.0f) - 180.0f});  // the shorter way
  }
  return Lean(std::move(name), angles,
              {{.path = "TargetStrut/Target/Head", .angles = std::move(ofHead)},
               {.path = "TargetStrut/Target/Figure", .angles = straight},
               {.path = "TargetStrut/Target/BodyArmour", .angles = straight}});
}

}  // namespace

void TargetClips::AddTo(const Ref<SceneObject>& target) {
  static const Shared<Clip> clips[] = {
      Lean("PopUp", Rising()),
      Lean("PopDown",
           {{0, {0, 0, 0}}, {0.1f, {-12, 0, 0}}, {0.35f, Down}, {0.42f, {-84, 0, 0}}, {0.5f, Down}}),
      Lean("TakeHit", {{0, {-9, 0, 0}}, {0.08f, {4, 0, 0}}, {0.16f, {-2, 0, 0}}, {0.24f, {0, 0, 0}}})};
  const auto animation = target->Add<Animation>();
  for (const auto& clip : clips) animation->Add(clip);
}

void TargetClips::AddToPerson(const Ref<SceneObject>& target) {
  static const Shared<Clip> clips[] = {
      LeanPerson("PopUp", Rising(), {{0, Zero}, {0.2f, {14, 0, 0}}, {0.34f, Zero}}),
      LeanPerson(
          "PopDown",
          {{0, Zero},
           {0.1f, {-14, 5, 0}},
           {0.22f, {-40, 9, 2}},
           {0.38f, {-90, 10, 0}},
           {0.44f, {-86, 10, 0}},
           {0.5f, {-90, 10, 0}}},
          {{0, Zero}, {0.1f, {16, 0, 0}}, {0.3f, {24, 6, 0}}, {0.4f, {-14, 10, 0}}, {0.5f, {-4, 14, 4}}}),
      LeanPerson("TakeHit", {{0, {-7, 5, 0}}, {0.08f, {3, -2, 0}}, {0.16f, {-2, 1, 0}}, {0.24f, Zero}},
                 {{0, {9, -6, 0}}, {0.1f, {-7, 3, 0}}, {0.24f, Zero}})};
  for (const auto& clip : clips) target->Get<Animation>()->Add(clip, clip->name);
}
