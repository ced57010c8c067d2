// Whole files, read at once and replaced so that neither a crash nor a power cut leaves half of one.
#pragma once

#include <cstdint>
#include <filesystem>
#include <limits>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <system_error>
#include <vector>

namespace Files {

// None when it can't be read, or has more bytes than its reader takes.
std::optional<std::string> Read(const std::filesystem::path& path,
                                std::uintmax_t most = std::numeric_limits<std::uintmax_t>::max());
bool Exists(const std::filesystem::path& path);
// Why a file can't be opened although it is there: it belongs to somebody else, for one. Such a file isn't
// damaged, so nothing replaces it.
std::error_code WhyClosed(const std::filesystem::path& path);

// Creates the folder too. The new version counts at once, even if the program is killed right after. The old
// one keeps its place until the disk has the new one, which stands beside it meanwhile; where it can't take
// that place, this is logged, and it counts from beside. Raises an error, and leaves the old version, when
// the bytes can't be written at all.
void Replace(const std::filesystem::path& path, std::string_view bytes);

// Several files that belong together, by their paths from a folder, in it or in one of its own folders. Their
// new versions count at the same moment: whenever the program ends, it leaves all of them or none.
using Batch = std::map<std::filesystem::path, std::string>;
void Replace(const std::filesystem::path& folder, const Batch& files);

// Raises an error where so many bytes can't be written.
void TryToWrite(const std::filesystem::path& folder, size_t bytes);

// Waits until every new version has its place. Whoever moves, removes or lists files calls it first.
void Settle();

// Moves a damaged file out of the way. Raises an error, and leaves it, where it can't be moved.
void PutAside(const std::filesystem::path& file, const std::filesystem::path& aside);
struct Damaged {
  std::filesystem::path file, aside;
};
inline std::vector<Damaged> damaged;  // the player has yet to hear of them

// The path, or one like it with a number behind, that nothing has yet.
std::filesystem::path Free(const std::filesystem::path& path);

// How the names of new versions end that stand beside the old ones.
inline constexpr std::string_view BesideEnding = ".unsynced";

}  // namespace Files
