// OPERATIONS(Class, Name, ...) lists the operations of a component that messages, buttons and invokes may
// call by name. It stands in the source file of a class that says HAS_OPERATIONS. An operation takes nothing
// or one value; one that is a routine is started on its component.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/Value.h"

namespace operations {

// Stands for the one argument, whatever type the operation declares.
struct Argument {
  const Value& value;
  template <typename T>
  operator T() const {
    return value.As<T>();
  }
};

// The running routine when the operation is one.
template <typename Call>
Running Run(Component& receiver, Call call, std::string_view name = "") {
  if constexpr (std::is_same_v<decltype(call()), Routine>) {
    return receiver.Start(call(), name);
  } else {
    static_cast<void>(call());
    return Running();
  }
}

template <typename Call>
Running Dispatch(Component& receiver, const Value& value, std::string_view name, Call call) {
  constexpr bool takesNone = std::is_invocable_v<Call>, takesOne = std::is_invocable_v<Call, Argument>;
  static_assert(takesNone || takesOne, "an operation called by name takes nothing or one value");
  if constexpr (takesOne) {
    if (!takesNone || !value.IsNone()) return Run(receiver, [&] { return call(Argument{value}); }, name);
  }
  if constexpr (takesNone) return Run(receiver, [&] { return call(); }, name);
}

}  // namespace operations

#define BRASSMOOR_OPERATION(Class, Name)                                                                    \
  Operation{#Name, [](Component& receiver, const Value& value) {                                            \
              Class& self = dynamic_cast<Class&>(receiver);                                                 \
              return operations::Dispatch(receiver, value, #Name,                                           \
                                          [&self](auto&&... argument) -> decltype(self.Name(argument...)) { \
                                            return self.Name(argument...);                                  \
                                          });                                                               \
            }},

#define BRASSMOOR_EXPAND(...) \
  BRASSMOOR_EXPAND1(BRASSMOOR_EXPAND1(BRASSMOOR_EXPAND1(BRASSMOOR_EXPAND1(__VA_ARGS__))))
#define BRASSMOOR_EXPAND1(...) \
  BRASSMOOR_EXPAND2(BRASSMOOR_EXPAND2(BRASSMOOR_EXPAND2(BRASSMOOR_EXPAND2(__VA_ARGS__))))
#define BRASSMOOR_EXPAND2(...) \
  BRASSMOOR_EXPAND3(BRASSMOOR_EXPAND3(BRASSMOOR_EXPAND3(BRASSMOOR_EXPAND3(__VA_ARGS__))))
#define BRASSMOOR_EXPAND3(...) __VA_ARGS__
#define BRASSMOOR_PARENTHESES ()
#define BRASSMOOR_EACH(Class, Name, ...) \
  BRASSMOOR_OPERATION(Class, Name) __VA_OPT__(BRASSMOOR_EACH_AGAIN BRASSMOOR_PARENTHESES(Class, __VA_ARGS__))
#define BRASSMOOR_EACH_AGAIN() BRASSMOOR_EACH

#define OPERATIONS(Class, ...)                                                              \
  std::span<const Operation> Class::OperationsOf##Class() {                                 \
    static const Operation list[] = {BRASSMOOR_EXPAND(BRASSMOOR_EACH(Class, __VA_ARGS__))}; \
    return list;                                                                            \
  }
