// A catalogue row, shared and compared by identity. Rows are built once, in order, and live for the whole
// run, so a plain pointer serves; using a none raises MissingObject.
#pragma once

#include <deque>
#include <functional>
#include <utility>

#include "engine/object/Errors.h"
#include "engine/object/TypeName.h"

template <typename T>
class Row {
 public:
  Row() = default;
  Row(std::nullptr_t) {}
  Row(T* row) : row_(row) {}
  template <typename U>
    requires std::convertible_to<U*, T*>
  Row(Row<U> other) : row_(other.Get()) {}

  // Builds a row. It outlives everything, static members included.
  template <typename... Arguments>
  static Row Make(Arguments&&... arguments) {
    static auto& rows = *new std::deque<T>;
    return &rows.emplace_back(std::forward<Arguments>(arguments)...);
  }

  explicit operator bool() const { return row_ != nullptr; }
  T* Get() const { return row_; }
  T& operator*() const { return row_ ? *row_ : throw MissingObject(TypeName<T>()); }
  T* operator->() const { return &**this; }

  // The row as the kind that it is, or none.
  template <typename U>
  Row<U> As() const {
    return dynamic_cast<U*>(row_);
  }

  friend bool operator==(Row a, Row b) { return a.row_ == b.row_; }

 private:
  T* row_ = nullptr;
};

template <typename T>
struct std::hash<Row<T>> {
  size_t operator()(Row<T> row) const { return std::hash<T*>()(row.Get()); }
};
