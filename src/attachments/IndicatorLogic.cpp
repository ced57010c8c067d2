#include "attachments/IndicatorLogic.h"

#include "engine/object/World.h"
#include "state/InterfaceFlags.h"

void IndicatorLogic::EveryFrame() {
  if (!myPos) return Destroy(object);
  if (!camera_) {
    const auto eye = Find("GUICamera");
    camera_ = eye ? eye->Get<Camera>() : nullptr;
  }
  constexpr float Depth = 11.5f;  // from the eye: behind the screens
  if (camera_) object->SetLocalPosition(WithZ(OnInterface(myPos->ToWorld(myOffset)), Depth));
}

// What is behind the camera counts as close before it.
Vector3 IndicatorLogic::OnInterface(Vector3 worldPoint) const {
  const auto& eye = *camera_->object;
  Vector3 seen = eye.ToLocal(worldPoint);
  seen.z = std::max(seen.z, 1.0f);
  const Vector3 view = camera_->WorldToViewport(eye.ToWorld(seen));
  return {(view.x * 2 - 1) * InterfaceFlags::SPRITEUI_WIDTH,
          (view.y * 2 - 1) * InterfaceFlags::SPRITEUI_HEIGHT, 0};
}
