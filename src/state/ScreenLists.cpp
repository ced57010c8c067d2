/*
 * Defines the constant lists behind the screens and a search over lists of numbers. They are built
 * during static initialisation, so static initialisers in other source files must not count on
 * them being ready.
 */
#include "state/ScreenLists.h"

#include <algorithm>

#include "state/DebugMode.h"

// These are product ids, not positions in the weapon list, so they cannot index G::WEAPONS
// directly.
const Array<int> ScreenLists::NEWPACKWEAPONS = {1559, 1569, 1570, 1589, 1591};

// Position is the pack's number as in RangePack, so the order must stay.
const Array<std::string> ScreenLists::PACKNAMES = {"00_Free", "01_Pre_Allied", "02_Allied"};
// The labels carry no key; inserting one in the middle would shift all later labels against their
// values.
const Array<std::string> ScreenLists::RANGESTATISTICSCATEGORIES = {"Score",
                                                                   "Time Taken",
                                                                   "Accuracy",
                                                                   "Headshots",
                                                                   "Total Shots Fired",
                                                                   "Targets Hit",
                                                                   "Targets Missed",
                                                                   "Average Time To Target",
                                                                   "Average Distance To Target",
                                                                   "Bullseyes",
                                                                   "Longest Streak",
                                                                   "Total Reloads",
                                                                   "Times Played"};
const Array<std::string> ScreenLists::STORECATEGORIES = {
    "Gun Packs", "Individual Guns", "Gun Ranges", "Attachments", "Camouflage", "Profile Icons", "Specials"};
const Array<std::string> ScreenLists::PROFILEICONNAMES = {"ProfileIcon-001", "ProfileIcon-002"};

// A linear search that accepts unsorted lists; an empty one gives false, and only a hit is logged.
bool ScreenLists::ArrayContains(const Array<int>& array, int item) {
  const bool contains = std::ranges::find(array, item) != array.end();
  if (contains) DebugLog(" Array Contains this : {}", item);
  return contains;
}
