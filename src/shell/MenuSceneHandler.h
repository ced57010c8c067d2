// Loads the player at every start of the menu scene, and brings ranges, control rigs and range weapons into
// it. A range stays for as long as the player chooses events on it.
#pragma once

#include <string>

#include "engine/Log.h"
#include "engine/object/Component.h"
#include "engine/object/Row.h"
#include "state/BrassmoorEnums.h"

class GlobalControl;
class MenuInterface;
class SpawnedRangeHandler;
struct Weapon;

class MenuSceneHandler final : public Component {
 public:
  static inline bool spriteUIInit = false;  // the interface has been warmed up

  Ref<MenuInterface> menuInterface;
  Ref<GlobalControl> globalControl;
  bool debugDisplay;

  Ref<SceneObject> currentScene;  // the range
  Ref<SpawnedRangeHandler> spawnedRangeHandler;
  std::string fullScenePath;
  Ref<SceneObject> playerControls;
  Ref<SceneObject> spawnedControlSystem;  // that the scene may provide
  Ref<SceneObject> spawnedGun;

  MenuSceneHandler();
  void Wake() override;
  void PreLoadPostGui();  // the start went well

  void SpawnSceneDelay(const std::string& sceneName, GameMode gameMode);
  Routine SpawnScene(std::string sceneName, GameMode gameMode);
  Routine DestroyScene();
  void InitRange(GameMode gameMode);
  void SpawnControls(ControlType controlType);
  void SpawnGun(Row<Weapon> gunToSpawn);
  void StartRange();
  void DestroyController();
  void DestroyGun();
  void LockSimCamera();

 private:
  Ref<SceneObject> FindCameraPoint() const;

  template <typename... Args>
  void DebugLog(fmt::format_string<Args...> format, Args&&... args) const {
    if (debugDisplay) Log::Info(format, std::forward<Args>(args)...);
  }
};
