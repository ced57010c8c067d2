// Gives materials the textures, shaders and reflections that the render quality asks for.
#pragma once

#include <vector>

#include "engine/object/Component.h"
#include "engine/object/Row.h"
#include "engine/render/Material.h"

struct Ladder;

class QualityHandler final : public Component {
 public:
  static Ref<QualityHandler> GetInstance();

  bool degradeQuality = false;  // low textures are wanted
  Row<Ladder> currentLadder;    // at the last check
  Shared<Texture> cachedCubemap;

  void QualityCheck() { QualityCheck(nullptr); }  // what the present game mode shows
  void QualityCheck(Shared<Material> materialToCheck, bool isAttachment = false);
  void UpdateReflectionShaderPreferences();
  Shared<Texture> GetCubemap();
  void UpdateCubemaps();
  void UpdateSpecificCubemap(Ref<SceneObject> parentObject);
  void UpdateSpecificCubemap(Ref<SceneObject> parentObject, Shared<Texture> suppliedCubemap);

  void Wake() override;
};
