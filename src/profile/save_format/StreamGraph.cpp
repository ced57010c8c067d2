/*
 * Parses a whole stream in one pass, cutting pieces off the front of rest_, and throws at the
 * first one that doesn't fit. The constructor calls ReadObject for each top-level record until
 * End; records in place come through ReadValue, which calls ReadObject again. Finished objects go
 * to objects_, while their values wait in unfinished_ until KeepValues moves them to values_ as
 * one block. References stay bare ids, so they may point forward, and one without an object is
 * noticed only when Find is asked for it.
 */
#include "profile/save_format/StreamGraph.h"

#include <fmt/format.h>

#include <cstring>

using stream::Code;
using stream::Primitive;
using stream::Shape;
using stream::Type;

namespace {

// Only records can nest, as ReadValue refuses arrays in place, so counting in ReadRecord bounds
// the recursion. Fifty levels pass and the 51st is refused.
constexpr int DeepestNesting = 50;

template <typename... Arguments>
[[noreturn]] void Refuse(fmt::format_string<Arguments...> text, Arguments&&... arguments) {
  throw SerializerError("unreadable stream: " + fmt::format(text, std::forward<Arguments>(arguments)...));
}

// An enum read from a byte can hold a number that has no name here. Such a number matches no case
// and ends in Refuse, just as None does.
size_t SizeOf(Primitive type) {
  switch (type) {
    case Primitive::Bool:
    case Primitive::Byte:
    case Primitive::SignedByte:
      return 1;
    case Primitive::Int16:
    case Primitive::UInt16:
      return 2;
    case Primitive::Int32:
    case Primitive::UInt32:
    case Primitive::Float:
      return 4;
    case Primitive::Double:
    case Primitive::Int64:
    case Primitive::UInt64:
    case Primitive::TimeSpan:
    case Primitive::Date:
      return 8;
    case Primitive::None:
      break;
  }
  Refuse("primitive type {}", static_cast<int>(type));
}

}  // namespace

StreamGraph::StreamGraph(std::string_view bytes) : rest_(bytes) {
  if (TakeCode() != Code::Header) Refuse("no header");
  rootId_ = Take<int>();
  // The id of the header and the two version numbers, 12 bytes in all, are skipped unchecked.
  TakeBytes(3 * sizeof(int));
  for (Code code = TakeCode(); code != Code::End; code = TakeCode()) ReadObject(code);
  // The root may stand anywhere in the stream, so it can be looked up only after End.
  if (!byId_.contains(rootId_)) Refuse("no root");
}

// The reference stays good while records are built, since objects_ grows only during construction.
StreamObject& StreamGraph::Find(std::int64_t id) {
  const auto found = byId_.find(id);
  if (found == byId_.end()) Refuse("no object {}", id);
  return objects_[found->second];
}

std::string_view StreamGraph::TakeBytes(size_t count) {
  // Has to come before substr, which would quietly return fewer bytes than were asked for.
  if (count > rest_.size()) Refuse("ends too early");
  const std::string_view bytes = rest_.substr(0, count);
  rest_.remove_prefix(count);
  return bytes;
}

template <typename T>
T StreamGraph::Take() {
  T value;
  // Copied because a number can begin at any address in the bytes, aligned for its type or not.
  std::memcpy(&value, TakeBytes(sizeof(T)).data(), sizeof(T));
  return value;
}

std::string_view StreamGraph::TakeText() {
  size_t length = 0;
  // The length comes in groups of seven bits, lowest first, and a set high bit says that another
  // follows. 0xAC 0x02 gives 44 + (2 << 7) = 300. Five groups are the most; a fifth that still
  // announces another is refused.
  for (int shift = 0; shift < 35; shift += 7) {
    const auto group = Take<std::uint8_t>();
    length |= static_cast<size_t>(group & 0x7F) << shift;
    if (group < 0x80) return TakeBytes(length);
  }
  Refuse("length of a text");
}

int StreamGraph::TakeCount() {
  const int count = Take<int>();
  // Only the sign is checked. A count may still exceed what the bytes hold, so callers must not
  // reserve memory by it.
  if (count < 0) Refuse("count {}", count);
  return count;
}

// A library may stand before any record. Nothing here depends on its name.
Code StreamGraph::TakeCode() {
  auto code = Take<Code>();
  for (; code == Code::Library; code = Take<Code>()) {
    libraries_.insert(Take<int>());
    TakeText();
  }
  return code;
}

int StreamGraph::ReadObject(Code code) {
  const int id = Take<int>();
  StreamObject object;
  switch (code) {
    case Code::KnownClass:
    case Code::PlatformClass:
    case Code::GameClass:
      object = ReadRecord(code, id);
      break;
    case Code::Text:
      object.bytes = TakeText();
      break;
    case Code::GeneralArray:
      object = ReadGeneralArray();
      break;
    case Code::ObjectArray:
    case Code::TextArray:
      object = ReadElements(TakeCount());
      break;
    case Code::PrimitiveArray: {
      // Taken in a statement of its own, because the length stands before the type and the order
      // in which arguments are evaluated isn't fixed.
      const int length = TakeCount();
      object = ReadCells(Take<Primitive>(), 1, length);
      break;
    }
    default:
      Refuse("record {}", static_cast<int>(code));
  }
  // The index is that of the push_back below. Objects in place have been added by now, so an inner
  // object comes before the one around it.
  if (!byId_.try_emplace(id, objects_.size()).second) Refuse("two objects {}", id);
  objects_.push_back(std::move(object));
  return id;
}

StreamObject StreamGraph::ReadRecord(Code code, int id) {
  StreamObject record{.kind = StreamObject::Kind::Record};
  if (code == Code::KnownClass) {
    const auto example = layoutIds_.find(Take<int>());
    if (example == layoutIds_.end()) Refuse("a record laid out as none");
    record.layout = example->second;
  } else {
    record.layout = ReadLayout(code);
    // Entered before the members are read, so a record inside this one can already name it as its
    // example.
    layoutIds_.try_emplace(id, record.layout);
  }
  if (++depth_ > DeepestNesting) Refuse("records inside records without end");
  const size_t count = LayoutOf(record).members.size();
  for (size_t i = 0; i < count; ++i) {
    // Copies the member and looks the layout up anew each time: reading a value can add to
    // layouts_, which would leave a reference dangling.
    const auto [name, type, primitive] = LayoutOf(record).members[i];
    unfinished_.push_back(type == Type::Primitive ? ReadPrimitive(primitive) : ReadValue(TakeCode()));
  }
  --depth_;
  KeepValues(record, count);
  return record;
}

size_t StreamGraph::ReadLayout(Code code) {
  StreamLayout layout{.className = TakeText()};
  const int count = TakeCount();
  for (int i = 0; i < count; ++i) layout.members.push_back({.name = TakeText()});
  // All names come first, then all type codes, then the details of those types that have any. One
  // loop over whole members would misread the stream.
  for (auto& member : layout.members) member.type = Take<Type>();
  for (auto& member : layout.members) member.primitive = ReadTypeDetails(member.type);
  if (code == Code::GameClass) CheckLibrary();
  layouts_.push_back(std::move(layout));
  return layouts_.size() - 1;
}

// Takes exactly the details that belong to a type code, as one byte too few or too many would
// shift all that follows. Class names are dropped here; the reader compares the class of the
// object itself.
Primitive StreamGraph::ReadTypeDetails(Type type) {
  switch (type) {
    case Type::Primitive:
    case Type::PrimitiveArray:
      return Take<Primitive>();
    case Type::PlatformClass:
      TakeText();
      break;
    case Type::GameClass:
      TakeText();
      CheckLibrary();
      break;
    case Type::Text:
    case Type::Object:
    case Type::ObjectArray:
    case Type::TextArray:
      break;
    default:
      Refuse("type {}", static_cast<int>(type));
  }
  return Primitive::None;
}

void StreamGraph::CheckLibrary() {
  // A library counts only once TakeCode has met its record, so it must stand before the first
  // class that names it.
  if (const int id = Take<int>(); !libraries_.contains(id)) Refuse("no library {}", id);
}

StreamValue StreamGraph::ReadPrimitive(Primitive type) {
  using Kind = StreamValue::Kind;
  StreamValue value;
  // Kept beside the kind because Int16, Int32 and Int64 all become Whole, and some members accept
  // nothing but Int32.
  value.type = type;
  const auto whole = [&](std::int64_t number) {
    value.kind = Kind::Whole;
    value.whole = number;
  };
  const auto real = [&](double number) {
    value.kind = Kind::Real;
    value.real = number;
  };
  const auto bits = [&](Kind kind) {
    value.kind = kind;
    value.bits = Take<std::uint64_t>();
  };
  switch (type) {
    case Primitive::Bool:
      value.kind = Kind::Bool;
      value.whole = Take<std::uint8_t>() != 0;
      break;
    case Primitive::Byte:
      whole(Take<std::uint8_t>());
      break;
    case Primitive::SignedByte:
      whole(Take<std::int8_t>());
      break;
    case Primitive::Int16:
      whole(Take<std::int16_t>());
      break;
    case Primitive::UInt16:
      whole(Take<std::uint16_t>());
      break;
    case Primitive::Int32:
      whole(Take<std::int32_t>());
      break;
    case Primitive::UInt32:
      whole(Take<std::uint32_t>());
      break;
    case Primitive::Int64:
    case Primitive::TimeSpan:
      whole(Take<std::int64_t>());
      break;
    case Primitive::Float:
      real(Take<float>());
      break;
    case Primitive::Double:
      real(Take<double>());
      break;
    case Primitive::Date:
      bits(Kind::Date);
      break;
    case Primitive::UInt64:
      // Values above 9,223,372,036,854,775,807 don't fit into whole, hence the bits and a kind of
      // their own.
      bits(Kind::Unsigned);
      break;
    default:
      Refuse("primitive type {}", static_cast<int>(type));
  }
  return value;
}

// What may stand anywhere: nothing, a primitive that tells its type, a reference, or an object in place.
StreamValue StreamGraph::ReadValue(Code code) {
  StreamValue value;
  if (code == Code::Null) return value;
  if (code == Code::TypedPrimitive) return ReadPrimitive(Take<Primitive>());
  if (code != Code::Reference && code > Code::Text) Refuse("value {}", static_cast<int>(code));
  value.kind = StreamValue::Kind::Object;
  // An object in place is stored like any other and leaves only its id here, so readers can't tell
  // it from a reference.
  value.whole = code == Code::Reference ? Take<int>() : ReadObject(code);
  return value;
}

StreamObject StreamGraph::ReadGeneralArray() {
  const auto shape = Take<Shape>();
  const int rank = TakeCount();
  const bool isRectangular = shape == Shape::Rectangular || shape == Shape::RectangularFrom;
  if (shape > Shape::RectangularFrom || rank != (isRectangular ? 2 : 1))
    Refuse("an array of {} dimensions", rank);
  const int rows = isRectangular ? TakeCount() : 1;
  const int columns = TakeCount();
  // Skips where the indices begin, one number for each dimension. Rows and columns are counted
  // from zero whatever stood there.
  if (shape >= Shape::SingleFrom) TakeBytes(static_cast<size_t>(rank) * sizeof(int));
  const auto type = Take<Type>();
  const Primitive primitive = ReadTypeDetails(type);
  if (type == Type::Primitive) return ReadCells(primitive, rows, columns);
  if (isRectangular) Refuse("rows and columns of objects");
  return ReadElements(columns);
}

StreamObject StreamGraph::ReadCells(Primitive type, int rows, int columns) {
  const std::uint64_t count = static_cast<std::uint64_t>(rows) * static_cast<std::uint64_t>(columns);
  // A cell takes at least one byte, so this bounds the count before it is multiplied by the cell
  // size, and that product can't overflow.
  if (count > rest_.size()) Refuse("{} cells", count);
  return {.kind = StreamObject::Kind::Cells,
          .bytes = TakeBytes(count * SizeOf(type)),
          .cellType = type,
          .rows = columns > 0 ? rows : 0,  // any number of empty rows would take no bytes
          .columns = columns};
}

StreamObject StreamGraph::ReadElements(int length) {
  StreamObject array{.kind = StreamObject::Kind::Elements, .columns = length};
  // The length reserves nothing: each element costs a byte or draws on nullsLeft_, which the whole
  // stream shares. With length 5, a text, a run of three nulls and a reference take left from 5 to
  // 4, 1 and 0.
  for (int left = length; left > 0;) {
    const Code code = TakeCode();
    if (code != Code::FewNulls && code != Code::ManyNulls) {
      unfinished_.push_back(ReadValue(code));
      --left;
      continue;
    }
    const int nulls = code == Code::FewNulls ? Take<std::uint8_t>() : TakeCount();
    if (nulls > left || nulls > nullsLeft_) Refuse("{} absent elements", nulls);
    nullsLeft_ -= nulls;
    unfinished_.resize(unfinished_.size() + static_cast<size_t>(nulls));
    left -= nulls;
  }
  KeepValues(array, static_cast<size_t>(length));
  return array;
}

void StreamGraph::KeepValues(StreamObject& object, size_t count) {
  // The last values are this object's own, since inner objects have already moved theirs out. If
  // the second of three members is a record with two values, those two go to values_ first, and
  // the outer three follow from index 2.
  const auto first = unfinished_.end() - static_cast<std::ptrdiff_t>(count);
  object.firstValue = values_.size();
  object.valueCount = count;
  values_.insert(values_.end(), first, unfinished_.end());
  unfinished_.erase(first, unfinished_.end());
}
