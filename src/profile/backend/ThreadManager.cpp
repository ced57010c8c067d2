/*
 * Queues actions under a lock and empties the queue on the main thread once a frame.
 */
#include "profile/backend/ThreadManager.h"

#include "engine/Log.h"
#include "engine/object/World.h"

void ThreadManager::Init() {
  if (instance) return;
  const auto object = NewObject("ThreadManager");
  instance = object->Add<ThreadManager>();
  object->SurviveSceneLoads();
  const std::scoped_lock guard(lock);
  actions.clear();  // of one that was removed
}

void ThreadManager::SendToMainThread(Action action) {
  const std::scoped_lock guard(lock);
  actions.push_back(std::move(action));
}

void ThreadManager::EveryFrame() {
  while (true) {
    Action next;
    {
      // Held only while taking the action out: next() may itself call SendToMainThread, which
      // locks the same mutex. What it adds runs in this same frame.
      const std::scoped_lock guard(lock);
      if (actions.empty()) return;
      next = std::move(actions.front());
      actions.pop_front();
    }
    try {
      next();
    } catch (...) {
      Log::Failure("an action from the backend", std::current_exception());
    }
  }
}
