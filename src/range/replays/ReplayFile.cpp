/*
 * Turns a replay into a string of bytes and back. ToBytes writes the magic, the header, then
 * views, hits, actions, drops and the weapon's configuration; FromBytes takes them off in the same
 * order, so the two must change together. The header tells how long each section is, except the
 * configuration, which is whatever remains and so has to stay last. Sink squeezes values into the
 * range of their bytes, while Source throws once the bytes run out.
 */
#include "range/replays/ReplayFile.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/math/Numbers.h"

namespace {

constexpr float Offset = 256;  // metres; moves every coordinate above 0

// Whole centimetres in two bytes, so places from -256 to 399.35 metres survive and those beyond
// end up at the border. A coordinate of 1.5 becomes (1.5 + 256) * 100 = 25750, which Restored
// turns back into 1.5.
int Stored(float coordinate) { return std::clamp(Truncate((coordinate + Offset) * 100), 0, 0xFFFF); }
float Restored(int stored) { return static_cast<float>(stored) * 0.01f - Offset; }

struct Header {
  int major = 1, minor = 1;
  int weapon = 0, event = 0, ladder = 0, pack = 0, loan = 0;
  int viewSize = 9, views = 0;
  int duration = 0;                      // milliseconds
  // Lengths, where views above is a count. TakeSection divides them by the size of an entry.
  int hits = 0, actions = 0, drops = 0;  // bytes
  // Where the sections begin, counted from the start of the file: 9 bytes of magic and 23 of
  // fields.
  int size = 32;

  // All that follows the magic, each with its bytes. The first edition had less room for hits.
  void Fields(auto&& field) {
    // Reading and writing both go through this list, so its order is the order in the file. The
    // version has to come before hits, whose width depends on it.
    field(major, 1);
    field(minor, 1);
    field(weapon, 2);
    field(event, 1);
    field(ladder, 2);
    field(pack, 1);
    field(loan, 1);
    field(viewSize, 1);
    field(views, 2);
    field(duration, 3);
    // Version 1.1 gives 101 and three bytes; 1.0 gives 100 and two.
    field(hits, 100 * major + minor > 100 ? 3 : 2);
    field(actions, 2);
    field(drops, 2);
    field(size, 1);
  }
};

// ---- Writing. The most significant byte comes first.

class Sink {
 public:
  std::string bytes;

  void Put(int value, int size) {
    // The largest number that fits: 255 for one byte, 65535 for two. Values outside are clamped,
    // not wrapped, so 70000 in two bytes is kept as 65535. The shift allows sizes up to 3.
    const int most = static_cast<int>((1U << (8 * size)) - 1);
    const int kept = std::clamp(value, 0, most);
    for (int byte = size - 1; byte >= 0; --byte) bytes += static_cast<char>(kept >> (8 * byte));
  }
  // Milliseconds in three bytes reach 16777.215 seconds.
  void PutTime(float seconds) { Put(Truncate(seconds * 1000), 3); }
  void PutPlace(Vector3 place) {
    for (int axis = 0; axis < 3; ++axis) Put(Stored(place[axis]), 2);
  }
  void PutAngles(Vector3 angles) {
    for (int axis = 0; axis < 3; ++axis) Put(Truncate(std::abs(angles[axis]) * 1000), 3);
  }
};

// ---- Reading

void Require(bool isRight, const char* fault) {
  if (!isRight) throw std::runtime_error(fault);
}

class Source {
 public:
  explicit Source(std::string_view bytes) : bytes_(bytes) {}

  int Take(int size) {
    int value = 0;
    for (const char byte : TakeBytes(static_cast<size_t>(size))) {
      // Without the cast a byte above 127 could count as negative and set all the higher bits. The
      // bytes 1 and 44 give 1 * 256 + 44 = 300.
      value = value << 8 | static_cast<unsigned char>(byte);
    }
    return value;
  }
  std::string_view TakeBytes(size_t size) {
    // Checked before anything is taken, so each read above this one fails cleanly on a short file.
    Require(size <= bytes_.size(), "it is cut off");
    const std::string_view taken = bytes_.substr(0, size);
    bytes_.remove_prefix(size);
    // A view into the caller's bytes, not a copy; they have to outlive it.
    return taken;
  }
  std::string_view Rest() const { return bytes_; }

  float TakeTime() { return static_cast<float>(Take(3)) * 0.001f; }
  Vector3 TakePlace() {
    Vector3 place;
    for (int axis = 0; axis < 3; ++axis) place[axis] = Restored(Take(2));
    return place;
  }
  Vector3 TakeAngles() {
    Vector3 angles;
    for (int axis = 0; axis < 3; ++axis) angles[axis] = static_cast<float>(Take(3)) * 0.001f;
    return angles;
  }

 private:
  std::string_view bytes_;
};

// The whole records among so many bytes. The next section follows the last of them.
template <typename Entry>
std::vector<Entry> TakeSection(Source& source, int bytes, int entrySize, Entry (*take)(Source&)) {
  // A remainder is dropped: 32 bytes of hits at 15 each make 2 hits, and 30 bytes are taken. An
  // entry size of 0 would divide by zero, which FromBytes rules out for views by its check of
  // viewSize.
  const int count = bytes / entrySize;
  Source section(source.TakeBytes(static_cast<size_t>(count * entrySize)));
  std::vector<Entry> entries;
  entries.reserve(static_cast<size_t>(count));
  while (!section.Rest().empty()) {
    // Each entry is read from a source of its own. If views are larger than the 9 bytes that
    // TakeAngles reads, the rest of each is passed over and the next one still begins in its
    // place.
    Source entry(section.TakeBytes(static_cast<size_t>(entrySize)));
    entries.push_back(take(entry));
  }
  return entries;
}

}  // namespace

Vector3 ReplayFile::Kept(Vector3 place) {
  // The same way through Stored and Restored that a place takes through a file, so comparing with
  // it allows for the rounding to centimetres and the clamping.
  for (int axis = 0; axis < 3; ++axis) place[axis] = Restored(Stored(place[axis]));
  return place;
}

std::string ReplayFile::ToBytes() const {
  // The sections are written first, since the header in front of them needs their lengths. Each
  // End marks where one stops, and the differences are the lengths.
  Sink sections;
  for (const View& view : views) sections.PutAngles(view.angles);
  const auto viewsEnd = sections.bytes.size();
  for (const Hit& hit : hits) {
    sections.PutPlace(hit.origin);
    sections.PutPlace(hit.position);
    sections.PutTime(hit.time);
  }
  const auto hitsEnd = sections.bytes.size();
  for (const Action& each : actions) {
    sections.Put(static_cast<int>(each.action), 1);
    sections.PutTime(each.time);
  }
  const auto actionsEnd = sections.bytes.size();
  for (const Drop& drop : drops) {
    sections.Put(drop.type, 1);
    sections.Put(drop.id, 1);
    sections.PutTime(drop.time);
  }

  Header header{.weapon = weapon,
                .event = eventListIndex,
                .ladder = ladderNumber,
                .pack = ladderPack,
                .loan = loan,
                .views = static_cast<int>(views.size()),
                .duration = Truncate(duration * 1000),
                .hits = static_cast<int>(hitsEnd - viewsEnd),
                .actions = static_cast<int>(actionsEnd - hitsEnd),
                .drops = static_cast<int>(sections.bytes.size() - actionsEnd)};
  Sink file{std::string(Magic)};
  header.Fields([&](int value, int size) { file.Put(value, size); });
  return file.bytes + sections.bytes + weaponConfig;
}

ReplayFile ReplayFile::FromBytes(std::string_view bytes) {
  Header header;
  Source fields(bytes);
  fields.TakeBytes(Magic.size());
  header.Fields([&](int& value, int size) { value = fields.Take(size); });
  const size_t read = bytes.size() - fields.Rest().size();
  // Sections are sought at header.size rather than where the fields ended, so a longer header can
  // be skipped, but a shorter one would have fields read again as views.
  Require(static_cast<size_t>(header.size) >= read, "its sections begin within its header");
  Require(header.viewSize >= Header().viewSize, "its views are too small");
  Require(header.views >= 2, "it has less than two views");
  // TurnView divides by the duration.
  Require(header.duration > 0, "it takes no time");

  ReplayFile replay{.weapon = header.weapon,
                    .ladderPack = header.pack,
                    .ladderNumber = header.ladder,
                    .eventListIndex = header.event,
                    .loan = header.loan,
                    .duration = static_cast<float>(header.duration) * 0.001f};
  Source source(bytes);
  source.TakeBytes(static_cast<size_t>(header.size));
  replay.views = TakeSection<View>(source, header.views * header.viewSize, header.viewSize,
                                   [](Source& view) { return View{view.TakeAngles()}; });
  replay.hits = TakeSection<Hit>(source, header.hits, 15, [](Source& hit) {
    // Braces make the reads run from left to right, as the bytes lie. As arguments of a function
    // call they could run in another order.
    return Hit{hit.TakePlace(), hit.TakePlace(), hit.TakeTime()};
  });
  replay.actions = TakeSection<Action>(source, header.actions, 4, [](Source& action) {
    // The number isn't checked against GunAction. PerformGunAction has no case for an unknown one
    // and passes over it.
    return Action{static_cast<GunAction>(action.Take(1)), action.TakeTime()};
  });
  replay.drops = TakeSection<Drop>(source, header.drops, 5, [](Source& drop) {
    return Drop{drop.Take(1), drop.Take(1), drop.TakeTime()};
  });
  replay.weaponConfig = source.Rest();
  return replay;
}
