/*
 * Registers its object with NightController, as one of the two lights or as something whose
 * materials TorchToggle swaps.
 */
#include "range/TorchSwapper.h"

#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "range/NightController.h"

void TorchSwapper::FirstFrame() {
  // A light leaves here, so it needs no renderer and is not registered for swapping.
  if (directionLight) return NightController::AddDirLight(object->Get<Light>());
  if (torchLight) return NightController::AddTorchLight(object->Get<Light>());
  const auto renderer = object->Get<MeshRenderer>();
  if (!renderer) {
    Log::Warning("{} does not have a renderer attached and is trying to initliase TorchSwapper, abort!",
                 object->Name());
    return Destroy(Ref<Component>(this));
  }
  // Saved before registering, so that a toggle from then on has materials to go back to.
  originalMaterials_ = renderer->SharedMaterials();
  NightController::AddTorchObj(this);
}

void TorchSwapper::TorchToggle(bool state) {
  if (const auto renderer = object->Get<MeshRenderer>()) {
    renderer->SetSharedMaterials(state ? torchMaterials : originalMaterials_);
  }
}
