// What a push notification tells the game.
#pragma once

#include <optional>
#include <string>

#include "engine/object/Array.h"

struct CustomPushData {
  std::optional<std::string> name, message, type, character;
  Array<int> amounts, ids;
};

struct PushNotification {
  std::optional<std::string> title;
  std::optional<CustomPushData> userdata;
};
