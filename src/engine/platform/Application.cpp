/*
 * Keeps the folder that the game stores things in: names it, tries it and locks it against a
 * second running copy. The folder has to be set before it is claimed, as the lock stays on the one
 * that was named at that time.
 */
#include "engine/platform/Application.h"

#include <fcntl.h>
#include <stdlib.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <chrono>
#include <filesystem>
#include <system_error>
#include <thread>

#include "engine/Log.h"
#include "engine/platform/Files.h"

namespace {

std::string dataFolder;

struct TemporaryFolder {
  std::string path = (std::filesystem::temp_directory_path() / "brassmoor-XXXXXX").string();

  TemporaryFolder() {
    // mkdtemp puts the real name in place of the six X's, so path is right for the destructor too.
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
  // Made only when first asked for, and removed when the program ends.
  static const TemporaryFolder temporary;
  return temporary.path;
}

void Application::SetDataFolder(std::string folder) {
  // Comes first, so that the old name stays in use if this raises an error.
  std::filesystem::create_directories(folder);
  dataFolder = std::move(folder);
}

void Application::TryDataFolder() {
  constexpr size_t roomToPlay = 1 << 20;  // for a few versions of every save
  Files::TryToWrite(DataFolder(), roomToPlay);
}

bool Application::ClaimDataFolder() {
  static int claimed = -1;
  // A lock belongs to the opened folder, not to the process, so an older one of our own would
  // stand in the way of the new.
  if (claimed >= 0) close(claimed);
  claimed = open(DataFolder().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  // A game whose window has closed may still wait for the disk, and a killed one for the last of its threads.
  constexpr std::chrono::milliseconds Patience{5000}, Pause{50};
  // With no pause before the first try and 50 ms before each further one, it gives up after the
  // 101st, at 5000 ms.
  for (auto waited = Pause * 0;; waited += Pause) {
    if (claimed >= 0 && flock(claimed, LOCK_EX | LOCK_NB) == 0) return true;
    // Any other error, also one from open, means that locking doesn't work here. That is only
    // logged, and the game may run.
    if (errno != EWOULDBLOCK) break;
    if (waited >= Patience) return false;
    std::this_thread::sleep_for(Pause);
  }
  Log::Warning("{} can't be kept from other programs: {}", DataFolder(),
               std::generic_category().message(errno));
  return true;
}

void Application::OpenWebAddress(const std::string& address) {
  if (!address.starts_with("https://") && !address.starts_with("http://"))
    return Log::Warning("not a web address: \"{}\"", address);
  if (!browser) return Log::Info("no browser to open {}", address);
  browser(address);
}
