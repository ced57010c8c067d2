#include "catalogue/Ladders.h"

#include "catalogue/EventHighScore.h"
#include "catalogue/LadderEvents.h"
#include "engine/Log.h"
#include "state/DebugMode.h"

namespace {

struct LadderRow {
  Row<Ladder>& field;
  Ladder ladder;
};

// The first line of each: name, kind, pack, number, least and highest reward, prize pool, night events,
// events. The second, for the first event and the last: targets, length, offset, uptime, moving targets,
// their speed, armoured targets, their health, civilians, hostages, companions, targets that shoot, zombies
// that run, zombies, their walk, seconds between them, and their paths.
std::vector<LadderRow> Rows() {
  using L = Ladders;
  // clang-format off
  return {
    {L::ladder_Default_ShootingAlley, {"Shooting Alley", "Alley", 0, 0, 0, 0, 0, nullptr, LadderEvents::defaultEvents_Alley,
      8, 8,  5, 5,  0, 0,  5, 5,  0, 0,  0, 0,  0, 0,  25, 25,  0, 0,  0, 0,  0, 0,  0, 0,  0, 0,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Default_Practice, {"Practice", "Practice", 1, -1, 0, 0, 0, nullptr, LadderEvents::defaultEvents_Practice,
      8, 8,  5, 5,  0, 0,  5, 5,  0, 0,  0, 0,  0, 0,  25, 25,  0, 0,  0, 0,  0, 0,  0, 0,  0, 0,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Default_Assault, {"Assault", "Assault", 1, 0, 200, 1500, 10000, {11, 18, 22, 27, 32, 39}, LadderEvents::defaultEvents_Assault,
      10, 30,  10, 15,  0, 15,  5, 4.5f,  30, 85,  1, 2,  10, 100,  25, 90,  0, 1,  0, 5,  1, 10,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Default_Shotgun, {"Shotgun", "Shotgun", 1, 1, 200, 1500, 10000, {5, 14, 20, 26, 31, 37}, LadderEvents::defaultEvents_Shotgun,
      10, 30,  10, 15,  0, 15,  6, 4.5f,  20, 85,  1, 2,  10, 100,  25, 90,  0, 3,  0, 2,  1, 5,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Default_Pistol, {"Pistol", "Pistol", 1, 2, 200, 1500, 10000, {9, 12, 16, 23, 30, 35}, LadderEvents::defaultEvents_Pistol,
      10, 30,  5, 15,  0, 15,  7, 5,  0, 85,  1, 2,  0, 100,  25, 90,  0, 1,  0, 5,  0, 5,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Default_Rifle, {"Rifle", "Rifle", 1, 3, 200, 1500, 10000, {11, 17, 21, 26, 31, 36}, LadderEvents::defaultEvents_Rifle,
      10, 30,  10, 15,  0, 15,  5, 4.5f,  20, 85,  1, 2,  10, 100,  25, 90,  0, 1,  0, 5,  1, 5,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Default_SMG, {"SMG", "SMG", 1, 4, 200, 1500, 10000, {12, 20, 25, 29, 33, 39}, LadderEvents::defaultEvents_SMG,
      10, 30,  10, 15,  0, 15,  5, 4.5f,  30, 85,  1, 2,  10, 100,  25, 90,  0, 1,  0, 5,  1, 8,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Default_Action, {"Action", "Action", 1, 5, 200, 1500, 10000, {7, 12, 18}, LadderEvents::defaultEvents_Action,
      10, 30,  5, 15,  0, 15,  5, 4.5f,  0, 85,  1, 2,  0, 100,  25, 90,  0, 1,  0, 3,  0, 6,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Default_Daily, {"Daily", "Daily", 1, 6, 100, 500, 2000, nullptr, LadderEvents::defaultEvents_Daily_Easy,
      10, 30,  5, 15,  0, 15,  5, 3.5f,  0, 85,  0, 2,  0, 100,  25, 90,  0, 1,  0, 3,  0, 6,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Default_Marksman, {"Marksman", "Marksman", 1, 7, 200, 1500, 10000, nullptr, LadderEvents::defaultEvents_Marksman,
      10, 30,  5, 15,  0, 15,  10, 7,  0, 0,  0, 2,  0, 100,  25, 90,  0, 1,  0, 3,  0, 6,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Default_Zombie, {"Zombie", "Zombie", 1, 8, 200, 1500, 10000, {6, 10, 14, 19, 24}, LadderEvents::defaultEvents_Zombie,
      10, 30,  5, 15,  0, 15,  5, 4.5f,  0, 85,  0, 2,  0, 100,  25, 90,  0, 1,  0, 3,  0, 6,  0, 0,  0, 20,  25, 75,  /* metres a second */ 0.7f, 1.75f,  1.5f, 0.7f, 12}},
    {L::ladder_Default_Competition_1, {"Assault Competition", "Competition", 1, 9, 100, 1500, 10000, nullptr, LadderEvents::default_CompetitionEvents_01,
      3, 15,  3, 15,  0, 15,  5, 4.5f,  0, 85,  1, 2,  100, 100,  30, 90,  0, 1,  0, 3,  3, 10,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Default_Competition_2, {"Shotgun Competition", "Competition", 1, 10, 100, 1500, 10000, nullptr, LadderEvents::default_CompetitionEvents_02,
      3, 15,  3, 15,  0, 15,  5, 4.5f,  0, 85,  1, 2,  100, 100,  30, 90,  0, 1,  0, 3,  3, 5,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Default_Competition_3, {"Pistol Competition", "Competition", 1, 11, 100, 1500, 10000, nullptr, LadderEvents::default_CompetitionEvents_03,
      3, 15,  3, 15,  0, 15,  5, 4.5f,  0, 85,  1, 2,  100, 100,  30, 90,  0, 1,  0, 3,  3, 5,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Default_Competition_4, {"Rifle Competition", "Competition", 1, 12, 100, 1500, 10000, nullptr, LadderEvents::default_CompetitionEvents_04,
      3, 15,  3, 15,  0, 15,  5, 4.5f,  0, 85,  1, 2,  100, 100,  30, 90,  0, 1,  0, 3,  3, 5,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Default_Competition_5, {"SMG Competition", "Competition", 1, 13, 100, 1500, 10000, nullptr, LadderEvents::default_CompetitionEvents_05,
      3, 15,  3, 15,  0, 15,  5, 4.5f,  0, 85,  1, 2,  100, 100,  30, 90,  0, 1,  0, 3,  3, 8,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Allied_Assault, {"Assault", "Assault", 2, 0, 200, 1500, 10000, {9, 15, 20, 26, 33, 39}, LadderEvents::alliedEvents_Assault,
      10, 30,  10, 15,  0, 15,  5, 4.5f,  30, 85,  1, 1.5f,  100, 100,  25, 150,  0, 1,  0, 5,  1, 10,  0, 10,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Allied_Shotgun, {"Shotgun", "Shotgun", 2, 1, 200, 1500, 10000, {6, 15, 21, 27, 32, 38}, LadderEvents::alliedEvents_Shotgun,
      10, 30,  10, 15,  0, 15,  6, 4.5f,  20, 85,  1, 1.5f,  100, 100,  25, 150,  0, 3,  0, 2,  1, 5,  0, 10,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Allied_Pistol, {"Pistol", "Pistol", 2, 2, 200, 1500, 10000, {8, 12, 17, 24, 30, 36}, LadderEvents::alliedEvents_Pistol,
      10, 30,  5, 15,  0, 15,  7, 5,  0, 85,  1, 1.5f,  100, 100,  25, 150,  0, 1,  0, 5,  0, 5,  0, 10,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Allied_Rifle, {"Rifle", "Rifle", 2, 3, 200, 1500, 10000, {10, 16, 21, 27, 32, 37}, LadderEvents::alliedEvents_Rifle,
      10, 30,  10, 15,  0, 15,  5, 4.5f,  20, 85,  1, 1.5f,  100, 100,  25, 150,  0, 1,  0, 5,  1, 5,  0, 10,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Allied_SMG, {"SMG", "SMG", 2, 4, 200, 1500, 10000, {11, 19, 23, 29, 34, 39}, LadderEvents::alliedEvents_SMG,
      10, 30,  10, 15,  0, 15,  5, 4.5f,  30, 85,  1, 1.5f,  100, 100,  25, 150,  0, 1,  0, 5,  1, 8,  0, 10,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Allied_Action, {"Action", "Action", 2, 5, 200, 1500, 10000, {7, 13, 19}, LadderEvents::alliedEvents_Action,
      10, 30,  5, 15,  0, 15,  5, 4.5f,  0, 85,  1, 1.5f,  100, 100,  25, 150,  0, 1,  0, 3,  0, 6,  0, 10,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Allied_Daily, {"Daily", "Daily", 2, 6, 100, 500, 2000, nullptr, LadderEvents::alliedEvents_Daily_Easy,
      10, 30,  5, 15,  0, 15,  5, 3.5f,  0, 85,  1, 1.5f,  0, 100,  25, 90,  0, 1,  0, 3,  0, 6,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Allied_Marksman, {"Marksman", "Marksman", 2, 7, 200, 1500, 10000, nullptr, LadderEvents::alliedEvents_Marksman,
      10, 30,  5, 15,  0, 15,  10, 7,  0, 50,  1, 1.5f,  100, 100,  25, 150,  0, 1,  0, 3,  0, 6,  0, 0,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Allied_Zombie, {"Zombie", "Zombie", 2, 8, 200, 1500, 10000, {5, 9, 15, 20, 24}, LadderEvents::alliedEvents_Zombie,
      10, 30,  5, 15,  0, 15,  5, 4.5f,  0, 85,  1, 1.5f,  0, 100,  25, 90,  0, 1,  0, 3,  0, 6,  0, 0,  0, 20,  25, 75,  /* metres a second */ 0.5f, 1.55f,  1.5f, 0.7f, 12}},
    {L::ladder_Allied_Competition_1, {"Assault Competition", "Competition", 2, 9, 100, 1500, 10000, nullptr, LadderEvents::allied_CompetitionEvents_01,
      3, 15,  3, 15,  0, 15,  5, 4.5f,  0, 85,  1, 1.5f,  100, 100,  30, 150,  0, 1,  0, 3,  3, 10,  0, 10,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Allied_Competition_2, {"Shotgun Competition", "Competition", 2, 10, 100, 1500, 10000, nullptr, LadderEvents::allied_CompetitionEvents_02,
      3, 15,  3, 15,  0, 15,  5, 4.5f,  0, 85,  1, 1.5f,  100, 100,  30, 150,  0, 1,  0, 3,  3, 5,  0, 10,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Allied_Competition_3, {"Pistol Competition", "Competition", 2, 11, 100, 1500, 10000, nullptr, LadderEvents::allied_CompetitionEvents_03,
      3, 15,  3, 15,  0, 15,  5, 4.5f,  0, 85,  1, 1.5f,  100, 100,  30, 150,  0, 1,  0, 3,  3, 5,  0, 10,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Allied_Competition_4, {"Rifle Competition", "Competition", 2, 12, 100, 1500, 10000, nullptr, LadderEvents::allied_CompetitionEvents_04,
      3, 15,  3, 15,  0, 15,  5, 4.5f,  0, 85,  1, 1.5f,  100, 100,  30, 150,  0, 1,  0, 3,  3, 5,  0, 10,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
    {L::ladder_Allied_Competition_5, {"SMG Competition", "Competition", 2, 13, 100, 1500, 10000, nullptr, LadderEvents::allied_CompetitionEvents_05,
      3, 15,  3, 15,  0, 15,  5, 4.5f,  0, 85,  1, 1.5f,  100, 100,  30, 150,  0, 1,  0, 3,  3, 8,  0, 10,  0, 3,  0, 0,  0, 0,  0, 0, 0}},
  };
  // clang-format on
}

int LaddersBefore(int packNumber) {
  int count = 0;
  for (int pack = 0; pack < packNumber; ++pack) count += Ladders::LADDERS[pack].Length();
  return count;
}

int Told(const char* text, int result) {
  DebugLog("{}{}", text, result);
  return result;
}

}  // namespace

void Ladders::BuildLadders() {
  LadderEvents::BuildEvents();
  LADDERS = {Pack::Empty(), Pack::Empty(), Pack::Empty()};
  for (const LadderRow& row : Rows()) {
    row.field = Row<Ladder>::Make(row.ladder);
    if (row.ladder.ladderNumber >= 0) LADDERS[row.ladder.ladderPack].Append(row.field);
  }
  ladders_Alley = LADDERS[0];
  ladders_Default = LADDERS[1];
  ladders_Allied = LADDERS[2];
  ResetLadders();
}

void Ladders::ResetLadders() {
  LADDERPROGRESS = Array<Array<int>>::Empty();
  LADDERHIGHSCORES = Array<Array<int>>::Empty();
  LADDEREVENTSCORES = Array<Array<Array<Shared<EventHighScore>>>>::Empty();
  for (const Pack& pack : LADDERS) {
    LADDERPROGRESS.Append(Array<int>::OfLength(pack.Length()));
    LADDERHIGHSCORES.Append(Array<int>::OfLength(pack.Length()));
    LADDEREVENTSCORES.Append(GenerateJaggedArrays(pack));
  }
}

Array<Array<Shared<EventHighScore>>> Ladders::GenerateJaggedArrays(const Pack& ladders) {
  const auto scores = Array<Array<Shared<EventHighScore>>>::Empty();
  for (const Row<Ladder>& ladder : ladders) {
    const auto row = Array<Shared<EventHighScore>>::OfLength(ladder->ladderEvents.Length());
    for (int event = 0; event < row.Length(); ++event) row[event] = Shared<EventHighScore>::Make();
    scores.Append(row);
  }
  return scores;
}

int Ladders::GetRangeId(int ladderNumber, int packNumber) {
  return Told("GetRangeId() ----------------------------------------------- || RangeId = ",
              ladderNumber + LaddersBefore(packNumber));
}

int Ladders::GetPackNumber(int rangeId) {
  int pack = 0;
  while (pack < LADDERS.Length() && rangeId >= LaddersBefore(pack + 1)) ++pack;
  return Told("GetPackNumber() ---------------------------------------------|| Pack Number = ",
              pack < LADDERS.Length() ? pack : 0);
}

int Ladders::GetLadderNumber(int rangeId, int packNumber) {
  return Told("GetLadderNumber() -------------------------------------------|| Ladder Number = ",
              rangeId - LaddersBefore(packNumber));
}
