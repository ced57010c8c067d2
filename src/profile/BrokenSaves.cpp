/*
 * Moves unusable save files to a backup path and finds files that can't be opened. PutAllAside
 * collects the names and hands them one by one to PutAside, which reports failure by its result
 * and the log.
 */
#include "profile/BrokenSaves.h"

#include <algorithm>
#include <filesystem>
#include <string>
#include <vector>

#include "engine/platform/Application.h"
#include "engine/platform/Files.h"
#include "engine/platform/StoredSettings.h"
#include "profile/Player.h"

namespace fs = std::filesystem;

bool BrokenSaves::PutAside(std::string_view fileName) {
  const fs::path file = fs::path(Application::DataFolder()) / fileName;
  try {
    // A file that can't be opened is thrown into the handler below, so it is never moved.
    if (const std::error_code closed = Files::WhyClosed(file))
      throw fs::filesystem_error("can't read", file, closed);
    Files::PutAside(file, StorageManager::FreeBackupPath(fileName));
    return true;
  } catch (const fs::filesystem_error& error) {
    Log::Error("\"{}\" stays where it is: {}", fileName, error.what());
    return false;
  }
}

bool BrokenSaves::PutAllAside() {
  Files::Settle();
  // The names are collected before anything moves, because changing a folder while iterating over
  // it gives no certain result.
  std::vector<std::string> names;
  for (const auto& entry : fs::directory_iterator(Application::DataFolder())) {
    const std::string name = entry.path().filename();
    if (entry.is_regular_file() && StorageManager::IsSaveFile(name) && name != Player::PLAYER_FILE_NAME)
      names.push_back(name);
  }
  if (StorageManager::FileExists(Player::PLAYER_FILE_NAME)) names.emplace_back(Player::PLAYER_FILE_NAME);
  // Stops at the first file that fails, so the player's file stays as long as another can't be
  // moved.
  return std::ranges::all_of(names, PutAside);
}

std::string BrokenSaves::FindClosed() {
  std::vector<fs::path> files{StoredSettings::File()};
  for (const auto& entry : fs::directory_iterator(Application::DataFolder())) {
    if (StorageManager::IsSaveFile(entry.path().filename().string())) files.push_back(entry.path());
  }
  for (const fs::path& file : files) {
    if (const std::error_code closed = Files::WhyClosed(file))
      return fmt::format("{}: {}", file.string(), closed.message());
  }
  return "";
}
