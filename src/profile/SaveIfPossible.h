// Every save is on the way to something else, like the next screen: on a full disk the player goes on all the
// same, and the next save brings what is missing.
#pragma once

#include <filesystem>

#include "engine/Log.h"

template <typename Save>
void SaveIfPossible(Save save) {
  try {
    save();
  } catch (const std::filesystem::filesystem_error& error) {
    Log::Error("Not saved: {}", error.what());
  }
}
