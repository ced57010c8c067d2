/*
 * Finds cameras, pivots and weapon by name, opens the widest view, and measures the weapon last,
 * since MeasureWeapon reads mainCamera, weaponRoot and wideScreenAdjustment.
 */
#include "simulator/view/SimCameraControls.h"

#include "engine/object/World.h"
#include "engine/render/Screen.h"

void SimCameraControls::Wake() {
  constexpr float Wide = 1.34f;
  if (Screen::Aspect() > Wide) {
    wideScreenAdjustment = 1.25f;
  }
  mainCamera = Camera::Main();
  guiCamera = Find("GUICamera")->Get<Camera>();
  centrePivot = Find("CenterPivot");
  tiltPivot = Find("CenterPivot/UpDownPivot");
  SetFieldOfView(static_cast<float>(zoomMax));
  weaponRoot = Find("Z_Weapon")->Parent();
  MeasureWeapon();
}
