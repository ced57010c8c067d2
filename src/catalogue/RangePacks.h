// The three range packs: the shooting alley, the default range and the allied one. Every table is indexed by
// pack.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/audio/Sound.h"
#include "engine/math/Math.h"
#include "engine/object/Array.h"
#include "engine/object/Row.h"
#include "state/ItemEnums.h"
#include "state/RangeEnums.h"

class SceneObject;
class Texture;
struct LadderEvent;
struct Weapon;

class RangePacks {
 public:
  template <typename T>
  using ByPack = std::array<T, 3>;

  static const ByPack<int> nightModeType;        // how a night event begins: 0 lit, 1 dark with the torch on
  static const ByPack<std::string> rangeLevels;  // in paths and save files
  static const ByPack<WeaponPack> weaponPacks;   // that its ladders ask for
  static const ByPack<std::string> rangePrefix;  // in the names of its resources
  static const ByPack<std::string> rangeNames;   // as the player reads it
  static const ByPack<std::string> targetNames;  // of its cardboard target
  static const ByPack<int> rangeMaterials;       // how many
  static const ByPack<std::vector<int>> actionSequenceSteps;  // positions at which an action event grows
  static const ByPack<Vector4> packMarksmanBounds;            // camera window: left, right, bottom, top

  // What a destruction event's random targets are drawn from.
  static const std::vector<DestructibleType> destructionTargetTypes;

  // Resource paths; empty for a kind without a target.
  static std::string GetPrefabToSpawn(int pack, TargetType targetType);
  static std::string GetCivilianPrefab(int pack) { return GetPrefabToSpawn(pack, TargetType::Civilian); }

  // Those who speak in dialogues.
  static Shared<Texture> GetCharacterTexture(const std::string& speaker);
  static Shared<Sound> GetCharacterSound(const std::string& speaker);

  static Vector2 GetMarksmanCameraBounds(int bound, int pack);  // 1 left and right, else bottom and top
  static Vector3 GetMechPosition();
  static Quaternion GetMechRotation();

  static Array<Row<Weapon>> GetPackWeapons();  // of the active ladder's pack
  static Array<Row<Weapon>> GetPackWeapons(int packId);
  static Array<Row<Weapon>> GetPackWeapons(WeaponType type);

  static Shared<Sound> GetPackMusic();
  static Shared<Sound> GetRangeMusic();
  static Shared<Sound> GetRangeResultMusic();
};
