// A challenge that comes with the game: a run of Tolland's, for the player to beat.
#pragma once

#include <string_view>

#include "engine/object/Shared.h"

struct Challenge;

class TollandChallenge {
 public:
  static const std::string_view tollandChallenge;  // the record as text, as save files hold theirs

  static Shared<Challenge> GetTollandChallenge();
};
