/*
 * Turns the player's render quality and reflection settings into drawing options, weapon shaders,
 * texture versions and cubemaps. QualityCheck refreshes the drawing options, notes whether low
 * textures are wanted, and then treats either the one material it was given or those it gathers
 * for the present mode and ladder. The materials are shared, so a later check has to undo what an
 * earlier one did to them. The cubemap methods need the shader names to be set first, since they
 * pick materials in the scene by shader.
 */
#include "device/QualityHandler.h"

#include <algorithm>

#include "catalogue/CamouflageSetting.h"
#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/ProductTable.h"
#include "catalogue/RangePacks.h"
#include "catalogue/Weapon.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/object/EnumeratorName.h"
#include "engine/object/World.h"
#include "engine/platform/Device.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Quality.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/RangePack.h"

namespace {

constexpr const char *MainTexture = "_MainTex", *LightMap = "_LightMap", *SpecularTexture = "_SpecTex";
constexpr const char *ReflectiveShader = "Custom/GunShader",
                     *PlainShader = "Custom/WeaponShader_Normal_ExtSpec",
                     *CamouflagedShader = "Custom/WeaponShader_Camo_ExtSpec";

const std::string MarksmanSuffix = "_512", LowQualitySuffix = "_LQ";
const std::string RangeFolder = "RangeTextures/", MaterialFolder = RangeFolder + "Materials/";

// Empty when the material has no such texture.
std::string NameOf(const Material& material, std::string_view property) {
  const Shared<Texture> texture = material.NamedTexture(property);
  return texture ? texture->name : "";
}

// The material is shared, so a texture that can't be loaded leaves it as it is.
bool SetTexture(Material& material, std::string_view property, const std::string& path) {
  const Shared<Texture> texture = Resources::Load<Texture>(path);
  if (texture) material.Set(property, texture);
  return texture != nullptr;
}

std::string WithoutSuffix(std::string name) {
  if (name.ends_with(LowQualitySuffix)) name.resize(name.size() - LowQualitySuffix.size());
  return name;
}

// Between the full and the low version of a material's two textures, each by its own name, since one may lack
// the other version. Says whether the main one has changed.
bool SwitchVersion(Material& material, bool toLow, std::string_view second, const std::string& folder) {
  const auto switched = [&](std::string_view property) {
    const std::string name = NameOf(material, property);
    // Skips a texture that is missing or already in the wanted version. With toLow, "Barrel" leads
    // to "Barrel_LQ" in the folder; without it, "Barrel_LQ" leads back to "Barrel".
    if (name.empty() || Contains(name, LowQualitySuffix) == toLow) return false;
    return SetTexture(material, property, folder + (toLow ? name + LowQualitySuffix : WithoutSuffix(name)));
  };
  const bool hasSwitched = switched(MainTexture);
  switched(second);
  return hasSwitched;
}

// Those of the range modes whose weapons mirror the range.
bool MirrorsRange(GameMode mode) {
  switch (mode) {
    case GameMode::MultiTargetRange:
    case GameMode::SimpleRange:
    case GameMode::ActionRange:
    case GameMode::MarksmanRange:
    case GameMode::Zombie:
    case GameMode::ShootingAlley:
    case GameMode::SideshowRange:
    case GameMode::ChallengeRange:
      return true;
    default:
      return false;
  }
}

// True when the current event's index is among the ladder's night events; without a ladder, an
// event or a list it counts as day.
bool IsNight(const Row<Ladder>& ladder) {
  if (!ladder) {
    Log::Info("Skipping cubemap Night mode check due to irregular (non-ladder) event");
    return false;
  }
  const Row<LadderEvent> event = GameFlow::CURRENTACTIVEEVENT;
  if (!event || !ladder->ladderNightEvents) return false;
  const auto matches = std::ranges::count_if(ladder->ladderNightEvents, [&](int position) {
    return static_cast<float>(position) == event->eventListIndex;
  });
  for (auto i = matches; i > 0; --i) Log::Warning("Night Mode Cubemap required");
  return matches > 0;
}

// Gives the part of the name after "Cubemap_". An alley ladder at a night event gives
// "ShootingAlley_Night"; with no ladder, or with a pack other than alley and allied, the range is
// "Default".
std::string CubemapName() {
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  if (MirrorsRange(mode)) {
    const Row<Ladder> ladder = GameFlow::CURRENTACTIVELADDER;
    const int pack = ladder ? ladder->ladderPack : RangePack::Default;
    const std::string name = pack == RangePack::Alley    ? "ShootingAlley"
                             : pack == RangePack::Allied ? "Allied"
                                                         : "Default";
    return IsNight(ladder) ? name + "_Night" : name;
  }
  if (mode == GameMode::Dealer) return "Dealer";
  if (mode == GameMode::Simulator && GameFlow::SHOWCASEMODE == ShowcaseMode::Simulator) {
    return PlayerSettings::SIMULATOR_LIVEFIREBACKGROUND != 0 ? "SimTestChamber" : "SimSphere";
  }
  return "Lobby";
}

// An alternate weapon names its own material; another one gets it from the camouflage table by
// short name. Without a weapon or a table entry the result is null, which the caller has to test.
Shared<Material> MaterialOf(const Row<Weapon>& weapon) {
  if (!weapon) return nullptr;
  if (weapon->isAlternate) return Resources::Load<Material>(weapon->MaterialPath(weapon->altMaterialname));
  const auto setting = ProductTable::camouflagesettingsTable.find(weapon->shortNameOfItem);
  if (setting == ProductTable::camouflagesettingsTable.end()) return nullptr;
  return Resources::Load<Material>(weapon->MaterialPath(setting->second->camoMaterial));
}

}  // namespace

Ref<QualityHandler> QualityHandler::GetInstance() {
  if (!instance_) instance_ = FindFirst<QualityHandler>();
  return instance_;
}

void QualityHandler::Wake() {
  instance_ = this;
  UpdateDrawing();
  UpdateReflectionShaderPreferences();
  matrix = Matrix4(1);
}

// Works out the options afresh from the quality level and from whether there is a graphics card.
// Level 3 with a card gives 4 samples, 1440 lines and fineness 1; without a card it keeps
// smoothing and shadows but has 0 samples and 0 lines. At level 1 fineness falls to 0.6 only when
// there is no card either.
void QualityHandler::UpdateDrawing() {
  const int level = PlayerSettings::RENDERQUALITY;
  const bool isMedium = level >= 2, isHigh = level >= 3;
  const int lines = isHigh ? 1440 : isMedium ? 1080 : 0;
  // Processors that draw take too long over more pixels, and over several samples for each.
  const bool isFast = Device::HasGraphicsCard();
  Quality::present = {.smoothing = isHigh,
                      .shadows = isMedium,
                      .occlusion = isMedium,
                      .reflections = isMedium,
                      .details = isMedium,
                      .samples = isMedium && isFast ? 4 : 0,
                      .lines = isFast ? lines : 0,
                      .fineness = isMedium || isFast ? 1 : 0.6f};
}

// With reflections on, both names are the same shader. Run this again when the setting changes:
// UpdateSpecificCubemap compares materials with these names, while CheckWeapon reads the setting
// itself.
void QualityHandler::UpdateReflectionShaderPreferences() {
  const bool reflects = PlayerSettings::USEREFLECTIONSHADERS;
  weaponShader = reflects ? ReflectiveShader : PlainShader;
  camouflageShader = reflects ? ReflectiveShader : CamouflagedShader;
}

// An attachment gets no change of texture or shader, yet the call still refreshes the drawing
// options, degradeQuality and currentLadder.
void QualityHandler::QualityCheck(Shared<Material> materialToCheck, bool isAttachment) {
  UpdateDrawing();
  // Set before the checks below, which read it. A device short of memory gets low textures even at
  // level 3.
  degradeQuality = PlayerSettings::LOWMEMORYDEVICE || PlayerSettings::RENDERQUALITY == 1;
  currentLadder = GameFlow::CURRENTACTIVELADDER;
  if (materialToCheck) {
    if (!isAttachment) CheckWeapon(*materialToCheck);
    return;
  }
  GatherMaterials();
  if (GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange) return CheckMarksmanRange();
  if (GameFlow::CURRENTGAMEMODE == GameMode::Menu) {
    for (const Shared<Material>& material : showcaseMaterials) CheckShowcase(*material);
  } else {
    for (const Shared<Material>& material : rangeMaterials) CheckRange(*material);
  }
}

// The showcase materials are loaded once and kept, while the range ones are rebuilt at each call
// because the ladder may have changed. A material that can't be loaded is left out, so either list
// may end up empty.
void QualityHandler::GatherMaterials() {
  const auto load = [](std::vector<Shared<Material>>& materials, const std::string& name) {
    if (const auto material = Resources::Load<Material>(MaterialFolder + name)) materials.push_back(material);
  };
  if (showcaseMaterials.empty()) {
    for (const char* const name : {"LobbyRoom1_DIFF", "LobbyRoom3_DIFF"}) load(showcaseMaterials, name);
  }
  rangeMaterials.clear();
  if (!currentLadder) return;  // the menu before the first event
  const int pack = currentLadder->ladderPack;
  if (pack == RangePack::Alley) return load(rangeMaterials, "Alley_01");
  if (pack == RangePack::Default) return load(rangeMaterials, "Default_Range");
  const auto index = static_cast<size_t>(pack);
  // The names are numbered from 1: a prefix "X" with a count of 3 loads X_Range_1, X_Range_2 and
  // X_Range_3.
  for (int i = 1; i <= RangePacks::rangeMaterials.at(index); ++i) {
    load(rangeMaterials, fmt::format("{}_Range_{}", RangePacks::rangePrefix.at(index), i));
  }
}

void QualityHandler::CheckRange(Material& material) const {
  // CheckMarksmanRange leaves "_512" names on the shared material. SwitchVersion can't undo that:
  // it would look for "Map_DefaultRange_01_512_LQ" or see nothing to upgrade. So the names are
  // written out here, giving "Map_DefaultRange_01" with or without "_LQ".
  if (Contains(NameOf(material, MainTexture), MarksmanSuffix)) {
    const std::string suffix = degradeQuality ? LowQualitySuffix : "";
    if (SetTexture(material, MainTexture, RangeFolder + "Map_DefaultRange_01" + suffix)) {
      Log::Info("CheckTextureQuality(): Textures Upgraded to {}. Previously 512.",
                degradeQuality ? "LQ" : "HQ");
    }
    SetTexture(material, LightMap, RangeFolder + "Map_DefaultRange_LightMap" + suffix);
  } else if (SwitchVersion(material, degradeQuality, LightMap, RangeFolder)) {
    Log::Info("{}", degradeQuality ? "CheckTextureQuality(): Textures degraded to LQ. Previously HQ."
                                   : "CheckTextureQuality():  Textures upgraded to HQ. Previously LQ.");
  }
}

void QualityHandler::CheckShowcase(Material& material) const {
  SwitchVersion(material, degradeQuality, LightMap, RangeFolder);
}

// The event plays on the default range with smaller textures.
void QualityHandler::CheckMarksmanRange() {
  const std::string base = RangeFolder + "Map_DefaultRange_";
  if (!rangeMaterials.empty()) {
    Material& range = *rangeMaterials.front();
    // The suffix is cut so that the full and the low version both match. A texture already at
    // "_512" doesn't, so a second check leaves it alone.
    if (WithoutSuffix(NameOf(range, MainTexture)) == "Map_DefaultRange_01") {
      SetTexture(range, MainTexture, base + "01" + MarksmanSuffix);
      SetTexture(range, LightMap, base + "LightMap" + MarksmanSuffix);
    }
  }
  rangeExterior = Resources::Load<Material>(MaterialFolder + "Default_Range_Exterior");
  if (!rangeExterior) return;
  const std::string suffix = degradeQuality ? LowQualitySuffix : "";
  SetTexture(*rangeExterior, MainTexture, base + "03" + suffix);
  SetTexture(*rangeExterior, LightMap, base + "02" + suffix);
}

// Settles the shader first, then the main and specular textures. Low versions come from one common
// folder, full ones from the pack folder of the active weapon.
void QualityHandler::CheckWeapon(Material& material) const {
  // The reflective shader doesn't tell whether a weapon is camouflaged, so the camouflage texture
  // decides which shader it goes back to.
  const bool isCamouflaged = material.NamedTexture("_CamoTex") != nullptr;
  const bool isReflective = material.shader == ReflectiveShader;
  if (PlayerSettings::USEREFLECTIONSHADERS && !isReflective) {
    Log::Info(" Switch the shader now to GunShader");
    material.shader = ReflectiveShader;
  } else if (!PlayerSettings::USEREFLECTIONSHADERS && isReflective) {
    Log::Warning(" Switch the shader now to ExtSpec Legacy ( possibly Camo )");
    material.shader = isCamouflaged ? CamouflagedShader : PlainShader;
  }
  // The shop shows its goods plain.
  if (GameFlow::CURRENTGAMEMODE == GameMode::Dealer && isCamouflaged) material.Set("_Blend", 0.0f);

  if (degradeQuality) {
    if (SwitchVersion(material, true, SpecularTexture, "Guns/LowQualityGunTextures/")) {
      Log::Info("CheckGunTextures(): Material {} has successfully degraded", material.name);
    }
    return;
  }
  const std::string name = NameOf(material, MainTexture);
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  // Upgrading needs the active weapon for its packPath, so the material should be that weapon's.
  // The main texture's name decides for both: if it has no "_LQ", the specular one isn't looked
  // at.
  if (!weapon || !Contains(name, LowQualitySuffix)) return;
  Log::Info("M TEXTURE {}", WithoutSuffix(name));
  if (SwitchVersion(material, false, SpecularTexture, "Guns/" + weapon->packPath + "/_Texture/")) {
    Log::Info("CheckGunTextures(): Material {} has successfully upgraded.", material.name);
  }
}

Shared<Texture> QualityHandler::GetCubemap() {
  DebugLog(" Updating Cubemap with GlobalControl.CURRENTGAMEMODE {} GlobalControl.SHOWCASEMODE {}",
           EnumeratorName(GameFlow::CURRENTGAMEMODE), EnumeratorName(GameFlow::SHOWCASEMODE));
  const std::string name = CubemapName();
  // Only the last cubemap is kept, and its own name tells which it is. After a failed load the
  // field is null, so the next call tries again.
  if (cachedCubemap && cachedCubemap->name == "Cubemap_" + name) {
    DebugLog(" returning Cached Cubemap {}", name);
    return cachedCubemap;
  }
  cachedCubemap = Resources::Load<Texture>("Cubemaps/Cubemap_" + name);
  DebugLog(" returning  Cubemap {}", name);
  return cachedCubemap;
}

void QualityHandler::Reflect(Material& material, const Shared<Texture>& cubemap) const {
  material.Set("_ReflTex", cubemap);
  material.Set("_Rotation", matrix);
}

// Treats the active weapon by two routes: the material loaded for it from the resources, and then
// those on the "Z_Weapon" object in the scene.
void QualityHandler::UpdateCubemaps() {
  if (!PlayerSettings::USEREFLECTIONSHADERS) return;
  const Shared<Texture> cubemap = GetCubemap();
  if (!cubemap) return Log::Warning("Didn't return a valid cubemap");
  const Shared<Material> material = MaterialOf(ActiveEquipment::ACTIVEWEAPON);
  DebugLog(" Material will be {}", material ? material->name : "none");
  if (material) {
    Reflect(*material, cubemap);
  } else {
    Log::Warning(" failed to find/update texture ");
  }
  if (const Ref<SceneObject> weapon = Find("Z_Weapon")) UpdateSpecificCubemap(weapon);
}

void QualityHandler::UpdateSpecificCubemap(Ref<SceneObject> parentObject, Shared<Texture> suppliedCubemap) {
  if (!PlayerSettings::USEREFLECTIONSHADERS) return;
  const Shared<Texture> cubemap = suppliedCubemap ? suppliedCubemap : GetCubemap();
  if (!cubemap) return Log::Warning("Didn't return a valid cubemap");
  for (const Ref<MeshRenderer>& renderer : parentObject->GetAllBelow<MeshRenderer>(false)) {
    const Shared<Material> material = renderer->SharedMaterial();
    // While reflections are on and the names are up to date, both are the reflective shader. A
    // weapon material that still has a plain shader is therefore passed over until QualityCheck
    // has switched it.
    if (material && (material->shader == camouflageShader || material->shader == weaponShader)) {
      Reflect(*material, cubemap);
    }
  }
}
