/*
 * Finds the sky's camera on waking and, late in each frame, gives it this camera's rotation and
 * field of view, but not its position.
 */
#include "range/SkyboxHandler.h"

#include "engine/object/World.h"
#include "state/DebugMode.h"

void SkyboxHandler::Wake() {
  const Ref<SceneObject> sky = FindTagged("SkyboxCamera");
  if (sky) skyBoxCam_ = sky->Get<Camera>();
  if (!skyBoxCam_) DebugLog("The sky has no camera of its own");
}

void SkyboxHandler::LateFrame() {
  const auto own = object->Get<Camera>();
  if (!skyBoxCam_ || !own) return;
  skyBoxCam_->object->SetRotation(object->Rotation());
  skyBoxCam_->fieldOfView = own->fieldOfView;
}
