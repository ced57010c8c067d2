/*
 * Keeps the table of ladders and turns it into the records, packs and score arrays that the game
 * looks up by pack and ladder number. BuildLadders has the events built first, makes a record from
 * each row, puts the recorded ones into their packs and ends with ResetLadders, which shapes the
 * progress and score arrays after those packs. The three lookups at the end convert between a pack
 * with a ladder number and a range id, which counts the ladders of all packs in one run. They rest
 * on the pack lengths, so they need BuildLadders to have run.
 */
#include "catalogue/Ladders.h"

#include "catalogue/EventHighScore.h"
#include "catalogue/LadderEvents.h"
#include "engine/Log.h"
#include "state/DebugMode.h"

namespace {

// Of a ladder's first event, and of its last.
template <typename T>
struct Climb {
  // Not a minimum and a maximum: last may be the smaller one, as when uptime goes from 5 to 4.5
  // seconds. Sorting the pair would turn the climb round.
  T first, last;
};

// A ladder as its row names it; what the row leaves out is as on most of them.
struct Course {
  // Both must be given in a row, because a null pointer can't become the std::string that Ladder
  // holds. Rows name their fields in the order declared here, as designated initializers require,
  // so moving a field breaks the rows that use it.
  const char *name, *kind;
  // The pack is an index into LADDERS. The number must equal the row's place among the recorded
  // rows of its pack, because BuildLadders appends without looking at it; Pistol has 2 and is the
  // third appended. A number left out would become 0.
  int pack, number;
  Climb<int> reward{200, 1500};
  int prizePool = 10000;
  // Ladders without night events, such as Daily and Marksman, keep this null instead of an empty
  // list.
  Array<int> nightEvents = nullptr;
  // Each recorded row has to name its list, since GenerateJaggedArrays sizes the ladder's scores
  // by its length.
  Array<Row<LadderEvent>> events = nullptr;

  Climb<int> targets{10, 30}, length{5, 15}, offset{0, 15};
  // Uptime falls while movement and speed rise, so all three make later events harder.
  Climb<float> uptime{5, 4.5f}, moving{0, 85}, speed{1, 2};
  // The share of targets with extra health grows over the ladder. Many rows of pack 2 set it to
  // 100 from the first event and let only the health climb.
  Climb<float> armoured{0, 100};
  Climb<int> health{25, 90};  // of the armoured ones
  // Shooters stay at none unless a row asks for them, as many in pack 2 do with 0 to 10.
  Climb<int> civilians{0, 1}, hostages{0, 3}, companions{0, 6}, shooters{0, 0};
  Climb<int> runners{0, 3}, zombies{0, 0};
  // Zero suits ladders without zombies; the two Zombie rows set these. The pause shrinks from 1.5
  // to 0.7 seconds, so zombies come faster towards the end.
  Climb<float> walk{0, 0}, between{0, 0};  // of zombies: metres a second, and seconds
  float firstPaths = 0;                    // that zombies take in the first event

  // clang-format off
  operator Ladder() const {
    // Spells out each field of Ladder in its declared order, which the initializers require. A
    // field added to Ladder but not here would silently keep its default in every ladder, so a new
    // value needs a place in Ladder, in Course and in this list.
    return {
        .ladderName = name, .ladderNameShort = kind, .ladderPack = pack, .ladderNumber = number,
        .ladderMinReward = reward.first, .ladderMaxReward = reward.last,
        .ladderPrizePool = prizePool, .ladderNightEvents = nightEvents, .ladderEvents = events,
        .ladderMinTargets = targets.first, .ladderMaxTargets = targets.last,
        .ladderMinLength = length.first, .ladderMaxLength = length.last,
        .ladderMinOffset = offset.first, .ladderMaxOffset = offset.last,
        .ladderMinUptime = uptime.first, .ladderMaxUptime = uptime.last,
        .ladderMinMoving = moving.first, .ladderMaxMoving = moving.last,
        .ladderMinSpeed = speed.first, .ladderMaxSpeed = speed.last,
        .ladderMinHPTargets = armoured.first, .ladderMaxHPTargets = armoured.last,
        .ladderMinHP = health.first, .ladderMaxHP = health.last,
        .ladderMinCivs = civilians.first, .ladderMaxCivs = civilians.last,
        .ladderMinHostages = hostages.first, .ladderMaxHostages = hostages.last,
        .ladderMinMulti = companions.first, .ladderMaxMulti = companions.last,
        .ladderMinShooty = shooters.first, .ladderMaxShooty = shooters.last,
        .ladderMinMixed = runners.first, .ladderMaxMixed = runners.last,
        .ladderMinZCount = zombies.first, .ladderMaxZCount = zombies.last,
        .ladderMinZSpeed = walk.first, .ladderMaxZSpeed = walk.last,
        .ladderMinZSpawnTime = between.first, .ladderMaxZSpawnTime = between.last,
        .ladderMinZLength = firstPaths,
    };
  }
  // clang-format on
};

struct LadderRow {
  // Refers to the static handle in Ladders itself, so that BuildLadders can fill the named ladder
  // and its place in the pack from the same row.
  Row<Ladder>& field;
  Course course;
};

// Made on each call rather than kept as a constant, because the event lists are read while the
// rows are built and must be filled by then. Within a pack the rows must stand in the order of
// their numbers. The weapon ladders, 0 to 4 and 9 to 13, also keep the order Assault, Shotgun,
// Pistol, Rifle, SMG, on which EventRules::CheckLadderIntegrity relies. A recorded row put in the
// middle would shift the range id of each ladder after it.
std::vector<LadderRow> Rows() {
  using L = Ladders;
  // clang-format off
  return {
    {L::ladder_Default_ShootingAlley, {.name = "Shooting Alley", .kind = "Alley", .pack = 0, .number = 0, .reward = {0, 0}, .prizePool = 0, .events = LadderEvents::defaultEvents_Alley,
      .targets = {8, 8}, .length = {5, 5}, .offset = {0, 0}, .uptime = {5, 5}, .moving = {0, 0}, .speed = {0, 0}, .armoured = {0, 0}, .health = {25, 25},
      .civilians = {0, 0}, .hostages = {0, 0}, .companions = {0, 0}, .runners = {0, 0}}},
    {L::ladder_Default_Practice, {.name = "Practice", .kind = "Practice", .pack = 1, .number = -1, .reward = {0, 0}, .prizePool = 0, .events = LadderEvents::defaultEvents_Practice,
      .targets = {8, 8}, .length = {5, 5}, .offset = {0, 0}, .uptime = {5, 5}, .moving = {0, 0}, .speed = {0, 0}, .armoured = {0, 0}, .health = {25, 25},
      .civilians = {0, 0}, .hostages = {0, 0}, .companions = {0, 0}, .runners = {0, 0}}},
    {L::ladder_Default_Assault, {.name = "Assault", .kind = "Assault", .pack = 1, .number = 0, .nightEvents = {11, 18, 22, 27, 32, 39}, .events = LadderEvents::defaultEvents_Assault,
      .length = {10, 15}, .moving = {30, 85}, .armoured = {10, 100}, .hostages = {0, 5}, .companions = {1, 10}}},
    {L::ladder_Default_Shotgun, {.name = "Shotgun", .kind = "Shotgun", .pack = 1, .number = 1, .nightEvents = {5, 14, 20, 26, 31, 37}, .events = LadderEvents::defaultEvents_Shotgun,
      .length = {10, 15}, .uptime = {6, 4.5f}, .moving = {20, 85}, .armoured = {10, 100}, .civilians = {0, 3}, .hostages = {0, 2}, .companions = {1, 5}}},
    {L::ladder_Default_Pistol, {.name = "Pistol", .kind = "Pistol", .pack = 1, .number = 2, .nightEvents = {9, 12, 16, 23, 30, 35}, .events = LadderEvents::defaultEvents_Pistol,
      .uptime = {7, 5}, .hostages = {0, 5}, .companions = {0, 5}}},
    {L::ladder_Default_Rifle, {.name = "Rifle", .kind = "Rifle", .pack = 1, .number = 3, .nightEvents = {11, 17, 21, 26, 31, 36}, .events = LadderEvents::defaultEvents_Rifle,
      .length = {10, 15}, .moving = {20, 85}, .armoured = {10, 100}, .hostages = {0, 5}, .companions = {1, 5}}},
    {L::ladder_Default_SMG, {.name = "SMG", .kind = "SMG", .pack = 1, .number = 4, .nightEvents = {12, 20, 25, 29, 33, 39}, .events = LadderEvents::defaultEvents_SMG,
      .length = {10, 15}, .moving = {30, 85}, .armoured = {10, 100}, .hostages = {0, 5}, .companions = {1, 8}}},
    {L::ladder_Default_Action, {.name = "Action", .kind = "Action", .pack = 1, .number = 5, .nightEvents = {7, 12, 18}, .events = LadderEvents::defaultEvents_Action}},
    {L::ladder_Default_Daily, {.name = "Daily", .kind = "Daily", .pack = 1, .number = 6, .reward = {100, 500}, .prizePool = 2000, .events = LadderEvents::defaultEvents_Daily_Easy,
      .uptime = {5, 3.5f}, .speed = {0, 2}}},
    {L::ladder_Default_Marksman, {.name = "Marksman", .kind = "Marksman", .pack = 1, .number = 7, .events = LadderEvents::defaultEvents_Marksman,
      .uptime = {10, 7}, .moving = {0, 0}, .speed = {0, 2}}},
    {L::ladder_Default_Zombie, {.name = "Zombie", .kind = "Zombie", .pack = 1, .number = 8, .nightEvents = {6, 10, 14, 19, 24}, .events = LadderEvents::defaultEvents_Zombie,
      .speed = {0, 2}, .runners = {0, 20}, .zombies = {25, 75}, .walk = {0.7f, 1.75f}, .between = {1.5f, 0.7f}, .firstPaths = 12}},
    {L::ladder_Default_Competition_1, {.name = "Assault Competition", .kind = "Competition", .pack = 1, .number = 9, .reward = {100, 1500}, .events = LadderEvents::default_CompetitionEvents_01,
      .targets = {3, 15}, .length = {3, 15}, .armoured = {100, 100}, .health = {30, 90}, .companions = {3, 10}}},
    {L::ladder_Default_Competition_2, {.name = "Shotgun Competition", .kind = "Competition", .pack = 1, .number = 10, .reward = {100, 1500}, .events = LadderEvents::default_CompetitionEvents_02,
      .targets = {3, 15}, .length = {3, 15}, .armoured = {100, 100}, .health = {30, 90}, .companions = {3, 5}}},
    {L::ladder_Default_Competition_3, {.name = "Pistol Competition", .kind = "Competition", .pack = 1, .number = 11, .reward = {100, 1500}, .events = LadderEvents::default_CompetitionEvents_03,
      .targets = {3, 15}, .length = {3, 15}, .armoured = {100, 100}, .health = {30, 90}, .companions = {3, 5}}},
    {L::ladder_Default_Competition_4, {.name = "Rifle Competition", .kind = "Competition", .pack = 1, .number = 12, .reward = {100, 1500}, .events = LadderEvents::default_CompetitionEvents_04,
      .targets = {3, 15}, .length = {3, 15}, .armoured = {100, 100}, .health = {30, 90}, .companions = {3, 5}}},
    {L::ladder_Default_Competition_5, {.name = "SMG Competition", .kind = "Competition", .pack = 1, .number = 13, .reward = {100, 1500}, .events = LadderEvents::default_CompetitionEvents_05,
      .targets = {3, 15}, .length = {3, 15}, .armoured = {100, 100}, .health = {30, 90}, .companions = {3, 8}}},
    {L::ladder_Allied_Assault, {.name = "Assault", .kind = "Assault", .pack = 2, .number = 0, .nightEvents = {9, 15, 20, 26, 33, 39}, .events = LadderEvents::alliedEvents_Assault,
      .length = {10, 15}, .moving = {30, 85}, .speed = {1, 1.5f}, .armoured = {100, 100}, .health = {25, 150}, .hostages = {0, 5}, .companions = {1, 10},
      .shooters = {0, 10}}},
    {L::ladder_Allied_Shotgun, {.name = "Shotgun", .kind = "Shotgun", .pack = 2, .number = 1, .nightEvents = {6, 15, 21, 27, 32, 38}, .events = LadderEvents::alliedEvents_Shotgun,
      .length = {10, 15}, .uptime = {6, 4.5f}, .moving = {20, 85}, .speed = {1, 1.5f}, .armoured = {100, 100}, .health = {25, 150}, .civilians = {0, 3},
      .hostages = {0, 2}, .companions = {1, 5}, .shooters = {0, 10}}},
    {L::ladder_Allied_Pistol, {.name = "Pistol", .kind = "Pistol", .pack = 2, .number = 2, .nightEvents = {8, 12, 17, 24, 30, 36}, .events = LadderEvents::alliedEvents_Pistol,
      .uptime = {7, 5}, .speed = {1, 1.5f}, .armoured = {100, 100}, .health = {25, 150}, .hostages = {0, 5}, .companions = {0, 5}, .shooters = {0, 10}}},
    {L::ladder_Allied_Rifle, {.name = "Rifle", .kind = "Rifle", .pack = 2, .number = 3, .nightEvents = {10, 16, 21, 27, 32, 37}, .events = LadderEvents::alliedEvents_Rifle,
      .length = {10, 15}, .moving = {20, 85}, .speed = {1, 1.5f}, .armoured = {100, 100}, .health = {25, 150}, .hostages = {0, 5}, .companions = {1, 5},
      .shooters = {0, 10}}},
    {L::ladder_Allied_SMG, {.name = "SMG", .kind = "SMG", .pack = 2, .number = 4, .nightEvents = {11, 19, 23, 29, 34, 39}, .events = LadderEvents::alliedEvents_SMG,
      .length = {10, 15}, .moving = {30, 85}, .speed = {1, 1.5f}, .armoured = {100, 100}, .health = {25, 150}, .hostages = {0, 5}, .companions = {1, 8},
      .shooters = {0, 10}}},
    {L::ladder_Allied_Action, {.name = "Action", .kind = "Action", .pack = 2, .number = 5, .nightEvents = {7, 13, 19}, .events = LadderEvents::alliedEvents_Action,
      .speed = {1, 1.5f}, .armoured = {100, 100}, .health = {25, 150}, .shooters = {0, 10}}},
    {L::ladder_Allied_Daily, {.name = "Daily", .kind = "Daily", .pack = 2, .number = 6, .reward = {100, 500}, .prizePool = 2000, .events = LadderEvents::alliedEvents_Daily_Easy,
      .uptime = {5, 3.5f}, .speed = {1, 1.5f}}},
    {L::ladder_Allied_Marksman, {.name = "Marksman", .kind = "Marksman", .pack = 2, .number = 7, .events = LadderEvents::alliedEvents_Marksman,
      .uptime = {10, 7}, .moving = {0, 50}, .speed = {1, 1.5f}, .armoured = {100, 100}, .health = {25, 150}}},
    {L::ladder_Allied_Zombie, {.name = "Zombie", .kind = "Zombie", .pack = 2, .number = 8, .nightEvents = {5, 9, 15, 20, 24}, .events = LadderEvents::alliedEvents_Zombie,
      .speed = {1, 1.5f}, .runners = {0, 20}, .zombies = {25, 75}, .walk = {0.5f, 1.55f}, .between = {1.5f, 0.7f}, .firstPaths = 12}},
    {L::ladder_Allied_Competition_1, {.name = "Assault Competition", .kind = "Competition", .pack = 2, .number = 9, .reward = {100, 1500}, .events = LadderEvents::allied_CompetitionEvents_01,
      .targets = {3, 15}, .length = {3, 15}, .speed = {1, 1.5f}, .armoured = {100, 100}, .health = {30, 150}, .companions = {3, 10}, .shooters = {0, 10}}},
    {L::ladder_Allied_Competition_2, {.name = "Shotgun Competition", .kind = "Competition", .pack = 2, .number = 10, .reward = {100, 1500}, .events = LadderEvents::allied_CompetitionEvents_02,
      .targets = {3, 15}, .length = {3, 15}, .speed = {1, 1.5f}, .armoured = {100, 100}, .health = {30, 150}, .companions = {3, 5}, .shooters = {0, 10}}},
    {L::ladder_Allied_Competition_3, {.name = "Pistol Competition", .kind = "Competition", .pack = 2, .number = 11, .reward = {100, 1500}, .events = LadderEvents::allied_CompetitionEvents_03,
      .targets = {3, 15}, .length = {3, 15}, .speed = {1, 1.5f}, .armoured = {100, 100}, .health = {30, 150}, .companions = {3, 5}, .shooters = {0, 10}}},
    {L::ladder_Allied_Competition_4, {.name = "Rifle Competition", .kind = "Competition", .pack = 2, .number = 12, .reward = {100, 1500}, .events = LadderEvents::allied_CompetitionEvents_04,
      .targets = {3, 15}, .length = {3, 15}, .speed = {1, 1.5f}, .armoured = {100, 100}, .health = {30, 150}, .companions = {3, 5}, .shooters = {0, 10}}},
    {L::ladder_Allied_Competition_5, {.name = "SMG Competition", .kind = "Competition", .pack = 2, .number = 13, .reward = {100, 1500}, .events = LadderEvents::allied_CompetitionEvents_05,
      .targets = {3, 15}, .length = {3, 15}, .speed = {1, 1.5f}, .armoured = {100, 100}, .health = {30, 150}, .companions = {3, 8}, .shooters = {0, 10}}},
  };
  // clang-format on
}

// The range id at which a pack starts. The table has 1, 14 and 14 recorded ladders, so packs 0, 1
// and 2 start at 0, 1 and 15. Passing 3 gives the total, 29; more than that would read beyond
// LADDERS.
int LaddersBefore(int packNumber) {
  int count = 0;
  for (int pack = 0; pack < packNumber; ++pack) count += Ladders::LADDERS[pack].Length();
  return count;
}

// Logs the number and hands it on, so that each lookup can stay a single return.
int Told(const char* text, int result) {
  DebugLog("{}{}", text, result);
  return result;
}

}  // namespace

void Ladders::BuildLadders() {
  // Rows() copies the event lists into the courses, so they have to exist by now.
  LadderEvents::BuildEvents();
  // The three packs must be there before rows are appended by pack index. Starting from empty ones
  // also keeps a repeated call from adding each ladder twice.
  LADDERS = {Pack::Empty(), Pack::Empty(), Pack::Empty()};
  for (const LadderRow& row : Rows()) {
    // The course becomes a Ladder through its conversion operator. This happens for Practice too,
    // which can then be reached through its field alone.
    row.field = Row<Ladder>::Make(row.course);
    // Practice has -1 and stays out of its pack. It thus gets no progress or scores and doesn't
    // shift the numbers of the ladders after it.
    if (row.course.number >= 0) LADDERS[row.course.pack].Append(row.field);
  }
  // Set after the loop, when the packs are complete.
  ladders_Alley = LADDERS[0];
  ladders_Default = LADDERS[1];
  ladders_Allied = LADDERS[2];
  // Comes last because the score arrays take their lengths from the finished packs. Building the
  // ladders again therefore also discards progress.
  ResetLadders();
}

// Replaces all three arrays with new ones instead of clearing them, so earlier progress and scores
// are dropped. The ladders themselves stay as they are. Progress and high scores are found by pack
// and ladder number, event scores by pack, ladder number and event index.
void Ladders::ResetLadders() {
  LADDERPROGRESS = Array<Array<int>>::Empty();
  LADDERHIGHSCORES = Array<Array<int>>::Empty();
  LADDEREVENTSCORES = Array<Array<Array<Shared<EventHighScore>>>>::Empty();
  // Going through the packs in order makes the outer index of each array the pack number.
  for (const Pack& pack : LADDERS) {
    LADDERPROGRESS.Append(Array<int>::OfLength(pack.Length()));
    LADDERHIGHSCORES.Append(Array<int>::OfLength(pack.Length()));
    LADDEREVENTSCORES.Append(GenerateJaggedArrays(pack));
  }
}

// Gives each ladder of a pack a row as long as its own event list, so the rows differ in length.
// Scores belong to a place on a ladder and not to the LadderEvent there, since the same record may
// stand on several ladders.
Array<Array<Shared<EventHighScore>>> Ladders::GenerateJaggedArrays(const Pack& ladders) {
  const auto scores = Array<Array<Shared<EventHighScore>>>::Empty();
  for (const Row<Ladder>& ladder : ladders) {
    // The length is fixed here. If a ladder later gets a longer event list, the scores must be
    // made anew to have room for it.
    const auto row = Array<Shared<EventHighScore>>::OfLength(ladder->ladderEvents.Length());
    // Each slot gets an object of its own. A single shared one would make a score set for one
    // event appear in the others.
    for (int event = 0; event < row.Length(); ++event) row[event] = Shared<EventHighScore>::Make();
    scores.Append(row);
  }
  return scores;
}

// Ladder 4 of pack 2 gets 4 + 15 = 19. It takes places within a pack, not the -1 of Practice: with
// pack 1 that would give 0, the id of the alley.
int Ladders::GetRangeId(int ladderNumber, int packNumber) {
  return Told("GetRangeId() ----------------------------------------------- || RangeId = ",
              ladderNumber + LaddersBefore(packNumber));
}

// Moves on for as long as the id reaches the start of the next pack. For 19 it passes 1 and 15 but
// not 29, and stops at pack 2.
int Ladders::GetPackNumber(int rangeId) {
  int pack = 0;
  while (pack < LADDERS.Length() && rangeId >= LaddersBefore(pack + 1)) ++pack;
  // An id of 29 or more runs past the last pack and is answered with 0, as the alley's own id is.
  // The result alone doesn't tell the two apart.
  return Told("GetPackNumber() ---------------------------------------------|| Pack Number = ",
              pack < LADDERS.Length() ? pack : 0);
}

// Undoes GetRangeId, provided that the pack is the one GetPackNumber gives for the same id: 19 in
// pack 2 is 19 - 15 = 4, the SMG ladder. With pack 1 it would be 18, beyond the 14 ladders there.
int Ladders::GetLadderNumber(int rangeId, int packNumber) {
  return Told("GetLadderNumber() -------------------------------------------|| Ladder Number = ",
              rangeId - LaddersBefore(packNumber));
}
