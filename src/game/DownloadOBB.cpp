/*
 * Gets the expansion file's folder, looks for the file and asks for a download if it is not found.
 * Either way loadLevel then polls until the file is there and loads nextScene. In the editor all
 * of this is skipped.
 */
#include "game/DownloadOBB.h"

#include "engine/Log.h"
#include "engine/object/Scenes.h"
#include "engine/platform/Application.h"
#include "engine/platform/ExpansionFile.h"

void DownloadOBB::Wake() {
  if (Application::isEditor) return Scenes::Load(nextScene);
  expPath = ExpansionFile::Folder();
  log("Prepare for Fetch OBB, expPath = " + expPath.value_or(""));
  FetchOBB();
}

void DownloadOBB::FetchOBB() {
  if (const auto mainPath = FindFile()) {
    log("OBB found, mainPath = " + *mainPath);
  } else {
    log("Fetch OBB");
    ExpansionFile::StartDownload();
  }
  Start(loadLevel());
}

Routine DownloadOBB::loadLevel() {
  std::optional<std::string> mainPath;
  do {
    // The wait comes before the look, so even a file already found by FetchOBB costs one second.
    co_await RealSeconds(1);  // however long the pictures take that are made meanwhile
    mainPath = FindFile();
    log("Waiting for mainPath " + mainPath.value_or(""));
  } while (!mainPath);
  log("Load Next Scene");
  Scenes::Load(nextScene);
}

// The device's storage may come later than the game.
std::optional<std::string> DownloadOBB::FindFile() {
  // Asked again at each poll until there is a folder, then kept.
  if (!expPath) expPath = ExpansionFile::Folder();
  return ExpansionFile::Find(expPath);
}

void DownloadOBB::log(const std::string& t) {
  logtxt += t + "\n";
  Log::Info("OBB Downloader: {}", t);
}
