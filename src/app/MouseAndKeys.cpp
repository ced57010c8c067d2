/*
 * Turns what a RangeHands is asked to do into mouse and key events for InputSource.
 */
#include "app/MouseAndKeys.h"

#include <algorithm>
#include <utility>

#include "engine/input/InputSource.h"
#include "engine/render/Camera.h"
#include "range/RangeStage.h"
#include "state/GameFlow.h"

namespace {

constexpr int LeftButton = 0, RightButton = 1;

}  // namespace

// The view turns slower through a scope, and on far ranges.
void MouseAndKeys::Turn(Vector2 missing) {
  constexpr float PixelsPerDegree = 8;
  // With a range view of 60 degrees and a camera at 15, zoom is 4: one degree takes 32 pixels, or
  // 40 on a marksman range.
  const float zoom = RangeStage::CURRENTRANGEFOV / Camera::Main()->fieldOfView;
  const bool isFar = GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange;
  InputSource::MouseMovedBy(missing * PixelsPerDegree * (isFar ? std::max(5.0f, zoom) : zoom));
}

void MouseAndKeys::HoldTrigger(bool holds) {
  // Asked in every frame, but only a change sends an event.
  if (holds != std::exchange(holdsTrigger_, holds)) InputSource::MouseButton(LeftButton, holds);
}

void MouseAndKeys::SwitchSights() {
  InputSource::MouseButton(RightButton, true);
  InputSource::MouseButton(RightButton, false);
}

void MouseAndKeys::Reload() {
  InputSource::Key("r", true);
  InputSource::Key("r", false);
}

void MouseAndKeys::LetGo() { HoldTrigger(false); }
