// What a run pays: its event by the medal, and some more for all that went well. An event that has paid
// enough already pays little more.
#pragma once

#include <array>

#include "engine/object/Row.h"
#include "engine/object/Shared.h"

struct Ladder;
struct LadderEvent;
struct RangeResult;

struct RunPrize {
  struct Line {
    int amount = 0;
    int measured = 0;  // what it is paid for
    const char* unit = "";
  };
  // For the event, for perfect reloads, for headshots or, at the fairground, bullseyes, for accuracy and for
  // the longest streak.
  std::array<Line, 5> lines;
  int prizeMoneyEarnt = 0;  // out of all that the event ever pays

  int Total() const;

  static RunPrize Of(const RangeResult& result, Row<Ladder> ladder, Row<LadderEvent> event);
  static int CalculateEventReward(Row<Ladder> ladder, Row<LadderEvent> event);  // for a gold medal

  // Pays the player for the run just shot, once. The balance on the screen leaves it out until the results
  // have counted it up.
  static RunPrize Pay(const Shared<RangeResult>& result);
  static int Uncounted();
  static void EndCounting();
};
