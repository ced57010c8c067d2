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
 public:
  static inline Ref<Camera> simCamera;    // from which touches are followed into the scene
  static inline bool OFFSETDONE = false;  // a part has noted where the present drag took hold of it

  Ref<MountPoints> controller_gui;
  Ref<SimWeaponManager> controller_simWeaponManager;
  Ref<GunSimReceiverLogic> controller_receiver;
  Ref<SimCameraControls> controllerCameraControls;
  Ref<WeaponShowcase> controllerShowcase;  // none where the weapon stands in a scene of its own
};
