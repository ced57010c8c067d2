// Timed sequences as coroutines. Calling one only prepares it: Start(Load("Menu")) runs it on a component up
// to its first wait, and co_await runs it as part of the present one. A routine ends with the component that
// it was started on.
#pragma once

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <string_view>
#include <type_traits>
#include <utility>

class Component;
class RoutinePromise;
struct Run;

class [[nodiscard]] Routine {
 public:
  using Frame = std::coroutine_handle<RoutinePromise>;

  explicit Routine(Frame frame) : frame_(frame) {}
  Routine(Routine&& other) noexcept : frame_(std::exchange(other.frame_, nullptr)) {}
  Routine& operator=(Routine&& other) noexcept {
    std::swap(frame_, other.frame_);
    return *this;
  }
  ~Routine() {
    if (frame_) frame_.destroy();
  }

  Frame Release() { return std::exchange(frame_, nullptr); }

 private:
  Frame frame_;
};

// A started routine. Awaiting it waits for its end, however it ends.
class Running {
 public:
  Running() = default;
  explicit Running(std::shared_ptr<Run> run) : run_(std::move(run)) {}
  bool IsRunning() const;
  void Stop();
  const std::shared_ptr<Run>& Get() const { return run_; }

 private:
  std::shared_ptr<Run> run_;
};

struct Wait {
  enum class Kind { NextFrame, GameTime, RealTime, Condition, OtherRun, EndOfFrame };
  Kind kind = Kind::NextFrame;
  double seconds = 0;
  std::function<bool()> condition{};
  std::shared_ptr<Run> other{};
  std::exception_ptr error{};  // raised by the condition
};

class Awaiting {
 public:
  explicit Awaiting(Wait wait) : wait_(std::move(wait)) {}
  bool await_ready() const;
  void await_suspend(Routine::Frame frame);
  void await_resume() const;

 private:
  Wait wait_;
  Run* run_ = nullptr;  // once it waits
};

// The waits of a routine. Seconds of 0 or less mean the next frame.
inline Awaiting NextFrame() { return Awaiting({}); }
inline Awaiting EndOfFrame() { return Awaiting({.kind = Wait::Kind::EndOfFrame}); }  // after drawing
inline Awaiting Seconds(float game) { return Awaiting({.kind = Wait::Kind::GameTime, .seconds = game}); }
inline Awaiting RealSeconds(float real) { return Awaiting({.kind = Wait::Kind::RealTime, .seconds = real}); }
inline Awaiting Until(std::function<bool()> condition) {
  return Awaiting({.kind = Wait::Kind::Condition, .condition = std::move(condition)});
}

// Runs a prepared routine as part of the one that awaits it.
class Joining {
 public:
  explicit Joining(Routine routine) : child_(std::move(routine)) {}
  bool await_ready() const { return false; }
  void await_suspend(Routine::Frame frame);
  void await_resume() const;

 private:
  Routine child_;
  RoutinePromise* parent_ = nullptr;
};

class RoutinePromise {
 public:
  RoutinePromise() = default;
  template <typename First, typename... Rest>
  explicit RoutinePromise(First& first, Rest&...) {
    if constexpr (std::is_base_of_v<Component, First>) HoldMemoryOf(first);
  }
  ~RoutinePromise();

  Routine get_return_object() { return Routine(Routine::Frame::from_promise(*this)); }
  std::suspend_always initial_suspend() const { return {}; }
  std::suspend_always final_suspend() const noexcept { return {}; }
  void return_void() const {}
  void unhandled_exception() { error = std::current_exception(); }

  Awaiting await_transform(Awaiting wait) { return wait; }
  Joining await_transform(Routine child) { return Joining(std::move(child)); }
  Awaiting await_transform(const Running& running) {
    return Awaiting({.kind = Wait::Kind::OtherRun, .other = running.Get()});
  }

  Run* run = nullptr;
  std::exception_ptr error;       // that ended this routine
  std::exception_ptr childError;  // that ended the one it awaited

 private:
  void HoldMemoryOf(const Component& component);

  Component* kept_ = nullptr;  // whose operation this is; its memory stays until the routine ends
};

namespace routine {

template <typename T>
inline constexpr bool outlivesItsCaller =
    !std::is_reference_v<T> && !std::is_same_v<std::remove_cv_t<T>, std::string_view>;

// The object whose operation a routine is stands first. Its memory is held while the routine runs if it is a
// component; a lambda must capture nothing, since it dies before the routine does.
template <typename...>
inline constexpr bool parametersAreSafe = true;
template <typename First, typename... Rest>
inline constexpr bool parametersAreSafe<First, Rest...> =
    (outlivesItsCaller<Rest> && ...) &&
    (outlivesItsCaller<First> || std::is_base_of_v<Component, std::remove_cvref_t<First>> ||
     std::is_empty_v<std::remove_cvref_t<First>>);

}  // namespace routine

template <typename... Parameters>
struct std::coroutine_traits<Routine, Parameters...> {
  static_assert(routine::parametersAreSafe<Parameters...>,
                "A routine takes its parameters by value: references, views and captures die before it ends");
  using promise_type = RoutinePromise;
};
