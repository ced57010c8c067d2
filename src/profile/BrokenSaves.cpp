#include "profile/BrokenSaves.h"

#include <algorithm>
#include <filesystem>
#include <string>
#include <vector>

#include "engine/platform/Application.h"
#include "engine/platform/Files.h"
#include "profile/Player.h"

namespace fs = std::filesystem;

bool BrokenSaves::PutAside(std::string_view fileName) {
  try {
    Files::Settle();
    const fs::path aside = StorageManager::FreeBackupPath(fileName);
    fs::rename(fs::path(Application::DataFolder()) / fileName, aside);
    Log::Error("\"{}\" was put aside and now lies at {}", fileName, aside.string());
    return true;
  } catch (const fs::filesystem_error& error) {
    Log::Error("\"{}\" can't be put aside: {}", fileName, error.what());
    return false;
  }
}

bool BrokenSaves::PutAllAside() {
  Files::Settle();
  std::vector<std::string> names;
  for (const auto& entry : fs::directory_iterator(Application::DataFolder())) {
    const std::string name = entry.path().filename();
    if (entry.is_regular_file() && StorageManager::IsSaveFile(name) && name != Player::PLAYER_FILE_NAME)
      names.push_back(name);
  }
  names.emplace_back(Player::PLAYER_FILE_NAME);
  return std::ranges::all_of(names, PutAside);
}
