#include "app/Program.h"

#include <fmt/format.h>

#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <memory>
#include <thread>

#include "app/Demonstration.h"
#include "app/Window.h"
#include "catalogue/Catalogue.h"
#include "content/Content.h"
#include "content/TutorialSteps.h"
#include "engine/Loop.h"
#include "engine/audio/SoundOutput.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/platform/Application.h"
#include "engine/platform/Files.h"
#include "engine/platform/Memory.h"
#include "engine/platform/Processors.h"
#include "engine/platform/StoredSettings.h"
#include "engine/render/Screen.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "profile/Books.h"

namespace {

using Clock = std::chrono::steady_clock;

// The program stands in build/<preset>/.
std::filesystem::path GameFolder() {
  return std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path().parent_path();
}

std::string UsualDataFolder() {
  const char* const shared = std::getenv("XDG_DATA_HOME");
  if (shared && *shared) return std::filesystem::path(shared) / "brassmoor";
  const char* const home = std::getenv("HOME");
  return std::filesystem::path(home ? home : ".") / ".local/share/brassmoor";
}

// Two copies of the game would take each other's new saves away.
bool TakeDataFolder(const std::string& folder) {
  try {
    Application::SetDataFolder(folder);
    if (Application::ClaimDataFolder()) {
      Application::TryDataFolder();
      return true;
    }
    fmt::print(stderr, "Brassmoor is running already, and keeps its saves in {}\n", folder);
  } catch (const std::filesystem::filesystem_error& error) {
    fmt::print(stderr, "Nothing can be saved in {}: {}\n", folder, error.code().message());
  }
  return false;
}

void Begin() {
  const std::filesystem::path assets = GameFolder() / "assets";
  if (std::filesystem::is_directory(assets)) Resources::SetAssetFolder(assets);
  BuildCatalogue();
  Content::Register();
  Scenes::Load(Content::FirstScene);
}

void PlayIn(Window& window) {
  Clock::time_point last = Clock::now();
  while (!Application::isQuitting) {
    // A display that waits for its picture has used up the time already.
    const std::chrono::duration<double> shortestFrame(0.95 / Application::framesPerSecond);
    std::this_thread::sleep_until(last + shortestFrame);
    const Clock::time_point now = Clock::now();
    const std::chrono::duration<double> passed = now - std::exchange(last, now);
    Time::calendar = Time::CalendarOfTheSystem() - passed.count();  // the computer may have slept
    window.TakeEvents();
    if (!Application::isQuitting) Loop::Frame(passed.count());
  }
}

void Save() {
  World::TellQuitting();
  Books::Write();
  StoredSettings::Flush();
}

// At once: what other processors still make of sounds and pictures may take them seconds, and nobody needs it.
[[noreturn]] void Leave(std::unique_ptr<Window> window) {
  Save();
  SoundOutput::Close();
  window.reset();
  Files::Settle();
  std::fflush(nullptr);
  std::_Exit(EXIT_SUCCESS);
}

// The library of a display that has gone ends the program by itself. What belongs to this thread is destroyed
// first, and all that other processors still work on would come next.
struct UnlessLeft {
  ~UnlessLeft() { Leave(nullptr); }
};

void End() {
  Save();
  World::Clear();
  SoundOutput::Close();
  Graphics::Close();
  Processors::End();
}

int Demonstrate(const std::filesystem::path& pictures) {
  fmt::print("Playing a demonstration off the screen.\n");
  Graphics::OpenOffScreen();
  Begin();
  const bool worked = Demonstration(pictures).Play();
  End();
  return worked ? EXIT_SUCCESS : EXIT_FAILURE;
}

}  // namespace

int Program::Run(const Options& options) {
  Memory::GiveBackWhatIsLarge();
  Screen::width = options.width;
  Screen::height = options.height;
  TutorialSteps::areSkipped = options.skipTutorial;
  if (!options.dataFolder.empty() && !TakeDataFolder(options.dataFolder)) return EXIT_FAILURE;
  auto window = options.offScreen ? nullptr : Window::Open(options.width, options.height);
  // A demonstration leaves the player's own data alone.
  if (!window) return Demonstrate(GameFolder() / "out");
  if (options.dataFolder.empty() && !TakeDataFolder(UsualDataFolder())) return EXIT_FAILURE;
  window->Appear();
  Screen::TakeShapeOf(window->Width(), window->Height());
  Graphics::Open(*window);
  SoundOutput::Open();
  Begin();
  thread_local const UnlessLeft unlessLeft;
  PlayIn(*window);
  Leave(std::move(window));
}
