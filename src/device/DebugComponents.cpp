/*
 * Runs a chosen method of another component on demand, instantiates a template after a mouse
 * click, and feeds waiting save files into the save folder; the three components share no state.
 */
#include "device/DebugComponents.h"

#include <filesystem>

#include "engine/Log.h"
#include "engine/input/Input.h"
#include "engine/object/World.h"
#include "engine/platform/Files.h"
#include "engine/resources/Resources.h"
#include "engine/ui/SpriteText.h"
#include "profile/StorageManager.h"

void DebugAssist::EveryFrame() {
  // The flag is cleared before the call, so setting it once gives one call and not one a frame.
  if (std::exchange(invokeAsFunction, false)) invokeScript->Invoke(invokeMethod, 0);
  if (std::exchange(invokeAsCoroutine, false)) invokeScript->Start(invokeMethod);
}

Routine Temp_SpawnPrefab::SpawnAfterClick() {
  const Ref<SpriteText> text = Find("/GUI Text")->Get<SpriteText>();
  text->SetText("Waiting for click...");
  co_await Until([] { return Input::MouseHeld(0); });
  text->SetText("Loading?");
  co_await NextFrame();
  Destroy(object);
  Instantiate(Resources::LoadTemplate("New Prefab"), Zero);
}

void TestScript::FirstFrame() {
  namespace fs = std::filesystem;
  Files::Settle();
  const fs::path saves = StorageManager::GetSaveLocationPrefix();
  const fs::path backups = saves / "BackedUp/", waiting = saves / "ToBackup";
  Log::Info(" DestPath is {}", saves.string());
  fs::create_directories(backups);
  Log::Info(" backup directory is {}", backups.string());
  if (!fs::is_directory(waiting)) return;

  // Listed before anything moves, because the loop below takes files out of the folder that the
  // iterator walks.
  std::vector<fs::path> files;
  for (const fs::directory_entry& entry : fs::directory_iterator(waiting)) {
    if (entry.is_regular_file()) files.push_back(entry.path());
  }
  for (const fs::path& file : files) {
    const std::string name = file.filename().string();
    const fs::path inUse = saves / name, backup = StorageManager::FreeBackupPath(name);
    Log::Info(" Copying {} to {}", name, inUse.string());
    // Copied before the move: if the copy throws, the file still lies in "ToBackup" for another
    // try.
    fs::copy_file(file, inUse, fs::copy_options::overwrite_existing);
    fs::rename(file, backup);
    Log::Info(" Moved {} to backup {}", name, backup.string());
  }
}
