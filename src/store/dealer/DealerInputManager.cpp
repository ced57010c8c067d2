/*
 * Reads the touches of each frame and turns them into calls to the shop. Swipes and pinches act
 * while the fingers are still down, but a double tap waits until all are lifted. That moment also
 * clears what was remembered of the gesture, so the next one starts from nothing.
 */
#include "store/dealer/DealerInputManager.h"

#include "engine/object/World.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/ui/InputManager.h"
#include "state/GameFlow.h"
#include "store/dealer/DealerManager.h"

void DealerInputManager::FirstFrame() {
  shop_ = object->Get<DealerManager>();
  interface_ = FindFirst<InputManager>();
}

void DealerInputManager::EveryFrame() {
  if (GameFlow::STOREMODE != StoreMode::NoStore) return;  // the store lies over the shop
  const auto touches = interface_ ? interface_->TouchesBeside() : Input::Touches();
  if (touches.empty()) return HandleRelease();
  isReleased_ = false;
  if (touches.size() == 2) Pinch(touches[0].position, touches[1].position);
  // After a pinch the finger that remains is ignored until it is lifted too, or it would count as
  // a swipe.
  if (touches.size() == 1 && !multiTouchActive_) Follow(touches.front());
}

void DealerInputManager::Pinch(Vector2 first, Vector2 second) {
  multiTouchActive_ = true;
  const float distance = glm::distance(first, second);
  if (!pinchBegan_) pinchBegan_ = distance;
  // Fingers that start 100 pixels apart have to reach more than 150 to come close, and from 200
  // less than 150 to go back.
  const float parted = distance - *pinchBegan_;
  const bool isMeant = shop_->isFullscreen ? parted < -pinchDistance : parted > pinchDistance;
  if (isMeant && !gesturesLocked_) shop_->Start(shop_->ToggleFullscreen());
}

void DealerInputManager::Follow(const Touch& touch) {
  if (interface_ && interface_->Covers(touch.position)) return;
  if (!touch.IsDown()) {
    // A lifted finger is gone from the next frame's touches, so its taps are kept for
    // HandleRelease.
    singleFingerTaps_ = touch.tapCount;
    return;
  }
  if (shop_->isFullscreen && touch.phase == Touch::Phase::Moved) shop_->Tilt(touch.moved.y * tiltSpeed);
  if (!GetInputLocked()) Swipe(touch.position);
}

// Beside the cases a finger doesn't count.
void DealerInputManager::Swipe(Vector2 place) {
  constexpr float Reach = 200;
  const auto hit = Physics::Cast(shop_->dealerCamera->ScreenRay(place), Reach);
  if (!hit || hit->collider->object->Tag() != "WeaponCollider") return;
  if (!swipeBegan_) swipeBegan_ = place.x;
  const float way = place.x - *swipeBegan_;
  // From 600 to 340 the way is -260, which is enough for the next case.
  if (way < -swipeResistance) {
    shop_->NextCase();
  } else if (way > swipeResistance) {
    shop_->PrevCase();
  }
}

void DealerInputManager::HandleRelease() {
  // Only the first frame without touches counts as the release.
  if (std::exchange(isReleased_, true)) return;
  const int taps = std::exchange(singleFingerTaps_, 0);
  if (taps > 1 && !gesturesLocked_) shop_->HandleTap();
  inputLockedUntilRelease_ = multiTouchActive_ = false;
  pinchBegan_.reset();
  swipeBegan_.reset();
}
