/*
 * Packs named files into one string and unpacks them. ToBytes writes the mark and then pairs
 * through Append; FromBytes checks the mark and lets Take cut part after part off the front until
 * nothing is left.
 */
#include "engine/resources/AssetBundle.h"

#include <cstdint>
#include <optional>

// The mark, then name and contents of each file, each behind its length in 4 bytes, lowest first.
namespace {

constexpr std::string_view Mark = "BrassmoorBundle1";

// A part of 300 bytes begins with 44, 1, 0, 0.
void Append(std::string& bytes, std::string_view part) {
  for (int shift = 0; shift < 32; shift += 8)
    bytes.push_back(static_cast<char>((part.size() >> shift) & 0xff));
  bytes.append(part);
}

std::optional<std::string_view> Take(std::string_view& rest) {
  if (rest.size() < 4) return std::nullopt;
  std::uint32_t length = 0;
  // By way of unsigned char, or bytes from 128 up would turn negative and set all higher bits.
  for (size_t i = 0; i < 4; ++i) length |= std::uint32_t(static_cast<unsigned char>(rest[i])) << (8 * i);
  rest.remove_prefix(4);
  if (length > rest.size()) return std::nullopt;
  const std::string_view part = rest.substr(0, length);
  rest.remove_prefix(length);
  return part;
}

}  // namespace

Shared<AssetBundle> AssetBundle::FromBytes(std::string_view bytes) {
  if (!bytes.starts_with(Mark)) return nullptr;
  bytes.remove_prefix(Mark.size());
  const auto bundle = Shared<AssetBundle>::Make();
  while (!bytes.empty()) {
    // A name without contents makes the whole bundle invalid. The mark alone is a valid, empty
    // one.
    const auto name = Take(bytes), contents = name ? Take(bytes) : std::nullopt;
    if (!contents) return nullptr;
    // Copies both, so the bundle outlives the bytes. Of two equal names the first stays.
    bundle->files.emplace(*name, *contents);
  }
  return bundle;
}

std::string AssetBundle::ToBytes() const {
  std::string bytes(Mark);
  for (const auto& [name, contents] : files) {
    Append(bytes, name);
    Append(bytes, contents);
  }
  return bytes;
}
