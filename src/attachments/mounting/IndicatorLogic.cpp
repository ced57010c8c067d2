/*
 * Projects the point through the GUICamera each frame and moves the mark to that place on the
 * interface; once the point is gone, the mark destroys itself.
 */
#include "attachments/mounting/IndicatorLogic.h"

#include "engine/object/World.h"
#include "screens/WorldToInterface.h"

void IndicatorLogic::EveryFrame() {
  if (!myPos) return Destroy(object);
  if (!camera_) {
    const auto eye = Find("GUICamera");
    camera_ = eye ? eye->Get<Camera>() : nullptr;
  }
  constexpr float Depth = 11.5f;  // from the eye: behind the screens
  if (!camera_) return;
  const Vector2 place = PlaceInPicture(myPos->ToWorld(myOffset), *camera_);
  object->SetLocalPosition({PlaceOnInterface(place), Depth});
}
