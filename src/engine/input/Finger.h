// A finger for demonstrations and tests. It goes a player's way: from a pixel along a ray to a collider and
// its control. Whatever it is told follows one after the other, over as many frames as a player would need.
#pragma once

#include <cstdint>
#include <string_view>

#include "engine/math/Math.h"

class Finger {
 public:
  explicit Finger(int number = 0) : id_(-1 - number) {}  // each number is a finger of its own
  static Finger OfMouse();  // which touches with the left button, while the mouse isn't captured

  void Press(Vector2 pixel);
  void MoveTo(Vector2 pixel, int frames = 1);
  void Lift();

  void Tap(Vector2 pixel);
  void Drag(Vector2 from, Vector2 to, int frames = 10);

  // On what the interface shows of an active object: its control's middle, or its place.
  void Tap(std::string_view path) { Tap(PixelOf(path)); }
  void Drag(std::string_view path, Vector2 way, int frames = 10);
  static Vector2 PixelOf(std::string_view path);

  bool IsBusy() const;  // some of what it was told is still to come

 private:
  std::int64_t id_;
  bool isMouse_ = false;
  Vector2 place_{0, 0};
};
