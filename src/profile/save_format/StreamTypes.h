// How the types of record members stand in a stream.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <type_traits>

#include "profile/Grid.h"
#include "profile/save_format/HashTable.h"
#include "profile/save_format/StreamCodes.h"

namespace stream {

// The one table of which C++ type stands for which primitive. Reader and writer both use it, so a
// new entry changes both directions at once; a type without an entry is treated as an object.
template <typename T>
inline constexpr Primitive PrimitiveOf = Primitive::None;
template <>
inline constexpr Primitive PrimitiveOf<bool> = Primitive::Bool;
template <>
inline constexpr Primitive PrimitiveOf<std::uint8_t> = Primitive::Byte;
template <>
inline constexpr Primitive PrimitiveOf<int> = Primitive::Int32;
template <>
inline constexpr Primitive PrimitiveOf<float> = Primitive::Float;
template <>
inline constexpr Primitive PrimitiveOf<DateTime> = Primitive::Date;
template <>
inline constexpr Primitive PrimitiveOf<std::uint64_t> = Primitive::UInt64;

template <typename T>
inline constexpr bool IsPrimitive = PrimitiveOf<T> != Primitive::None;

// Anything but an Array has void as its element. That makes IsArray false, and
// IsPrimitive<ElementOf<T>> can still be asked of every type.
template <typename T>
struct ArrayTraits {
  using Element = void;
};
template <typename T>
struct ArrayTraits<Array<T>> {
  using Element = T;
};
template <typename T>
using ElementOf = typename ArrayTraits<T>::Element;
template <typename T>
inline constexpr bool IsArray = !std::is_void_v<ElementOf<T>>;

// Records that stand in lists only. An absent one there means nothing, while in other arrays the place tells
// what an element belongs to.
template <typename T>
inline constexpr bool IsNeverAbsent = false;
// Chosen only if the record declares IsListed as true. The reader then drops empty places from its
// arrays.
template <typename Record>
  requires(Record::IsListed)
inline constexpr bool IsNeverAbsent<Shared<Record>> = true;

// An array of records is called after them, with brackets.
template <typename T>
struct NamedAfter {
  static std::string Name() { return std::string(T::NameInFiles); }
};
template <>
struct NamedAfter<int> {
  static std::string Name() { return "System.Int32"; }
};
template <>
struct NamedAfter<std::uint8_t> {
  static std::string Name() { return "System.Byte"; }
};
template <>
struct NamedAfter<Grid> {
  static std::string Name() { return "System.Int32[,]"; }
};
// A table of named values is written as a HashTable, so it goes by that name.
template <>
struct NamedAfter<ExtraData> : NamedAfter<HashTable> {};
template <typename T>
struct NamedAfter<Shared<T>> : NamedAfter<T> {};
template <typename T>
struct NamedAfter<Array<T>> {
  // Nests by itself: an array of arrays of int becomes "System.Int32[][]".
  static std::string Name() { return NamedAfter<T>::Name() + "[]"; }
};
template <typename T>
const std::string& ClassName() {
  // Put together on the first call for each type and kept, so the reference that is returned stays
  // valid.
  static const std::string name = NamedAfter<T>::Name();
  return name;
}

// The prefix decides whether a class is written with a library id. Brackets stand at the end, so
// arrays follow their elements.
constexpr bool IsPlatformClass(std::string_view className) { return className.starts_with("System."); }

// Numbers, bools and dates are never none, so 0 and false are written as values, and so is a table
// without entries. A table's value is none only when it holds the array type and that array is
// absent.
template <typename T>
bool IsNone(const T& value) {
  if constexpr (std::is_same_v<T, ExtraData::Value>) {
    const auto* array = std::get_if<Array<Shared<GatedPurchase>>>(&value);
    return array && !*array;
  } else if constexpr (IsPrimitive<T> || std::is_same_v<T, ExtraData>) {
    return false;
  } else {
    return !value;
  }
}

// Two references to one object are told by it.
template <typename T>
const void* IdentityOf(const Shared<T>& record) {
  return record.Get();
}
template <typename T>
const void* IdentityOf(const Array<T>& array) {
  return array.Identity();
}
// A grid is known by its cells, so two grids over the same cells are written as one object.
inline const void* IdentityOf(const Grid& grid) { return grid.Cells().Identity(); }
inline const void* IdentityOf(const ExtraData& data) { return &data.Entries(); }

}  // namespace stream
