#include "content/armoury/FittingItems.h"

#include <algorithm>
#include <initializer_list>

#include "engine/Text.h"

namespace {

using Names = std::initializer_list<std::string_view>;

// The first row that names a weapon and a part of a point's name holds. No weapon stands for all others.
const struct {
  std::string_view point;
  Names weapons, items;
} Rows[] = {
    {"Stock", {"DESERTEAGLE", "G17", "G18", "M9", "M1911"}, {"PistolStock"}},
    {"Stock", {"TMP", "MP7A1", "PP2000"}, {"AdvancedFolding", "PRO_Skeleton_Stock"}},
    {"Stock",
     {"M870"},
     {"M870StockMount", "ARStock", "BRStock", "PRO_SOCOM_Stock", "PRO_Hammer_Stock", "PRO_Skeleton_Stock"}},
    {"Stock",
     {"STENMKIIS"},
     {"StenStockMount", "ARStock", "PRO_SOCOM_Stock", "PRO_Hammer_Stock", "PRO_Skeleton_Stock"}},
    {"Stock",
     {"G36K"},
     {"SL8Stock", "ARStock", "AdvancedFolding", "PRO_SOCOM_Stock", "PRO_Hammer_Stock", "PRO_Skeleton_Stock"}},
    {"Stock",
     {"AK47", "P556"},
     {"ARStock", "AdvancedFolding", "PRO_SOCOM_Stock", "PRO_Hammer_Stock", "PRO_Skeleton_Stock"}},
    {"Stock", {"AWSM", "SCARH"}, {}},  // theirs can't be taken off
    {"Stock",
     {"Striker", "GalilAce"},  // a drum and a fixed tube leave no room for what folds
     {"ARStock", "BRStock", "PRO_SOCOM_Stock", "PRO_Hammer_Stock", "PRO_Skeleton_Stock"}},
    {"Stock",
     {},
     {"ARStock", "BRStock", "AdvancedFolding", "PRO_SOCOM_Stock", "PRO_Hammer_Stock", "PRO_Skeleton_Stock"}},

    {"WarsawScope", {"FRF2"}, {"ScromeJ8"}},
    {"WarsawScope", {}, {"PSO1", "SidewinderRDS"}},
    {"Scope", {"DESERTEAGLE", "G17", "G18", "M9", "M1911"}, {"PistolMount"}},
    {"Scope", {"M1GARAND"}, {"SideGarand", "SideSmooth"}},  // one looks low over its receiver
    {"Scope", {"M1891", "PPSH41"}, {"SideGarand", "SideSmooth", "RailMicro"}},
    {"Scope",
     {"MP5A3"},
     {"MP5Mount", "MP5Trimount", "RailLong", "RailShort", "HighMount_Long", "HighMount_Short"}},
    {"Scope", {}, {"MP5Mount", "RailLong", "RailShort", "RailMicro", "HighMount_Long", "HighMount_Short"}},
    {"Grip", {"FAMASG2"}, {"RailShort", "RailMicro"}},  // little room in front of its guard
    {"Grip", {}, {"RailLong", "RailShort", "RailMicro", "TriGrooved", "TacticalQuad", "TacticalForegrip"}},
    {"Side", {"M870", "M1897"}, {"RailShort", "RailMicro", "SideHalf", "ShotgunFlashlightMount"}},
    {"Side", {"BrenMkII"}, {"SideHalf"}},             // its sights stand close above
    {"RSide", {"PP19"}, {"RailShort", "RailMicro"}},  // its magazine comes out beside them
    {"Side", {}, {"RailShort", "RailMicro", "SideHalf"}},
};

}  // namespace

std::vector<std::string_view> FittingItems::For(std::string_view weapon, std::string_view point) {
  for (const auto& row : Rows) {
    const bool isFor = row.weapons.size() == 0 || std::ranges::find(row.weapons, weapon) != row.weapons.end();
    if (isFor && Contains(point, row.point)) return row.items;
  }
  return {};
}
