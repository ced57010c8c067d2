// The game's window: pictures go out through it, and what the player does comes in.
#pragma once

#include <memory>

#include "engine/math/Math.h"
#include "engine/render/Graphics.h"

struct SDL_Window;
struct SDL_TouchFingerEvent;
union SDL_Event;

class Window final : public DrawingWindow {
 public:
  // None, and logged, where there is no display.
  static std::unique_ptr<Window> Open(int width, int height);
  ~Window() override;
  void Appear();  // it opens hidden

  int Width() const override;
  int Height() const override;
  bool IsSeen() const override;
  void Show() override;

  // Hands on what has happened since the last frame.
  void TakeEvents();

 private:
  explicit Window(SDL_Window* window) : window_(window) {}
  void Take(const SDL_Event& event);
  void HoldPointer(bool holds);
  void FollowMouseOutside() const;
  Vector2 PlaceOf(int x, int y) const;  // in the picture
  Vector2 PlaceOf(const SDL_TouchFingerEvent& finger) const;

  SDL_Window* window_;
  bool holdsPointer_ = false;
  int interval_ = -1;  // pictures of the display that each of ours waits for; not set yet
};
