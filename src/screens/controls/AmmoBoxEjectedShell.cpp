/*
 * After Fly, moves and spins its object for a second by small steps, then destroys it.
 */
#include "screens/controls/AmmoBoxEjectedShell.h"

#include "engine/object/World.h"
#include "engine/time/Time.h"

void AmmoBoxEjectedShell::Fly() {
  velocity_ = {1, 1.5f, 0};
  left_ = 1;
}

void AmmoBoxEjectedShell::EveryFrame() {
  constexpr Vector3 Acceleration{-0.5f, -9.81f, 0}, Axis{0.8f, 0, -0.6f};
  constexpr float Spin = 900;  // degrees a second
  // The time starts at 0, so a shell that gets a frame before Fly is destroyed at once.
  if (left_ <= 0) return Destroy(object);
  left_ -= Time::frame;
  velocity_ += Acceleration * Time::frame;
  object->SetPosition(object->Position() + velocity_ * Time::frame);
  object->SetRotation(object->Rotation() * AroundAxis(Axis, Spin * Time::frame));
}
