/*
 * Fills the lists of events that the ladder is played from. One table describes each event once,
 * and a second one names, for each list, the events in it by their rows in the first. BuildEvents
 * makes the rows, appends them list by list, and then puts together the groups that are made of
 * whole lists. The enum, the table of events and the codes have to agree, as nothing but position
 * links them.
 */
#include "range_catalogue/LadderEvents.h"

#include <vector>

using enum GameMode;

namespace {

// Names an event in the lists below: its place in the table of events. 1 to 25 stand for themselves.
// clang-format off
enum Code : int {
  // Each name is worth the row of its event, counted from 0. P starts again at 26 because rows 1
  // to 25 are written as bare numbers, and the names after it count on by one: D1 is 27 and finds
  // Destruction Range 1, Z1 is 39 and finds Zombies 1. A row put into the middle of the table
  // therefore needs a name at the same place here, or every later name finds the event before its
  // own. A row put among the first 26 shifts the bare numbers too.
  Alley = 0, P = 26, D1, D2, D3, D4, D5, D6, D7, D8, N1, N2, W1, W2, Z1, Z2, Z3, A1_1, A1_2, A1_3, A1_4,
  // The names follow the rows and not the numbers in the titles: A3_2 is 55 and A3_4 is 56, as
  // there is no row for A3-3 between them.
  A1_5, A1_6, A2_1, A2_2, A2_3, A2_4, A2_5, A2_6, A3_1, A3_2, A3_4, B1_3, B1_4, B1_5, B1_6, B2_2, B2_3,
  // Starts at 63. Here too numbers are left out, as between B4_3 at 74 and B4_5 at 75.
  B2_4, B2_5, B2_6, B3_1, B3_2, B3_3, B3_4, B3_5, B3_6, B4_1, B4_2, B4_3, B4_5, B4_6, C1_1, C1_3, C1_4,
  // G1_1 comes to 92, the last of the 93 rows. That makes it a quick test after a change: if it no
  // longer finds Sideshow G1-1, a name or a row is out of step.
  C1_5, C1_6, C2_1, C2_2, C2_3, C2_4, C2_5, C2_6, D1_1, D3_3, E1_3, F2_1, G1_1,
};

// The order of the rows is what the codes rely on, so a new event is best added at the end, with
// its name at the end of the enum. Titles do not identify an event, as Target Training and
// Sustained Training each stand here twice. Nor does the second text by itself: _01 belongs to the
// alley, to Event 1, to Destruction Range 1 and to Zombies 1, and only the mode tells these apart.
// The mode can't be told from the title either: Destruction Range 5 is a FlyingFruitRange, while
// the other seven are of the mode Destruction.
const LadderEvent events[] = {
    {"Shooting Alley", "_01", ShootingAlley, 0, {-30, 30}},
    {"Event 1", "_01", SimpleRange, 0, {-90, 90}},
    {"Event 2", "_02", SimpleRange, 0, {-90, 90}},
    {"Event 3", "_03", SimpleRange, 0, {-90, 90}},
    {"Event 4", "_04", SimpleRange, 0, {-90, 90}},
    {"Event 5", "_05", SimpleRange, 0, {-90, 90}},
    {"Event 6", "_06", SimpleRange, 0, {-90, 90}},
    {"Event 7", "_07", SimpleRange, 0, {-90, 90}},
    {"Event 8", "_08", SimpleRange, 0, {-90, 90}},
    {"Event 9", "_09", SimpleRange, 0, {-90, 90}},
    {"Event 10", "_10", SimpleRange, 0, {-90, 90}},
    {"Event 11", "_11", SimpleRange, 0, {-90, 90}},
    {"Event 12", "_12", SimpleRange, 0, {-90, 90}},
    {"Event 13", "_13", SimpleRange, 0, {-90, 90}},
    {"Event 14", "_14", SimpleRange, 0, {-90, 90}},
    {"Event 15", "_15", SimpleRange, 0, {-90, 90}},
    {"Event 16", "_16", SimpleRange, 0, {-90, 90}},
    {"Event 17", "_17", SimpleRange, 0, {-90, 90}},
    {"Event 18", "_18", SimpleRange, 0, {-90, 90}},
    {"Event 19", "_19", SimpleRange, 0, {-90, 90}},
    {"Event 20", "_20", SimpleRange, 0, {-90, 90}},
    {"Event 21", "_21", SimpleRange, 0, {-90, 90}},
    {"Event 22", "_22", SimpleRange, 0, {-90, 90}},
    {"Event 23", "_23", SimpleRange, 0, {-90, 90}},
    {"Event 24", "_24", SimpleRange, 0, {-90, 90}},
    {"Marksman Training", "_Marksman_1", MarksmanRange, 0, {-20, 20}},
    {"Tutorial", "_MultiTarget_1", MultiTargetRange, 0, {-90, 90}},
    {"Destruction Range 1", "_01", Destruction, 0, {-90, 90}},
    {"Destruction Range 2", "_02", Destruction, 0, {-90, 90}},
    {"Destruction Range 3", "_03", Destruction, 0, {-90, 90}},
    {"Destruction Range 4", "_04", Destruction, 0, {-90, 90}},
    {"Destruction Range 5", "_05", FlyingFruitRange, 0, {-90, 90}},
    {"Destruction Range 6", "_06", Destruction, 0, {-90, 90}},
    {"Destruction Range 7", "_07", Destruction, 0, {-90, 90}},
    {"Destruction Range 8", "_08", Destruction, 0, {-90, 90}},
    {"Target Training", "_NomTarget_1", NominatedTarget, 0, {0, 0}},
    {"Target Training", "_NomTarget_2", NominatedTarget, 0, {0, 0}},
    {"Sustained Training", "_Wave_1", WaveMode, 0, {0, 0}},
    {"Sustained Training", "_Wave_2", WaveMode, 0, {0, 0}},
    {"Zombies 1", "_01", Zombie, 0, {-120, 120}},
    {"Zombies 2", "_02", Zombie, 0, {-120, 120}},
    {"Zombies 3", "_03", Zombie, 0, {-120, 120}},
    {"Sideshow A1-1", "SideshowRange_A1_1", SideshowRange, 40, {-90, 90}},
    {"Sideshow A1-2", "SideshowRange_A1_2", SideshowRange, 40, {-90, 90}},
    {"Sideshow A1-3", "SideshowRange_A1_3", SideshowRange, 40, {-90, 90}},
    {"Sideshow A1-4", "SideshowRange_A1_4", SideshowRange, 40, {-90, 90}},
    {"Sideshow A1-5", "SideshowRange_A1_5", SideshowRange, 40, {-90, 90}},
    {"Sideshow A1-6", "SideshowRange_A1_6", SideshowRange, 40, {-90, 90}},
    {"Sideshow A2-1", "SideshowRange_A2_1", SideshowRange, 40, {-90, 90}},
    {"Sideshow A2-2", "SideshowRange_A2_2", SideshowRange, 40, {-90, 90}},
    {"Sideshow A2-3", "SideshowRange_A2_3", SideshowRange, 40, {-90, 90}},
    {"Sideshow A2-4", "SideshowRange_A2_4", SideshowRange, 40, {-90, 90}},
    {"Sideshow A2-5", "SideshowRange_A2_5", SideshowRange, 40, {-90, 90}},
    {"Sideshow A2-6", "SideshowRange_A2_6", SideshowRange, 40, {-90, 90}},
    {"Sideshow A3-1", "SideshowRange_A3_1", SideshowRange, 40, {-90, 90}},
    {"Sideshow A3-2", "SideshowRange_A3_2", SideshowRange, 40, {-90, 90}},
    {"Sideshow A3-4", "SideshowRange_A3_4", SideshowRange, 50, {-90, 90}},
    {"Sideshow B1-3", "SideshowRange_B1_3", SideshowRange, 70, {-90, 90}},
    {"Sideshow B1-4", "SideshowRange_B1_4", SideshowRange, 70, {-90, 90}},
    {"Sideshow B1-5", "SideshowRange_B1_5", SideshowRange, 100, {-90, 90}},
    {"Sideshow B1-6", "SideshowRange_B1_6", SideshowRange, 80, {-90, 90}},
    {"Sideshow B2-2", "SideshowRange_B2_2", SideshowRange, 100, {-90, 90}},
    {"Sideshow B2-3", "SideshowRange_B2_3", SideshowRange, 100, {-90, 90}},
    {"Sideshow B2-4", "SideshowRange_B2_4", SideshowRange, 100, {-90, 90}},
    {"Sideshow B2-5", "SideshowRange_B2_5", SideshowRange, 100, {-90, 90}},
    {"Sideshow B2-6", "SideshowRange_B2_6", SideshowRange, 100, {-90, 90}},
    {"Sideshow B3-1", "SideshowRange_B3_1", SideshowRange, 80, {-90, 90}},
    {"Sideshow B3-2", "SideshowRange_B3_2", SideshowRange, 80, {-90, 90}},
    {"Sideshow B3-3", "SideshowRange_B3_3", SideshowRange, 90, {-90, 90}},
    {"Sideshow B3-4", "SideshowRange_B3_4", SideshowRange, 80, {-90, 90}},
    {"Sideshow B3-5", "SideshowRange_B3_5", SideshowRange, 80, {-90, 90}},
    {"Sideshow B3-6", "SideshowRange_B3_6", SideshowRange, 80, {-90, 90}},
    {"Sideshow B4-1", "SideshowRange_B4_1", SideshowRange, 100, {-90, 90}},
    {"Sideshow B4-2", "SideshowRange_B4_2", SideshowRange, 100, {-90, 90}},
    {"Sideshow B4-3", "SideshowRange_B4_3", SideshowRange, 100, {-90, 90}},
    {"Sideshow B4-5", "SideshowRange_B4_5", SideshowRange, 100, {-90, 90}},
    {"Sideshow B4-6", "SideshowRange_B4_6", SideshowRange, 100, {-90, 90}},
    {"Sideshow C1-1", "SideshowRange_C1_1", SideshowRange, 40, {-90, 90}},
    {"Sideshow C1-3", "SideshowRange_C1_3", SideshowRange, 40, {-90, 90}},
    {"Sideshow C1-4", "SideshowRange_C1_4", SideshowRange, 40, {-90, 90}},
    {"Sideshow C1-5", "SideshowRange_C1_5", SideshowRange, 40, {-90, 90}},
    {"Sideshow C1-6", "SideshowRange_C1_6", SideshowRange, 40, {-90, 90}},
    {"Sideshow C2-1", "SideshowRange_C2_1", SideshowRange, 40, {-90, 90}},
    {"Sideshow C2-2", "SideshowRange_C2_2", SideshowRange, 40, {-90, 90}},
    {"Sideshow C2-3", "SideshowRange_C2_3", SideshowRange, 40, {-90, 90}},
    {"Sideshow C2-4", "SideshowRange_C2_4", SideshowRange, 40, {-90, 90}},
    {"Sideshow C2-5", "SideshowRange_C2_5", SideshowRange, 40, {-90, 90}},
    {"Sideshow C2-6", "SideshowRange_C2_6", SideshowRange, 40, {-90, 90}},
    {"Sideshow D1-1", "SideshowRange_D1_1", SideshowRange, 40, {-90, 90}},
    {"Sideshow D3-3", "SideshowRange_D3_3", SideshowRange, 40, {-90, 90}},
    {"Sideshow E1-3", "SideshowRange_E1_3", SideshowRange, 40, {-90, 90}},
    {"Sideshow F2-1", "SideshowRange_F2_1", SideshowRange, 40, {-90, 90}},
    {"Sideshow G1-1", "SideshowRange_G1_1", SideshowRange, 40, {-90, 90}},
};

// Pairs each list with its codes, so one more entry here is enough to have another list filled.
// The daily lists of the allied side are not among them, since BuildEvents copies them from the
// default ones.
const struct {
  // A reference, so that filling an entry fills the list in LadderEvents itself. Binding it does
  // not touch the list, which may therefore be constructed later than this table.
  LadderEvents::Events& list;
  // Plain int, to which the unscoped enum converts by itself, so that names and numbers can be
  // mixed: {P, 2, P, 3, 5} stands for Tutorial, Event 2, Tutorial, Event 3 and Event 5. Order and
  // repeats are kept. In the default rifle list, for one, the marksman event comes at every fifth
  // place up to the 35th, and a code added before these would shift them. The three default daily
  // lists share out the 51 sideshow events, 17, 11 and 23 of them, with none in two lists.
  std::vector<int> codes;
} lists[] = {
    {LadderEvents::defaultEvents_Alley, {Alley}},
    {LadderEvents::defaultEvents_Practice, {P, 2, P, 3, 5}},
    {LadderEvents::defaultEvents_Assault,
     {
      23, 2, 17, 15, 10, 9, 11, 8, 14, 20, 21, 12, 13, 1, 15, 16, 1, 14, 19, 20, 12, 20, 1, 15, 17,
      9, 21, 23, 11, 13, 12, 22, 6, 5, 15, 16, 9, 18, 22, 24}},
    {LadderEvents::defaultEvents_Shotgun,
     {
      11, 2, 3, 19, 5, 6, 7, 8, 21, 10, 14, 16, 24, 14, 18, 16, 17, 18, 19, 4, 16, 15, 24, 20, 6,
      6, 4, 8, 9, 10, 22, 12, 13, 14, 17, 16, 6, 2, 3, 1}},
    {LadderEvents::defaultEvents_Pistol,
     {
      1, 3, 7, 1, 20, 6, 7, 9, 8, 15, 17, 12, 13, 19, 5, 16, 14, 18, 22, 20, 10, 16, 13, 2, 8, 4,
      1, 8, 9, 10, 4, 3, 13, 22, 15, 18, 1, 5, 6, 7}},
    {LadderEvents::defaultEvents_Rifle,
     {
      17, 10, 4, 5, 25, 18, 20, 19, 9, 25, 23, 12, 13, 14, 25, 11, 17, 4, 24, 25, 6, 16, 18, 23,
      25, 6, 11, 7, 15, 25, 22, 12, 3, 14, 25, 8, 5, 17, 23, 21}},
    {LadderEvents::defaultEvents_SMG,
     {
      4, 16, 17, 18, 3, 12, 7, 23, 21, 20, 9, 12, 5, 24, 10, 14, 17, 18, 7, 22, 2, 2, 21, 23, 6, 1,
      7, 3, 18, 11, 15, 12, 17, 20, 15, 10, 17, 8, 9, 11}},
    {LadderEvents::defaultEvents_Daily_Easy, {A1_1, A1_2, A1_3, A1_4, A1_5, A1_6, A2_1, A2_2, A2_3, A2_4, A2_5, A2_6, A3_1, A3_2, D1_1, D3_3, G1_1}},
    {LadderEvents::defaultEvents_Daily_Medium, {A3_4, B1_3, B1_4, B1_6, C2_1, C2_2, C2_3, C2_4, C2_5, C2_6, E1_3}},
    {LadderEvents::defaultEvents_Daily_Hard,
     {
      B1_5, B2_2, B2_3, B2_4, B2_5, B2_6, B3_1, B3_2, B3_3, B3_4, B3_5, B3_6, B4_1, B4_2, B4_3,
      B4_5, B4_6, C1_1, C1_3, C1_4, C1_5, C1_6, F2_1}},
    {LadderEvents::defaultEvents_Marksman, {25, 25, 25, 25, 25, 25, 25, 25, 25, 25, 25, 25, 25, 25, 25}},
    {LadderEvents::defaultEvents_Zombie, {Z1, Z2, Z3, Z1, Z2, Z3, Z1, Z2, Z3, Z1, Z2, Z3, Z1, Z2, Z3}},
    {LadderEvents::default_CompetitionEvents_01, {18, 19, 11, 14, 1, 3}},
    {LadderEvents::default_CompetitionEvents_02, {2, 4, 11, 13, 14, 9}},
    {LadderEvents::default_CompetitionEvents_03, {7, 16, 1, 12, 9, 15}},
    {LadderEvents::default_CompetitionEvents_04, {18, 19, 8, 11, 9, 15}},
    {LadderEvents::default_CompetitionEvents_05, {20, 6, 17, 4, 14, 10}},
    {LadderEvents::defaultEvents_Action,
     {
      8, 17, 1, 1, 20, 6, 19, 11, 16, 2, 11, 17, 20, 4, 11, 18, 19, 2, 20, 16}},
    {LadderEvents::defaultAction,
     {
      8, 11, 17, 4, 1, 3, 1, 12, 20, 6, 6, 17, 4, 19, 11, 14, 11, 9, 15, 16, 1, 12, 2, 4, 11, 11,
      13, 14, 9, 17, 4, 14, 10, 20, 6, 17, 4, 4, 11, 13, 14, 11, 14, 1, 3, 18, 19, 11, 14, 1, 19,
      8, 11, 9, 15, 2, 4, 11, 13, 14, 20, 6, 17, 4, 14, 16, 1, 12, 9, 15}},
    {LadderEvents::alliedEvents_Assault,
     {
      5, 12, 4, 10, 14, 3, 7, 18, 9, 21, 2, 17, 13, 1, 15, 16, 6, 8, 19, 20, 1, 4, 16, 5, 11, 19,
      10, 8, 7, 10, 11, 6, 14, 14, 9, 16, 17, 18, 20, 20}},
    {LadderEvents::alliedEvents_Shotgun,
     {
      17, 19, 16, 11, 8, 21, 14, 10, 13, 15, 5, 18, 13, 2, 15, 16, 17, 6, 12, 20, 6, 13, 3, 20, 4,
      10, 17, 8, 9, 15, 11, 18, 21, 2, 1, 16, 17, 18, 19, 20}},
    {LadderEvents::alliedEvents_Pistol,
     {
      19, 4, 2, 18, 9, 6, 3, 5, 9, 8, 11, 12, 14, 13, 16, 16, 17, 18, 7, 20, 5, 14, 6, 11, 3, 1,
      17, 9, 9, 10, 12, 12, 13, 14, 21, 19, 20, 18, 19, 20}},
    {LadderEvents::alliedEvents_Rifle,
     {
      14, 10, 9, 18, 7, 19, 7, 8, 2, 12, 11, 12, 4, 20, 6, 15, 17, 21, 19, 20, 13, 10, 5, 6, 4, 21,
      8, 8, 2, 7, 11, 12, 13, 1, 15, 17, 20, 16, 19, 20}},
    {LadderEvents::alliedEvents_SMG,
     {
      20, 1, 4, 7, 17, 14, 16, 12, 13, 3, 11, 12, 13, 14, 2, 8, 17, 18, 21, 20, 5, 1, 7, 11, 14, 8,
      20, 15, 3, 4, 17, 18, 9, 6, 19, 16, 17, 18, 19, 2}},
    {LadderEvents::alliedEvents_Marksman, {25, 25, 25, 25, 25, 25, 25, 25, 25, 25, 25, 25, 25, 25, 25}},
    {LadderEvents::alliedEvents_Zombie, {Z1, Z2, Z3, Z1, Z2, Z3, Z1, Z2, Z3, Z1, Z2, Z3, Z1, Z2, Z3}},
    {LadderEvents::allied_CompetitionEvents_01, {15, 16, 18, 22, 17, 1}},
    {LadderEvents::allied_CompetitionEvents_02, {6, 2, 4, 15, 16, 18}},
    {LadderEvents::allied_CompetitionEvents_03, {4, 15, 16, 18, 22, 17}},
    {LadderEvents::allied_CompetitionEvents_04, {1, 6, 2, 4, 15, 16}},
    {LadderEvents::allied_CompetitionEvents_05, {17, 1, 6, 2, 4, 15}},
    {LadderEvents::alliedEvents_Action,
     {
      17, 1, 6, 2, 4, 15, 16, 18, 22, 17, 6, 4, 16, 18, 1, 2, 15, 17, 6, 4}},
    {LadderEvents::alliedAction,
     {
      17, 1, 1, 6, 6, 2, 2, 4, 4, 15, 15, 16, 16, 18, 18, 22, 22, 17, 17, 1, 6, 6, 2, 4, 4, 15, 16,
      16, 18, 22, 18, 22, 17, 1, 6, 2, 4, 2, 4, 15, 16, 15, 16, 18, 22, 17, 1, 6, 2, 4, 6, 2, 4,
      15, 16, 4, 15, 16, 18, 22}},
};
// clang-format on

}  // namespace

void LadderEvents::BuildEvents() {
  // Has the same order as the table, so that a code can be used as an index. A row is made once
  // for each event, however often the lists name it.
  std::vector<Row<LadderEvent>> rows;
  for (const LadderEvent& event : events) rows.push_back(Row<LadderEvent>::Make(event));
  // The entries are const, but that does not reach through the reference, so the lists can be
  // assigned.
  for (const auto& [list, codes] : lists) {
    // Starts from an empty list, so that a second call does not add the same events again.
    list = Events::Empty();
    // The index is not checked, so a code has to lie between 0 and 92. P, for instance, takes
    // rows[26], the tutorial.
    for (const int code : codes) list.Append(rows[static_cast<size_t>(code)]);
  }
  // Has to follow the loop, which puts a new list into each of these three. They stand from easy
  // to hard, so 0 is the easy one and 2 the hard one.
  defaultEvents_Daily = {defaultEvents_Daily_Easy, defaultEvents_Daily_Medium, defaultEvents_Daily_Hard};
  // The allied side plays the same daily events, so a change to the default codes above changes
  // both sides. These copies also need the loop to have run, or they would miss its events.
  alliedEvents_Daily_Easy = defaultEvents_Daily_Easy.Copy();
  alliedEvents_Daily_Medium = defaultEvents_Daily_Medium.Copy();
  alliedEvents_Daily_Hard = defaultEvents_Daily_Hard.Copy();
  // Put together after the three copies are made, and in the same order as for the default side.
  alliedEvents_Daily = {alliedEvents_Daily_Easy, alliedEvents_Daily_Medium, alliedEvents_Daily_Hard};
  // The default list fills the first two places and the allied one the third. These are the long
  // lists, and not the ones of 20 events whose names end in Events_Action.
  actionSequence = {defaultAction, defaultAction, alliedAction};
}
