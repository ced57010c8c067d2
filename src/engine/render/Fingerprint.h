// A number that stands for all that was added to it, in that order: what differs in anything has another one.
#pragma once

#include <algorithm>
#include <cstdint>
#include <cstring>
#include <type_traits>

class Fingerprint {
 public:
  // Numbers, and what consists of them without gaps.
  template <typename... Parts>
  void Add(const Parts&... parts) {
    (AddOne(parts), ...);
  }
  std::uint64_t Value() const { return value_; }

 private:
  template <typename T>
  void AddOne(const T& part) {
    static_assert(std::is_trivially_destructible_v<T>);
    const auto* bytes = reinterpret_cast<const char*>(&part);
    for (size_t at = 0; at < sizeof(T); at += sizeof(std::uint64_t)) {
      std::uint64_t word = 0;
      std::memcpy(&word, bytes + at, std::min(sizeof(T) - at, sizeof word));
      value_ = (value_ ^ word) * 0x9E3779B97F4A7C15;
      value_ ^= value_ >> 32;
    }
  }

  std::uint64_t value_ = 1;
};
