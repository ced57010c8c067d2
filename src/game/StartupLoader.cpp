/*
 * Starts loading the game and keeps count of the starts that did not get through. BeginLoad stops
 * at a saved game that can't be opened, then asks FailCheck, and then loads the scene "Init" in
 * the background while EveryFrame moves the bar. The count goes up before the loading and is set
 * back by ForgetFailures, so a start that dies on the way leaves it raised.
 */
#include "game/StartupLoader.h"

#include <limits>

#include "device/WebPages.h"
#include "engine/Log.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/platform/Application.h"
#include "engine/platform/CrashReports.h"
#include "engine/platform/StoredSettings.h"
#include "engine/resources/Resources.h"
#include "profile/BrokenSaves.h"

namespace {
constexpr int MostFailures = 2;  // in a row, before the player is sent to the support
}  // namespace

void StartupLoader::EveryFrame() {
  if (async) loadBar->SetValue(async->progress);
}

void StartupLoader::ForgetFailures() { StoredSettings::SetInt(FailCount, 0); }

void StartupLoader::BeginLoad() {
  // This comes before FailCheck, so a start that ends here isn't counted as a failure.
  if (const std::string closed = BrokenSaves::FindClosed(); !closed.empty()) {
    loadBar->object->SetActive(false);
    return SetLoadText(fmt::format(
        "YOUR SAVED GAME CAN'T BE OPENED\n{}\nNothing was changed. Let the game read it, and start again.",
        closed));
  }
  if (!FailCheck()) return;
  SetLoadText("LOADING");
  loadBar->Init();
  async = Scenes::LoadInBackground("Init");
  Application::framesPerSecond = std::numeric_limits<int>::max();  // until the game wakes
}

bool StartupLoader::FailCheck() {
  const int failures = StoredSettings::GetInt(FailCount);
  Log::Info("BR3 Startup Fail Count : {}", failures);
  // With a stored count of 0 or 1 the game is loaded and the count becomes 1 or 2. A stored 2
  // leads to the support message instead.
  if (failures >= MostFailures || simulateCrash) {
    FixStartup();
    return false;
  }
  StoredSettings::SetInt(FailCount, failures + 1);
  return true;
}

void StartupLoader::FixStartup() {
  Log::Info("BR3 Startup Fail Count Too High - Simulating External Fixes");
  SetLoadText("STARTUP TROUBLES HAVE BEEN DETECTED\nPLEASE CONTACT SUPPORT");
  // Without this the next start would end here again; now it tries to load the game.
  ForgetFailures();
  supportButton->SetEnabled(true);
  loadBar->object->SetActive(false);
  bkg->SetActive(false);
}

void StartupLoader::SetLoadText(const std::string& newText) {
  if (loadText) loadText->SetText(newText);
}

void StartupLoader::CheckReports() {
  if (CrashReports::pending.empty()) return;
  if (const auto reporter = Resources::LoadTemplate("Reporting/CrashReporter")) {
    Instantiate(reporter);
  } else {
    Log::Warning("Crash reporter does not exist!");
  }
}

void StartupLoader::OpenSupportPage() { WebPages::Open("Support"); }

OPERATIONS(StartupLoader, OpenSupportPage)
