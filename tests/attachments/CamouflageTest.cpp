/*
 * Paints weapons through the modification screen's slider and through saved configurations, and
 * reads the result from the weapon's material. Assemble comes first, then OpenSlider, then Choose,
 * which runs the controller's routine; the controller writes to the material, the configuration
 * and the mounted weapon alike. Materials are shared resources that outlive a weapon, so several
 * tests check what an assembly leaves on them. The last tests look at the pattern textures
 * themselves and at the component that cycles through them.
 */
#include "attachments/paint/AutoCamoSwap.h"
#include "attachments/paint/CamouflageController.h"
#include "catalogue/CamouflageTables.h"
#include "engine/render/Texture.h"
#include "state/PlayerSettings.h"
#include "support/WeaponTest.h"

namespace {

class CamouflageTest : public WeaponTest {
 protected:
  // Gives the material from the weapon's pack, on which the paint is seen without a look at the
  // weapon's renderers.
  static Shared<Material> PaintOf(Row<Weapon> weapon, const std::string& name) {
    return Resources::Load<Material>("Guns/" + weapon->packPath + "/Materials/" + name);
  }
  static float Tiling(const Shared<Material>& material) { return material->TextureScale("_CamoTex").x; }

  // As the modification screen does: hidden until a pattern is chosen.
  void OpenSlider() {
    controller = Instantiate(Resources::LoadTemplate("UI-Prefabs/CamouflageSliderPrefab"))
                     ->Get<CamouflageController>();
    const auto panel = controller->object->Find("USP_ScreenBottomAlign_Slider")->Get<Panel>();
    slider = panel->object->Find("CamouflageSlider")->Get<Slider>();
    panel->Dismiss();
    Frames(30);
    ASSERT_FALSE(panel->object->IsActive());
    // The dismissed panel has switched its object off, so it is switched on again before it is
    // brought in.
    panel->object->SetActive(true);
    panel->BringIn();
    Frames(30);
  }
  void Choose(const char* pattern) {
    // The change runs as a routine, so it needs frames before its result can be read.
    controller->Start(controller->UpdateCamouflage(pattern));
    Frames(2);
  }

  Ref<CamouflageController> controller;
  Ref<Slider> slider;
};

TEST_F(CamouflageTest, TheWeaponInHandIsPaintedAndCleaned) {
  const auto paint = PaintOf(WeaponTables::weapon_MP5A3, "HK_MP5");
  Assemble(WeaponTables::weapon_MP5A3);
  OpenSlider();
  const WeaponConfig& config = *StorageManager::weaponConfig;
  for (const bool reflects : {false, true}) {
    PlayerSettings::USEREFLECTIONSHADERS.Choose(reflects);
    Choose("Camouflage_2");
    EXPECT_EQ(paint->shader, reflects ? "Custom/GunShader" : "Custom/WeaponShader_Camo_ExtSpec");
    EXPECT_EQ(paint->NamedTexture("_CamoTex"), Resources::Load<Texture>("CamouflageTextures/Camouflage_2"));
    EXPECT_EQ(paint->Float("_Blend"), 0.4f);
    EXPECT_EQ(config.camouflageTexture, "Camouflage_2");
    // Comes from the slider's starting value of 0.15: 1 + 2 * 0.15 is 1.3.
    EXPECT_FLOAT_EQ(config.camouflageTiling, 1.3f);

    // The trailing sign is put there by hand, to see that cleaning the weapon takes it off an
    // attachment and an upgrade, while the leading sign of the first stays.
    config.railAttachmentNames[0] = "!BRStock#";
    config.upgradeNames[0] = "RailLong#";
    Choose("None");
    EXPECT_EQ(paint->shader, reflects ? "Custom/GunShader" : "Custom/WeaponShader_Normal_ExtSpec");
    EXPECT_FALSE(paint->NamedTexture("_CamoTex"));
    EXPECT_EQ(paint->Float("_Blend"), 0);
    EXPECT_EQ(config.camouflageTexture, "");
    EXPECT_EQ(config.camouflageTiling, 0);
    EXPECT_EQ(config.railAttachmentNames[0], "!BRStock");
    EXPECT_EQ(config.upgradeNames[0], "RailLong");
  }
}

TEST_F(CamouflageTest, TheChosenTilingOutlivesTheProgram) {
  // Another weapon's slider is opened first, so that a value kept for all weapons together would
  // show in the next one.
  Assemble(WeaponTables::weapon_TMP);
  OpenSlider();
  Assemble(WeaponTables::weapon_MP5A3);
  OpenSlider();
  EXPECT_FLOAT_EQ(slider->GetValue(), 0.15f) << "its own, though another weapon's was kept before";
  Choose("Camouflage_2");
  const auto paint = PaintOf(WeaponTables::weapon_MP5A3, "HK_MP5");
  // The material is tiled by 1 + 2 * value, while camoTiling keeps value + 1: for 0.75 these are
  // 2.5 and 1.75. The last pair is the one that must come back below.
  for (const auto& [value, tiling] : {std::pair(0.0f, 1.0f), {1.0f, 3.0f}, {0.75f, 2.5f}}) {
    slider->SetValue(value);
    EXPECT_EQ(Tiling(paint), tiling);
    EXPECT_EQ(mounted->camoTiling, value + 1);
  }
  Save(WeaponTables::weapon_MP5A3);

  // Stands in for a new start: the settings are written out and read again and the catalogue is
  // built anew, so the values can only come from what was stored.
  StoredSettings::Flush();
  StoredSettings::Reload();
  BuildCatalogue();
  Assemble(WeaponTables::weapon_MP5A3);
  EXPECT_EQ(Tiling(PaintOf(WeaponTables::weapon_MP5A3, "HK_MP5")), 2.5f);
  EXPECT_EQ(mounted->camoTiling, 1.75f);
  OpenSlider();
  EXPECT_EQ(slider->GetValue(), 0.75f);
}

TEST_F(CamouflageTest, AnUnpaintedWeaponDoesNotShowThePaintOfAnother) {
  const auto shared = PaintOf(WeaponTables::weapon_Vector, "Vector");
  Assemble(WeaponTables::weapon_Vector);
  OpenSlider();
  Choose("Camouflage_2");
  Save(WeaponTables::weapon_Vector);
  // The SCARH has no paint of its own, and assembling it must clear the pattern from the material
  // of the Vector, which gets it back from its file afterwards.
  Assemble(WeaponTables::weapon_SCARH);
  EXPECT_FALSE(shared->NamedTexture("_CamoTex"));
  Assemble(WeaponTables::weapon_Vector);
  EXPECT_TRUE(shared->NamedTexture("_CamoTex"));
}

TEST_F(CamouflageTest, OnlyPatternsOfTheCatalogueAreLoaded) {
  // The texture can be loaded, so its absence from the material shows that the name was refused
  // for not being in the catalogue. The name itself stays in the configuration.
  Resources::Register<Texture>("CamouflageTextures/Secret",
                               [](const std::string&) { return Shared<Texture>::Make(1, 1); });
  const auto config = ConfigPoints::Separate(*WeaponTables::weapon_MP5A3->defaultConfig);
  config->camouflageTexture = "Secret";
  Save(WeaponTables::weapon_MP5A3, config);
  Assemble(WeaponTables::weapon_MP5A3);
  EXPECT_EQ(StorageManager::weaponConfig->camouflageTexture, "Secret");
  EXPECT_FALSE(PaintOf(WeaponTables::weapon_MP5A3, "HK_MP5")->NamedTexture("_CamoTex"));
}

TEST_F(CamouflageTest, EveryPatternIsThereAndRepeatsWithoutASeam) {
  for (const Row<Camouflage> camouflage : CamouflageTables::CAMOUFLAGES) {
    const auto pattern = Resources::Load<Texture>("CamouflageTextures/" + camouflage->camoTexture);
    ASSERT_TRUE(pattern) << camouflage->camoTexture;
    const int side = pattern->Width();
    // Counts the pixels in which two rows differ. The width serves as the height too, so the
    // patterns must be square.
    const auto changes = [&](int row, int next) {
      int count = 0;
      for (int x = 0; x < side; ++x) count += pattern->Pixel(x, row) != pattern->Pixel(x, next);
      return count;
    };
    int most = 0;
    for (int row = 1; row < side; ++row) most = std::max(most, changes(row - 1, row));
    // When the pattern repeats, the last row meets the first. That edge may differ no more than
    // the sharpest one between neighbouring rows inside; columns are not compared.
    EXPECT_LE(changes(side - 1, 0), most) << camouflage->nameOfItem;
  }
}

TEST_F(CamouflageTest, TheCyclerShowsOnePatternAfterTheOther) {
  const auto cycler = NewObject()->Add<AutoCamoSwap>();
  const auto paint = PaintOf(WeaponTables::weapon_MP5A3, "HK_MP5");
  std::vector<Shared<Texture>> shown;
  for (int i = 0; i < 14; ++i) {
    // Four frames of 0.3 make 1.2, which moves the cycler on by one pattern.
    Frames(4, 0.3);
    shown.push_back(paint->NamedTexture("_CamoTex"));
    EXPECT_TRUE(shown.back());
  }
  // Thirteen patterns make a round, so the fourteenth picture is the first again, and the
  // thirteenth is the last of the list.
  EXPECT_EQ(shown[13], shown[0]);
  EXPECT_EQ(std::ranges::count(shown, shown[0]), 2);
  EXPECT_EQ(shown[12], cycler->camoTex.back());
}

}  // namespace
