// Hands what the fingers do to the controls of the interface. A press is a ray from the interface's camera:
// the nearest collider wins, and one without a control swallows it. A control shows that the mouse rests on
// it or that it is pressed, a list answers the wheel, and the enter key taps the first button with an
// EnterKey that a finger could tap.
#pragma once

#include <vector>

#include "engine/input/Input.h"
#include "engine/object/Component.h"
#include "engine/ui/Pointer.h"

class ScrollList;

class InputManager final : public Component {
 public:
  float dragThreshold = 30;  // pixels that a finger may stray and still tap
  int trackedFingers = 5;    // at a time; others are not for the interface
  Ref<Camera> camera;        // the interface's; by default the one on the nearest object above

  // Whether a finger or the mouse is over a control or over what swallows its taps, or holds one.
  bool IsPointerOverControl() const;
  std::vector<Touch> TouchesBeside() const;  // all but those that began on the interface
  // Whether a tap at a pixel would go to the interface.
  bool Covers(Vector2 pixel) const { return At(pixel).object != nullptr; }
  // What a tap at a pixel would reach. None also where something swallows it.
  Ref<Control> ControlAt(Vector2 pixel) const { return At(pixel).control; }

  void Wake() override;
  void LateFrame() override;
  void Disabled() override;

  // The step of a frame in which the controls hear of the fingers.
  static void HandOut();

 private:
  struct Hit {
    Ref<SceneObject> object;
    Ref<Control> control;  // none when it is swallowed
    Vector3 point{0, 0, 0};
  };
  struct Followed {
    Pointer pointer;
    Ref<SceneObject> pressed;
    Ref<ScrollList> list;           // that follows it
    Vector3 controlStood{0, 0, 0};  // before it was dragged
    bool isOver = false;            // the finger was lifted
  };

  Hit At(Vector2 pixel, const Ref<Control>& ignored = nullptr) const;
  void Take(const Touch& touch);
  void Begin(const Touch& touch);
  void Move(Followed& followed);
  void End(Followed& followed, bool isCancelled);
  void Drop(const Followed& followed, bool isCancelled);
  void FollowMouse();
  void RestOn(Ref<Control> control);
  bool WouldTap(const Followed& followed) const;  // if the finger left now
  bool Tap(const Ref<Control>& control);          // false when no finger could

  std::vector<Followed> followed_;
  Ref<Control> restedOn_;
};
