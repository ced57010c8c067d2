// Whole files, read at once and replaced so that neither a crash nor a power cut leaves half of one.
#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

namespace Files {

std::optional<std::string> Read(const std::filesystem::path& path);  // none when it can't be read
bool Exists(const std::filesystem::path& path);

// Creates the folder too. Raises an error when the disk doesn't take the bytes; the old version then stays.
// After it the new version counts, even if the program is killed at once. It doesn't wait for the disk: until
// that has the new version, the old one keeps its place and the new one stands beside it. Should the disk
// fail then, the log says so.
void Replace(const std::filesystem::path& path, std::string_view bytes);

// Waits until every new version has its place. Whoever moves, removes or lists files calls it first.
void Settle();

// The names of versions beside others end so.
inline constexpr std::string_view BesideEnding = ".unsynced";

}  // namespace Files
