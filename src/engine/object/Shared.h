// Something that several users share, such as a texture or a sound: kept while anybody uses it, compared by
// identity, and using a none raises MissingObject.
#pragma once

#include <concepts>
#include <memory>

#include "engine/object/Errors.h"
#include "engine/object/TypeName.h"

template <typename T>
class Shared {
 public:
  Shared() = default;
  Shared(std::nullptr_t) {}
  Shared(std::shared_ptr<T> thing) : thing_(std::move(thing)) {}
  template <typename U>
    requires std::convertible_to<U*, T*>
  Shared(const Shared<U>& other) : thing_(other.Pointer()) {}

  template <typename... Arguments>
  static Shared Make(Arguments&&... arguments) {
    return std::make_shared<T>(std::forward<Arguments>(arguments)...);
  }

  explicit operator bool() const { return thing_ != nullptr; }
  T* Get() const { return thing_.get(); }
  T& operator*() const { return thing_ ? *thing_ : throw MissingObject(TypeName<T>()); }
  T* operator->() const { return &**this; }
  const std::shared_ptr<T>& Pointer() const { return thing_; }

  friend bool operator==(const Shared& a, const Shared& b) { return a.thing_ == b.thing_; }

 private:
  std::shared_ptr<T> thing_;
};
