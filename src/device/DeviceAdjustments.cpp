/*
 * Switches off or destroys scene objects by render quality, picture shape and platform, and sets
 * the frame rate to 60.
 */
#include "device/DeviceAdjustments.h"

#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/platform/Application.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "state/PlayerSettings.h"

void PerformanceGimper::Wake() {
  deviceLevel = PlayerSettings::RENDERQUALITY;
  Gimp();
}

void PerformanceGimper::Gimp() {
  // With desiredLevel 2 the object goes at levels 1 and 2 and stays at 3; the default 20 lies
  // above all three.
  if (desiredLevel < deviceLevel) return;
  if (actionToTake == GimpAction::destroy) return Destroy(object);
  const auto renderer =
      actionToTake == GimpAction::deactivateRenderer ? object->Get<MeshRenderer>() : nullptr;
  renderer ? renderer->SetEnabled(false) : object->SetActive(false);
}

void AspectHandler::FirstFrame() {
  // A 4 to 3 picture gives 13.3, rounded to 13; 16 to 9 gives 17.8, rounded to 18.
  if (RoundHalfEven(Camera::Main()->Aspect() * 10) == 13) {
    for (const Ref<SceneObject>& edge : edgeObjects) {
      if (const auto renderer = edge->Get<MeshRenderer>()) renderer->SetEnabled(false);
      edge->SetActive(false);
    }
  }
  Destroy(Ref<Component>(this));
}

void Set60Fps::FirstFrame() { Application::framesPerSecond = 60; }

void PlatformSpecificHide::Enabled() {
  if (targetPlatfrom != Platform::Android) object->SetActive(false);
}
