// What the weapons are made of: cartridges, physical data, the way they throw cases, default assemblies and
// the camouflages that they take. Weapons find theirs by short name, and some share a row.
#pragma once

#include <map>
#include <string_view>

#include "catalogue/Ammunition.h"
#include "catalogue/EjectionProperty.h"
#include "catalogue/WeaponCharacteristics.h"
#include "catalogue/WeaponConfig.h"
#include "engine/object/Row.h"
#include "engine/object/Shared.h"

class WeaponData {
 public:
  static constexpr int VERSIONREFERENCE = 2;  // of weapon configurations; a later one is not used
  static inline const auto emptyStringArray = WeaponConfig::Texts::Empty();

  static inline std::map<AmmoTypes, Row<Ammunition>> ammunition;
  static inline std::map<std::string_view, Row<WeaponCharacteristics>> characteristics;
  static inline std::map<std::string_view, Row<EjectionProperty>> ejectionProperties;
  static inline std::map<std::string_view, Shared<WeaponConfig>> defaultConfigs;

  static void BuildWeaponData();

  // By index in CAMOUFLAGES: 1 offered for the weapon, 0 not. A new array each time.
  static Array<int> CamouflagesFor(std::string_view weapon);

 private:
  static void BuildAssemblies();
};
