// How much each weapon has been used: its class, then the weapon, then the numbers.
#pragma once

#include <string>

#include "engine/ui/ScrollList.h"
#include "screens/controls/StatSelectionButton.h"
#include "state/MenuDriver.h"
#include "state/ScreenEnums.h"

class StatisticsScreen : public virtual MenuDriver {
 public:
  Bound<ScrollList> suiScrollerLeftLeft{
      Screens, "StatisticsUI/SUI_Bkg/SUI_GreyBkg/SUI_PanelLeftLeft/SUI_ScrollerLeftLeft"};
  Bound<ScrollList> suiScrollerLeftRight{
      Screens, "StatisticsUI/SUI_Bkg/SUI_GreyBkg/SUI_PanelLeftRight/SUI_ScrollerLeftRight"};
  Bound<ScrollList> suiScrollerRight{Screens,
                                     "StatisticsUI/SUI_Bkg/SUI_GreyBkg/SUI_PanelRight/SUI_ScrollerRight"};

  Ref<StatSelectionButton> suiSelectedLeft, suiSelectedMid;

  void OpenStatistics();
  void StatisticPopulateLeft();
  void StatisticUILeftCallback(Ref<StatSelectionButton> called);
  void StatisticUIMidCallback(Ref<StatSelectionButton> called);
  void StatisticModifyHolder(Ref<Control> modStat, const std::string& newText, const std::string& newValue);
  void ClearStatisticsUI();
  Routine CloseStatsUIWithFadeOut();

  void OpenRangeStats();
  void OpenWeaponStats();
  void CheckReplayEnabledEntry();

  HAS_OPERATIONS(StatisticsScreen)

 private:
  using Choose = void (StatisticsScreen::*)(Ref<StatSelectionButton> called);

  // A row to choose. The first one of a column is chosen at once.
  void AddChoice(const Ref<ScrollList>& column, const std::string& text, Value data, Choose choose);
  static void SelectInstead(Ref<StatSelectionButton>& selected, const Ref<StatSelectionButton>& called);
  void OpenPanel(PanelMode mode);

  static inline PanelMode PANELMODE = PanelMode::GunStats;  // opened last
};
