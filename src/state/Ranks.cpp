/*
 * Holds the rank table as two parallel lists of 34 entries, matched by position. An entry in
 * RANKINCREMENTS is the experience at which the rank at the same place in RANKTITLES ends: 1250
 * ends Recruit and 3500 ends Private 3rd Class, so a player with 2000 is a Private 3rd Class. The
 * thresholds must keep rising, and a rank added to one list needs its partner in the other.
 */
#include "state/Ranks.h"

// clang-format off
const Array<int> Ranks::RANKINCREMENTS = {
    1250, 3500, 6500, 9500, 15000, 25000, 40000, 60000, 80000, 100000, 120000, 140000, 160000,
    180000, 200000, 220000, 240000, 260000, 280000, 300000, 320000, 340000, 360000, 380000, 400000,
    440000, 480000, 520000, 570000, 630000, 700000, 770000, 840000, 910000};

// The number in each row is its position plus one: Recruit stands at 0 and carries 1, General of
// the Armed Forces stands at 33 and carries 34. Inserting a rank therefore means renumbering all
// rows after it.
const Array<Rank> Ranks::RANKTITLES = {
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
