// What the families of the showcase share: the cameras and lamps around the weapon.
#pragma once

#include "engine/object/SceneObject.h"
#include "engine/render/Camera.h"
#include "simulator/WeaponShowcase.h"

class SimCameraControls;
class SimManager;

class ShowcaseLinks : public WeaponShowcase {
 public:
  Ref<SimManager> simHandler;  // of the weapon that is shown, once it is there
  Ref<SimCameraControls> simCamHandler;
  Ref<Camera> simCamera;          // that the player turns around the weapon
  Ref<Camera> altShowcaseCamera;  // that flies by itself

  // Light up weapons that don't mirror the room's lamps: one for each camera.
  Ref<SceneObject> showcaseLight, simLight;
};
