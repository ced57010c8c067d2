// The device's language, and the country that it suggests.
#pragma once

#include "engine/platform/Device.h"

class CountryManager {
 public:
  // By the number of the device's language; those above Unknown have no name.
  enum class SystemCountry {
    SouthAfrica,
    Egypt,
    Basque,
    Belarus,
    Bulgaria,
    Andorra,
    China,
    CzechRepublic,
    Denmark,
    Netherlands,
    UnitedStates,
    Estonia,
    FaroeIslands,
    Finland,
    France,
    Germany,
    Greece,
    Israel,
    Hungary,
    Iceland,
    Indonesia,
    Italy,
    Japan,
    Korea,
    Latvia,
    Lithuania,
    Norway,
    Poland,
    Portugal,
    Romania,
    Russia,
    Croatia,
    Slovakia,
    Slovenia,
    Spain,
    Sweden,
    Tailand,
    Turky,
    Ukraine,
    Vietnam,
    Unknown,
  };

  static ::Language Language() { return Device::language; }
  static SystemCountry Country() { return static_cast<SystemCountry>(Device::language); }
};
