// A checked reference to a scene object or a component. It reads as none once that thing is gone, and using
// a none raises MissingObject.
#pragma once

#include <concepts>

#include "engine/object/Errors.h"
#include "engine/object/Life.h"
#include "engine/object/TypeName.h"

template <typename T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  // A null pointer gets the default Life, which matches no entry and so reads as none.
  Ref(T* thing) : thing_(thing), life_(thing ? thing->life : Life()) {}

  Ref(const Ref& other) : thing_(other.thing_), life_(other.life_) { TurnToCopy(); }
  Ref& operator=(const Ref& other) = default;

  // Goes through Get, so a reference to something gone becomes a plain none.
  template <typename U>
    requires std::convertible_to<U*, T*>
  Ref(const Ref<U>& other) : Ref(other.Get()) {}

  explicit operator bool() const { return Lives::Continue(life_); }
  T* Get() const { return Lives::Continue(life_) ? thing_ : nullptr; }
  T& operator*() const { return Lives::Continue(life_) ? *thing_ : throw MissingObject(TypeName<T>()); }
  T* operator->() const { return &**this; }

  // References to two different things that are both gone compare equal.
  friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
  friend bool operator==(const Ref& a, std::nullptr_t) { return !a; }

 private:
  void TurnToCopy() {
    if (!Copying::inProgress) [[likely]]
      return;
    if (const Copying::Copy* copy = Copying::Of(life_)) {
      // The distance in bytes also holds for a base inside the object: with the original at 1000
      // and its copy at 5000, 1016 becomes 5016.
      thing_ = reinterpret_cast<T*>(reinterpret_cast<char*>(thing_) + copy->distance);
      life_ = copy->life;
    }
  }

  T* thing_ = nullptr;
  Life life_;
};
