#include "menu/StatisticsScreen.h"

#include "engine/Log.h"

void StatisticsScreen::OpenStatistics() { NotBuilt("MenuInterface::OpenStatistics"); }

void StatisticsScreen::StatisticPopulateLeft() { NotBuilt("MenuInterface::StatisticPopulateLeft"); }

void StatisticsScreen::StatisticUILeftCallback(Ref<StatSelectionButton> called) {
  NotBuilt("MenuInterface::StatisticUILeftCallback");
}

void StatisticsScreen::StatisticUIMidCallback(Ref<StatSelectionButton> called) {
  NotBuilt("MenuInterface::StatisticUIMidCallback");
}

void StatisticsScreen::StatisticModifyHolder(Ref<Control> modStat, const std::string& newText,
                                             const std::string& newValue) {
  NotBuilt("MenuInterface::StatisticModifyHolder");
}

void StatisticsScreen::ClearStatisticsUI() { NotBuilt("MenuInterface::ClearStatisticsUI"); }

Routine StatisticsScreen::CloseStatsUIWithFadeOut() {
  NotBuilt("MenuInterface::CloseStatsUIWithFadeOut");
  co_return;
}

void StatisticsScreen::OpenRangeStats() { NotBuilt("MenuInterface::OpenRangeStats"); }

void StatisticsScreen::OpenWeaponStats() { NotBuilt("MenuInterface::OpenWeaponStats"); }

void StatisticsScreen::CheckReplayEnabledEntry() { NotBuilt("MenuInterface::CheckReplayEnabledEntry"); }
