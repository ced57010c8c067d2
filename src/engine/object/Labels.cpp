/*
 * Interns names and tags in two separate tables, creating an entry at the first request and
 * returning its address.
 */
#include "engine/object/Labels.h"

#include <unordered_map>

namespace {

struct Hash {
  using is_transparent = void;
  size_t operator()(std::string_view text) const { return std::hash<std::string_view>()(text); }
};
using Table = std::unordered_map<std::string, Label, Hash, std::equal_to<>>;

Label* Of(Table& table, std::string_view text) {
  if (const auto found = table.find(text); found != table.end()) return &found->second;
  // Entries of an unordered_map keep their address when it rehashes, so pointers handed out
  // earlier survive later additions.
  return &table.emplace(text, Label{std::string(text), {}}).first->second;
}

}  // namespace

Label* Labels::OfName(std::string_view text) {
  static Table names;
  return Of(names, text);
}

Label* Labels::OfTag(std::string_view text) {
  static Table tags;
  return Of(tags, text);
}
