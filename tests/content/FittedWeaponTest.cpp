/*
 * Holds a picture of a fitted weapon against the same weapon in the simulator, and checks that a
 * drawn picture leaves no models loaded. The first test assembles a weapon, hangs items on its
 * points and then looks for each copied item of the picture among the simulator's objects, by name
 * and by place. The second stores a configuration, lets a picture component draw it and asks
 * Resources about each model. The two sides meet in StorageManager, so a configuration has to be
 * there before the picture is built.
 */
#include "catalogue/AttachmentTables.h"
#include "catalogue/FindWeapon.h"
#include "content/items/Items.h"
#include "content/modelling/Model.h"
#include "content/pictures/FittedWeapon.h"
#include "content/pictures/WeaponPicture.h"
#include "engine/ui/Control.h"
#include "profile/StorageManager.h"
#include "support/WeaponTest.h"

namespace {

class FittedWeaponTest : public SimulatedWeaponTest {
 protected:
  // Something on every point, with mounts first.
  void MountEverywhere(Row<Attachment> magazine) {
    // The last compatible mount goes on each point that has one. The attachment points are read
    // after this loop, so that those which a mount brings can be among them.
    for (const auto& point : mounted->upgradeIndicators) {
      if (!point || point->compatibleUpgrades.empty()) continue;
      mounted->SetUpgradeAttachmentIndex(point->attachPoint);
      mounted->AddUpgrade(point->compatibleUpgrades.back());
    }
    using A = AttachmentTables;
    std::vector<Row<Attachment>> items = {A::attachment_ACOG, A::attachment_SMGSuppressor, magazine};
    if (!mounted->compatibleStocks.empty()) items.push_back(mounted->compatibleStocks.front());
    const auto points = mounted->attachIndicators;
    for (const auto& point : points) {
      // Every item is offered to every usable point, and nothing here asks whether it fits there.
      for (const Row<Attachment>& item : items) {
        if (!point || !point->attachPoint) continue;
        mounted->SetAttachmentIndex(point->attachPoint);
        mounted->AttachmentChosen(item);
      }
    }
    Frames(2);
  }
};

TEST_F(FittedWeaponTest, EverythingIsWhereTheSimulatorPutsIt) {
  using A = AttachmentTables;
  const std::pair<const char*, Row<Attachment>> weapons[] = {
      {"M9", A::attachment_PistolDrum},   {"MP5A3", A::attachment_SMGDrum},
      {"AK47", A::attachment_Drum556},    {"M870", A::attachment_XMag},
      {"GalilAce", A::attachment_Quad60}, {"M249", A::attachment_NativeMag4}};
  constexpr std::string_view Copied = "(Clone)";
  for (const auto& [name, magazine] : weapons) {
    Assemble(FindWeapon(name));
    MountEverywhere(magazine);
    const auto weapon = Find("Z_Weapon");
    const auto picture = FittedWeapon::Show(ActiveEquipment::ACTIVEWEAPON, *StorageManager::weaponConfig,
                                            NewObject("Picture"));
    const auto shown = picture->Find("Z_Weapon");
    int items = 0;
    for (const auto& item : shown->Children()) {
      if (!item->Name().ends_with(Copied)) continue;
      // From "S_ARStock(Clone)", 16 characters, the 7 of the ending are cut, which leaves
      // "S_ARStock".
      const std::string model = item->Name().substr(0, item->Name().size() - Copied.size());
      // Both places are taken in their own weapon's space, so it doesn't matter where the two
      // weapons stand. Zero compares the position, and One makes a different turn or size show as
      // well.
      const auto isSame = [&](const Ref<SceneObject>& other) {
        const auto place = [](const SceneObject& whole, const SceneObject& part, Vector3 at) {
          return whole.ToLocal(part.ToWorld(at));
        };
        return model.starts_with(other->Name()) &&
               glm::distance(place(*weapon, *other, Zero), place(*shown, *item, Zero)) < 0.01f &&
               glm::distance(place(*weapon, *other, One), place(*shown, *item, One)) < 0.01f;
      };
      EXPECT_TRUE(std::ranges::any_of(weapon->AllBelow(), isSame)) << name << " " << model;
      ++items;
    }
    // Without this a picture that shows no items would pass, as the loop would have nothing to
    // compare.
    EXPECT_GE(items, 3) << name;
    DestroyNow(picture);
  }
}

// A list shows dozens, and each of their models takes megabytes.
TEST_F(FittedWeaponTest, APictureKeepsNoneOfTheModelsThatItWasDrawnFrom) {
  const Row<Weapon> weapon = FindWeapon("M3");
  // The suppressor is written into what Separate returns, not straight into the catalogue's
  // default, which other tests read.
  const auto config = ConfigPoints::Separate(*weapon->defaultConfig);
  config->railAttachmentNames[WeaponPoints::Barrel] = "SMGSuppressor";
  StorageManager::Use(config);
  StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*weapon));
  weapon->itemPurchased = true;

  const auto object = NewObject("Picture");
  // Inactive until its fields are set, so that the picture doesn't start without knowing its
  // weapon.
  object->SetActive(false);
  const auto control = object->Add<Control>();
  // Starts invisible, so that the full alpha below proves that drawing has finished.
  control->SetAlpha(0);
  const auto picture = object->Add<WeaponPicture>();
  picture->weapon = weapon->shortNameOfItem;
  picture->isPlayers = true;
  const std::string suppressor = Items::ModelOf("SMGSuppressor", false);
  const std::vector<std::string> models = FittedWeapon::ModelsOf(*weapon, *config);
  EXPECT_EQ(std::ranges::count(models, suppressor), 1) << "which is built ahead";
  object->SetActive(true);
  Frames(2);
  EXPECT_EQ(control->GetColour().a, 1) << "drawn";
  for (const std::string& model : models) {
    EXPECT_FALSE(Resources::IsLoaded<SceneObject>(model) || Resources::IsLoaded<Model::Built>(model))
        << model;
  }
}

}  // namespace
