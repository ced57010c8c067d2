// What the families of the simulator's input loop share.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"

class GunSimReceiverLogic;
class MountPoints;
class WeaponShowcase;
class SimCameraControls;
class SimWeaponManager;

class SimLinks : public Component {
  static inline bool isHeld_ = false;

 protected:
  static inline Ref<Camera> camera_;

 public:
  static inline const Ref<Camera>& simCamera = camera_;  // from which touches are followed into the scene
  static inline const bool& OFFSETDONE = isHeld_;  // a part has noted where the present drag took hold of it

  static bool TakeHold() { return !std::exchange(isHeld_, true); }  // false when the drag did so before
  static void LetGo() { isHeld_ = false; }

  Ref<MountPoints> controller_gui;
  Ref<SimWeaponManager> controller_simWeaponManager;
  Ref<GunSimReceiverLogic> controller_receiver;
  Ref<SimCameraControls> controllerCameraControls;
  Ref<WeaponShowcase> controllerShowcase;  // none where the weapon stands in a scene of its own
};
