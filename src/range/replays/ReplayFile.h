// A recorded run, and its file: which event was shot with what, where the player looked, and all that
// happened, each with its time since the countdown began.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/math/Math.h"

// What is recorded of the weapon in the player's hands. The numbers stand in the files.
enum class GunAction {
  Fire = 1,
  Reload = 2,
  Sight = 3,
  Grenade = 5,
  PerfectReload = 6,
  EndReload = 7,
  LoadLauncher = 8,
};

struct ReplayFile {
  static constexpr int recordFPS = 30;  // views in a second
  static constexpr int OwnWeapon = 255;
  static constexpr std::string_view Magic = "BR3Replay";  // begins every file

  struct View {
    static constexpr size_t Most = 0xFFFF;  // that a file holds
    Vector3 angles;                         // degrees, of the player's eye
  };
  struct Hit {
    static constexpr size_t Most = 0xFFFFFF / 15;
    Vector3 origin, position;
    float time;  // seconds
  };
  struct Action {
    static constexpr size_t Most = 0xFFFF / 4;
    GunAction action;
    float time;
  };
  struct Drop {
    static constexpr size_t Most = 0xFFFF / 5;
    int type, id;  // as targets know themselves
    float time;
  };

  // Places in the tables of the catalogue.
  int weapon = 0, ladderPack = 0, ladderNumber = 0, eventListIndex = 0;
  int loan = OwnWeapon;  // the lent weapon's place among those of the pack

  float duration = 0;  // seconds
  std::vector<View> views;
  std::vector<Hit> hits;
  std::vector<Action> actions;
  std::vector<Drop> drops;
  std::string weaponConfig;  // its configuration file as it was; may be empty

  // Once a file has no room for more of a kind, the rest of it is left out.
  template <typename Entry>
  static void Add(std::vector<Entry>& section, const Entry& entry) {
    if (section.size() < Entry::Most) section.push_back(entry);
  }

  // A place as a file gives it back.
  static Vector3 Kept(Vector3 place);

  std::string ToBytes() const;
  // Raises an error unless the bytes are a whole replay. What its places stand for is for the caller to
  // check.
  static ReplayFile FromBytes(std::string_view bytes);
};
