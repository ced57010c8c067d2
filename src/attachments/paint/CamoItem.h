// A mounted item that is painted as its weapon is.
#pragma once

#include <string>
#include <vector>

#include "engine/object/SceneObject.h"
#include "engine/object/Shared.h"
#include "engine/render/Material.h"

struct CamoItem {
  Ref<SceneObject> item;
  std::vector<Shared<Material>> itemMaterials;
  std::string referenceShader;  // that they had before

  // With materials of its own that take camouflage.
  static CamoItem Of(const Ref<SceneObject>& item);

  void UpdateCamouflageTexture(Shared<Texture> camouflageTexture, float blendSetting);
  void UpdateCamouflageTiling(float newTiling);
  void RemoveCamouflage();
};
