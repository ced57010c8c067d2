// What the engine knows of a kind of component: how to copy one, which callbacks it has, the operations that
// can be called by name, and where its bound fields stand.
#pragma once

#include <concepts>
#include <cstddef>
#include <span>
#include <string_view>
#include <type_traits>
#include <unordered_map>
#include <vector>

#include "engine/object/TypeName.h"

class Component;
class Running;
class Value;

struct Operation {
  using Call = Running (*)(Component& receiver, const Value& value);
  std::string_view name;
  Call call;
};

struct ComponentType {
  std::string_view name;
  size_t size = 0, alignment = 0;
  const void* mark = nullptr;
  Component* (*asComponent)(void* whole) = nullptr;
  void (*copy)(void* memory, const void* original) = nullptr;  // none when the kind can't be copied

  bool everyFrame = false, physicsStep = false, lateFrame = false;

  // Filled while the first component of the kind is built.
  bool known = false;
  std::unordered_map<std::string_view, Operation::Call> operations;
  std::vector<std::ptrdiff_t> boundFields;  // from the start of its memory

  std::vector<Component*> present;  // those in the world

  // A class is built after its bases, so its own operation takes the place of one that it inherits.
  void Learn(std::span<const Operation> list) {
    for (const Operation& operation : list) operations.insert_or_assign(operation.name, operation.call);
  }

  void LearnBound(const void* field) {
    boundFields.push_back(static_cast<const char*>(field) - static_cast<const char*>(learningFrom));
  }

  static inline ComponentType* learning = nullptr;
  static inline const void* learningFrom = nullptr;  // the memory of that first component
  static std::vector<ComponentType*>& All();
};

namespace component_type {

// Its address tells a type.
template <typename T>
inline char mark = 0;

template <typename T>
ComponentType* Describe() {
  static ComponentType type;
  type.name = TypeName<T>();
  type.size = sizeof(T);
  type.alignment = alignof(T);
  type.mark = &mark<T>;
  type.asComponent = [](void* whole) -> Component* { return static_cast<T*>(whole); };
  if constexpr (std::is_copy_constructible_v<T>) {
    type.copy = [](void* memory, const void* original) { new (memory) T(*static_cast<const T*>(original)); };
  }
  // A callback that nobody overrides still has the type of the base class.
  type.everyFrame = !std::same_as<decltype(&T::EveryFrame), void (Component::*)()>;
  type.physicsStep = !std::same_as<decltype(&T::PhysicsStep), void (Component::*)()>;
  type.lateFrame = !std::same_as<decltype(&T::LateFrame), void (Component::*)()>;
  ComponentType::All().push_back(&type);
  return &type;
}

template <auto List>
struct Listed {
  Listed() {
    if (ComponentType::learning) ComponentType::learning->Learn(List());
  }
};

}  // namespace component_type

template <typename T>
ComponentType& TypeOf() {
  static ComponentType* type = component_type::Describe<T>();
  return *type;
}

// Stands in a class that has operations to be called by name. OPERATIONS lists them in its source file.
#define HAS_OPERATIONS(Class)                              \
  static std::span<const Operation> OperationsOf##Class(); \
  [[no_unique_address]] component_type::Listed<&Class::OperationsOf##Class> operationsOf##Class;
