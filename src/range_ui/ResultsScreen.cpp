/*
 * Each method passes NotBuilt a label that begins with MenuInterface, not with this class's name,
 * so look for that prefix when tracing a call. The three methods in OPERATIONS are the ones that
 * can be chosen by name.
 */
#include "range_ui/ResultsScreen.h"

#include "engine/Log.h"
#include "engine/object/Operations.h"

void ResultsScreen::LinkResultScreen() { NotBuilt("MenuInterface::LinkResultScreen"); }

bool ResultsScreen::IsAnimatedResultsActive() const {
  NotBuilt("MenuInterface::IsAnimatedResultsActive");
  // The empty braces give false here, so a caller that asks is told that no animated results are
  // active.
  return {};
}

void ResultsScreen::EndStarParticles() { NotBuilt("MenuInterface::EndStarParticles"); }

void ResultsScreen::ResultNext() { NotBuilt("MenuInterface::ResultNext"); }

void ResultsScreen::ResultViewReplay() { NotBuilt("MenuInterface::ResultViewReplay"); }

void ResultsScreen::CollectAward() { NotBuilt("MenuInterface::CollectAward"); }

OPERATIONS(ResultsScreen, ResultNext, ResultViewReplay, CollectAward)
