#include "screens/UIFocusOverlay.h"

#include <algorithm>

#include "engine/object/World.h"

namespace {
constexpr int Layer = 8;
constexpr float Side = 10;             // of each block, enough to cover the picture
constexpr float BehindHints = -0.95f;  // where what darkens stands at the nearest
}  // namespace

void UIFocusOverlay::Init(Ref<BoxCollider> track, bool isDis) {
  if (track) trackCollider = track;
  if (!trackCollider) return;
  object->layer = Layer;
  for (Ref<BoxCollider>& cover : covers) {
    const auto block = NewObject("Cover", object);
    block->layer = Layer;
    cover = block->Add<BoxCollider>();
    cover->SetSize({Side, Side, 0});
  }
  for (Ref<Control>& shade : shades) {
    shade = NewObject("Shade", object)->Add<Control>();
    shade->SetPlate({0, 0, 0, 0.5f});
  }
  disableOnColliderDisabled = isDis;
  if (!isOn_) isToEnd_ = false;  // that was meant for an earlier one
  isOn_ = isInit_ = true;
  CalibrateCover();  // finishes at once when the control is off
}

void UIFocusOverlay::Finish() {
  isOn_ = false;
  Destroy(object);
}

void UIFocusOverlay::CalibrateCover() {
  // Without its control the blocks would lock the player out.
  if (!trackCollider || (disableOnColliderDisabled && !trackCollider->object->IsActive())) return Finish();
  const SceneObject& tracked = *trackCollider->object;
  if (trackPrevPos_ == tracked.Position()) return;
  trackPrevPos_ = tracked.Position();
  constexpr Vector3 Sides[] = {Up, -Up, -Right, Right};
  for (size_t i = 0; i < covers.size(); ++i) {
    const Vector3 edge = trackCollider->Centre() + Sides[i] * trackCollider->Size() / 2.0f;
    const Ref<SceneObject> block = covers[i]->object;
    block->SetPosition(tracked.ToWorld(edge) + Sides[i] * Side / 2.0f);
    block->SetLocalPosition(WithZ(block->LocalPosition(), 0));
  }
  LayShades();
}

// Side by side, where the blocks overlap.
void UIFocusOverlay::LayShades() {
  const SceneObject& tracked = *trackCollider->object;
  const Vector3 half = trackCollider->Size() / 2.0f;
  const float width = tracked.ToWorld(trackCollider->Centre() + Right * half).x -
                      tracked.ToWorld(trackCollider->Centre() - Right * half).x;
  for (size_t i = 0; i < shades.size(); ++i) {
    const bool isAcross = i < 2;  // above or below
    shades[i]->SetSize({isAcross ? width : Side, Side});
    const Vector3 place = covers[i]->object->Position();
    shades[i]->object->SetPosition(WithZ(place, std::max(place.z, BehindHints)));
  }
}

void UIFocusOverlay::EveryFrame() {
  if (!isInit_) return;
  if (std::exchange(isToEnd_, false)) return Finish();
  CalibrateCover();
}
