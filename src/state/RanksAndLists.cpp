/*
 * Defines constant tables for ranks, packs, statistics, store categories and profile icons, with a
 * small search over lists of numbers. The rank thresholds and titles are parallel lists, joined by
 * position. The tables are built during static initialisation, whose order between source files
 * C++ leaves open, so static initialisers elsewhere must not read them.
 */
#include "state/RanksAndLists.h"

#include <algorithm>

#include "state/DebugMode.h"

// clang-format off
const Array<int> RanksAndLists::RANKINCREMENTS = {
    1250, 3500, 6500, 9500, 15000, 25000, 40000, 60000, 80000, 100000, 120000, 140000, 160000,
    180000, 200000, 220000, 240000, 260000, 280000, 300000, 320000, 340000, 360000, 380000, 400000,
    440000, 480000, 520000, 570000, 630000, 700000, 770000, 840000, 910000};

// Row by row these titles belong to the thresholds above: Corporal, at position 6, ends at 40000
// and begins where Lance Corporal ends, at 25000. Both lists have 34 entries and have to grow
// together. The last number in a row is its position plus one.
const Array<Rank> RanksAndLists::RANKTITLES = {
    {"Rct.",     "Recruit",                        1},
    {"Pvt3.",    "Private 3rd Class",              2},
    {"Pvt2.",    "Private 2nd Class",              3},
    {"PFC.",     "Private 1st Class",              4},
    {"Spc.",     "Specialist",                     5},
    {"LCpL.",    "Lance Corporal",                 6},
    {"Cpl.",     "Corporal",                       7},
    {"Sgt.",     "Sergeant",                       8},
    {"SSgt.",    "Staff Sergeant",                 9},
    {"TStg.",    "Technical Sergeant",            10},
    {"SFC.",     "Sergeant 1st Class",            11},
    {"GySgt.",   "Gunnery Sergeant",              12},
    {"MGySgt.",  "Master Gunnery Sergeant",       13},
    {"MSgt.",    "Master Sergeant",               14},
    {"SMSgt.",   "Senior Master Sergeant",        15},
    {"1stSgt.",  "First Sergeant",                16},
    {"CMSgt.",   "Chief Master Sergeant",         17},
    {"CCMSgt.",  "Command Chief Master Sergeant", 18},
    {"SGM.",     "Sergeant Major",                19},
    {"CSM.",     "Command Sergeant Major",        20},
    {"WO.",      "Warrant Officer",               21},
    {"2Lt.",     "Second Lieutenant",             22},
    {"1Lt.",     "First Lieutenant",              23},
    {"LtCdr.",   "Lieutenant Commander",          24},
    {"Cdr.",     "Commander",                     25},
    {"Capt.",    "Captain",                       26},
    {"Maj.",     "Major",                         27},
    {"LtCol.",   "Lieutenant Colonel",            28},
    {"Col.",     "Colonel",                       29},
    {"BGen.",    "Brigadier General",             30},
    {"MajGen",   "Major General",                 31},
    {"LtGen.",   "Lieutenant General",            32},
    {"General.", "General",                       33},
    {"GenAF.",   "General of the Armed Forces",   34},
};
// clang-format on

const Array<int> RanksAndLists::NEWPACKWEAPONS = {1559, 1569, 1570, 1589, 1591};

// The two digits that open a name equal its position, and the positions agree with the numbers in
// RangePack: "02_Allied" stands at 2, as RangePack::Allied does. A new pack belongs at the end, or
// the numbers of the others shift.
const Array<std::string> RanksAndLists::PACKNAMES = {"00_Free", "01_Pre_Allied", "02_Allied"};
// Thirteen labels, told apart by position alone, so moving one puts it beside another value.
// Position 3 reads "Bonus Points" here, while the list in ScreenLists has "Headshots" there; the
// two lists are not interchangeable.
const Array<std::string> RanksAndLists::RANGESTATISTICSCATEGORIES = {"Score",
                                                                     "Time Taken",
                                                                     "Accuracy",
                                                                     "Bonus Points",
                                                                     "Total Shots Fired",
                                                                     "Targets Hit",
                                                                     "Targets Missed",
                                                                     "Average Time To Target",
                                                                     "Average Distance To Target",
                                                                     "Bullseyes",
                                                                     "Longest Streak",
                                                                     "Total Reloads",
                                                                     "Times Played"};
const Array<std::string> RanksAndLists::STORECATEGORIES = {
    "Gun Packs", "Individual Guns", "Gun Ranges", "Attachments", "Camouflage", "Profile Icons", "Specials"};
const Array<std::string> RanksAndLists::PROFILEICONNAMES = {"ProfileIcon-001", "ProfileIcon-002"};

// Walks the list from the front until the number turns up, so the list need not be sorted and
// duplicates do no harm. An empty list gives false, and only a hit is logged.
bool RanksAndLists::ArrayContains(const Array<int>& array, int item) {
  const bool contains = std::ranges::find(array, item) != array.end();
  if (contains) DebugLog(" Array Contains this : {}", item);
  return contains;
}
