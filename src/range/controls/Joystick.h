// A part of the screen under a thumb. It follows one finger and counts quick taps; a stick also tells how far
// the finger is from its middle, and moves its picture on the display. A finger that came later takes over
// when the first one leaves.
#pragma once

#include <string_view>
#include <vector>

#include "engine/input/Input.h"
#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"

struct TouchZone {
  float x = 0, y = 0, width = 0, height = 0;  // from the bottom left
  bool Contains(Vector2 point) const {
    return point.x >= x && point.y >= y && point.x < x + width && point.y < y + height;
  }
};

struct JoystickSettings {
  bool isStick = true;               // not a button
  TouchZone touchZoneInCameraSpace;  // in halves of the picture's height; a stick without one gets the corner
  bool anchoredToRight = false;      // its x counts from the right
  bool recentreJoystickOnTouchStart = false;  // to where the finger lands
  float joystickOuterRadius = 0.2f;           // from the middle to the full turn, in the same halves
  float deadZone = 0.05f;                     // of that way
  bool normalizeAfterDeadzone = false;        // it begins at 0 there, and is finer near the middle
};

class Joystick final : public Component, public JoystickSettings {
 public:
  Vector2 position{0, 0};  // of the stick: to the right and up, 1 at most
  int tapCount = 0;        // within the present 0.3 seconds
  TouchZone touchZone;     // in pixels

  static Ref<Joystick> Named(std::string_view pad);  // none without it

  bool IsFingerDown() const { return !fingers_.empty(); }

  void Wake() override;
  void FirstFrame() override;
  void EveryFrame() override;
  void Destroyed() override;

 private:
  static constexpr int NoFinger = -1;

  bool IsStillOn(int finger) const;
  void Take(const Touch& touch);
  void CountTap();
  void Follow(const Touch& touch);
  static bool IsForButton(const Touch& touch);
  void LetGo();
  void UpdateHudElements();

  Vector2 push_{0, 0};                          // from the centre, 1 at most
  std::vector<int> fingers_;                    // that pressed it and are still on it
  int followed_ = NoFinger;                     // the first of them
  float tapTimeWindow_ = 0;                     // seconds left
  Vector2 defaultCentre_{0, 0}, centre_{0, 0};  // pixels

  Ref<SceneObject> screen_, base_, knob_;  // of the display
};
