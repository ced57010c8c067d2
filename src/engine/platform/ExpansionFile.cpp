/*
 * Answers from the program's own path and two switches where the expansion file is.
 */
#include "engine/platform/ExpansionFile.h"

#include <filesystem>

#include "engine/Log.h"

namespace {
std::filesystem::path Program() { return std::filesystem::read_symlink("/proc/self/exe"); }
}  // namespace

std::optional<std::string> ExpansionFile::Folder() {
  if (!hasFolder) return std::nullopt;
  return Program().parent_path().string();
}

std::optional<std::string> ExpansionFile::Find(const std::optional<std::string>& folder) {
  if (!folder || !isPresent) return std::nullopt;
  // For a program /games/play, Folder gives "/games" and Find makes "/games/play" of it: the
  // program itself.
  return (std::filesystem::path(*folder) / Program().filename()).string();
}

void ExpansionFile::StartDownload() { Log::Warning("there is no store to download the expansion file from"); }
