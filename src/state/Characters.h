// The people whom the player meets, by the names that dialogues show.
#pragma once

#include <string>

class Characters {
 public:
  static inline const std::string SHOPGIRLNAME = "Weapons Sales";
  static inline const std::string TRAINERNAME = "Weapons Trainer";
  static inline const std::string MECHANICNAME = "Weapons Engineer";
  static inline const std::string PILOTNAME = "Delivery Pilot";
  static inline const std::string RIVALNAME = "Dacey Vantor";
  static inline const std::string RIVALFIRSTNAME = "Dacey";
};
