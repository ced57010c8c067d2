#include "attachments/paint/CamoItem.h"

#include "engine/Log.h"
#include "state/PlayerSettings.h"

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
    if (!PlayerSettings::USEREFLECTIONSHADERS) {
      Log::Warning(" Settings the Shader to  {}", referenceShader);
      material->shader = referenceShader;
    }
    Log::Info(" Removing attachment camo texture and setting blend to 0");
    material->Set("_CamoTex", Shared<Texture>());
    material->Set("_Blend", 0.0f);
  }
}
