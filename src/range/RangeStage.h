// Brings ranges, and the weapon and the controls for them, into the scene and takes them away.
#pragma once

#include <string>

#include "engine/object/Component.h"
#include "engine/object/Row.h"
#include "state/ScreenEnums.h"

struct Weapon;

class RangeStage : public Component {
 protected:
  static inline ControlType controlType_ = ControlType::GunSelection;
  static inline Ref<SceneObject> gun_;
  static inline float fieldOfView_ = 0;

 public:
  static inline const ControlType& CURRENTCONTROLTYPE = controlType_;
  static inline const Ref<SceneObject>& CURRENTRANGEGUN = gun_;
  static inline const float& CURRENTRANGEFOV = fieldOfView_;  // degrees, of the eye

  Ref<SceneObject> spawnedGun;

  virtual void SpawnSceneDelay(const std::string& sceneName, GameMode gameMode) = 0;
  virtual Routine DestroyScene() = 0;
  virtual void InitRange(GameMode gameMode) = 0;
  virtual void SpawnGun(Row<Weapon> gunToSpawn) = 0;
  virtual void StartRange() = 0;
  virtual void DestroyController() = 0;
  virtual void DestroyGun() = 0;
};
