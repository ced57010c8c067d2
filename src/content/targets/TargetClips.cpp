#include "content/targets/TargetClips.h"

#include "engine/animation/Animation.h"

namespace {

constexpr Vector3 Down{-90, 0, 0};  // on its back

// Its foot stays where it is, and all above it leans.
Shared<Clip> Lean(std::string name, Clip::Curve angles) {
  Clip clip{.name = std::move(name), .length = angles.back().time};
  clip.parts = {{.path = "TargetStrut", .angles = std::move(angles)}};
  return Shared<Clip>::Make(std::move(clip));
}

}  // namespace

void TargetClips::AddTo(const Ref<SceneObject>& target) {
  static const Shared<Clip> clips[] = {
      Lean("PopUp", {{0, Down}, {0.2f, {5, 0, 0}}, {0.27f, {-3, 0, 0}}, {0.34f, {0, 0, 0}}}),
      Lean("PopDown",
           {{0, {0, 0, 0}}, {0.1f, {-12, 0, 0}}, {0.35f, Down}, {0.42f, {-84, 0, 0}}, {0.5f, Down}}),
      Lean("TakeHit", {{0, {-9, 0, 0}}, {0.08f, {4, 0, 0}}, {0.16f, {-2, 0, 0}}, {0.24f, {0, 0, 0}}})};
  const auto animation = target->Add<Animation>();
  for (const auto& clip : clips) animation->Add(clip);
}
