// One score for each pack of ladders.
#pragma once

#include <optional>
#include <string>

#include "engine/object/Array.h"

// The score record that StorageManager loads and saves, and whose storedUserScores UsageStatistics
// fills with one number per row of the ladder table.
struct UserScores {
  int versionReference = 0;
  Array<int> storedUserScores;
  Array<int> storedEventScores;                         // always none
  Array<std::optional<std::string>> storedEventResult;  // always none

  static constexpr std::string_view NameInFiles = "StorageManager+UserScores";
  // Files hold these names, so a renamed member would no longer match its saved value.
  void Members(auto& member) {
    member("versionReference", versionReference);
    member("storedUserScores", storedUserScores);
    member("storedEventScores", storedEventScores);
    member("storedEventResult", storedEventResult);
  }
};
