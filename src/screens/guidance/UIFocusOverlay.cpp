#include "screens/guidance/UIFocusOverlay.h"

#include "engine/object/World.h"
#include "screens/guidance/Shade.h"

namespace {
constexpr int Layer = 8;
constexpr float Side = 10;  // of each block, enough to cover the picture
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
  Darken();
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
}

// Behind the popup that speaks, however near the blocks are.
void UIFocusOverlay::Darken() {
  constexpr float Depth = -0.95f;
  const auto shade = NewObject("Shade", object);
  shade->SetPosition(WithZ(object->Position(), Depth));
  shade->Add<Shade>()->freeControl = trackCollider->object;
}

void UIFocusOverlay::EveryFrame() {
  if (!isInit_) return;
  if (std::exchange(isToEnd_, false)) return Finish();
  CalibrateCover();
}
