// Components for whoever develops the game. No scene of the game carries one.
#pragma once

#include <string>
#include <vector>

#include "engine/object/SceneObject.h"

// Calls an operation of another component while the game runs.
class DebugAssist final : public Component {
 public:
  Ref<Component> invokeScript;
  std::string invokeMethod;
  bool invokeAsFunction = false, invokeAsCoroutine = false;  // set one to call it once

  void EveryFrame() override;
};

// Brings in the template "New Prefab" after a click.
class Temp_SpawnPrefab final : public Component {
 public:
  void FirstFrame() override { Start(SpawnAfterClick()); }

 private:
  Routine SpawnAfterClick();
};

// Puts the save files that lie in the save folder's "ToBackup" into use, and moves them to "BackedUp".
class TestScript final : public Component {
 public:
  void FirstFrame() override;
};

// Notes for whoever edits a scene. No code reads them.
class AtlasHelper final : public Component {
 public:
  Ref<SceneObject> atlasPrefabs, popups, uiMaster;
};
class UIReference final : public Component {
 public:
  std::vector<Ref<SceneObject>> elements;  // of the menu's interface
};
class PanelledScrollController final : public Component {};
class KeyboardMaskFix final : public Component {};
