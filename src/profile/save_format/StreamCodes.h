// The codes of the MS-NRBF stream format, a published format for graphs of objects. The save files hold one
// stream each. All numbers are little-endian, as on every machine that the game runs on.
#pragma once

#include <bit>
#include <cstdint>
#include <stdexcept>

#include "engine/time/DateTime.h"

// Bytes that are no stream, or a stream that lacks what a record needs.
struct SerializerError : std::runtime_error {
  using std::runtime_error::runtime_error;
};

namespace stream {

static_assert(std::endian::native == std::endian::little);

// The first byte of every record.
enum class Code : std::uint8_t {
  Header = 0x00,
  KnownClass = 0x01,  // laid out as an earlier object
  PlatformClass = 0x04,
  GameClass = 0x05,
  Text = 0x06,
  GeneralArray = 0x07,
  TypedPrimitive = 0x08,
  Reference = 0x09,
  Null = 0x0A,
  End = 0x0B,
  Library = 0x0C,
  FewNulls = 0x0D,
  ManyNulls = 0x0E,
  PrimitiveArray = 0x0F,
  ObjectArray = 0x10,
  TextArray = 0x11,
};

// What a member or the elements of an array are declared as.
enum class Type : std::uint8_t {
  Primitive,
  Text,
  Object,
  PlatformClass,
  GameClass,
  ObjectArray,
  TextArray,
  PrimitiveArray
};

enum class Primitive : std::uint8_t {
  None = 0x00,
  Bool = 0x01,
  Byte = 0x02,
  Double = 0x06,
  Int16 = 0x07,
  Int32 = 0x08,
  Int64 = 0x09,
  SignedByte = 0x0A,
  Float = 0x0B,
  TimeSpan = 0x0C,
  Date = 0x0D,
  UInt16 = 0x0E,
  UInt32 = 0x0F,
  UInt64 = 0x10,
};

// How a general array is shaped; three more shapes also tell where the indices of each dimension begin.
enum class Shape : std::uint8_t { Single, Jagged, Rectangular, SingleFrom, JaggedFrom, RectangularFrom };

// A date is stored as its ticks, with its kind in the two highest bits.
inline constexpr int DateKindShift = 62;

constexpr std::uint64_t Packed(DateTime date) {
  return static_cast<std::uint64_t>(date.ticks) | static_cast<std::uint64_t>(date.kind) << DateKindShift;
}
constexpr DateTime Unpacked(std::uint64_t bits) {
  return {static_cast<std::int64_t>(bits & ((1ULL << DateKindShift) - 1)),
          static_cast<DateTime::Kind>(bits >> DateKindShift)};
}

}  // namespace stream
