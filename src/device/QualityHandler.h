// Gives drawing, and materials with their textures, shaders and reflections, what the render quality asks
// for.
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
  std::vector<Shared<Material>> showcaseMaterials, rangeMaterials;
  Shared<Material> rangeExterior;              // of the default range, once a marksman event was played there
  std::string weaponShader, camouflageShader;  // what is drawn with them mirrors its surroundings
  Matrix4 matrix{1};                           // turns the reflections
  Shared<Texture> cachedCubemap;               // the last one that was asked for

  // What drawing does at the render quality that the player has chosen.
  static void UpdateDrawing();
  // Of one material, or of all that the present game mode shows.
  void QualityCheck(Shared<Material> materialToCheck = nullptr, bool isAttachment = false);
  void UpdateReflectionShaderPreferences();
  Shared<Texture> GetCubemap();
  void UpdateCubemaps();
  // With the surroundings of the present game mode, unless others are given.
  void UpdateSpecificCubemap(Ref<SceneObject> parentObject, Shared<Texture> suppliedCubemap = nullptr);

  void Wake() override;

 private:
  static inline Ref<QualityHandler> instance_;

  void GatherMaterials();
  void CheckRange(Material& material) const;
  void CheckShowcase(Material& material) const;
  void CheckMarksmanRange();
  void CheckWeapon(Material& material) const;
  void Reflect(Material& material, const Shared<Texture>& cubemap) const;
};
