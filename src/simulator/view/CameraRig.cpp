/*
 * Gives both cameras the same angle, so their pictures zoom together.
 */
#include "simulator/view/CameraRig.h"

void CameraRig::SetFieldOfView(float degrees) {
  mainCamera->fieldOfView = degrees;
  guiCamera->fieldOfView = degrees;
}
