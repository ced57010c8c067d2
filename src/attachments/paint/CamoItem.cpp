/*
 * Gives an item materials of its own to paint and later puts their shader back. Of picks the
 * materials, and the updates and RemoveCamouflage work on that same list.
 */
#include "attachments/paint/CamoItem.h"

#include "attachments/paint/ItemShaders.h"
#include "attachments/paint/OwnMaterials.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "state/PlayerSettings.h"

using namespace ItemShaders;

namespace {

bool TakesCamouflage(const SceneObject& part, const Material& material) {
  // Lenses stay unpainted, whatever their shader.
  if (Contains(ToLower(part.Name()), "lens")) return false;
  if (PlayerSettings::USEREFLECTIONSHADERS) return material.shader == Reflective;
  return material.shader == InternalSpecular || material.shader == ExternalSpecular;
}

}  // namespace

CamoItem CamoItem::Of(const Ref<SceneObject>& item) {
  // The materials are picked before the loop changes any shader, since TakesCamouflage goes by the
  // shader they have now.
  CamoItem painted{item, TakeOwnMaterials(item, TakesCamouflage), ExternalSpecular};
  if (PlayerSettings::USEREFLECTIONSHADERS) return painted;
  for (const auto& material : painted.itemMaterials) {
    // One name serves all the item's materials: InternalSpecular as soon as one has it, else
    // ExternalSpecular.
    if (material->shader == InternalSpecular) painted.referenceShader = InternalSpecular;
    Log::Info(" Setting the Shader to Camouflage Shader");
    material->shader = Camouflaged;
  }
  return painted;
}

void CamoItem::UpdateCamouflageTexture(Shared<Texture> camouflageTexture, float blendSetting) {
  for (const auto& material : itemMaterials) {
    Log::Info(" thisMaterial.name is {} Setting it's camo now", material->name);
    material->Set("_CamoTex", camouflageTexture);
    material->Set("_Blend", blendSetting);
  }
}

void CamoItem::UpdateCamouflageTiling(float newTiling) {
  for (const auto& material : itemMaterials) material->SetTextureScale("_CamoTex", Vector2(newTiling));
}

void CamoItem::RemoveCamouflage() {
  for (const auto& material : itemMaterials) {
    // With reflection shaders Of left the shader alone, so there is none to put back.
    if (!PlayerSettings::USEREFLECTIONSHADERS) {
      Log::Warning(" Settings the Shader to  {}", referenceShader);
      material->shader = referenceShader;
    }
    Log::Info(" Removing attachment camo texture and setting blend to 0");
    material->Set("_CamoTex", Shared<Texture>());
    material->Set("_Blend", 0.0f);
  }
}
