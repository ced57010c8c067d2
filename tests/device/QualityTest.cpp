/*
 * Checks how the render tier, the game mode and the ladder decide what is drawn. QualityHandler
 * swaps textures and shaders in shared materials and picks the cubemap that weapons mirror; small
 * components beside it remove objects by tier, screen shape or platform. The settings and the
 * game's state are set first and then read by the handler, which gets no tier or mode passed in.
 * Materials are changed in place, so the steps within a test build on one another.
 */
#include "device/QualityHandler.h"

#include "catalogue/CamouflageSetting.h"
#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/ProductTable.h"
#include "catalogue/Weapon.h"
#include "device/DeviceAdjustments.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "state/ActiveEquipment.h"
#include "state/PlayerSettings.h"
#include "support/GameTest.h"

namespace {

class QualityTest : public GameTest {
 protected:
  Ref<QualityHandler> quality = NewObject("Quality")->Add<QualityHandler>();

  QualityTest() {
    GameFlow::SetGameMode(GameMode::SimpleRange);
    // Fresh rows, so that tests can change the pack and the nights without touching the real
    // tables.
    GameFlow::SelectLadder(Row<Ladder>::Make());
    GameFlow::CURRENTACTIVELADDER->ladderPack = 1;
    GameFlow::SelectEvent(Row<LadderEvent>::Make());
  }

  void CheckAt(int tier, GameMode mode) {
    PlayerSettings::RENDERQUALITY.Choose(tier);
    GameFlow::SetGameMode(mode);
    // Comes last, as the check reads the tier and the mode just set.
    quality->QualityCheck();
  }

  // "main texture, second texture"
  static std::string TexturesOf(const Material& material, std::string_view second = "_LightMap") {
    const auto other = material.NamedTexture(second);
    // A missing second texture reads as "none", so a lost light map shows up in the comparison.
    return material.texture->name + ", " + (other ? other->name : "none");
  }
  static std::string TexturesOf(const std::string& name) {
    return TexturesOf(*Resources::Load<Material>("RangeTextures/Materials/" + name));
  }
};

TEST_F(QualityTest, RangeAndShowcaseFollowTheTier) {
  const std::string full = "Map_DefaultRange_01, Map_DefaultRange_LightMap",
                    low = "Map_DefaultRange_01_LQ, Map_DefaultRange_LightMap_LQ",
                    marksman = "Map_DefaultRange_01_512, Map_DefaultRange_LightMap_512";
  // The order matters, as each message names the version left behind. Tier 1 gives LQ, tiers 2 and
  // 3 the full textures, and the marksman range 512 at either tier tried; a step that changes
  // nothing says nothing.
  const struct {
    int tier;
    GameMode mode;
    std::string expected;
    const char* said;
  } steps[] = {
      {3, GameMode::SimpleRange, full, ""},
      {1, GameMode::SimpleRange, low, "CheckTextureQuality(): Textures degraded to LQ. Previously HQ."},
      {1, GameMode::SimpleRange, low, ""},
      {2, GameMode::SimpleRange, full, "CheckTextureQuality():  Textures upgraded to HQ. Previously LQ."},
      {3, GameMode::MarksmanRange, marksman, ""},
      {1, GameMode::SimpleRange, low, "CheckTextureQuality(): Textures Upgraded to LQ. Previously 512."},
      {1, GameMode::MarksmanRange, marksman, ""},
      {3, GameMode::SimpleRange, full, "CheckTextureQuality(): Textures Upgraded to HQ. Previously 512."}};
  for (const auto& step : steps) {
    // Leaves only what this step says, so that a repeated check can be seen to be silent.
    log.clear();
    CheckAt(step.tier, step.mode);
    Log::Deliver();
    std::string said;
    for (const std::string& line : log) {
      if (line.starts_with("CheckTextureQuality")) said += line;
    }
    EXPECT_EQ(TexturesOf("Default_Range"), step.expected);
    EXPECT_EQ(said, step.said);
  }
  CheckAt(1, GameMode::MarksmanRange);
  // At the low tier the exterior takes LQ even in the marksman range, where the room itself gets
  // 512.
  EXPECT_EQ(TexturesOf("Default_Range_Exterior"), "Map_DefaultRange_03_LQ, Map_DefaultRange_02_LQ");
  // The check has to work without a ladder too, and the lobby still follows the tier.
  GameFlow::SelectLadder(nullptr);  // a new player's menu
  CheckAt(1, GameMode::Menu);
  EXPECT_EQ(TexturesOf("LobbyRoom1_DIFF"), "LobbyRoom1_DIFF_LQ, LobbyRoom1_LightMap_LQ");
}

TEST_F(QualityTest, AMaterialKeepsATextureThatHasNoOtherVersion) {
  const auto material = Resources::Load<Material>("RangeTextures/Materials/Default_Range");
  const auto only = Shared<Texture>::Make(1, 1);
  // No texture is called Unique_LQ, so the main texture stays while the light map beside it
  // changes and comes back.
  only->name = "Unique";
  material->texture = only;
  CheckAt(1, GameMode::SimpleRange);
  EXPECT_EQ(TexturesOf(*material), "Unique, Map_DefaultRange_LightMap_LQ");
  CheckAt(3, GameMode::SimpleRange);
  EXPECT_EQ(TexturesOf(*material), "Unique, Map_DefaultRange_LightMap");
}

TEST_F(QualityTest, AWeaponGetsTheShaderAndTexturesOfTheSettings) {
  const Row<Weapon> weapon = WeaponTables::weapon_M9;
  ActiveEquipment::TakeWeapon(weapon);
  // Makes every texture under these paths loadable as a single pixel, in full and low versions,
  // since only names are compared.
  for (const char* const textures : {"Guns/*/_Texture/*", "Guns/LowQualityGunTextures/*_LQ"}) {
    Resources::Register<Texture>(textures, [](const std::string&) { return Shared<Texture>::Make(1, 1); });
  }
  const std::string texture = "Guns/" + weapon->packPath + "/_Texture/Steel";
  const auto material = Shared<Material>::Make("Custom/GunShader", Resources::Load<Texture>(texture));
  material->Set("_SpecTex", Resources::Load<Texture>(texture + "_Spec"));
  // Applies both settings, runs the check on this one material and returns "shader: main texture,
  // specular texture".
  const auto check = [&](int tier, bool reflects) {
    PlayerSettings::RENDERQUALITY.Choose(tier);
    PlayerSettings::USEREFLECTIONSHADERS.Choose(reflects);
    quality->QualityCheck(material);
    return material->shader + ": " + TexturesOf(*material, "_SpecTex");
  };
  EXPECT_EQ(check(1, false), "Custom/WeaponShader_Normal_ExtSpec: Steel_LQ, Steel_Spec_LQ");
  EXPECT_EQ(check(2, true), "Custom/GunShader: Steel, Steel_Spec");
  // A camouflage texture turns the plain shader without reflections into the camouflage one, and
  // the blend has to survive the change of shader.
  material->Set("_CamoTex", Shared<Texture>::Make(1, 1));
  material->Set("_Blend", 0.5f);
  EXPECT_EQ(check(2, false), "Custom/WeaponShader_Camo_ExtSpec: Steel, Steel_Spec");
  EXPECT_EQ(material->Float("_Blend"), 0.5f);
  GameFlow::SetGameMode(GameMode::Dealer);
  // The attachment goes first, because the plain call after it sets the blend of this same
  // material to 0.
  quality->QualityCheck(material, true);
  EXPECT_EQ(material->Float("_Blend"), 0.5f) << "attachments stay as they are";
  quality->QualityCheck(material);
  EXPECT_EQ(material->Float("_Blend"), 0) << "the shop shows weapons plain";
}

TEST_F(QualityTest, TheSurroundingsFollowTheGameMode) {
  PlayerSettings::SIMULATOR_LIVEFIREBACKGROUND.Choose(0);
  // The event's index is looked up among the ladder's nights: 4 is in {2, 4}, which gives the
  // night version, but not in {2, 3}, which gives the day one. The heavy range shows the lobby
  // although 4 is among its nights.
  GameFlow::CURRENTACTIVEEVENT->eventListIndex = 4;
  const struct {
    GameMode mode;
    int pack;
    Array<int> nights;
    ShowcaseMode showcase;
    const char* name;
  } cases[] = {
      {GameMode::SimpleRange, 0, nullptr, ShowcaseMode::Lobby, "Cubemap_ShootingAlley"},
      {GameMode::Zombie, 1, {2, 3}, ShowcaseMode::Lobby, "Cubemap_Default"},
      {GameMode::ActionRange, 2, {2, 4}, ShowcaseMode::Lobby, "Cubemap_Allied_Night"},
      {GameMode::HeavyRange, 2, {4}, ShowcaseMode::Lobby, "Cubemap_Lobby"},
      {GameMode::Dealer, 0, nullptr, ShowcaseMode::Lobby, "Cubemap_Dealer"},
      {GameMode::Simulator, 0, nullptr, ShowcaseMode::Photo, "Cubemap_Lobby"},
      {GameMode::Simulator, 0, nullptr, ShowcaseMode::Simulator, "Cubemap_SimSphere"},
  };
  for (const auto& each : cases) {
    GameFlow::SetGameMode(each.mode);
    GameFlow::EnterShowcase(each.showcase);
    GameFlow::CURRENTACTIVELADDER->ladderPack = each.pack;
    GameFlow::CURRENTACTIVELADDER->ladderNightEvents = each.nights;
    const auto cubemap = quality->GetCubemap();
    // Stops here if nothing was found, as the name is read through the pointer next.
    ASSERT_TRUE(cubemap) << each.name;
    EXPECT_EQ(cubemap->name, each.name);
  }
  GameFlow::SetGameMode(GameMode::SimpleRange);
  // Without a ladder there are no nights to look in, so the default is used and the log says so.
  GameFlow::SelectLadder(nullptr);
  EXPECT_EQ(quality->GetCubemap()->name, "Cubemap_Default");
  EXPECT_TRUE(Logged("Skipping cubemap Night mode check"));
}

TEST_F(QualityTest, WeaponsMirrorTheSurroundings) {
  GameFlow::SetGameMode(GameMode::Dealer);
  PlayerSettings::USEREFLECTIONSHADERS.Choose(true);
  // The handler has to take over the changed setting before the cubemaps are handed out.
  quality->UpdateReflectionShaderPreferences();
  // Has to be built before the weapon's camouflage setting is looked up, since at() throws for a
  // missing key.
  ProductTable::BuildCamoTable();
  const auto model = NewObject("Z_Weapon");
  const auto part = [&](const std::string& shader) {
    const auto renderer = NewObject("Part", model)->Add<MeshRenderer>();
    renderer->SetSharedMaterial(Shared<Material>::Make(shader));
    return renderer->SharedMaterial();
  };
  // One part wears a reflecting shader and the other does not; only the first may receive the
  // cubemap.
  const auto steel = part("Custom/GunShader"), glass = part("Transparent");
  const Row<Weapon> weapon = WeaponTables::weapon_M9;
  ActiveEquipment::TakeWeapon(weapon);
  const auto& setting = *ProductTable::camouflagesettingsTable.at(weapon->shortNameOfItem);
  quality->UpdateCubemaps();
  const auto cubemap = quality->GetCubemap();
  EXPECT_EQ(steel->NamedTexture("_ReflTex"), cubemap);
  EXPECT_FALSE(glass->NamedTexture("_ReflTex"));
  // The weapon's camouflage material gets the cubemap too, although no part of the model wears it.
  const auto own =
      Resources::Load<Material>("Guns/" + weapon->packPath + "/Materials/" + setting.camoMaterial);
  EXPECT_EQ(own->NamedTexture("_ReflTex"), cubemap);
}

TEST_F(QualityTest, CostlyObjectsGoAtLowTiers) {
  PlayerSettings::RENDERQUALITY.Choose(2);
  const auto gimped = [](int desiredLevel, GimpAction action) {
    const auto object = NewObject("Costly");
    // Kept off until the level and the action are set, so that the component does not act on its
    // defaults.
    object->SetActive(false);
    object->Add<MeshRenderer>();
    const auto gimper = object->Add<PerformanceGimper>();
    gimper->desiredLevel = desiredLevel;
    gimper->actionToTake = action;
    object->SetActive(true);
    Frames();
    return object;
  };
  // At tier 2 an object goes if its level is 2 or more: 2 and 20 are acted on, 1 is left alone. A
  // destroyed object reads as false.
  EXPECT_FALSE(gimped(2, GimpAction::destroy));
  EXPECT_TRUE(gimped(1, GimpAction::destroy));
  EXPECT_FALSE(gimped(20, GimpAction::disable)->IsActive());
  const auto unseen = gimped(2, GimpAction::deactivateRenderer);
  EXPECT_TRUE(unseen->IsActive());
  // Only the renderer is switched off, so the object itself stays active.
  EXPECT_FALSE(unseen->Get<MeshRenderer>()->IsEnabled());
}

TEST_F(QualityTest, EdgesGoOnATablet) {
  const auto eye = NewObject("Eye");
  eye->Retag("MainCamera");
  eye->Add<Camera>();
  // 1024 by 768 is about 1.33 wide, as on a tablet, and loses its edges; 1229 by 768 is about 1.6
  // and keeps them.
  for (const auto& [width, staysThere] : {std::pair(1024, false), std::pair(1229, true)}) {  // of 768
    Screen::width = width, Screen::height = 768;
    const auto edge = NewObject("Edge"), judge = NewObject("Judge");
    judge->Add<AspectHandler>()->edgeObjects = {edge};
    Frames(2);
    EXPECT_EQ(edge->IsActive(), staysThere) << width;
    // The handler judges once and then removes itself, so a later change of screen has no effect
    // on these edges.
    EXPECT_FALSE(judge->Get<AspectHandler>());
  }
}

TEST_F(QualityTest, ObjectsOfOtherPlatformsGoWheneverTheyComeOn) {
  const auto object = NewObject("Other");
  object->Add<PlatformSpecificHide>();
  // Hidden as soon as the component is added, without waiting for a frame.
  EXPECT_FALSE(object->IsActive());
  object->SetActive(true);
  EXPECT_FALSE(object->IsActive());
  // With Android as its target the object may stay on; before that, each activation was undone at
  // once.
  object->Get<PlatformSpecificHide>()->targetPlatfrom = Platform::Android;
  object->SetActive(true);
  EXPECT_TRUE(object->IsActive());
}

}  // namespace
