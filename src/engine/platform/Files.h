// Whole files, read at once and replaced so that a crash leaves the old one or the new one, never half of
// either.
#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

namespace Files {

std::optional<std::string> Read(const std::filesystem::path& path);  // none when it can't be read

// Creates the folder too. Raises an error when the disk doesn't take it; the old file is then unharmed.
void Replace(const std::filesystem::path& path, std::string_view bytes);

// The same without waiting for the disk. Files are written in order, all before the program ends, and an
// error is logged. Who looks at one by other means than these waits for it first, or for all.
void ReplaceSoon(const std::filesystem::path& path, std::string bytes);
void WaitFor(const std::filesystem::path& path);
void WaitForAll();

}  // namespace Files
