#include "content/MenuBackdrop.h"

#include <algorithm>

#include "content/interface/Layout.h"
#include "content/places/Workbench.h"
#include "content/weapons/Weapons.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"

namespace {

constexpr Vector3 Place{-500, 0, 0};  // far from ranges and the interface

// Narrow pictures show as much from left to right as one of 16 to 9 does.
float FieldOfViewAsWide(float degrees) {
  const float half = std::tan(glm::radians(degrees) / 2) / std::min(1.0f, PictureSpread());
  return glm::degrees(2 * std::atan(half));
}

}  // namespace

std::vector<Scenes::Step> MenuBackdrop::Prepare() {
  std::vector<Scenes::Step> steps;
  for (const char* const weapon : {"M870", "AK47", "M9", "460XVR"}) {
    steps.emplace_back([weapon] { Weapons::Find(weapon); });
  }
  return steps;
}

void MenuBackdrop::Build() {
  const auto object = NewObject("Backdrop");
  object->SetPosition(Place);
  const auto backdrop = object->Add<MenuBackdrop>();
  backdrop->bench_ = Workbench::Build(object);
  const auto camera = backdrop->bench_->GetBelow<Camera>();
  camera->fieldOfView = FieldOfViewAsWide(camera->fieldOfView);
  backdrop->eye_ = camera->object;
}

// Its lights go with it: they would shine on the range too.
void MenuBackdrop::LateFrame() {
  const auto isAnother = [&](const Ref<SceneObject>& eye) {
    const Ref<Camera> camera = eye->Get<Camera>();
    return eye != eye_ && camera && camera->IsEnabled();
  };
  bench_->SetActive(std::ranges::none_of(FindAllTagged("MainCamera"), isAnother));
}
