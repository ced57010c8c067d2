/*
 * Holds one set of view bounds for the whole game and turns the view within it. Init takes the
 * bounds from the present ladder and event, so both must be set before it runs. Scopes and the way
 * between stages then narrow them, and RestoreCameraBounds brings back what was saved. Bounds take
 * effect when TurnView is next called, even for a turn of 0.
 */
#include "range/controls/ClampCameraRotation.h"

#include <algorithm>

#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/RangePacks.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Camera.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"

namespace {

constexpr float FarthestTurn = 80;  // degrees at once, or a flick would come out on the other side

}  // namespace

void ClampCameraRotation::Init() {
  const int pack = GameFlow::CURRENTACTIVELADDER->ladderPack;
  marksmanHorizontalWindowBounds = RangePacks::GetMarksmanCameraBounds(1, pack);
  marksmanVerticalWindowBounds = RangePacks::GetMarksmanCameraBounds(2, pack);
  const bool isMarksman = GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange;
  // The saved bounds are set as well, so a restore without a restriction before it still gives
  // those of the event.
  horizontalCameraBounds = previousHorizontalBounds = GameFlow::CURRENTACTIVEEVENT->eventCameraBounds;
  verticalCameraBounds = previousVerticalBounds = isMarksman ? Vector2(-20, 15) : Vector2(-70, 50);
}

void ClampCameraRotation::TurnView(const Ref<SceneObject>& player, float right, float down) {
  const Ref<Camera> camera = Camera::Main();
  if (!camera) return;
  SceneObject& eye = *camera->object;
  right = std::clamp(right, -FarthestTurn, FarthestTurn);
  down = std::clamp(down, -FarthestTurn, FarthestTurn);

  // The weapon lags behind the eye of who swipes, and behind the body of who uses the stick. So that is what
  // turns; the bounds are for both together.
  SceneObject& turning = PlayerSettings::CONTROLSTYLE == 0 ? eye : *player;
  const float yaw = Repeat(player->LocalAngles().y + eye.LocalAngles().y, 360);
  // May come out nearly a full circle off: from 355 by 10 is 5, a turn of -350, which ends in the
  // same direction.
  const float turn = ClampRotation(Repeat(yaw + right, 360), horizontalCameraBounds) - yaw;
  turning.SetLocalAngles(WithY(turning.LocalAngles(), turning.LocalAngles().y + turn));

  const float pitch = ClampRotation(Repeat(eye.LocalAngles().x + down, 360), verticalCameraBounds);
  eye.SetLocalAngles(WithX(eye.LocalAngles(), pitch));
}

// Angles above 180 stand for negative ones. With bounds (-10, 8), 345 becomes 350, 5 stays and 20
// becomes 8. Expects low at or below 0 and high at or above it.
float ClampCameraRotation::ClampRotation(float rotation, Vector2 definedCameraBounds) {
  const auto [low, high] = std::pair(definedCameraBounds.x, definedCameraBounds.y);
  if (definedCameraBounds == Vector2(0, 0)) return rotation;
  if (rotation > 180 && rotation <= 360) return std::clamp(rotation, low + 360, 360.0f);
  return std::clamp(rotation > 360 ? rotation - 360 : rotation, low, high);
}

// Needs a restore before the next call, or the narrow bounds would be saved as the ones to go back
// to.
void ClampCameraRotation::RestrictMarksmanCamera() {
  previousHorizontalBounds = horizontalCameraBounds;
  previousVerticalBounds = verticalCameraBounds;
  horizontalCameraBounds = marksmanHorizontalWindowBounds;
  verticalCameraBounds = marksmanVerticalWindowBounds;
}

void ClampCameraRotation::RestoreCameraBounds() {
  restrictCameraBounds = false;
  horizontalCameraBounds = previousHorizontalBounds;
  verticalCameraBounds = previousVerticalBounds;
}

// Saves nothing itself: a restore gives what Init or RestrictMarksmanCamera saved. The steps go by
// frames, not seconds: a bound of 50 on its way to 10 is 48, then 46.1. The loop doesn't stop on
// arrival, but when RestoreCameraBounds clears the flag.
Routine ClampCameraRotation::RestrictCameraBounds(Vector2 newBounds) {
  constexpr float EachFrame = 0.05f;  // of the way that is left
  restrictCameraBounds = true;
  while (restrictCameraBounds) {
    horizontalCameraBounds = Lerp(horizontalCameraBounds, newBounds, EachFrame);
    verticalCameraBounds = Lerp(verticalCameraBounds, newBounds, EachFrame);
    co_await NextFrame();
  }
}
