// What a copy of a component starts without.
#pragma once

template <typename T>
class Uncopied : public T {
 public:
  Uncopied() = default;
  Uncopied(const Uncopied&) : T() {}
  using T::operator=;
};
