// Carries what the backend's worker threads finish over to the main thread, which runs it in the order in
// which it came. The queue is the only thing that the two share.
#pragma once

#include <deque>
#include <functional>
#include <mutex>

#include "engine/object/Component.h"

class ThreadManager final : public Component {
 public:
  using Action = std::function<void()>;

  static void Init();  // makes the one that lasts for the whole run; main thread only
  static void SendToMainThread(Action action);

  void EveryFrame() override;

 private:
  static inline Ref<ThreadManager> instance;
  // Outlives the component, so that a worker never finds it gone.
  static inline std::mutex lock;
  static inline std::deque<Action> actions;
};
