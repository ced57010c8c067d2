// Errors that tell a caller's mistake apart from a failure of the world outside. The callback of the engine
// in which one ends logs it, and the game goes on.
#pragma once

#include <fmt/format.h>

#include <stdexcept>
#include <string_view>

// A none was used: a reference to something gone, an absent row or an absent array.
struct MissingObject : std::runtime_error {
  explicit MissingObject(std::string_view type)
      : std::runtime_error(fmt::format("used a none of type {}", type)) {}
};

struct IndexOutOfRange : std::out_of_range {
  IndexOutOfRange(long long index, long long length)
      : std::out_of_range(fmt::format("index {} is outside an array of length {}", index, length)) {}
};
