// Everything that a stream holds, before anybody knows what it is good for: texts, records and arrays by id.
// Streams come from outside too, so nothing in them is believed before it is checked.
#pragma once

#include <any>
#include <cstdint>
#include <string_view>
#include <unordered_map>
#include <unordered_set>
#include <vector>

#include "profile/save_format/StreamCodes.h"

// A member of a record or an element of an array.
struct StreamValue {
  enum class Kind : std::uint8_t { Null, Bool, Whole, Unsigned, Real, Date, Object };

  Kind kind = Kind::Null;
  stream::Primitive type = stream::Primitive::None;  // as which it stood there
  union {
    std::int64_t whole = 0;  // for an object its id
    std::uint64_t bits;
    double real;
  };
};

struct StreamLayout {
  struct Member {
    std::string_view name;
    stream::Type type = stream::Type::Object;
    stream::Primitive primitive = stream::Primitive::None;
  };
  std::string_view className;
  std::vector<Member> members{};
};

struct StreamObject {
  enum class Kind : std::uint8_t { Text, Record, Elements, Cells };

  Kind kind = Kind::Text;
  std::string_view bytes{};  // a text, or the cells of an array of primitives
  stream::Primitive cellType = stream::Primitive::None;
  int rows = 1, columns = 0;              // of an array; one of a single dimension is one row
  size_t layout = 0;                      // of a record
  size_t firstValue = 0, valueCount = 0;  // of a record or an array of anything else
  std::any built{};                       // what a reader has made of it
};

class StreamGraph {
 public:
  // Keeps views into the bytes, which must outlive it. Raises SerializerError when they are no whole stream.
  explicit StreamGraph(std::string_view bytes);

  StreamObject& Root() { return Find(rootId_); }
  StreamObject& Find(std::int64_t id);
  const StreamLayout& LayoutOf(const StreamObject& record) const { return layouts_[record.layout]; }
  const StreamValue* ValuesOf(const StreamObject& object) const { return values_.data() + object.firstValue; }

 private:
  template <typename T>
  T Take();
  std::string_view TakeBytes(size_t count);
  std::string_view TakeText();
  int TakeCount();
  stream::Code TakeCode();

  int ReadObject(stream::Code code);
  StreamObject ReadRecord(stream::Code code, int id);
  size_t ReadLayout(stream::Code code);
  StreamObject ReadCells(stream::Primitive type, int rows, int columns);
  StreamObject ReadElements(int length);
  StreamObject ReadGeneralArray();
  stream::Primitive ReadTypeDetails(stream::Type type);
  void CheckLibrary();
  StreamValue ReadPrimitive(stream::Primitive type);
  StreamValue ReadValue(stream::Code code);
  void KeepValues(StreamObject& object, size_t count);

  std::string_view rest_;
  int rootId_ = 0;
  int depth_ = 0;              // of records that stand inside others
  int nullsLeft_ = 1'000'000;  // that may come in runs, which take hardly any bytes

  std::vector<StreamObject> objects_;
  std::unordered_map<std::int64_t, size_t> byId_;
  std::unordered_set<int> libraries_;
  std::vector<StreamLayout> layouts_;
  std::unordered_map<int, size_t> layoutIds_;  // by the first object of each
  std::vector<StreamValue> values_;            // each object's stand together
  std::vector<StreamValue> unfinished_;        // of the objects being read, the innermost last
};
