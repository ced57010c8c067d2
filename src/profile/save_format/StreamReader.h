// Builds records from a stream. Classes are told by name and members too, whatever their order; what a record
// doesn't ask for is ignored, and what it asks for must be there. Only the kinds of record that the caller
// asks for are ever built.
#pragma once

#include <fmt/format.h>

#include <cstring>
#include <limits>
#include <optional>
#include <string>
#include <utility>

#include "profile/save_format/StreamGraph.h"
#include "profile/save_format/StreamTypes.h"

// Works in two steps: StreamGraph parses all the bytes, then records are built from the root down,
// as far as they ask. Built looks after sharing and calls the Build for the wanted type; a
// record's Build hands a MemberReader to the record, whose requests go through Take, and from
// there back to Built for objects.
class StreamReader {
 public:
  // None when the root is a record of another kind. Raises SerializerError when the bytes can't be read.
  template <typename Root>
  static Root Read(std::string_view bytes) {
    StreamGraph graph(bytes);
    StreamObject& root = graph.Root();
    const bool isRecord = root.kind == StreamObject::Kind::Record;
    // True for both mismatches: a record where an array is wanted, and an array or a text where a
    // record is wanted.
    if (isRecord == stream::IsArray<Root>) return Root();
    if constexpr (!stream::IsArray<Root>) {
      if (graph.LayoutOf(root).className != stream::ClassName<Root>()) return Root();
    }
    return StreamReader(graph).Built<Root>(root);
  }

 private:
  using Text = std::optional<std::string>;
  using Kind = StreamObject::Kind;

  static constexpr size_t MostText = 50'000'000;  // bytes, however often a stream refers to the same text

  explicit StreamReader(StreamGraph& graph) : graph_(graph) {}

  // What a record takes its members from.
  class MemberReader {
   public:
    // Names and values run in parallel: the value of layout_.members[i] is values_[i].
    MemberReader(StreamReader& reader, const StreamObject& record)
        : reader_(reader), layout_(reader.graph_.LayoutOf(record)), values_(reader.graph_.ValuesOf(record)) {}

    // Lets a Members() that serves both directions ask which one it is in; StreamWriter answers
    // false.
    static constexpr bool IsReading() { return true; }

    template <typename T>
    void operator()(std::string_view name, T& member) {
      // A null gives an empty text, record or array, but a plain number, bool or date refuses it.
      reader_.Take(Find(name), member);
    }
    // One that is always there: an absent value leaves what a new record has.
    template <typename T>
    void Typed(std::string_view name, T& member) {
      // The member itself must still be there. Only its value may be null.
      const StreamValue& value = Find(name);
      if (value.kind != StreamValue::Kind::Null) reader_.Take(value, member);
    }
    void Exact(std::string_view name, int& member) {
      const StreamValue& value = Find(name);
      // Tells by the stored type, not the size: a 5 stored as Int64 is refused here, though a
      // plain int member takes it.
      if (value.type != stream::Primitive::Int32) Refuse("{} is no 32-bit integer", name);
      reader_.Take(value, member);
    }
    template <typename T>
    void Optional(std::string_view name, T& member) {
      // Covers a missing member, a value of another type and a failure deep inside the object it
      // refers to. Other exceptions pass through.
      try {
        (*this)(name, member);
      } catch (const SerializerError&) {
        member = T();
      }
    }

   private:
    // Members mostly come in the order in which they are asked for.
    const StreamValue& Find(std::string_view name) {
      const size_t count = layout_.members.size();
      // Starts where the last search ended and goes round once. For members A, B, C asked for as
      // A, C, B, the second search passes B and finds C, and the third wraps to 0, passes A and
      // finds B.
      for (size_t i = 0; i < count; ++i, ++next_) {
        if (next_ >= count) next_ = 0;
        if (layout_.members[next_].name == name) return values_[next_++];
      }
      Refuse("{} has no member \"{}\"", layout_.className, name);
    }

    StreamReader& reader_;
    const StreamLayout& layout_;
    const StreamValue* values_;
    size_t next_ = 0;
  };

  template <typename... Arguments>
  [[noreturn]] static void Refuse(fmt::format_string<Arguments...> text, Arguments&&... arguments) {
    throw SerializerError(fmt::format(text, std::forward<Arguments>(arguments)...));
  }

  void Take(const StreamValue& value, bool& to) { to = Expect(value, StreamValue::Kind::Bool).whole != 0; }
  void Take(const StreamValue& value, int& to) {
    if (value.kind == StreamValue::Kind::Unsigned) return Narrow(value.bits, to);
    Narrow(Expect(value, StreamValue::Kind::Whole).whole, to);
  }
  static void Narrow(auto whole, int& to) {
    // Stored integers of any width are welcome as long as the number fits: 3,000,000,000 from a
    // UInt32 is refused, since an int ends at 2,147,483,647.
    if (!std::in_range<int>(whole)) Refuse("{} is too large", whole);
    to = static_cast<int>(whole);
  }
  void Take(const StreamValue& value, std::uint64_t& to) {
    // Without this, -1 would turn into 18,446,744,073,709,551,615.
    if (value.kind == StreamValue::Kind::Whole && value.whole < 0) Refuse("{} has no sign", value.whole);
    to = value.kind == StreamValue::Kind::Whole ? static_cast<std::uint64_t>(value.whole)
                                                : Expect(value, StreamValue::Kind::Unsigned).bits;
  }
  void Take(const StreamValue& value, float& to) {
    to = static_cast<float>(Expect(value, StreamValue::Kind::Real).real);
  }
  void Take(const StreamValue& value, DateTime& to) {
    to = stream::Unpacked(Expect(value, StreamValue::Kind::Date).bits);
    if (to.ticks > DateTime::LastTick) Refuse("a date after the last one");
  }
  void Take(const StreamValue& value, std::optional<int>& to) {
    // Clears first, so that a null doesn't leave an earlier number in place.
    to.reset();
    if (value.kind == StreamValue::Kind::Null) return;
    if (value.type != stream::Primitive::Int32) Refuse("neither a 32-bit integer nor none");
    Take(value, to.emplace());
  }
  // Serves the types without an overload of their own, those that stand in the stream as objects:
  // texts, records, arrays, grids and tables.
  template <typename T>
  void Take(const StreamValue& value, T& to) {
    to = value.kind == StreamValue::Kind::Null
             ? T()
             : Built<T>(graph_.Find(Expect(value, StreamValue::Kind::Object).whole));
  }
  // Guards the union in StreamValue: only after the kind has matched may the field that belongs to
  // it be read.
  static const StreamValue& Expect(const StreamValue& value, StreamValue::Kind kind) {
    if (value.kind != kind) Refuse("a value of another type");
    return value;
  }

  // Each object is built once, so what was shared is shared again, and few bytes can't ask for much memory.
  template <typename T>
  T Built(StreamObject& object) {
    if (const T* known = std::any_cast<T>(&object.built)) return *known;
    // The finished result is kept under its exact type, so an object that was built as one type
    // can't be handed out as another.
    if (object.built.has_value()) Refuse("an object of two kinds, the second being {}", TypeName<T>());
    T result;
    Build(object, result);
    // Texts aren't kept, so each request copies the text again and counts again towards MostText.
    if constexpr (!std::is_same_v<T, Text>) object.built = result;
    return result;
  }

  void Build(const StreamObject& object, Text& text) {
    if (object.kind != Kind::Text) Refuse("an object in place of a text");
    textTaken_ += object.bytes.size();
    // A text of 10,000,000 bytes can be taken five times; the sixth time makes 60,000,000 and is
    // refused.
    if (textTaken_ > MostText) Refuse("too much text");
    text = object.bytes;
  }

  template <typename Record>
  void Build(const StreamObject& object, Shared<Record>& record) {
    // The kind must be tested first, because layout is 0 for anything but a record and would point
    // to some unrelated class.
    if (object.kind != Kind::Record || graph_.LayoutOf(object).className != Record::NameInFiles)
      Refuse("no {}", Record::NameInFiles);
    record = Shared<Record>::Make();
    MemberReader members(*this, object);
    // A record with a Read of its own is read by that; the others share Members() with the writer.
    if constexpr (requires { record->Read(members); }) {
      record->Read(members);
    } else {
      record->Members(members);
    }
  }

  template <typename Element>
  void Build(const StreamObject& object, Array<Element>& array) {
    if constexpr (stream::IsPrimitive<Element>) {
      array = CellsOf<Element>(object);
    } else {
      if (object.kind != Kind::Elements) Refuse("no array of objects");
      // Sized by the values that were really read, so a false length in the stream can't ask for
      // memory.
      std::vector<Element> elements(object.valueCount);
      for (size_t i = 0; i < elements.size(); ++i) Take(graph_.ValuesOf(object)[i], elements[i]);
      // For listed records, a, none, b becomes a, b. Elsewhere the gap stays and b keeps index 2.
      if constexpr (stream::IsNeverAbsent<Element>) std::erase(elements, nullptr);
      array = Array<Element>(std::move(elements));
    }
  }

  void Build(const StreamObject& object, Grid& grid) {
    // An array of one dimension is accepted too and gives a grid of one row.
    grid = Grid(object.rows, object.columns, CellsOf<int>(object));
  }

  template <typename Cell>
  static Array<Cell> CellsOf(const StreamObject& object) {
    // The cell type must match exactly, as the bytes are copied unconverted and floats would
    // otherwise turn up as meaningless integers.
    if (object.kind != Kind::Cells || object.cellType != stream::PrimitiveOf<Cell>)
      Refuse("no array of {}", TypeName<Cell>());
    std::vector<Cell> cells(object.bytes.size() / sizeof(Cell));
    // Skipped when empty, since memcpy wants valid pointers even for zero bytes.
    if (!cells.empty()) std::memcpy(cells.data(), object.bytes.data(), object.bytes.size());
    return Array<Cell>(std::move(cells));
  }

  void Build(const StreamObject& object, ExtraData& data) {
    // The table stands in the stream as two arrays in which Keys[i] belongs to Values[i], so their
    // lengths must agree before the loop.
    Shared<HashTable> table;
    Build(object, table);
    if (table->Keys.Length() != table->Values.Length()) Refuse("a table with more keys than values, or less");
    for (int i = 0; i < table->Keys.Length(); ++i) {
      const auto* key = std::get_if<std::string>(&table->Keys[i]);
      if (!key) Refuse("a key that is no text");
      if (!stream::IsNone(table->Values[i])) data.Set(*key, table->Values[i]);
    }
  }

  // A value of a table. One of a kind that the game never keeps reads as none.
  void Take(const StreamValue& value, ExtraData::Value& to) {
    // An empty array of this type is what IsNone recognises as none. It is set first, so every
    // path below that assigns nothing leaves none.
    to = Array<Shared<GatedPurchase>>();
    switch (value.kind) {
      case StreamValue::Kind::Bool:
        return Take(value, to.emplace<bool>());
      case StreamValue::Kind::Whole:
        // Goes through the int overload, so a number beyond its range raises an error and doesn't
        // read as none.
        return Take(value, to.emplace<int>());
      case StreamValue::Kind::Date:
        return Take(value, to.emplace<DateTime>());
      case StreamValue::Kind::Object:
        break;
      default:
        return;
    }
    StreamObject& object = graph_.Find(value.whole);
    if (object.kind == Kind::Text) to = *Built<Text>(object);
    // An array of anything but GatedPurchase raises an error here, while records and arrays of
    // primitives stay none.
    if (object.kind == Kind::Elements) to = Built<Array<Shared<GatedPurchase>>>(object);
  }

  StreamGraph& graph_;
  size_t textTaken_ = 0;
};
