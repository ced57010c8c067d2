// The player with the configurations of all weapons, in one piece.
#pragma once

#include "catalogue/WeaponConfig.h"
#include "profile/Player.h"

struct SaveDataBundle {
  Shared<Player> player;
  Array<Shared<WeaponConfig>> weaponConfigurations;

  void RegenerateSaveData();  // takes the current player

  static std::string ToByteArray(const Shared<SaveDataBundle>& bundle);
  static Shared<SaveDataBundle> FromByteArray(std::string_view bytes);  // none when they hold no bundle

  static constexpr std::string_view NameInFiles = "SaveDataBundle";
  void Members(auto& member) {
    member.Typed("player", player);
    member.Typed("weaponConfigurations", weaponConfigurations);
  }
};
