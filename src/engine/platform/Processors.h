// What is made on other processors while the game goes on, and who comes first when there is more to do than
// processors to do it.
#pragma once

#include <atomic>
#include <future>
#include <shared_mutex>
#include <type_traits>

class Processors {
 public:
  // On another processor right now, or here once somebody asks. Once the program ends, it makes nothing any
  // more.
  template <typename Maker>
  static auto Make(bool isElsewhere, Maker make) {
    return isElsewhere ? Make(std::move(make)) : std::async(std::launch::deferred, std::move(make));
  }
  template <typename Maker>
  static auto Make(Maker make) {
    using Made = std::invoke_result_t<Maker>;
    return std::async(std::launch::async, [make = std::move(make)] {
      if (hasEnded) return Made();
      const std::shared_lock working(work_);
      return hasEnded ? Made() : make();
    });
  }

  // For what nobody waits for: from now on this thread only takes what others leave. Nothing happens to the
  // main thread.
  static void StandBack();

  // Before the program ends: waits for what is being made, which uses tables that go with the program.
  static void End();
  static inline std::atomic<bool> hasEnded = false;  // whatever takes long looks now and then

 private:
  static inline std::shared_mutex work_;
};
