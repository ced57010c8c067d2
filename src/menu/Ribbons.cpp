/*
 * Makes ribbons and windows from templates and keeps the open one in currentSelectionRibbon,
 * through which DestroyRibbon finds whichever is up. Several openers share SpawnInstead, which
 * closes the former ribbon, makes the new one and locks the input behind it. The lock is a flag on
 * the gun rack or the simulator, picked by the current game mode, so setting and lifting it reach
 * the same object only within one mode.
 */
#include "menu/Ribbons.h"

#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "menu/GunSelectionHandler.h"
#include "screens/Ways.h"
#include "simulator/SimManager.h"
#include "state/GameFlow.h"

namespace {

Ref<SceneObject> Template(std::string_view name) {
  return Resources::LoadTemplate(fmt::format("UI-Prefabs/{}", name));
}

}  // namespace

// ---- Opening

void Ribbons::SpawnLadderRibbon() {
  // Comes before the lock, because closing an open ribbon lifts it.
  DestroyRibbon();
  LockInputBehindRibbon(true);
  const auto place = Find("MAP_LadderEventSpawnPoint");
  currentSelectionRibbon = Instantiate(Template("MapView/Events/LadderEventPrefab"), place->Position());
  currentSelectionRibbon->SetParent(place);
}

void Ribbons::SpawnAttachmentRibbon() {
  LockInputBehindRibbon(true);
  currentSelectionRibbon = Instantiate(Template("UpgradeModeController"), {500, -0.51f, 0.05f});
}

void Ribbons::LoadUpgradeRibbon() {
  LockInputBehindRibbon(true);
  currentSelectionRibbon = Instantiate(Template("UpgradesCategories"));
}

void Ribbons::SpawnRangeRibbon() { SpawnInstead("RangeScrollPrefab"); }
void Ribbons::SpawnPackRibbon() { SpawnInstead("PackScrollPrefab"); }
void Ribbons::SpawnAchievementRibbon() { SpawnInstead("AchievementScrollPrefab"); }
void Ribbons::SpawnFriendRibbon() { SpawnInstead("FriendsWindowPrefab"); }
void Ribbons::SpawnResultsWindow() { SpawnInstead("ResultsWindowPrefab"); }
void Ribbons::ResultAnalysis() {
  DebugLog("Results - Tapped Analysis");
  SpawnResultsWindow();
}

void Ribbons::SpawnInstead(std::string_view name) {
  DestroyRibbon();
  currentSelectionRibbon = Instantiate(Template(name));
  // Has to follow DestroyRibbon, which would otherwise lift the new lock together with that of the
  // former ribbon.
  LockInputBehindRibbon(true);
}

// ---- Closing

void Ribbons::DestroyRibbon() {
  if (currentSelectionRibbon) {
    // The exchange empties the reference at once, so a second call doesn't destroy the same ribbon
    // again.
    Destroy(std::exchange(currentSelectionRibbon, nullptr));
    LockInputBehindRibbon(false);
  }
  Destroy(std::exchange(currentSelectionSlider, nullptr));
  if (storeWindow) {
    Destroy(storeWindow);
    // The store is closed only if its window was up; a plain ribbon leaves it alone.
    GameFlow::CloseStore();
    LockInputBehindRibbon(false);
  }
  // Happens even if nothing was open, so a simulator in the scene is enabled after each call.
  if (const auto simulator = FindTagged("LocalControl")) simulator->Get<SimManager>()->SetEnabled(true);
}

void Ribbons::LockInputBehindRibbon(bool inputSetting) {
  // In other modes, or if the rack or the simulator isn't in the scene, the call does nothing.
  if (GameFlow::CURRENTGAMEMODE == GameMode::GunSelection) {
    if (const auto rack = FindFirst<GunSelectionHandler>()) rack->menuInputOnly = inputSetting;
  } else if (GameFlow::CURRENTGAMEMODE == GameMode::Simulator) {
    const auto simulator = FindTagged("LocalControl");
    if (simulator) simulator->Get<SimManager>()->menuInputOnly = inputSetting;
  }
}

void Ribbons::HandleRibbonClose() { Menu<Ways>()->TabBarBack(); }

void Ribbons::ManualCloseRangeSelection() {
  switch (GameFlow::CURRENTGAMEMODE) {
    case GameMode::SimpleRange:
    case GameMode::ActionRange:
    case GameMode::MarksmanRange:
      return DestroyRibbon();
    case GameMode::GunSelection: {
      const auto rack = FindFirst<GunSelectionHandler>();
      // At the rack, closing means that the rack runs its own way back; the ribbon isn't destroyed
      // here. The routine is started on the rack and not awaited.
      if (rack) rack->Start(rack->ReturnToPosition());
      return;
    }
    default:
      return;
  }
}

void Ribbons::RemoveScrollList() {
  for (const char* const name : {"FriendSearchListScrollPrefab(Clone)", "EmailSearchListScrollPrefab(Clone)",
                                 "FriendListScrollPrefab(Clone)", "AchievementScrollPrefab(Clone)"}) {
    // Sought by name, so a list is found even when currentSelectionRibbon no longer holds it.
    Destroy(Find(name));
  }
}

// ---- The generic toggle

void Ribbons::GenericToggleState(Ref<ToggleButton> toggle, bool defaultVals) {
  constexpr Colour Off{0, 0, 51 / 255.0f, 1}, On{104 / 255.0f, 57 / 255.0f, 4 / 255.0f, 1};
  // Swaps 0 and 1: from 0 a tap gives 1 - 0 = 1, on, and the next gives 1 - 1 = 0, off. With
  // defaultVals the toggle is drawn off and traceState keeps its value. The toggles passed here
  // share this one state.
  if (!defaultVals) traceState = 1 - traceState;
  const bool isOn = !defaultVals && traceState == 1;
  toggle->SetOn(isOn);
  toggle->TextSprite()->SetColour(isOn ? On : Off);
}

OPERATIONS(Ribbons, LoadUpgradeRibbon, SpawnPackRibbon, SpawnFriendRibbon, ResultAnalysis, DestroyRibbon,
           HandleRibbonClose, ManualCloseRangeSelection)
