// The people whom the player meets, by the names that dialogues show.
#pragma once

#include <string>

class Characters {
 public:
  static inline std::string SHOPGIRLNAME = "Weapons Sales";
  static inline std::string TRAINERNAME = "Weapons Trainer";
  static inline std::string MECHANICNAME = "Weapons Engineer";
  static inline std::string PILOTNAME = "Delivery Pilot";
  static inline std::string RIVALNAME = "Dacey Vantor";
  static inline std::string RIVALFIRSTNAME = "Dacey";
};
