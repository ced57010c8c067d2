// What the rest of the game knows of the event map.
#pragma once

#include <array>
#include <string_view>

class MapView {
 public:
  static inline int mostRecentPackIndex = 2;  // the newest range pack
  static inline bool isCompetitionRange = false;

  // The ammunition that an event can require.
  static constexpr std::array<std::string_view, 6> requiredItem_ammoTypes = {
      "Overpressure", "Incendiary", "Explosive", "ArmorPiercing", "ArmorPiercing_Exp", "ArmorPiercing_Inc"};
};
