// The game's log. The only part of the engine that any thread may use; its listener hears every line on the
// main thread.
#pragma once

#include <fmt/format.h>

#include <exception>
#include <functional>
#include <string>
#include <string_view>

namespace Log {

enum class Level { Info, Warning, Error };

struct Line {
  Level level;
  std::string text;
};

void Write(Level level, std::string text);

template <typename... Args>
void Info(fmt::format_string<Args...> format, Args&&... args) {
  Write(Level::Info, fmt::format(format, std::forward<Args>(args)...));
}
template <typename... Args>
void Warning(fmt::format_string<Args...> format, Args&&... args) {
  Write(Level::Warning, fmt::format(format, std::forward<Args>(args)...));
}
template <typename... Args>
void Error(fmt::format_string<Args...> format, Args&&... args) {
  Write(Level::Error, fmt::format(format, std::forward<Args>(args)...));
}

// Logs an error that ended something, with where it happened. One error is logged once, however many
// routines and messages it passes through.
void Failure(std::string_view where, const std::exception_ptr& error);

// Every listener hears each line on the main thread. Lines of other threads wait until the main thread
// delivers them.
int Listen(std::function<void(const Line&)> listener);
void StopListening(int listener);
void Deliver();

// Lines also go to the terminal unless this is off.
void ShowOnTerminal(bool show);

}  // namespace Log
