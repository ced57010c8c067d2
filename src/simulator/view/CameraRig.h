// The cameras around the weapon, and what all families of their controls know. The weapon lies along world z
// with its butt at the larger z.
#pragma once

#include "engine/math/Math.h"
#include "engine/object/Component.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Camera.h"
#include "state/ItemEnums.h"
#include "state/WeaponEnums.h"

class CameraRig : public Component {
 public:
  Ref<SceneObject> centrePivot;  // what the view turns around
  Ref<SceneObject> tiltPivot;
  Ref<Camera> mainCamera, guiCamera;
  Ref<SceneObject> weaponRoot;

  int zoomMin = 30, zoomMax = 50;           // degrees of view
  int zoomRate = 4;                         // of easing, a second
  float pivotInertia = 0;                   // degrees that the view turns in each frame
  Direction activeSide = Direction::Right;  // of the weapon, towards the camera
  ModMode prevMode = ModMode::None;         // for which the weapon was placed last

  // Settings of a weapon.
  float wideScreenAdjustment = 0;
  bool adjustWeaponLength = true, adjustWeaponHeight = true;  // the view follows them
  float simCoastDimish = 2.5f;
  int coastMethod = 0;
  float cameraSmoothTime = 26;  // units a second at which the camera slides back out

 protected:
  void SetFieldOfView(float degrees);
};
