/*
 * Carries save files from an earlier location into the current one, one at a time. Each is first
 * written to its new place, and only then is the source moved to a backup. A file that fails is
 * logged and the rest still get their turn; the result tells the caller that something was left
 * behind.
 */
#include "profile/PreviousSaves.h"

#include <algorithm>
#include <filesystem>
#include <optional>
#include <vector>

#include "engine/Log.h"
#include "engine/platform/Files.h"
#include "profile/StorageManager.h"

namespace fs = std::filesystem;

namespace {

// The two places may lie on different disks. Raises an error, and leaves the file, when it can't be moved.
void MoveFile(const fs::path& from, const fs::path& to) {
  std::error_code error;
  fs::rename(from, to, error);
  if (!error) return;
  fs::copy_file(from, to);
  // If the source can't be removed, the copy is deleted again, so that the file doesn't lie in
  // both places.
  if (fs::remove(from, error)) return;
  fs::remove(to);
  throw fs::filesystem_error("can't move", from, to, error);
}

void BringOver(const fs::path& source) {
  const std::string name = source.filename().string();
  const std::string destination = StorageManager::GetSaveLocationPrefix() + name;
  const fs::path backup = StorageManager::FreeBackupPath(name);
  // Read before it is overwritten, so that a failed move can put it back. None means that there is
  // nothing to restore, and the new file is removed instead.
  const std::optional<std::string> replaced = Files::Read(destination);
  Log::Info(" Copying {} to {}", name, destination);
  Files::Replace(destination, Files::Read(source).value());
  Files::Settle();
  try {
    MoveFile(source, backup);
  } catch (...) {
    // Else every start would bring it over again, whatever has been played since.
    replaced ? Files::Replace(destination, *replaced) : StorageManager::removeFile(name);
    throw;
  }
  Log::Info(" Moved {} to backup {}", name, backup.string());
}

}  // namespace

bool MovePreviousSaves() {
  const std::string& previous = StorageManager::PreviousSaveLocation;
  if (previous.empty()) return true;
  Log::Error(" Checking for previous player at {}", previous);
  if (!fs::is_directory(previous)) {
    Log::Error("Source path does not exist!");
    return true;
  }
  // In one and the same directory, the move to the backup would take the current saves away.
  if (fs::equivalent(previous, StorageManager::GetSaveLocationPrefix())) return true;

  // Listed in full first, because moving files changes the directory that is being walked.
  std::vector<fs::path> files;
  for (const auto& entry : fs::directory_iterator(previous)) {
    if (entry.is_regular_file()) files.push_back(entry.path());
  }
  std::ranges::sort(files);
  bool areAllHere = true;
  for (const fs::path& file : files) {
    try {
      BringOver(file);
    } catch (const std::exception& error) {
      Log::Error("{} stays where it is: {}", file.string(), error.what());
      areAllHere = false;
    }
  }
  return areAllHere;
}
