/*
 * Checks how the simulator puts a weapon together from resources: the control object that
 * SimSceneLoader sets up and the model that WeaponModels loads. The fixture registers templates, a
 * clip and a material, and names the weapon and its finish so that their paths lead there. The
 * tests then change the weapon in hand, its name or the game mode, and look at the objects that
 * result.
 */
#include "catalogue/CamouflageTables.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "simulator/SimSceneLoader.h"
#include "simulator/weapon/WeaponModels.h"
#include "support/SimulatorTest.h"

namespace {

class WeaponLoadingTest : public SimulatorTest {
 protected:
  WeaponLoadingTest() {
    Resources::RegisterTemplate("Guns/Tests/SimControl_Pistol", [](const std::string&) {
      const auto control = NewObject("SimControl_Pistol");
      // The tests count the weapons that stand in the scene by this tag.
      control->Retag("LocalControl");
      control->Add<SimWeaponManager>();
      control->Add<SimManager>();
      return control;
    });
    Resources::RegisterTemplate("Guns/Tests/Pistol", [](const std::string&) {
      const auto model = NewObject("Pistol");
      const auto clips = model->Add<Animation>();
      // This clip has length 1 and the separate one below length 2, which shows later whose clip
      // the model ended up with.
      clips->Add(Shared<Clip>::Make(Clip{.name = "Fire", .length = 1}));
      clips->playsByItself = true;
      const auto slides = NewObject("Z_SlideRoot", NewObject("Z_Weapon", model));
      NewObject("Z_Slide", slides)->Add<MeshRenderer>();
      NewObject("Z_Slide_Range", slides)->Add<MeshRenderer>();
      return model;
    });
    Resources::Register<Clip>("Guns/Tests/Pistol_Animations/Fire_copy",
                              [](const std::string&) { return Shared<Clip>::Make(Clip{.length = 2}); });
    Resources::Register<Material>("Guns/Tests/Materials/Gold",
                                  [](const std::string&) { return Shared<Material>::Make(); });
    CamouflageTables::CAMOUFLAGESETTINGS = Array<Row<CamouflageSetting>>::Empty();
    // Pack path and short name make up the paths: "Tests" and "Pistol" lead to Guns/Tests/Pistol.
    weapon->shortNameOfItem = "Pistol";
    weapon->packPath = finish->packPath = "Tests";
    finish->shortNameOfItem = "GoldenPistol";
    finish->isAlternate = true;
    finish->sourceWeapon = weapon;
    finish->altMaterialname = "Gold";
  }

  // Exists before the constructor's body runs, which makes it a golden finish of the fixture's
  // weapon.
  const Row<Weapon> finish = Row<Weapon>::Make();
};

TEST_F(WeaponLoadingTest, OneWeaponStandsThereHoweverOftenItIsAskedFor) {
  const auto loader = NewObject("Loader")->Add<SimSceneLoader>();
  // The loader also loads without being asked, as the next test shows, so this is a second request
  // for the same weapon.
  loader->Start(loader->LoadGun());
  EXPECT_TRUE(Logged(" Local Control  missing"));
  Frames(3);
  ASSERT_EQ(FindAllTagged("LocalControl").size(), 1u);

  // Another weapon in hand has to replace the control object rather than add one. It is named
  // after the finish, although the template registered is the pistol's.
  ActiveEquipment::TakeWeapon(finish);
  loader->Start(loader->LoadGun());
  Frames(3);
  ASSERT_EQ(FindAllTagged("LocalControl").size(), 1u);
  EXPECT_EQ(FindTagged("LocalControl")->PathName(), "/Loader/SimControl_GoldenPistol");
}

TEST_F(WeaponLoadingTest, AWeaponWithoutTemplateLeavesTheSimulatorEmpty) {
  weapon->shortNameOfItem = "Unknown";
  NewObject("Loader")->Add<SimSceneLoader>();
  Frames(3);
  EXPECT_TRUE(Logged(" controlObject  missing"));
}

TEST_F(WeaponLoadingTest, AFinishIsItsWeaponsModelInAnotherMaterial) {
  ActiveEquipment::TakeWeapon(finish);
  const auto model = WeaponModels::LoadGunMesh(finish);
  EXPECT_EQ(model->Name(), "GoldenPistol");
  const auto clips = model->Get<Animation>();
  EXPECT_FALSE(clips->IsPlaying());
  // The clip from the animations folder takes the place of the model's own and is called by its
  // file name, as it was made without one.
  ASSERT_EQ(clips->Names(), std::vector<std::string>{"Fire_copy"});
  EXPECT_EQ(clips->State("Fire_copy").Length(), 2);
  for (const auto& renderer : model->GetAllBelow<MeshRenderer>())
    EXPECT_EQ(renderer->SharedMaterial(), Resources::Load<Material>("Guns/Tests/Materials/Gold"));
}

TEST_F(WeaponLoadingTest, TheSimulatorAndTheRangeShowSlidesOfTheirOwn) {
  const std::pair<GameMode, bool> cases[] = {
      {GameMode::Simulator, true}, {GameMode::Upgrades, true}, {GameMode::SimpleRange, false}};
  for (const auto& [mode, isHandled] : cases) {
    GameFlow::SetGameMode(mode);
    const auto slides = WeaponModels::LoadGunMesh(weapon)->Find("Z_Weapon/Z_SlideRoot");
    // The two slides are switched by different means: one as a whole object, the other through its
    // renderer alone.
    EXPECT_EQ(slides->Find("Z_Slide")->IsActive(), isHandled);
    EXPECT_EQ(slides->Find("Z_Slide_Range")->Get<MeshRenderer>()->IsEnabled(), !isHandled);
  }
}

}  // namespace
