// A test with a weapon in the simulator, as the game makes it, or with plain items to mount on it.
#pragma once

#include "attachments/SimGUIFunctions.h"
#include "attachments/items/Attachment_BaseLogic.h"
#include "economy/WeaponRatings.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "profile/WeaponConfigFiles.h"
#include "state/ActiveEquipment.h"
#include "support/GameTest.h"

// Prepares weapons in the simulator in layers, from the real template down to a bare model. The
// first fixture resets files, player and ratings, and its Assemble instantiates a weapon and keeps
// the component that mounts things. PlainItems answers resource paths with small objects built in
// code, and WeaponTest joins both and adds ways to mount items and to save and list
// configurations. BareWeaponTest builds the weapon by hand instead: its points are added first,
// then FindPoints adds the component that Fit works through.
class SimulatedWeaponTest : public GameTest {
 protected:
  SimulatedWeaponTest() {
    StorageManager::RemoveAllFiles();
    Player::SetInstance(Shared<Player>::Make());
    GameFlow::SetGameMode(GameMode::Simulator);
    WeaponRatings::InitialiseCharactericStats(true);
    WeaponRatings::ResetCachedUpgrades();
  }

  // Puts a weapon into the simulator in place of the last one.
  void Assemble(Row<Weapon> weapon) {
    // The last weapon is gone and the new one is active before the template is instantiated, so
    // what wakes with it meets one weapon.
    if (control) DestroyNow(control);
    ActiveEquipment::TakeWeapon(weapon);
    control = Instantiate(
        Resources::LoadTemplate("Guns/" + weapon->packPath + "/SimControl_" + weapon->shortNameOfItem));
    // A failed ASSERT_TRUE leaves Assemble but not the test that called it, and mounted then still
    // holds what it held before.
    ASSERT_TRUE(control);
    Frames(5);
    mounted = control->Get<SimGUIFunctions>();
    ASSERT_TRUE(mounted);
  }

  Ref<SceneObject> control;
  Ref<SimGUIFunctions> mounted;
};

// Each item is a carrier "A_P_ACOG" and a mesh "Mesh_ACOG" with a front end and all rails that a mount may
// bring.
class PlainItems {
 protected:
  PlainItems() {
    Resources::RegisterTemplate("pRail/Mesh_*", [](const std::string& path) {
      // Takes what follows the last slash: "pRail/Mesh_ACOG" gives "Mesh_ACOG". Without a slash,
      // rfind gives npos, adding 1 wraps it to 0 and the whole path is the name.
      const auto mesh = NewObject(path.substr(path.rfind('/') + 1));
      mesh->Add<MeshRenderer>()->SetSharedMaterial(
          Shared<Material>::Make("Custom/WeaponShader_Normal_IntSpec"));
      NewObject("Z_AttachEnd", mesh);
      for (const char* rail : {"A_UPRail1", "A_UPRail002", "A_UPRail003"}) NewObject(rail, mesh);
      if (path.ends_with("PSO1")) NewObject("M_Lens", mesh), NewObject("M_Lens_Range", mesh);
      return mesh;
    });
    Resources::RegisterTemplate("pRail/A_*", [](const std::string& path) {
      using Kind = AttachmentConnectionType;
      const std::string name = path.substr(path.rfind('/') + 1);
      const auto carrier = NewObject(name);
      const auto logic = carrier->Add<Attachment_BaseLogic>();
      // In "A_P_ACOG" the character at 3 is an underscore, so the letter is 'P' and the kind
      // Picatinny. A longer word after "A_" leaves the blank, which ends at Native.
      const char letter = name.size() > 4 && name[3] == '_' ? name[2] : ' ';  // a weapon's own stock has none
      logic->attachmentConnectionType = letter == 'P'   ? Kind::Picatinny
                                        : letter == 'B' ? Kind::Barrel
                                        : letter == 'M' ? Kind::Magazine
                                        : letter == 'U' ? Kind::Upgrade
                                        : letter == 'S' ? Kind::Stock
                                                        : Kind::Native;
      // Takes the part after the last underscore, so "A_P_ACOG" asks for "Mesh_ACOG", a name that
      // the first template here can answer.
      logic->attachmentToLoad = "Mesh_" + name.substr(name.rfind('_') + 1);
      NewObject("C_Attachment", carrier)->Add<BoxCollider>();
      return carrier;
    });
    Resources::RegisterTemplate("UI-Prefabs/Simulator/AttachmentPoints/*", [](const std::string&) {
      const auto mark = NewObject("Mark");
      for (const char* look : {"SelEmpty", "Sel", "UnselEmpty", "Unsel", "Locked"}) NewObject(look, mark);
      return mark;
    });
  }
};

// Bases are constructed in the order in which they stand, so the plain templates are registered
// before the fixture's own constructor runs.
class WeaponTest : private PlainItems, public SimulatedWeaponTest {
 protected:
  // Writes one entry of 1 for each weapon in the tables, so the item counts as bought whatever
  // weapon a test takes.
  static void Own(Row<StoreItem> item) {
    item->itemPurchaseStatus = Array<int>::OfLength(WeaponTables::WEAPONS.Length(), 1);
  }

  // Selects a point by its name and mounts something there, as the modification screen does.
  void Fit(std::string_view point, Row<UpgradeAttachment> mount) {
    // The choice that follows names no point, so the point must be selected first.
    mounted->SetUpgradeAttachmentIndex(Find(point));
    mounted->UpgradeChosen(mount);
  }
  void Fit(std::string_view point, Row<Attachment> attachment) {
    mounted->SetAttachmentIndex(Find(point));
    mounted->AttachmentChosen(attachment);
  }

  static Shared<WeaponConfig> Saved(Row<Weapon> weapon) { return WeaponConfigFiles::FindSavedConfig(weapon); }
  // The default is read anew at each call, so it is the configuration in use at that moment.
  static void Save(Row<Weapon> weapon, Shared<WeaponConfig> config = StorageManager::weaponConfig) {
    // saveConfig is given a file and no configuration, so the wanted one is put in use for the
    // call and the former one put back afterwards.
    const auto held = StorageManager::weaponConfig;
    StorageManager::Use(config);
    StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*weapon));
    StorageManager::Use(held);
  }

  // What sits where, by name.
  static std::vector<std::string> Listed(const WeaponConfig::Texts& names, const WeaponConfig::Texts& items) {
    std::vector<std::string> all;
    for (int i = 0; i < names.Length(); ++i) {
      // Points with nothing on them are left out; a point "Rail1" with "ACOG" on it becomes
      // "Rail1: ACOG".
      if (const auto item = ConfigPoints::At(items, i); !item.empty()) {
        all.push_back(ConfigPoints::At(names, i) + ": " + item);
      }
    }
    // Sorted, so that an expected list doesn't depend on the order of the points in the
    // configuration.
    std::ranges::sort(all);
    return all;
  }
  static std::vector<std::string> Attached(const WeaponConfig& config) {
    return Listed(config.railNames, config.railAttachmentNames);
  }
  static std::vector<std::string> Mounts(const WeaponConfig& config) {
    return Listed(config.upgradeRails, config.upgradeNames);
  }
};

// The same with a model of nothing but the points that a test asks for.
class BareWeaponTest : public WeaponTest {
 protected:
  // Doesn't go through Assemble, so mounted isn't set yet and Fit has to wait for FindPoints.
  BareWeaponTest() {
    ActiveEquipment::TakeWeapon(WeaponTables::weapon_MP5A3);
    StorageManager::Use(ConfigPoints::Separate(*WeaponTables::weapon_MP5A3->defaultConfig));
    control = NewObject("Control");
    control->Retag("LocalControl");
    model = NewObject("Z_Weapon", NewObject("MP5A3", control));
  }

  // The tag tells the two kinds of point apart: "PRail" unless told otherwise, and "UpgradePoint"
  // from AddUpgradePoint.
  Ref<SceneObject> AddPoint(std::string_view name, Vector3 angles = Zero, std::string_view tag = "PRail") {
    const auto point = NewObject(name, model);
    point->SetLocalAngles(angles);
    point->Retag(tag);
    return point;
  }
  Ref<SceneObject> AddUpgradePoint(std::string_view name, Vector3 angles = Zero) {
    return AddPoint(name, angles, "UpgradePoint");
  }
  // Comes after the points have been added to the model.
  void FindPoints() { mounted = control->Add<SimGUIFunctions>(); }

  Ref<SceneObject> model;
};
