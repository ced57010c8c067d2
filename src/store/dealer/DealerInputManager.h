// The player's fingers in the dealer's shop: a swipe across a case goes to the next one, a double tap or a
// pinch brings the weapon close, and there a drag tilts the view.
#pragma once

#include "engine/input/Input.h"
#include "engine/object/Component.h"

class DealerManager;
class InputManager;

class DealerInputManager final : public Component {
 public:
  float swipeResistance = 250;  // pixels across a case that make a swipe
  float pinchDistance = 50;     // pixels by which two fingers part or meet
  float tiltSpeed = 0.05f;      // degrees for each pixel

  void FirstFrame() override;
  void EveryFrame() override;

  void LockInput(bool lock) { inputLocked_ = lock; }
  // A finger on a button isn't followed here, and its release wouldn't be noticed.
  void LockInputUntilRelease() { inputLockedUntilRelease_ = !isReleased_; }
  void LockGestures(bool lock) { gesturesLocked_ = lock; }  // double taps and pinches
  bool GetInputLocked() const { return inputLocked_ || inputLockedUntilRelease_; }
  void RecacheHitPoint() { swipeBegan_.reset(); }  // a swipe is measured anew

 private:
  void Pinch(Vector2 first, Vector2 second);
  void Follow(const Touch& touch);
  void Swipe(Vector2 place);
  void HandleRelease();

  Ref<DealerManager> shop_;
  Ref<InputManager> interface_;
  std::optional<float> swipeBegan_;  // where the finger first touched a case, in pixels from the left
  std::optional<float> pinchBegan_;  // pixels between the fingers
  bool multiTouchActive_ = false;    // until all fingers are lifted
  int singleFingerTaps_ = 0;         // of the last finger that was lifted
  bool isReleased_ = true;
  bool inputLocked_ = false, inputLockedUntilRelease_ = false, gesturesLocked_ = false;
};
