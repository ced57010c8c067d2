/*
 * Answers what differs from one range pack to another: paths of targets and music, camera limits,
 * mech placement and weapons on offer. Some functions take the pack as an argument, others read it
 * from the active ladder through ActivePack. Paths are put together from a pack's prefix and a
 * fixed ending, so the table entries must match the names of the resources. Pictures and sounds of
 * speakers depend on the speaker alone.
 */
#include "catalogue/RangePacks.h"

#include "catalogue/Ladder.h"
#include "catalogue/WeaponTables.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"

namespace {

// The first row that has the key; the last one stands for everybody else.
const struct Speaker {
  std::string_view key, texture, sound;
} speakers[] = {
    {"Marksman", "Characters/Character_Marksman", "Audio/Character_Sniper"},
    {"marksman", "Characters/Character_Marksman", "Audio/Character_Sniper"},
    {"shopgirl", "Characters/Character_Shopgirl", "RangeAudio/Whoosh"},
    {"shopgirlallied", "Characters/Character_ShopgirlAllied", "RangeAudio/Whoosh"},
    {"mechanic", "Characters/Character_Mechanic", "Audio/Character_Mechanic"},
    {"training", "Characters/Character_Trainingmaster", "Audio/Character_Instructor"},
    {"pilot", "Characters/Character_Pilot", "Audio/Character_Helicopter"},
    {"AlliedGuy", "Characters/Character_AlliedGuy", "Audio/Character_Sniper"},
    {"", "Characters/Character_Trainingmaster", "RangeAudio/Whoosh"},
};

// The empty key of the last row ends the search, so that row must stay last and no other may have
// an empty key. Keys are compared with regard to case, which is why the marksman has two rows.
const Speaker& FindSpeaker(const std::string& key) {
  const Speaker* found = speakers;
  while (!found->key.empty() && found->key != key) ++found;
  return *found;
}

// Needs an active ladder, and so do the mech placement, the music functions and GetPackWeapons
// without arguments.
int ActivePack() { return GameFlow::CURRENTACTIVELADDER->ladderPack; }

// Both packs before the allied one have the default music.
Shared<Sound> Music(const std::string& ending) {
  const auto pack = static_cast<size_t>(ActivePack());
  // The allied pack with the ending BGM gives Audio/AlliedBGM; the shooting alley gives
  // Audio/DefaultBGM.
  return Resources::Load<Sound>(
      "Audio/" + (pack > RangePack::Default ? RangePacks::rangePrefix.at(pack) : "Default") + ending);
}

}  // namespace

const RangePacks::ByPack<int> RangePacks::nightModeType = {0, 1, 1};
// RangeRecords::ResultFile builds file names from these, so a changed entry also changes where
// results are kept.
const RangePacks::ByPack<std::string> RangePacks::rangeLevels = {"00_ShootingAlley", "01_Default",
                                                                 "02_Allied"};
const RangePacks::ByPack<WeaponPack> RangePacks::weaponPacks = {WeaponPack::Standard, WeaponPack::Standard,
                                                                WeaponPack::Allied};
const RangePacks::ByPack<std::string> RangePacks::rangePrefix = {"ShootingAlley", "Default", "Allied"};
const RangePacks::ByPack<std::string> RangePacks::rangeNames = {"Shooting Alley", "Warehouse", "Allied"};
const RangePacks::ByPack<std::string> RangePacks::targetNames = {"Clamp", "Wendle", "Oswick"};
const RangePacks::ByPack<int> RangePacks::rangeMaterials = {1, 1, 2};
const RangePacks::ByPack<std::vector<int>> RangePacks::actionSequenceSteps = {
    {{5, 10, 15, 20}, {5, 10, 15, 20}, {9, 14, 17, 20}}};
const RangePacks::ByPack<Vector4> RangePacks::packMarksmanBounds = {
    Vector4(-10, 8.25f, -5.5f, 2), Vector4(-10, 8.25f, -5.5f, 2), Vector4(-12, 12.25f, -10.5f, 8)};

const std::vector<DestructibleType> RangePacks::destructionTargetTypes = {
    DestructibleType::Apple, DestructibleType::Pumpkin, DestructibleType::Watermelon,
    DestructibleType::Pineapple, DestructibleType::BeerBottle};

std::string RangePacks::GetPrefabToSpawn(int pack, TargetType targetType) {
  // at throws for a pack outside 0 to 2, a negative one included, since the cast makes it huge.
  // The unchecked index into targetNames below relies on this.
  const std::string prefix = rangePrefix.at(static_cast<size_t>(pack)), base = "RangeTargets/";
  const std::string ownTarget = base + prefix + "/Target_" + prefix + "_";
  switch (targetType) {
    case TargetType::Default:
    case TargetType::Terrorist:
      // The cardboard target is the only one whose name comes from a table: pack 2 gives
      // RangeTargets/Allied/Target_Allied_Oswick.
      return ownTarget + targetNames[static_cast<size_t>(pack)];
    case TargetType::Precision:
      // Kinds built from base alone share one prefab across the packs; those built from ownTarget
      // need one in each pack's folder.
      return base + "Target_Precision";
    case TargetType::Nominated:
      return base + "Target_Nominated";
    case TargetType::Zombie1:
      return ownTarget + "Zombie_1";
    case TargetType::Zombie2:
      return ownTarget + "Zombie_2";
    case TargetType::Zombie3:
      return ownTarget + "Zombie_3";
    case TargetType::Random:
      return base + "Target_Random";
    case TargetType::Civilian:
      return ownTarget + "Civilian";
    case TargetType::Clamp:
      return base + "Target_Clamp";
    case TargetType::Clamp2:
      return base + "Target_Clamp2";
    default:
      return "";
  }
}

Shared<Texture> RangePacks::GetCharacterTexture(const std::string& speaker) {
  return Resources::Load<Texture>(FindSpeaker(speaker).texture);
}

Shared<Sound> RangePacks::GetCharacterSound(const std::string& speaker) {
  return Resources::Load<Sound>(FindSpeaker(speaker).sound);
}

Vector2 RangePacks::GetMarksmanCameraBounds(int bound, int pack) {
  const Vector4 bounds = packMarksmanBounds.at(static_cast<size_t>(pack));
  // For the allied pack, bound 1 gives -12 and 12.25, and any other value gives -10.5 and 8.
  return bound == 1 ? Vector2(bounds.x, bounds.y) : Vector2(bounds.z, bounds.w);
}

// Position and rotation belong together: both single out the allied pack and leave the mech at the
// origin, unturned, elsewhere.
Vector3 RangePacks::GetMechPosition() {
  return ActivePack() == RangePack::Allied ? Vector3(-1, 0, -2.5f) : Zero;
}
Quaternion RangePacks::GetMechRotation() {
  return ActivePack() == RangePack::Allied ? FromAngles({0, -90, 0}) : NoTurn;
}

Array<Row<Weapon>> RangePacks::GetPackWeapons() { return GetPackWeapons(ActivePack()); }
// The alley shares the standard weapons with the default range. An unknown pack gives no array at
// all rather than an empty one.
Array<Row<Weapon>> RangePacks::GetPackWeapons(int packId) {
  if (packId == RangePack::Alley || packId == RangePack::Default) return WeaponTables::WEAPONS_STANDARD;
  return packId == RangePack::Allied ? WeaponTables::WEAPONS_ALLIED : nullptr;
}
// Unlike the overload by pack id, this one gives the standard weapons for every type but Allied.
Array<Row<Weapon>> RangePacks::GetPackWeapons(WeaponType type) {
  return type == WeaponType::Allied ? WeaponTables::WEAPONS_ALLIED : WeaponTables::WEAPONS_STANDARD;
}

Shared<Sound> RangePacks::GetPackMusic() { return Music("BGM"); }
// Only the allied pack has this music, so callers must be ready for none.
Shared<Sound> RangePacks::GetRangeMusic() { return ActivePack() > 1 ? Music("IRM") : nullptr; }
Shared<Sound> RangePacks::GetRangeResultMusic() { return Music("RRM"); }
