// held_picture FILE.png PLACE WEAPON...: draws weapons as a player holds them on "Default_08", "Allied_03" or
// "ShootingAlley_01". A row shows one at the hip and at the eye, each time at rest and fired, and three
// moments of its reload. "G36K=ACOG" has a sight on its first rail above, "M9=PistolMount+MiniRDS" on one
// that is put there, and "G36K=AFG" a grip below, or another magazine; "AWSM!" is in a marksman's hands,
// "<M9" in a left one. With "sights" before the weapons, each picture of the sheet is what is seen along the
// sights of one of them, with "hip" from the hip, with "reload" halfway through a reload, with "open" while
// its action is, and with "left", "below" or "right" from there.
#include <fmt/format.h>

#include <algorithm>

#include "attachments/mounting/ConfigPoints.h"
#include "catalogue/Catalogue.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/FindWeapon.h"
#include "catalogue/RangePacks.h"
#include "catalogue/UpgradeAttachment.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponConfig.h"
#include "content/Content.h"
#include "content/ranges/Layouts.h"
#include "content/ranges/Scenery.h"
#include "economy/WeaponRatings.h"
#include "engine/Loop.h"
#include "engine/object/World.h"
#include "engine/render/Graphics.h"
#include "engine/render/Quality.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "game/RangeGunHandler.h"
#include "game/SpawnedRangeHandler.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "range/RangeStage.h"
#include "range/RangeState.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "support/Given.h"

namespace {

struct Tiles {
  int columns;
  Vector2 size;  // pixels, of each
};
constexpr Tiles Handling{7, {480, 270}}, Single{2, {800, 450}};

void Frames(float seconds) {
  for (float passed = 0; passed < seconds; passed += 1 / 60.0f) Loop::Frame(1 / 60.0);
}

void Own(const Weapon& weapon, const std::string& name) {
  const auto mount = CatalogueLookups::FetchUpgrade(name);
  CatalogueLookups::FetchAttachment(name)->itemPurchaseStatus[weapon.weaponID] = 1;
  if (mount) mount->itemPurchaseStatus[weapon.weaponID] = 1;
}

// On the first point whose name has a part.
int PointFor(const WeaponConfig::Texts& names, std::string_view part) {
  for (int i = 0; i < names.Length(); ++i) {
    if (names[i] && names[i]->find(part) != std::string::npos) return i;
  }
  return -1;
}

void Fit(const Weapon& weapon, const Shared<WeaponConfig>& config, std::string_view wish) {
  const size_t plus = wish.find('+');
  const std::string item(wish.substr(plus + 1));
  const AttachmentType type = CatalogueLookups::FetchAttachment(item)->attachmentType;
  const bool isSight = IsSight(type);
  ConfigPoints points(config);
  int rail = PointFor(config->railNames, type == AttachmentType::Magazine ? "Magazine"
                                         : isSight                        ? "Rail_Up"
                                                                          : "Rail_Down");
  if (plus != wish.npos) {
    const int below = PointFor(config->upgradeRails, isSight ? "Scope" : "Grip");
    if (below == -1) return fmt::print(stderr, "{} takes no mount\n", weapon.shortNameOfItem);
    const std::string mount(wish.substr(0, plus));
    Own(weapon, mount);
    points.SetMount(below, mount);
    rail = points.Count();
    points.AddPoint("A_UPRail1" + ConfigPoints::LastPart(*config->upgradeRails[below]));
  }
  if (rail == -1) return fmt::print(stderr, "{} has no rail for it\n", weapon.shortNameOfItem);
  Own(weapon, item);
  points.ClearAttachments();
  points.SetAttachment(rail, item);
}

// As it is handed over, but for what is wished.
void Assemble(const Weapon& weapon, std::string_view wish) {
  const auto config = ConfigPoints::Separate(*weapon.defaultConfig);
  for (const WeaponConfig::Texts& names : {config->upgradeNames, config->railAttachmentNames}) {
    for (int i = 0; i < names.Length(); ++i) Own(weapon, names[i].value_or(""));
  }
  if (!wish.empty()) Fit(weapon, config, wish);
  StorageManager::Use(config);
  StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(weapon));
}

Ref<RangeGunHandler> Hold(std::string_view wish) {
  GameFlow::SetGameMode(wish.ends_with('!') ? GameMode::MarksmanRange : GameMode::SimpleRange);
  if (wish.ends_with('!')) wish.remove_suffix(1);
  PlayerSettings::RIGHTHANDED.Choose(!wish.starts_with('<'));
  if (!PlayerSettings::RIGHTHANDED) wish.remove_prefix(1);
  const size_t equals = std::min(wish.find('='), wish.size());
  const Row<Weapon> weapon = FindWeapon(wish.substr(0, equals));
  if (!weapon || weapon->isAlternate) return nullptr;
  ActiveEquipment::TakeWeapon(weapon);
  ActiveEquipment::Fit({});
  Assemble(*weapon, equals < wish.size() ? wish.substr(equals + 1) : "");
  const auto held =
      Instantiate(Resources::LoadTemplate("RangeWeapons/RangeWeapon_" + weapon->shortNameOfItem),
                  {0, -100, 0}, FromAngles({0, 180, 0}));
  const auto gun = held->Get<RangeGunHandler>();
  gun->SetEnabled(true);
  gun->Init();
  return gun;
}

class Sheet {
 public:
  Sheet(const Tiles& tiles, int rows)
      : columns_(tiles.columns),
        rows_(rows),
        picture_(Shared<Texture>::Make(static_cast<int>(tiles.size.x) * columns_,
                                       static_cast<int>(tiles.size.y) * rows)) {}

  void Add(int row, int column, std::initializer_list<Ref<Camera>> cameras) {
    for (const auto& camera : cameras) {
      camera->target = picture_;
      const float wide = 1.0f / static_cast<float>(columns_), high = 1.0f / static_cast<float>(rows_);
      const float rect[] = {static_cast<float>(column) * wide, 1 - static_cast<float>(row + 1) * high, wide,
                            high};
      std::ranges::copy(rect, camera->rect);
      camera->Draw();
    }
  }
  void Write(const char* file) const { picture_->WritePng(file); }

 private:
  int columns_, rows_;
  Shared<Texture> picture_;
};

void Shoot(RangeGunHandler& gun) {
  gun.Fire();
  Frames(0.02f);
}

float ReloadLength(const RangeGunHandler& gun) {
  float length = 0;
  for (const std::string& clip : gun.animationReloading) length += gun.GunAnim->State(clip).Length();
  return length;
}

void ShowRow(Sheet& sheet, int row, const Ref<RangeGunHandler>& gun) {
  Frames(0.2f);
  for (const int column : {0, 2}) {
    sheet.Add(row, column, {Camera::Main(), gun->gunCam});
    Shoot(*gun);
    sheet.Add(row, column + 1, {Camera::Main(), gun->gunCam});
    gun->HandleRelease();
    Frames(1.2f);
    gun->Sight();
    Frames(1.2f);
  }
  gun->Load(1);
  gun->Start(gun->Reload());
  const float length = ReloadLength(*gun);
  for (int i = 0; i < 3; ++i) {
    Frames(length * (i == 0 ? 0.22f : 0.28f));
    sheet.Add(row, 4 + i, {Camera::Main(), gun->gunCam});
  }
}

// What single pictures show: how the weapon is brought there, and from where it is looked at.
constexpr struct Moment {
  std::string_view name;
  void (*prepare)(RangeGunHandler& gun) = [](RangeGunHandler&) {};
  Vector3 from{0, 0, 0};  // decimetres from the middle of the weapon
} Looks[] = {
    {"sights", [](RangeGunHandler& gun) { gun.Sight(); }},
    {"hip"},
    {"reload",
     [](RangeGunHandler& gun) {
       gun.Load(1);
       gun.Start(gun.Reload());
       Frames(0.55f * ReloadLength(gun) - 1.2f);
     }},
    {"open",
     [](RangeGunHandler& gun) {
       const std::string& clip = gun.chargeAnim;
       if (!clip.empty()) gun.GunAnim->Sample(clip, 0.4f * gun.GunAnim->State(clip).Length());
     },
     {2.5f, 2.5f, -6}},
    {"left", [](RangeGunHandler&) {}, {-9, 0, 0}},
    {"right", [](RangeGunHandler&) {}, {9, 0, 0}},
    {"below", [](RangeGunHandler&) {}, {-5, -8, 3}},
};

// Both camera and weapon are turned with the view.
Ref<Camera> LookFrom(const SceneObject& eye, Vector3 from) {
  constexpr Vector3 Middle{0.6f, -1.2f, 6};
  const auto onlooker = NewObject("Onlooker");
  onlooker->SetPosition(eye.ToWorld(Middle + from));
  onlooker->SetRotation(LookRotation(eye.ToWorld(Middle) - onlooker->Position()));
  const auto camera = onlooker->Add<Camera>();
  camera->clear = Camera::Clear::Colour;
  camera->background = {0.36f, 0.38f, 0.42f, 1};
  camera->fieldOfView = 26;
  camera->farPlane = 40;
  return camera;
}

void ShowSingle(Sheet& sheet, int place, const Ref<RangeGunHandler>& gun, const Moment& look) {
  const int row = place / Single.columns, column = place % Single.columns;
  look.prepare(*gun);
  Frames(1.2f);
  if (look.from == Zero) return sheet.Add(row, column, {Camera::Main(), gun->gunCam});
  const auto camera = LookFrom(*gun->gunCam->object, look.from);
  sheet.Add(row, column, {camera});
  DestroyNow(camera->object);
}

}  // namespace

int main(int count, char** arguments) {
  if (count < 4 || !Graphics::OpenOffScreen()) return 2;
  Graphics::rests = true;
  Quality::present = {true, true, true, true, true, 0};
  BuildCatalogue();
  Content::Register();
  Player::SetInstance(Shared<Player>::Make());
  WeaponRatings::InitialiseCharactericStats(true);
  WeaponRatings::ResetCachedUpgrades();
  const std::string place = arguments[2];
  const int pack = place.starts_with("Allied") ? 2 : place.starts_with("Default") ? 1 : 0;
  const auto& prefix = RangePacks::rangePrefix[static_cast<size_t>(pack)];
  const auto layout = Instantiate(
      Resources::LoadTemplate(Layouts::PathOf(pack, std::string_view(place).substr(prefix.size()))));
  Scenery::Build(pack);
  const auto point = layout->Find("SPAWNPOINT_StaticRangeCamera");
  const auto eye = NewObject("Eye");
  eye->Retag("MainCamera");
  eye->SetPosition(point->Position());
  eye->SetRotation(point->Rotation());
  eye->Add<Camera>()->depth = -1;
  Given(RangeStage::CURRENTRANGEFOV) = point->Get<Camera>()->fieldOfView;

  Given(RangeState::CURRENTRANGEHANDLER) = NewObject("Range")->Add<SpawnedRangeHandler>();
  const auto look = std::ranges::find(Looks, std::string_view(arguments[3]), &Moment::name);
  const bool isSingle = look != std::end(Looks);
  const int first = isSingle ? 4 : 3, weapons = count - first;
  const Tiles& tiles = isSingle ? Single : Handling;
  Sheet sheet(tiles, isSingle ? (weapons + tiles.columns - 1) / tiles.columns : weapons);
  for (int i = 0; i < weapons; ++i) {
    const auto gun = Hold(arguments[first + i]);
    if (!gun) return fmt::print(stderr, "There is no {}\n", arguments[first + i]), 1;
    isSingle ? ShowSingle(sheet, i, gun, *look) : ShowRow(sheet, i, gun);
    if (gun->sightedPivot) DestroyNow(gun->sightedPivot);
    DestroyNow(gun->object);
  }
  sheet.Write(arguments[1]);
  World::Clear();
  Graphics::Close();
}
