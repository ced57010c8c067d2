/*
 * Paints mounted items and keeps that in step with their names, where a trailing "#" marks a
 * painted one. SetAttachmentCamouflage changes the selected item: it rewrites the name, stores it
 * in the configuration and adds or drops a CamoItem. The texture and tiling updates then run over
 * camoItems, so they reach just the items painted so far. HandleAttachmentShaderPreference works
 * apart from that list and fits an item's shaders to the player's setting.
 */
#include "attachments/paint/AttachmentPaint.h"

#include "attachments/paint/ItemShaders.h"
#include "attachments/paint/WeaponCamouflage.h"
#include "engine/Text.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "profile/StorageManager.h"
#include "state/PlayerSettings.h"

using namespace ItemShaders;

namespace {

// Takes out every mark, wherever it stands in the name.
std::string Unpainted(std::string name) {
  std::erase(name, '#');
  return name;
}

}  // namespace

void AttachmentPaint::SetAttachmentCamouflage(bool apply) {
  const auto point = SelectedPoint();
  if (!point || !point->attachedObject) return;
  // Stripping first keeps it to one mark: "Sight#" painted again stays "Sight#", and unpainted it
  // becomes "Sight".
  point->attachName = Unpainted(point->attachName) + (apply ? "#" : "");
  if (activeAttachmentConnectionType == AttachmentConnectionType::Upgrade) {
    Config().SetMount(activeUpgradePointIndex, point->attachName);
  } else {
    Config().SetAttachment(activeAttachPointIndex, point->attachName);
  }
  // An item that is already painted is restored first, so that camoItems holds it once.
  RemoveCamoItem(point->attachedObject);
  if (apply) Paint(point->attachedObject);
}

void AttachmentPaint::Paint(const Ref<SceneObject>& item) {
  CamoItem painted = CamoItem::Of(item);
  const auto& config = StorageManager::weaponConfig;
  const std::string texture = config ? config->camouflageTexture.value_or("") : "";
  painted.UpdateCamouflageTexture(WeaponCamouflage::Pattern(texture), camoBlend);
  // At 0 no tiling has been set, and the materials keep theirs.
  if (camoTiling > 0) painted.UpdateCamouflageTiling(camoTiling);
  camoItems.push_back(std::move(painted));
}

void AttachmentPaint::RemoveCamoItem(Ref<SceneObject> itemToRemove) {
  const auto found = std::ranges::find(camoItems, itemToRemove, &CamoItem::item);
  if (found == camoItems.end()) return;
  // Has to come before the erase, as the entry holds the materials and the shader to go back to.
  found->RemoveCamouflage();
  camoItems.erase(found);
}

// "None" strips the paint from all items and forgets them; any other name changes the pattern on
// those already painted.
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
  // Kept in converted form, so that Paint can give it to later items as it is.
  camoTiling = WeaponCamouflage::OnItems(newTiling);
  for (CamoItem& each : camoItems) each.UpdateCamouflageTiling(camoTiling);
}

bool AttachmentPaint::CheckIfAttachmentHasCamo(const WeaponConfig::Text& objectName) {
  // A missing name counts as unpainted.
  return objectName && objectName->ends_with('#');
}

bool AttachmentPaint::CheckIfActiveItemHasCamo() const {
  const auto point = SelectedPoint();
  return point && CheckIfAttachmentHasCamo(point->attachName);
}

void AttachmentPaint::HandleAttachmentShaderPreference(Ref<SceneObject> attachment) {
  Log::Warning(" Handling the Shaders for the attachments");
  for (const auto& renderer : attachment->GetAllBelow<MeshRenderer>()) {
    const auto first = renderer->SharedMaterial();
    if (first) Log::Info(" thisRenderer on Object {} has shader{}", renderer->object->Name(), first->shader);
    for (const auto& material : renderer->SharedMaterials()) {
      if (!material) continue;
      // A reference, so the assignments below change the material itself.
      std::string& shader = material->shader;
      const bool isPlain = shader == InternalSpecular || shader == ExternalSpecular || shader == Camouflaged;
      // With reflections on, the three plain shaders become Reflective; with them off, Reflective
      // becomes InternalSpecular. Other shaders stay.
      if (PlayerSettings::USEREFLECTIONSHADERS && isPlain) {
        Log::Warning(" Setting the Shader to GunShader");
        shader = Reflective;
      } else if (!PlayerSettings::USEREFLECTIONSHADERS && shader == Reflective) {
        Log::Warning(" Setting the Shader to IntSpec");
        Log::Warning(" We need to check for Camo and if the specular map is unique");
        shader = InternalSpecular;
      }
    }
  }
}
