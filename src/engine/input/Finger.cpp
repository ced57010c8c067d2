/*
 * Turns gestures into the same queued events that a device would send. Press, MoveTo and Lift hand
 * everything to InputSource at once and return; the events are then taken frame by frame, and
 * IsBusy tells whether some are left. `place_` carries the last pixel from one call to the next.
 */
#include "engine/input/Finger.h"

#include <stdexcept>

#include "engine/input/InputSource.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/ui/Control.h"
#include "engine/ui/InputManager.h"

Finger Finger::OfMouse() {
  Finger finger;
  finger.isMouse_ = true;
  return finger;
}

void Finger::Press(Vector2 pixel) {
  place_ = pixel;
  if (!isMouse_) return InputSource::FingerDown(id_, pixel);
  InputSource::MouseMoved(pixel, true);  // what lies there may light up first
  InputSource::MouseButton(0, true);
}

void Finger::MoveTo(Vector2 pixel, int frames) {
  const Vector2 from = place_;
  for (int i = 1; i <= frames; ++i) {
    // Reckoned from the start, so rounding doesn't add up: 0 to 100 in 10 frames gives 10, 20 and
    // so on.
    place_ = Lerp(from, pixel, static_cast<float>(i) / static_cast<float>(frames));
    isMouse_ ? InputSource::MouseMoved(place_, true) : InputSource::FingerMoved(id_, place_, true);
  }
}

void Finger::Lift() { isMouse_ ? InputSource::MouseButton(0, false) : InputSource::FingerUp(id_, place_); }

void Finger::Tap(Vector2 pixel) {
  Press(pixel);
  Lift();
}

void Finger::Drag(Vector2 from, Vector2 to, int frames) {
  Press(from);
  MoveTo(to, frames);
  Lift();
}

void Finger::Drag(std::string_view path, Vector2 way, int frames) {
  const Vector2 start = PixelOf(path);
  Drag(start, start + way, frames);
}

Vector2 Finger::PixelOf(std::string_view path) {
  const Ref<SceneObject> object = Find(path);
  if (!object) throw std::invalid_argument(fmt::format("the scene shows no {}", path));
  const Ref<InputManager> manager = FindFirst<InputManager>();
  if (!manager || !manager->camera) throw std::invalid_argument("there is no interface to tap on");
  const Ref<Control> control = object->Get<Control>();
  // In the object's own space, which ToWorld then turns into the world's.
  const Vector2 middle = control ? control->BottomLeft() + control->Size() / 2.0f : Vector2(0, 0);
  return manager->camera->WorldToScreen(object->ToWorld({middle, 0}));
}

// For the mouse, events from a real one count too.
bool Finger::IsBusy() const { return isMouse_ ? InputSource::IsMousePending() : InputSource::IsPending(id_); }
