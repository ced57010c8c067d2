// The prize money that an event pays for a medal. An event that has paid enough already pays little more.
#pragma once

#include <string_view>

#include "engine/object/Row.h"
#include "state/MenuDriver.h"

struct Ladder;
struct LadderEvent;

class EventReward : public virtual MenuDriver {
 public:
  int prizeMoneyEarnt = 0;  // the last prize, before it was rounded down to a multiple of 5

  int CalculateEventReward(Row<Ladder> ladder, Row<LadderEvent> event);  // for a gold medal
  int CalculateEventReward(std::string_view result);                     // of the same event

 private:
  int BaseReward() const;

  Row<Ladder> thisLadder_;
  Row<LadderEvent> thisEvent_;
};
