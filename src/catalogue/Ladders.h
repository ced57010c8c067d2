// All ladders by pack and number, and how far the player has come on them. After a load those arrays are the
// player record's own.
#pragma once

#include "catalogue/Ladder.h"
#include "engine/object/Shared.h"

struct EventHighScore;

class Ladders {
 public:
  static inline Row<Ladder> ladder_Default_ShootingAlley, ladder_Default_Practice, ladder_Default_Assault,
      ladder_Default_Shotgun, ladder_Default_Pistol, ladder_Default_Rifle, ladder_Default_SMG,
      ladder_Default_Action, ladder_Default_Daily, ladder_Default_Marksman, ladder_Default_Zombie,
      ladder_Default_Competition_1, ladder_Default_Competition_2, ladder_Default_Competition_3,
      ladder_Default_Competition_4, ladder_Default_Competition_5, ladder_Allied_Assault,
      ladder_Allied_Shotgun, ladder_Allied_Pistol, ladder_Allied_Rifle, ladder_Allied_SMG,
      ladder_Allied_Action, ladder_Allied_Daily, ladder_Allied_Marksman, ladder_Allied_Zombie,
      ladder_Allied_Competition_1, ladder_Allied_Competition_2, ladder_Allied_Competition_3,
      ladder_Allied_Competition_4, ladder_Allied_Competition_5;

  using Pack = Array<Row<Ladder>>;
  static inline Pack ladders_Alley, ladders_Default, ladders_Allied;
  static inline Array<Pack> LADDERS;
  static constexpr int FirstCompetition = 9;  // its number in a pack; the others follow

  static inline Array<Array<int>> LADDERPROGRESS;  // events passed in order: the position of the next one
  static inline Array<Array<int>> LADDERHIGHSCORES;
  static inline Array<Array<Array<Shared<EventHighScore>>>> LADDEREVENTSCORES;  // the best of each event

  static void BuildLadders();  // the events too
  static void ResetLadders();  // new arrays for a player who has shot nothing
  static Array<Array<Shared<EventHighScore>>> GenerateJaggedArrays(const Pack& ladders);

  // A range id numbers all ladders of all packs in order.
  static int GetRangeId(int ladderNumber, int packNumber);
  static int GetPackNumber(int rangeId);  // 0 for an id that no ladder has
  static int GetLadderNumber(int rangeId, int packNumber);
};
