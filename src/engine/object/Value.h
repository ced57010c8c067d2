// The one value that a message, a button's data or a named operation may carry. Whoever takes it out gets it
// as the type that it asks for where numbers, texts and references allow; anything else raises an error.
#pragma once

#include <any>
#include <concepts>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/object/Component.h"
#include "engine/object/Ref.h"

// Holds its content in a std::any, which gives it out only under the exact type that was stored.
// The constructors therefore bring texts and component references to one common type each, and
// TryAs converts numbers from a short list of types.
class Value {
 public:
  Value() = default;
  // Without this one a literal would be held as a bare pointer and not be found as a std::string.
  Value(const char* text) : held_(std::string(text)) {}
  Value(std::string_view text) : held_(std::string(text)) {}
  template <std::derived_from<Component> T>
  Value(const Ref<T>& component) : held_(Ref<Component>(component)) {}
  template <typename T>
    requires(!std::same_as<T, Value> && std::copy_constructible<T>)
  Value(T value) : held_(std::move(value)) {}

  bool IsNone() const { return !held_.has_value(); }

  template <typename T>
  std::optional<T> TryAs() const;

  template <typename T>
  T As() const {
    if (auto value = TryAs<T>()) return *std::move(value);
    throw std::invalid_argument(fmt::format("a value that is no {}", TypeName<T>()));
  }

 private:
  template <typename To, typename... From>
  std::optional<To> Number() const {
    // The fold stops assigning at the first type that fits; number stays empty when none does.
    std::optional<To> number;
    ((number || !Holds<From>() || (number = static_cast<To>(std::any_cast<From>(held_)), true)), ...);
    return number;
  }
  template <typename T>
  bool Holds() const {
    return held_.type() == typeid(T);
  }

  std::any held_;
};

namespace value {
template <typename T>
inline constexpr bool isComponentRef = false;
template <typename T>
inline constexpr bool isComponentRef<Ref<T>> = std::derived_from<T, Component>;
}  // namespace value

template <typename T>
std::optional<T> Value::TryAs() const {
  if constexpr (value::isComponentRef<T>) {
    if (!Holds<Ref<Component>>()) return std::nullopt;
    const auto component = std::any_cast<Ref<Component>>(held_);
    using Kind = std::remove_pointer_t<decltype(T().Get())>;
    Kind* kind = component ? component->template As<Kind>() : nullptr;
    // A none passes as a none of any kind, while a component of another kind is a mismatch.
    if (component && !kind) return std::nullopt;
    return T(kind);
  } else if constexpr (std::same_as<T, std::string_view>) {
    const std::string* text = std::any_cast<std::string>(&held_);
    // The view points into held_, so it must not outlive this Value.
    return text ? std::optional<T>(*text) : std::nullopt;
  } else {
    if (const T* value = std::any_cast<T>(&held_)) return *value;
    if constexpr (std::integral<T> || std::is_enum_v<T>) {
      // An int 3 read as float gives 3.0f, but a float read as int gives nothing, as float isn't
      // listed here.
      return Number<T, int, bool, long long, unsigned>();
    } else if constexpr (std::floating_point<T>) {
      return Number<T, float, int, double>();
    }
    return std::nullopt;
  }
}
