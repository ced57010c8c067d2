/*
 * Turns each call into a function that waits in a queue for a single worker thread. There Start
 * asks the service, translates what it throws into an outcome and passes that to the callback. One
 * lock guards the service and the current user, which any thread may reach; the queue has its own.
 */
#include "engine/platform/BackendClient.h"

#include <condition_variable>
#include <deque>
#include <future>
#include <mutex>
#include <thread>

#include "engine/Log.h"

namespace {

using State = BackendOutcome::State;

// One thread that does the calls in order. Those still waiting when the program ends are dropped.
class Worker {
 public:
  void Add(std::function<void()> call) {
    {
      const std::scoped_lock guard(lock_);
      calls_.push_back(std::move(call));
    }
    added_.notify_one();
  }

 private:
  void Work(const std::stop_token& stop) {
    while (true) {
      std::unique_lock guard(lock_);
      // The wait also ends with true when calls are left at a stop, so the stop is checked again
      // to drop them.
      if (!added_.wait(guard, stop, [&] { return !calls_.empty(); }) || stop.stop_requested()) return;
      const std::function<void()> call = std::move(calls_.front());
      calls_.pop_front();
      // The lock isn't held during the call, so a callback may add further calls.
      guard.unlock();
      try {
        call();
      } catch (...) {
        // Mostly what a callback has thrown. Leaving the thread's function, it would end the
        // program.
        Log::Failure("a backend call", std::current_exception());
      }
    }
  }

  std::mutex lock_;
  std::condition_variable_any added_;
  std::deque<std::function<void()>> calls_;
  // Declared last, so that the thread starts when the queue is ready, and is stopped and joined
  // before the queue goes.
  std::jthread thread_{[this](const std::stop_token& stop) { Work(stop); }};
};

Worker& worker() {
  static Worker one;
  return one;
}

std::mutex lock;  // of the two below
std::shared_ptr<BackendService> service;
Shared<BackendUser> currentUser;

std::shared_ptr<BackendService> Service() {
  const std::scoped_lock guard(lock);
  if (!service) throw BackendFault{{{"No backend service is configured", std::nullopt}}};
  // The caller gets a share of its own, so a service that is replaced meanwhile lives until its
  // call has ended.
  return service;
}

// Asks the service on the worker thread and hands on how that ended.
template <typename Result, typename Ask>
void Start(std::function<void(const Result&)> then, Ask ask) {
  // The service is looked up when the call's turn comes, not when it is queued. That none is set
  // thus reaches the callback as a fault like any other.
  worker().Add([then = std::move(then), ask = std::move(ask)] {
    Result result;
    try {
      ask(*Service(), result);
    } catch (const BackendFault& fault) {
      result.state = State::Faulted;
      result.errors = fault.errors;
    } catch (const BackendCancelled&) {
      result.state = State::Cancelled;
    } catch (const std::exception& error) {
      result.state = State::Faulted;
      result.errors = {{error.what(), std::nullopt}};
    }
    // Outside the try block, so that an error of the callback isn't taken for one of the service
    // and the callback isn't run twice.
    if (then) then(result);
  });
}

}  // namespace

void BackendClient::Use(std::shared_ptr<BackendService> newService) {
  const std::scoped_lock guard(lock);
  service = std::move(newService);
}

void BackendClient::FindFirst(std::string className, std::string field, nlohmann::json value,
                              ThenWith<Shared<BackendObject>> then) {
  // Everything is captured by value, as the caller has long gone on when this runs.
  Start(std::move(then), [=](BackendService& asked, BackendResult<Shared<BackendObject>>& result) {
    const auto found = asked.Find(className, field, value);
    // Start catches this, so the callback gets a faulted outcome with code 404.
    if (found.empty()) throw BackendFault{{{"404 Not Found", 404}}};
    result.value = found.front();
  });
}

void BackendClient::Count(std::string className, std::string field, nlohmann::json value,
                          ThenWith<int> then) {
  Start(std::move(then), [=](BackendService& asked, BackendResult<int>& result) {
    // Fetches all matching objects to count them. None is a completed call with 0, unlike in
    // FindFirst.
    result.value = static_cast<int>(asked.Find(className, field, value).size());
  });
}

void BackendClient::Save(Shared<BackendObject> object, Then then) {
  Start(std::move(then), [=](BackendService& asked, BackendOutcome&) { asked.Save(object); });
}

void BackendClient::SignUp(Shared<BackendUser> user, Then then) {
  Start(std::move(then), [=](BackendService& asked, BackendOutcome&) { asked.SignUp(user); });
}

void BackendClient::LogIn(std::string userName, std::string password, Then then) {
  Start(std::move(then), [=](BackendService& asked, BackendOutcome&) {
    // Asked before locking, so that CurrentUser needn't wait for the service. If it throws, the
    // earlier user stays. Otherwise the new one is set before the callback runs.
    const Shared<BackendUser> user = asked.LogIn(userName, password);
    const std::scoped_lock guard(lock);
    currentUser = user;
  });
}

void BackendClient::RequestPasswordReset(std::string email, Then then) {
  Start(std::move(then), [=](BackendService& asked, BackendOutcome&) { asked.RequestPasswordReset(email); });
}

void BackendClient::UnlinkFromFacebook(Shared<BackendUser> user, Then then) {
  Start(std::move(then), [=](BackendService& asked, BackendOutcome&) { asked.UnlinkFromFacebook(user); });
}

void BackendClient::Call(std::string function, BackendService::Arguments arguments,
                         ThenWith<BackendService::Answer> then) {
  Start(std::move(then), [=](BackendService& asked, BackendResult<BackendService::Answer>& result) {
    result.value = asked.Call(function, arguments);
  });
}

Shared<BackendUser> BackendClient::CurrentUser() {
  const std::scoped_lock guard(lock);
  return currentUser;
}

void BackendClient::LogOut() {
  // Done at once on the calling thread, without a turn in the queue.
  const std::scoped_lock guard(lock);
  currentUser = nullptr;
}

void BackendClient::Finish() {
  std::promise<void> reached;
  // As calls are done in order, this one is reached when all earlier ones have ended. A callback
  // mustn't call Finish: the worker would wait for itself.
  worker().Add([&] { reached.set_value(); });
  reached.get_future().wait();
}
