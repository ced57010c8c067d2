// Loads the player at every start of the menu scene, and brings ranges, control rigs and range weapons into
// it. A range stays for as long as the player chooses events on it.
#pragma once

#include <string>

#include "engine/Log.h"
#include "range/RangeStage.h"
#include "state/InterfaceFlags.h"
#include "state/ScreenEnums.h"

class MenuInterface;
class SpawnedRangeHandler;
struct Weapon;

class MenuSceneHandler final : public RangeStage {
 public:
  static inline const bool& spriteUIInit = InterfaceFlags::spriteUIInit;

  Ref<MenuInterface> menuInterface;

  Ref<SceneObject> currentScene;  // the range
  Ref<SpawnedRangeHandler> spawnedRangeHandler;
  std::string fullScenePath;
  Ref<SceneObject> playerControls;
  Ref<SceneObject> spawnedControlSystem;  // that the scene may provide

  void Wake() override;
  void PreLoadPostGui();  // the start went well

  void SpawnSceneDelay(const std::string& sceneName, GameMode gameMode) override;
  Routine SpawnScene(std::string sceneName, GameMode gameMode);
  Routine DestroyScene() override;
  void InitRange(GameMode gameMode) override;
  void SpawnControls(ControlType controlType);
  void SpawnGun(Row<Weapon> gunToSpawn) override;
  void StartRange() override;
  void DestroyController() override;
  void DestroyGun() override;
  void LockSimCamera();

 private:
  Ref<SceneObject> FindCameraPoint() const;

  std::string CURRENTRANGE;  // the name of the range
};
