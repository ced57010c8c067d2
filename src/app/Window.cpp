#include "app/Window.h"

#include <SDL.h>

#include <csignal>
#include <cstdlib>

#include "engine/Log.h"
#include "engine/input/Input.h"
#include "engine/input/InputSource.h"
#include "engine/object/World.h"
#include "engine/platform/Application.h"
#include "engine/platform/Device.h"
#include "engine/render/Screen.h"

namespace {

constexpr int FastestDisplay = 1000;  // pictures a second
constexpr int PicturesAnew = 3;       // for a window that changed: the first ones may have its old size

// Left, right, middle, and those that the game doesn't know.
int NumberOf(int button) {
  return button == SDL_BUTTON_RIGHT ? 1 : button == SDL_BUTTON_MIDDLE ? 2 : button - SDL_BUTTON_LEFT;
}

// The back key of a device is its Escape.
std::string_view NameOf(SDL_Keycode key) { return key == SDLK_AC_BACK ? "escape" : SDL_GetKeyName(key); }

// What a text field takes from keys that write no letters.
std::string_view TextOf(SDL_Keycode key) {
  if (key == SDLK_BACKSPACE) return "\b";
  return key == SDLK_RETURN || key == SDLK_KP_ENTER ? "\n" : "";
}

bool HasTouchScreen() {
  for (int device = 0; device < SDL_GetNumTouchDevices(); ++device) {
    if (SDL_GetTouchDeviceType(SDL_GetTouchDevice(device)) == SDL_TOUCH_DEVICE_DIRECT) return true;
  }
  return false;
}

bool HasDisplay() {
  return std::getenv("DISPLAY") || std::getenv("WAYLAND_DISPLAY") || std::getenv("SDL_VIDEODRIVER");
}

// As large as was asked for, but with its frame no larger than the display leaves room for.
void FitIntoDisplay(SDL_Window* window) {
  SDL_Rect room;
  if (SDL_GetDisplayUsableBounds(SDL_GetWindowDisplayIndex(window), &room) != 0) return;
  int top = 0, left = 0, bottom = 0, right = 0, width = 0, height = 0;
  SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
  SDL_GetWindowSize(window, &width, &height);
  room = {room.x + left, room.y + top, room.w - left - right, room.h - top - bottom};
  if (width <= room.w && height <= room.h) return;
  const Screen::Place place = Screen::InWindow(room.w, room.h);
  SDL_SetWindowSize(window, place.width, place.height);
  SDL_SetWindowPosition(window, room.x + place.left, room.y + place.bottom);
}

// As if asked to end, unless it was told to outlive the terminal. Whoever reads its lines may leave earlier.
void EndWithTerminal() {
  std::signal(SIGPIPE, SIG_IGN);
  if (std::signal(SIGHUP, [](int) { std::raise(SIGTERM); }) == SIG_IGN) std::signal(SIGHUP, SIG_IGN);
}

}  // namespace

std::unique_ptr<Window> Window::Open(int width, int height) {
  if (!HasDisplay()) {
    Log::Warning("there is no display");
    return nullptr;
  }
  // Other drivers show pictures, but no windows.
  SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "x11,wayland", SDL_HINT_DEFAULT);
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");  // a finger is no mouse besides
  if (SDL_Init(SDL_INIT_VIDEO) != 0) {
    Log::Warning("the display can't be used: {}", SDL_GetError());
    return nullptr;
  }
  EndWithTerminal();
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  constexpr auto flags =
      SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI | SDL_WINDOW_HIDDEN;
  SDL_Window* window =
      SDL_CreateWindow("Brassmoor", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height, flags);
  if (!window || !SDL_GL_CreateContext(window)) {
    Log::Error("no window: {}", SDL_GetError());
    SDL_Quit();
    return nullptr;
  }
  Application::browser = [](const std::string& address) { SDL_OpenURL(address.c_str()); };
  return std::unique_ptr<Window>(new Window(window));
}

// The rest goes with the program: drivers may take a second to clear up behind a game.
Window::~Window() {
  Application::browser = nullptr;
  SDL_HideWindow(window_);
}

void Window::Appear() {
  SDL_ShowWindow(window_);
  SDL_PumpEvents();  // by now the display has given it another size, or never will
  Device::hasTouchScreen = HasTouchScreen();
}

int Window::Width() const {
  int width = 0;
  SDL_GL_GetDrawableSize(window_, &width, nullptr);
  return width;
}

int Window::Height() const {
  int height = 0;
  SDL_GL_GetDrawableSize(window_, nullptr, &height);
  return height;
}

bool Window::IsSeen() const {
  return (SDL_GetWindowFlags(window_) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN)) == 0;
}

void Window::Show() {
  // A game that hurries doesn't wait for the display either.
  const int interval = Application::framesPerSecond > FastestDisplay ? 0 : 1;
  if (interval != std::exchange(interval_, interval)) SDL_GL_SetSwapInterval(interval);
  SDL_GL_SwapWindow(window_);
}

void Window::TakeEvents() {
  HoldPointer(Input::IsMouseCaptured());
  SDL_Event event;
  while (SDL_PollEvent(&event)) Take(event);
  Screen::StaysOn() ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
}

void Window::Take(const SDL_Event& event) {
  switch (event.type) {
    case SDL_QUIT:
      return Application::Quit();
    case SDL_WINDOWEVENT:
      // Only now the desktop has given it a frame.
      if (event.window.event == SDL_WINDOWEVENT_SHOWN) return FitIntoDisplay(window_);
      if (event.window.event == SDL_WINDOWEVENT_LEAVE) return FollowMouseOutside();
      if (event.window.event == SDL_WINDOWEVENT_EXPOSED || event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED)
        Graphics::drawsAnyway = PicturesAnew;
      if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) World::TellFocus(true);
      if (event.window.event != SDL_WINDOWEVENT_FOCUS_LOST) return;
      InputSource::LetGo();
      return World::TellFocus(false);

    case SDL_MOUSEMOTION:
      if (Input::IsMouseCaptured()) return InputSource::MouseMovedBy({event.motion.xrel, -event.motion.yrel});
      return InputSource::MouseMoved(PlaceOf(event.motion.x, event.motion.y));
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      if (!Input::IsMouseCaptured()) InputSource::MouseMoved(PlaceOf(event.button.x, event.button.y));
      return InputSource::MouseButton(NumberOf(event.button.button), event.type == SDL_MOUSEBUTTONDOWN);
    case SDL_MOUSEWHEEL:
      return InputSource::MouseWheel(event.wheel.preciseY);

    case SDL_FINGERDOWN:
      return InputSource::FingerDown(event.tfinger.fingerId, PlaceOf(event.tfinger));
    case SDL_FINGERMOTION:
      return InputSource::FingerMoved(event.tfinger.fingerId, PlaceOf(event.tfinger));
    case SDL_FINGERUP:
      return InputSource::FingerUp(event.tfinger.fingerId, PlaceOf(event.tfinger));

    case SDL_KEYDOWN:
      InputSource::Text(TextOf(event.key.keysym.sym));
      if (event.key.repeat) return;
      return InputSource::Key(NameOf(event.key.keysym.sym), true);
    case SDL_KEYUP:
      return InputSource::Key(NameOf(event.key.keysym.sym), false);
    case SDL_TEXTINPUT:
      return InputSource::Text(event.text.text);
  }
}

// Hides it and keeps it in the window. Afterwards it appears in the middle, near what the player is asked,
// but not beside a finger: a pointer that moves by itself would pass for a mouse in use.
void Window::HoldPointer(bool holds) {
  if (holds == std::exchange(holdsPointer_, holds)) return;
  SDL_SetRelativeMouseMode(holds ? SDL_TRUE : SDL_FALSE);
  if (holds || !Input::IsMouseInHand()) return;
  int width = 0, height = 0;
  SDL_GetWindowSize(window_, &width, &height);
  SDL_WarpMouseInWindow(window_, width / 2, height / 2);
}

// So that no button believes it still rests there.
void Window::FollowMouseOutside() const {
  if (holdsPointer_ || !Input::IsMouseInHand()) return;
  int x = 0, y = 0, left = 0, top = 0;
  SDL_GetGlobalMouseState(&x, &y);
  SDL_GetWindowPosition(window_, &left, &top);
  InputSource::MouseMoved(PlaceOf(x - left, y - top));
}

Vector2 Window::PlaceOf(int x, int y) const {
  int width = 0, height = 0;
  SDL_GetWindowSize(window_, &width, &height);
  return Screen::FromWindow({x, height - 1 - y}, width, height);
}

Vector2 Window::PlaceOf(const SDL_TouchFingerEvent& finger) const {
  const int width = Width(), height = Height();
  const Vector2 place(finger.x * static_cast<float>(width), (1 - finger.y) * static_cast<float>(height));
  return Screen::FromWindow(place, width, height);
}
