/*
 * Each method passes its name to NotBuilt and changes neither materials nor the cached cubemap.
 */
#include "shell/QualityHandler.h"

#include "engine/Log.h"

// Returns an empty reference, so a caller has to test it before use.
Ref<QualityHandler> QualityHandler::GetInstance() {
  NotBuilt("QualityHandler::GetInstance");
  return {};
}

// The overload without arguments ends here too, with a null material and isAttachment false.
void QualityHandler::QualityCheck(Shared<Material> materialToCheck, bool isAttachment) {
  NotBuilt("QualityHandler::QualityCheck");
}

void QualityHandler::UpdateReflectionShaderPreferences() {
  NotBuilt("QualityHandler::UpdateReflectionShaderPreferences");
}

// Returns an empty pointer and doesn't look at cachedCubemap.
Shared<Texture> QualityHandler::GetCubemap() {
  NotBuilt("QualityHandler::GetCubemap");
  return {};
}

void QualityHandler::UpdateCubemaps() { NotBuilt("QualityHandler::UpdateCubemaps"); }

void QualityHandler::UpdateSpecificCubemap(Ref<SceneObject> parentObject) {
  NotBuilt("QualityHandler::UpdateSpecificCubemap");
}

void QualityHandler::UpdateSpecificCubemap(Ref<SceneObject> parentObject, Shared<Texture> suppliedCubemap) {
  NotBuilt("QualityHandler::UpdateSpecificCubemap");
}

void QualityHandler::Wake() { NotBuilt("QualityHandler::Wake"); }
