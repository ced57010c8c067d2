/*
 * Paints every pip, background and main alike, in the colour of the chosen level and blanks the
 * main pips above it.
 */
#include "events/DifficultyPipHandler.h"

#include <algorithm>

#include "engine/Log.h"

void DifficultyPipHandler::SetDifficulty(int newDiff) {
  if (pipsBkg.size() != pipColours.size() || pipsMain.size() != pipColours.size() || pipColours.empty()) {
    Log::Error(
        "Error: Difficulty pip arrays have differing lengths - could not continue setting difficulty.");
    return;
  }
  // With five colours, 7 becomes level 4 and -1 becomes 0.
  const auto level = static_cast<size_t>(std::clamp(newDiff, 0, static_cast<int>(pipColours.size()) - 1));
  for (size_t i = 0; i < pipColours.size(); ++i) {
    pipsBkg[i]->SetColour(pipColours[level]);
    pipsMain[i]->SetColour(pipColours[level]);
    if (i > level) pipsMain[i]->SetAlpha(0);
  }
}
