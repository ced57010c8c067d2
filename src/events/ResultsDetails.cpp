/*
 * Lists the last run's figures, one row for each statistics category. It waits a frame after the
 * first one, and builds nothing when the categories or the result are missing.
 */
#include "events/ResultsDetails.h"

#include "engine/Log.h"
#include "engine/resources/Resources.h"
#include "engine/ui/SpriteText.h"
#include "profile/RangeResult.h"
#include "range/FinalScore.h"
#include "screens/RunStatistics.h"
#include "state/ScreenLists.h"

Routine ResultsDetails::CreateStatisticList() {
  co_await NextFrame();
  const auto& names = ScreenLists::RANGESTATISTICSCATEGORIES;
  const auto result = FinalScore::LASTRANGERESULT;
  if (!names || !result) co_return;
  const auto entry = Resources::LoadTemplate("Icons/Statistics/StatEntryIcon-Wide-Generic");
  const std::vector<std::string> figures = RunStatistics::WithUnits(*result);
  // Names and figures are paired by index alone, so both must keep the same order. A category
  // beyond the last figure would make at() throw.
  for (int i = 0; i < names.Length(); ++i) {
    const auto row = scrollList->AddCopy(entry, names[i]);
    if (row) row->object->Find("StatAmount")->Get<SpriteText>()->SetText(figures.at(static_cast<size_t>(i)));
  }
}

std::vector<std::string> ResultsDetails::GetStatArray(const RangeResult& thisResult, int arraySize) {
  Log::Info("Creating a stats Array with {} elements. and this score {}", arraySize, thisResult.Score);
  return RunStatistics::Plain(thisResult);
}
