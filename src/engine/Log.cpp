#include "engine/Log.h"

#include <algorithm>
#include <array>
#include <cstdio>
#include <cstdlib>
#include <map>
#include <mutex>
#include <vector>

namespace {

std::mutex lock;  // of all below
std::vector<Log::Line> undelivered;
std::map<int, std::function<void(const Log::Line&)>> listeners;
bool terminal = true;
std::string shown;  // as the last line on the terminal, where none comes twice in a row
std::array<std::exception_ptr, 16> failures;  // the latest ones
size_t failed = 0;

// The terminal shows what matters to a player, unless BRASSMOOR_LOG=all asks for every line.
bool IsForTerminal(Log::Level level) {
  static const char* const asked = std::getenv("BRASSMOOR_LOG");
  static const bool all = asked && std::string_view(asked) == "all";
  return terminal && (all || level != Log::Level::Info);
}

const char* Prefix(Log::Level level) {
  switch (level) {
    case Log::Level::Warning:
      return "warning: ";
    case Log::Level::Error:
      return "error: ";
    case Log::Level::Info:
      break;
  }
  return "";
}

// The terminal may have been closed since, which is no reason to fail.
void Print(std::string_view line) { std::fwrite(line.data(), 1, line.size(), stderr); }

void Tell(const std::function<void(const Log::Line&)>& listener, const Log::Line& line) {
  try {
    listener(line);
  } catch (const std::exception& error) {
    // Not a line of the log: it would be heard, and fail, again and again.
    Print(fmt::format("a listener of the log failed: {}\n", error.what()));
  }
}

}  // namespace

void Log::Write(Level level, std::string text) {
  const std::scoped_lock guard(lock);
  if (IsForTerminal(level) && text != shown) {
    Print(fmt::format("{}{}\n", Prefix(level), text));
    shown = text;
  }
  if (!listeners.empty()) undelivered.push_back({level, std::move(text)});
}

void Log::Failure(std::string_view where, const std::exception_ptr& error) {
  {
    const std::scoped_lock guard(lock);
    if (std::ranges::find(failures, error) != failures.end()) return;
    failures[failed++ % failures.size()] = error;
  }
  try {
    std::rethrow_exception(error);
  } catch (const std::exception& known) {
    Error("{}: {}", where, known.what());
  } catch (...) {
    Error("{}: an unknown error", where);
  }
}

int Log::Listen(std::function<void(const Line&)> listener) {
  static int last = 0;
  const std::scoped_lock guard(lock);
  listeners.emplace(++last, std::move(listener));
  return last;
}

void Log::StopListening(int listener) {
  const std::scoped_lock guard(lock);
  listeners.erase(listener);
}

void Log::Deliver() {
  // A listener may log, so it hears a batch without the lock held; what it adds is heard next time.
  std::vector<Line> batch;
  std::map<int, std::function<void(const Line&)>> hearing;
  {
    const std::scoped_lock guard(lock);
    if (undelivered.empty()) return;
    batch.swap(undelivered);
    hearing = listeners;
  }
  for (const Line& line : batch) {
    for (const auto& [id, listener] : hearing) Tell(listener, line);
  }
}

void Log::ShowOnTerminal(bool show) {
  const std::scoped_lock guard(lock);
  terminal = show;
}
