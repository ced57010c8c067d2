#include "attachments/paint/AttachmentPaint.h"

#include "attachments/paint/OwnMaterials.h"
#include "attachments/paint/WeaponCamouflage.h"
#include "engine/Text.h"
#include "engine/render/Texture.h"
#include "profile/StorageManager.h"
#include "state/PlayerSettings.h"

namespace {

const std::string InternalSpecular = "Custom/WeaponShader_Normal_IntSpec",
                  ExternalSpecular = "Custom/WeaponShader_Normal_ExtSpec",
                  Camouflaged = "Custom/WeaponShader_Camo_ExtSpec", Reflective = "Custom/GunShader";

bool TakesCamouflage(const SceneObject& part, const Material& material) {
  if (Contains(ToLower(part.Name()), "lens")) return false;
  if (PlayerSettings::USEREFLECTIONSHADERS) return material.shader == Reflective;
  return material.shader == InternalSpecular || material.shader == ExternalSpecular;
}

std::string Unpainted(std::string name) {
  std::erase(name, '#');
  return name;
}

}  // namespace

void AttachmentPaint::SetAttachmentCamouflage(bool apply) {
  const auto point = SelectedPoint();
  if (!point || !point->attachedObject) return;
  point->attachName = Unpainted(point->attachName) + (apply ? "#" : "");
  if (activeAttachmentConnectionType == AttachmentConnectionType::Upgrade) {
    Config().SetMount(activeUpgradePointIndex, point->attachName);
  } else {
    Config().SetAttachment(activeAttachPointIndex, point->attachName);
  }
  RemoveCamoItem(point->attachedObject);
  if (apply) Paint(point->attachedObject);
}

void AttachmentPaint::Paint(const Ref<SceneObject>& item) {
  CamoItem painted{item, TakeOwnMaterials(item, TakesCamouflage), ExternalSpecular};
  if (!PlayerSettings::USEREFLECTIONSHADERS) {
    for (const auto& material : painted.itemMaterials) {
      if (material->shader == InternalSpecular) painted.referenceShader = InternalSpecular;
      Log::Info(" Setting the Shader to Camouflage Shader");
      material->shader = Camouflaged;
    }
  }
  const auto& config = StorageManager::weaponConfig;
  const std::string texture = config ? config->camouflageTexture.value_or("") : "";
  painted.UpdateCamouflageTexture(WeaponCamouflage::Pattern(texture), camoBlend);
  if (camoTiling > 0) painted.UpdateCamouflageTiling(camoTiling);
  camoItems.push_back(std::move(painted));
}

void AttachmentPaint::RemoveCamoItem(Ref<SceneObject> itemToRemove) {
  const auto found = std::ranges::find(camoItems, itemToRemove, &CamoItem::item);
  if (found == camoItems.end()) return;
  found->RemoveCamouflage();
  camoItems.erase(found);
}

void AttachmentPaint::UpdateAttachmentCamouflage(const std::string& textureName) {
  if (textureName != "None") {
    const auto texture = WeaponCamouflage::Pattern(textureName);
    for (CamoItem& each : camoItems) each.UpdateCamouflageTexture(texture, camoBlend);
    return;
  }
  for (CamoItem& each : camoItems) each.RemoveCamouflage();
  camoItems.clear();
  // The names in the configuration lose their marks too, and later changes of an item write these again.
  const auto unmark = [](const auto& points) {
    for (const auto& point : points) {
      if (point) point->attachName = Unpainted(point->attachName);
    }
  };
  unmark(attachIndicators);
  unmark(upgradeIndicators);
}

void AttachmentPaint::UpdateAttachmentCamouflageTiling(float newTiling) {
  camoTiling = WeaponCamouflage::OnItems(newTiling);
  for (CamoItem& each : camoItems) each.UpdateCamouflageTiling(camoTiling);
}

bool AttachmentPaint::CheckIfAttachmentHasCamo(const WeaponConfig::Text& objectName) {
  return objectName && objectName->ends_with('#');
}

bool AttachmentPaint::CheckIfActiveItemHasCamo() const {
  const auto point = SelectedPoint();
  return point && CheckIfAttachmentHasCamo(point->attachName);
}

void AttachmentPaint::HandleAttachmentShaderPreference(Ref<SceneObject> attachment) {
  Log::Warning(" Handling the Shaders for the attachments");
  for (const auto& renderer : attachment->GetAllBelow<MeshRenderer>()) {
    for (const auto& material : renderer->SharedMaterials()) {
      if (!material) continue;
      std::string& shader = material->shader;
      Log::Info(" thisRenderer on Object {} has shader{}", renderer->object->Name(), shader);
      const bool isPlain = shader == InternalSpecular || shader == ExternalSpecular || shader == Camouflaged;
      if (PlayerSettings::USEREFLECTIONSHADERS && isPlain) {
        Log::Warning(" Setting the Shader to GunShader");
        shader = Reflective;
      } else if (!PlayerSettings::USEREFLECTIONSHADERS && shader == Reflective) {
        Log::Warning(" Setting the Shader to IntSpec");
        Log::Warning(" We need to check for Camo and if the spec is unique");
        shader = InternalSpecular;
      }
    }
  }
}
