/*
 * Moves the dot each frame to where the line from the camera to a fixed far target crosses the
 * lens.
 */
#include "attachments/items/ReticleHandler.h"

#include "engine/object/SceneObject.h"
#include "engine/physics/Physics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"

void ReticleHandler::FirstFrame() {
  constexpr float Far = 50;
  observer_ = Camera::Main();
  // Taken once, before LateFrame moves the object; derived later, the target would wander with the
  // dot.
  targetPosition_ = object->Position() - Far * Forward;  // where the muzzle points
}

void ReticleHandler::LateFrame() {
  constexpr int LensLayer = 17;
  constexpr Vector3 OutOfView{1000, 1000, 1000};
  if (!observer_) return;
  const auto glass = Physics::CastLine(observer_->object->Position(), targetPosition_, OnlyLayer(LensLayer));
  // Without glass on that line, the dot is hidden by distance.
  object->SetPosition(glass ? glass->point : OutOfView);
}

void ReticleHandler::CycleTexture() {
  // The index runs from 0 to 9 and the file names from 1 to 10: index 9 wraps to 0 and loads
  // pattern 1.
  reticleIndex_ = (reticleIndex_ + 1) % 10;
  object->Get<MeshRenderer>()->OwnMaterial()->texture =
      Resources::Load<Texture>(fmt::format("ScopeHuds/ReflexReticle_{}", reticleIndex_ + 1));
}
