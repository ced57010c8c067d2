#include "app/Window.h"

#include <SDL.h>

#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/platform/Application.h"

std::unique_ptr<Window> Window::Open(int width, int height) {
  // Without these two there are only screens that can't show a window.
  SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "wayland,x11", SDL_HINT_DEFAULT);
  if (SDL_Init(SDL_INIT_VIDEO) != 0) {
    Log::Info("no display: {}", SDL_GetError());
    return nullptr;
  }
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  constexpr auto flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
  SDL_Window* window =
      SDL_CreateWindow("Brassmoor", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height, flags);
  void* context = window ? SDL_GL_CreateContext(window) : nullptr;
  if (!context) {
    Log::Error("no window: {}", SDL_GetError());
    SDL_Quit();
    return nullptr;
  }
  SDL_GL_SetSwapInterval(1);
  return std::unique_ptr<Window>(new Window(window, context));
}

Window::~Window() {
  SDL_GL_DeleteContext(context_);
  SDL_DestroyWindow(window_);
  SDL_Quit();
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

void Window::Show() { SDL_GL_SwapWindow(window_); }

void Window::TakeEvents() {
  SDL_Event event;
  while (SDL_PollEvent(&event)) Take(event);
}

void Window::Take(const SDL_Event& event) {
  switch (event.type) {
    case SDL_QUIT:
      return Application::Quit();
    case SDL_WINDOWEVENT:
      if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) World::TellFocus(true);
      if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) World::TellFocus(false);
      return;
  }
}
