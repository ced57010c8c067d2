// Whole numbers in rows and columns, shared by reference and possibly none, like an Array.
#pragma once

#include "engine/object/Array.h"

class Grid {
 public:
  Grid() = default;
  Grid(int rows, int columns, Array<int> cells) : rows_(rows), columns_(columns), cells_(std::move(cells)) {}
  static Grid OfZeros(int rows, int columns) {
    return Grid(rows, columns, Array<int>::OfLength(rows * columns));
  }

  explicit operator bool() const { return static_cast<bool>(cells_); }
  int Rows() const { return rows_; }
  int Columns() const { return columns_; }
  const Array<int>& Cells() const { return cells_; }  // row by row

  int& At(int row, int column) const {
    if (row < 0 || row >= rows_) throw IndexOutOfRange(row, rows_);
    if (column < 0 || column >= columns_) throw IndexOutOfRange(column, columns_);
    return cells_[row * columns_ + column];
  }

 private:
  int rows_ = 0, columns_ = 0;
  Array<int> cells_;
};
