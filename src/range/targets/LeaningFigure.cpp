/*
 * Stops the drawn parts of a falling figure at whatever stands behind it, while the strut turns
 * on. The room is measured once, when the lean reaches one degree, and kept until the figure is
 * upright again.
 */
#include "range/targets/LeaningFigure.h"

#include <algorithm>
#include <cmath>

#include "engine/object/SceneObject.h"
#include "range/targets/Solids.h"

void LeaningFigure::LateFrame() {
  const Quaternion strut = object->LocalRotation();
  const float lean = AngleBetween(strut * Up, Up);
  if (lean < 1) return room_.reset();
  if (!room_) room_ = RoomBehind();
  if (lean <= *room_) return;
  // Undoes the strut's turn and puts the largest lean there is room for in its place.
  const Quaternion back = glm::inverse(strut) * AroundAxis(Right, -*room_);
  for (const Ref<SceneObject>& part : seen) part->SetLocalRotation(back);
}

float LeaningFigure::RoomBehind() const {
  constexpr float Tall = 1.78f, Thick = 0.13f;  // from the middle of the foot to the struts at the back
  const auto foot = object->Parent();
  float room = glm::radians(90.0f);
  for (float high = 0.15f; high < Tall; high += 0.1f) {
    const float most = std::sqrt(Tall * Tall - high * high);
    for (const float aside : {-0.2f, 0.0f, 0.2f}) {
      const float away = Solids::RoomFrom(foot->ToWorld({aside, high, 0}), -foot->ForwardDirection(), most);
      if (away == most) continue;
      // An obstacle 0.55 metres up and 0.55 behind is met at 45 degrees, less 9.6 for the
      // thickness of the back: 35.4.
      const float touches =
          std::atan2(away, high) - std::asin(std::min(Thick / std::hypot(away, high), 1.0f));
      room = std::clamp(touches, 0.0f, room);
    }
  }
  return glm::degrees(room);
}
