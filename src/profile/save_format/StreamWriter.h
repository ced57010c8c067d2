// Writes a record with all that it refers to as one stream. Records name their members in Members(), which
// serves reading too: a plain member is declared as what it holds at the moment, a typed one as what it can
// hold.
#pragma once

#include <cstring>
#include <deque>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <unordered_map>

#include "profile/Grid.h"
#include "profile/save_format/HashTable.h"
#include "profile/save_format/StreamCodes.h"
#include "profile/save_format/StreamTypes.h"

// Writes objects one after another from a queue, not inside each other. WriteAll queues the root;
// writing an object gives ids to those it refers to and queues the new ones, until none are left.
// Depth therefore costs no stack here, and only texts stand in place.
class StreamWriter {
 public:
  // The root is a record, an array or a table of named values.
  template <typename Root>
  static std::string Write(const Root& root) {
    StreamWriter stream;
    stream.WriteAll(root);
    return std::move(stream.out_);
  }

  // What a record gives its members to. They hold references to other objects, which follow later.
  static constexpr bool IsReading() { return false; }

  template <typename T>
  void operator()(std::string_view name, const T& value) {
    // An absent value is declared as Object with a null, so the declared types of a class can
    // differ from one object to the next.
    if (stream::IsNone(value)) return Null(name, "");
    Typed(name, value);
  }
  template <typename T>
  void Typed(std::string_view name, const T& value) {
    AddMember(name);
    // Names, type codes, type details and values grow in separate buffers, since the stream wants
    // each group together and the number of members before them.
    PutType<T>(types_, typeDetails_);
    PutValue(values_, value);
  }
  template <typename T>
  void Exact(std::string_view name, const T& value) {
    // Makes no difference in writing. The name matters to the reader, which insists on a 32-bit
    // integer.
    Typed(name, value);
  }
  template <typename T>
  void Optional(std::string_view name, const T& value) {
    Typed(name, value);
  }
  // Without a class it may be anything.
  void Null(std::string_view name, std::string_view platformClass) {
    AddMember(name);
    Put(types_, platformClass.empty() ? Type::Object : Type::PlatformClass);
    if (!platformClass.empty()) PutText(typeDetails_, platformClass);
    Put(values_, Code::Null);
  }

 private:
  using Code = stream::Code;
  using Type = stream::Type;
  using Text = std::optional<std::string>;

  // The fold writes the values from left to right, each in its own size, so a count must be passed
  // as an int to take four bytes.
  template <typename... Values>
  static void Put(std::string& out, const Values&... values) {
    (PutBytes(out, values), ...);
  }
  template <typename T>
  static void PutBytes(std::string& out, const T& value) {
    static_assert(std::is_trivially_copyable_v<T>);
    char bytes[sizeof(T)];
    std::memcpy(bytes, &value, sizeof(T));
    out.append(bytes, sizeof(T));
  }
  // A date goes out as eight packed bytes. This overload is preferred to the template, which would
  // copy the struct as it lies in memory.
  static void PutBytes(std::string& out, DateTime date) { PutBytes(out, stream::Packed(date)); }
  static void PutText(std::string& out, std::string_view text) {
    auto length = text.size();
    // Seven bits at a time, lowest first, with the high bit set on all but the last byte: 200
    // gives 0xC8, then 0x01. StreamGraph::TakeText undoes this.
    for (; length > 0x7F; length >>= 7) out += static_cast<char>(length | 0x80);
    out += static_cast<char>(length);
    out += text;
  }

  void AddMember(std::string_view name) {
    ++memberCount_;
    PutText(names_, name);
  }

  // Codes of types stand together, before the details of all.
  template <typename T>
  void PutType(std::string& codes, std::string& details) {
    if constexpr (stream::IsPrimitive<T>) {
      Put(codes, Type::Primitive);
      Put(details, stream::PrimitiveOf<T>);
    } else if constexpr (std::is_same_v<T, std::optional<int>>) {
      // Declared as a plain Int32, so the number must be there: no code precedes it that could say
      // null. operator() sends none through Null; a direct call of Typed needs a value.
      PutType<int>(codes, details);
    } else if constexpr (std::is_same_v<T, Text>) {
      Put(codes, Type::Text);
    } else if constexpr (std::is_same_v<T, Array<Text>>) {
      Put(codes, Type::TextArray);
    } else if constexpr (std::is_same_v<T, Array<ExtraData::Value>>) {
      Put(codes, Type::ObjectArray);
    } else if constexpr (stream::IsPrimitive<stream::ElementOf<T>>) {
      Put(codes, Type::PrimitiveArray);
      Put(details, stream::PrimitiveOf<stream::ElementOf<T>>);
    } else {
      const std::string& name = stream::ClassName<T>();
      const bool isPlatformClass = stream::IsPlatformClass(name);
      Put(codes, isPlatformClass ? Type::PlatformClass : Type::GameClass);
      PutText(details, name);
      // The library must have its id by now, which is why WriteObject calls WriteLibraryOnce
      // before it collects any types.
      if (!isPlatformClass) Put(details, library_);
    }
  }

  template <typename T>
  void PutValue(std::string& out, const T& value) {
    if constexpr (stream::IsPrimitive<T>) {
      // Bare bytes without a code, because the declared type already tells how to read them.
      Put(out, value);
    } else if (stream::IsNone(value)) {
      Put(out, Code::Null);
    } else if constexpr (std::is_same_v<T, std::optional<int>>) {
      Put(out, *value);
    } else if constexpr (std::is_same_v<T, Text>) {
      PutSharedText(out, *value);
    } else if constexpr (std::is_same_v<T, ExtraData::Value>) {
      std::visit([&](const auto& held) { PutTyped(out, held); }, value);
    } else {
      Put(out, Code::Reference, IdOf(value));
    }
  }
  // A value that stands where anything may stand.
  template <typename T>
  void PutTyped(std::string& out, const T& value) {
    if constexpr (stream::IsPrimitive<T>) {
      // Nothing declares the type here, so it goes along: the int 7 becomes 08 08 07 00 00 00,
      // which is the code, the type and four bytes of number.
      Put(out, Code::TypedPrimitive, stream::PrimitiveOf<T>);
    }
    PutValue(out, value);
  }
  void PutTyped(std::string& out, const std::string& text) { PutSharedText(out, text); }

  void PutSharedText(std::string& out, const std::string& text) {
    // Texts are shared by content, not by identity. The first stands in place under a new id, and
    // equal ones later refer back to it.
    const auto [known, isNew] = texts_.try_emplace(text, nextId_);
    Put(out, isNew ? Code::Text : Code::Reference, known->second);
    if (!isNew) return;
    PutText(out, text);
    ++nextId_;
  }

  // An object gets its id when it is first referred to, and is written when its turn comes.
  template <typename T>
  int IdOf(const T& object) {
    const auto [known, isNew] = ids_.try_emplace(stream::IdentityOf(object), nextId_);
    const int id = known->second;
    if (isNew) {
      ++nextId_;
      // The function holds a copy of the object, which keeps it alive until the stream is done.
      // Its id is already fixed, so objects that refer to each other in a circle are still written
      // once each.
      waiting_.push_back([this, id, object] { WriteObject(id, object); });
    }
    return id;
  }

  template <typename Root>
  void WriteAll(const Root& root) {
    constexpr int version[] = {1, 0}, noHeaderId = -1;
    // The root is the first to ask for an id and gets 1.
    Put(out_, Code::Header, IdOf(root), noHeaderId, version);
    // Each call can append to the queue, so the size is asked anew every time. A deque leaves its
    // elements in place when it grows; a vector would move the function that is running.
    for (size_t next = 0; next < waiting_.size(); ++next) waiting_[next]();
    Put(out_, Code::End);
  }

  // Comes before the first object that names a class of the game.
  void WriteLibraryOnce() {
    if (library_) return;
    library_ = nextId_++;
    Put(out_, Code::Library, library_);
    PutText(out_, LibraryName);
  }

  template <typename Record>
  void WriteObject(int id, const Shared<Record>& record) {
    constexpr std::string_view name = Record::NameInFiles;
    constexpr bool isPlatformClass = stream::IsPlatformClass(name);
    // Must come before the members: it writes straight to out_, and their type details contain the
    // library id.
    if (!isPlatformClass) WriteLibraryOnce();

    // One set of buffers is enough, because Members() only queues the objects it refers to and
    // never starts writing another record.
    for (std::string* part : {&names_, &types_, &typeDetails_, &values_}) part->clear();
    memberCount_ = 0;
    record->Members(*this);

    types_ += typeDetails_;
    Layout& first = layouts_[name];
    // An object declared like the first of its class needs only that one's id. If the first had a
    // null declared as Object and this one has a text, the types differ and the class is written
    // in full again. Names aren't compared, so Members() must name the same members in the same
    // order for every object of a class.
    if (first.id && first.types == types_) {
      Put(out_, Code::KnownClass, id, first.id);
    } else {
      Put(out_, isPlatformClass ? Code::PlatformClass : Code::GameClass, id);
      PutText(out_, name);
      Put(out_, memberCount_);
      out_ += names_;
      out_ += types_;
      if (!isPlatformClass) Put(out_, library_);
      if (!first.id) first = {id, types_};
    }
    out_ += values_;
  }

  template <typename Element>
  void WriteObject(int id, const Array<Element>& array) {
    if constexpr (stream::IsPrimitive<Element>) {
      // StreamGraph takes the length before the cell type, so the order matters.
      Put(out_, Code::PrimitiveArray, id, array.Length(), stream::PrimitiveOf<Element>);
      return PutCells(array);
    } else if constexpr (std::is_same_v<Element, Text> || std::is_same_v<Element, ExtraData::Value>) {
      Put(out_, std::is_same_v<Element, Text> ? Code::TextArray : Code::ObjectArray, id, array.Length());
    } else {
      if (!stream::IsPlatformClass(stream::ClassName<Element>())) WriteLibraryOnce();
      // The 1 is the number of dimensions. An array of arrays has one as well and is told by its
      // shape.
      Put(out_, Code::GeneralArray, id,
          stream::IsArray<Element> ? stream::Shape::Jagged : stream::Shape::Single, 1, array.Length());
      // With a single type, code and details may go to the same place, one right after the other.
      PutType<Element>(out_, out_);
    }
    PutElements(array);
  }

  void WriteObject(int id, const Grid& grid) {
    // Two dimensions, then both sizes. A grid of 2 rows and 3 columns is followed by the type and
    // 24 bytes of cells.
    Put(out_, Code::GeneralArray, id, stream::Shape::Rectangular, 2, grid.Rows(), grid.Columns());
    PutType<int>(out_, out_);
    PutCells(grid.Cells());
  }

  void WriteObject(int id, const ExtraData& data) {
    HashTable table{Array<ExtraData::Value>::Empty(), Array<ExtraData::Value>::Empty()};
    for (const auto& [key, value] : data.Entries()) {
      table.Keys.Append(key);
      table.Values.Append(value);
    }
    // The table exists only for this call but is written under the id of the data. Its two arrays
    // are queued and live on there.
    WriteObject(id, Shared<HashTable>::Make(std::move(table)));
  }

  template <typename Cell>
  void PutCells(const Array<Cell>& cells) {
    // An empty array has no first cell whose address could be taken.
    if (!cells.Length()) return;
    out_.append(reinterpret_cast<const char*>(&cells[0]), sizeof(Cell) * static_cast<size_t>(cells.Length()));
  }

  template <typename Element>
  void PutElements(const Array<Element>& array) {
    // Absent elements are counted and written as one run before the next present one: none, none,
    // none, a, none becomes a run of three, a, and a single null.
    int nulls = 0;
    for (const Element& element : array) {
      if (stream::IsNone(element)) {
        ++nulls;
        continue;
      }
      PutNulls(std::exchange(nulls, 0));
      PutValue(out_, element);
    }
    // A run at the end has no element after it that would write it.
    PutNulls(nulls);
  }
  void PutNulls(int count) {
    if (count == 0) return;
    if (count == 1) return Put(out_, Code::Null);
    // The short form keeps its count in one byte and so ends at 255; from 256 on, the count takes
    // four.
    Put(out_, count < 256 ? Code::FewNulls : Code::ManyNulls);
    if (count < 256) return Put(out_, static_cast<std::uint8_t>(count));
    Put(out_, count);
  }

  static constexpr std::string_view LibraryName = "Brassmoor";

  // What a class looked like when its first object was written.
  struct Layout {
    // Zero means that no object of the class has been written, which works because ids begin at 1.
    int id = 0;
    std::string types;
  };

  std::string out_;
  // Objects, texts and the library draw from this one counter, since a reference tells them apart
  // by nothing but the id.
  int nextId_ = 1;
  int library_ = 0;
  std::deque<std::function<void()>> waiting_;  // keeps every object, so no address comes twice
  std::unordered_map<const void*, int> ids_;
  std::unordered_map<std::string, int> texts_;
  std::unordered_map<std::string_view, Layout> layouts_;

  // Of the record being written.
  std::string names_, types_, typeDetails_, values_;
  int memberCount_ = 0;
};
