#include "engine/platform/Application.h"

#include <stdlib.h>

#include <filesystem>
#include <system_error>

#include "engine/Log.h"

namespace {

std::string dataFolder;

struct TemporaryFolder {
  std::string path = (std::filesystem::temp_directory_path() / "brassmoor-XXXXXX").string();

  TemporaryFolder() {
    if (!mkdtemp(path.data())) throw std::system_error(errno, std::generic_category(), path);
  }
  ~TemporaryFolder() {
    std::error_code ignored;
    std::filesystem::remove_all(path, ignored);
  }
};

}  // namespace

const std::string& Application::DataFolder() {
  if (!dataFolder.empty()) return dataFolder;
  static const TemporaryFolder temporary;
  return temporary.path;
}

void Application::SetDataFolder(std::string folder) {
  std::filesystem::create_directories(folder);
  dataFolder = std::move(folder);
}

void Application::OpenWebAddress(const std::string& address) {
  if (!address.starts_with("https://") && !address.starts_with("http://"))
    return Log::Warning("not a web address: \"{}\"", address);
  if (!browser) return Log::Info("no browser to open {}", address);
  browser(address);
}
