/*
 * Issues each living thing an index and a generation, and finds the copies of originals through
 * the same table. End raises the generation, so older Lives of that index stop matching before
 * Begin reuses it.
 */
#include "engine/object/Life.h"

#include <vector>

// Index 0 holds generation 1 while a default Life holds 0, so none never matches, even before the
// first Begin.
Lives::Entry Lives::nobody[1];

namespace {

std::vector<std::uint32_t>& FreeIndices() {
  static std::vector<std::uint32_t> indices;
  return indices;
}

std::vector<Copying::Copy>& Copies() {
  static std::vector<Copying::Copy> copies;
  return copies;
}

}  // namespace

Life Lives::Begin() {
  static std::vector<Entry> entries(1);
  auto& free = FreeIndices();
  if (free.empty()) {
    entries.emplace_back();
    // Growth may move the entries, so the pointer is taken anew.
    table = entries.data();
    return {static_cast<std::uint32_t>(entries.size() - 1), 1};
  }
  const std::uint32_t index = free.back();
  free.pop_back();
  return {index, table[index].generation};
}

void Lives::End(Life life) {
  if (!Continue(life)) return;
  // An index whose generations are used up is never given out again.
  if (++table[life.index].generation != 0) FreeIndices().push_back(life.index);
}

const Copying::Copy* Copying::Of(Life original) {
  if (!Lives::Continue(original)) return nullptr;
  const std::uint32_t place = Lives::table[original.index].copy;
  return place ? &Copies()[place - 1] : nullptr;
}

void Copying::Add(const Copy& copy) {
  Copies().push_back(copy);
  Lives::table[copy.original.index].copy = static_cast<std::uint32_t>(Copies().size());
}

void Copying::Finish() {
  for (const Copy& copy : Copies()) Lives::table[copy.original.index].copy = 0;
  Copies().clear();
  inProgress = false;
}
