// A nullable array shared by reference: none and empty differ, plain assignment shares, Copy() copies, and
// every index is checked. The player record and the running game share such arrays.
#pragma once

#include <initializer_list>
#include <memory>
#include <vector>

#include "engine/object/Errors.h"
#include "engine/object/TypeName.h"

template <typename T>
class Array {
 public:
  Array() = default;
  Array(std::nullptr_t) {}
  Array(std::initializer_list<T> elements) : elements_(std::make_shared<Elements>(elements)) {}
  explicit Array(std::vector<T> elements) : elements_(std::make_shared<Elements>(std::move(elements))) {}

  static Array OfLength(int length, const T& value = T()) {
    return Array(
        std::vector<T>(static_cast<size_t>(length < 0 ? throw IndexOutOfRange(length, 0) : length), value));
  }

  explicit operator bool() const { return elements_ != nullptr; }
  int Length() const { return static_cast<int>(Existing().size()); }

  // vector<bool> hands out proxies, so the references are the vector's own.
  typename std::vector<T>::reference operator[](int index) const { return Existing()[Checked(index)]; }

  auto begin() const { return Existing().begin(); }
  auto end() const { return Existing().end(); }

  static Array Empty() { return Array(std::vector<T>()); }

  // One level deep: the elements are copied by plain assignment.
  Array Copy() const { return elements_ ? Array(*elements_) : Array(); }
  void Append(T element) const { Existing().push_back(std::move(element)); }

  // The same array, not merely an equal one.
  friend bool operator==(const Array& a, const Array& b) { return a.elements_ == b.elements_; }
  const void* Identity() const { return elements_.get(); }

 private:
  using Elements = std::vector<T>;

  Elements& Existing() const { return elements_ ? *elements_ : throw MissingObject(TypeName<Array>()); }

  size_t Checked(int index) const {
    const auto length = Existing().size();
    if (index < 0 || static_cast<size_t>(index) >= length)
      throw IndexOutOfRange(index, static_cast<long long>(length));
    return static_cast<size_t>(index);
  }

  std::shared_ptr<Elements> elements_;
};
