// What to call when something happens. Handlers run in order of adding and get the thing that it happened to.
// One may add to the list that it stands in, replace it, or destroy whatever the list belongs to.
#pragma once

#include <concepts>
#include <functional>
#include <vector>

#include "engine/object/Operations.h"
#include "engine/object/World.h"

template <typename Sender>
class Handler {
 public:
  template <std::invocable<Ref<Sender>> Function>
  Handler(Function function) : call_(std::move(function)) {}

  // An operation of a component: {this, &TabBar::ShowBack}. It takes the sender or nothing, may be a routine,
  // and is left out once its component is gone.
  template <typename Receiver, typename Class, typename Result, typename... Taken>
  Handler(Receiver* receiver, Result (Class::*operation)(Taken...))
      : call_([receiver = Ref<Class>(receiver), operation](Ref<Sender> sender) {
          if (!receiver) return;
          operations::Run(*receiver, [&]() -> Result {
            if constexpr (sizeof...(Taken) == 0) {
              return ((*receiver).*operation)();
            } else {
              return ((*receiver).*operation)(sender);
            }
          });
        }) {}
  template <typename Receiver, typename Class, typename Result, typename... Taken>
  Handler(const Ref<Receiver>& receiver, Result (Class::*operation)(Taken...))
      : Handler(&*receiver, operation) {}

  void operator()(const Ref<Sender>& sender) const { call_(sender); }

 private:
  std::function<void(Ref<Sender>)> call_;
};

template <typename Sender>
class Handlers {
 public:
  void Add(Handler<Sender> handler) { list_.push_back(std::move(handler)); }
  void Set(Handler<Sender> handler) { list_ = {std::move(handler)}; }  // in place of all others
  void Clear() { list_.clear(); }

  // An error in one is logged, and the others run.
  void Call(Ref<Sender> sender) const {
    const auto present = list_;
    for (const Handler<Sender>& handler : present) {
      if (sender) World::Guard(*sender, [&] { handler(sender); });
    }
  }

 private:
  std::vector<Handler<Sender>> list_;
};
