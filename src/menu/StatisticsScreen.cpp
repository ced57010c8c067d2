/*
 * Fills three columns from left to right: weapon types, the weapons of the chosen type, and the
 * usage numbers of the chosen weapon. Each choice runs a callback that clears and refills the next
 * column. Because the first row of a column is chosen as soon as it is added, opening the screen
 * cascades through the columns without a press. The range and weapon panels are a separate way in,
 * shown as a ribbon that locks the input behind it.
 */
#include "menu/StatisticsScreen.h"

#include "catalogue/RangePacks.h"
#include "catalogue/WeaponTables.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "events/AfterResults.h"
#include "menu/LandingScreen.h"
#include "menu/Ribbons.h"
#include "profile/UsageStatistics.h"
#include "screens/Fades.h"
#include "screens/ScreenRequests.h"
#include "state/BrassmoorEnums.h"
#include "state/GameFlow.h"

namespace {

// Packs are classes of their own, whose weapons also have one of the others.
bool IsPack(WeaponType type) { return type == WeaponType::Standard || type == WeaponType::Allied; }

// A pack's list is taken whole, since its weapons carry another weaponType and would fail the
// comparison. Other types are filtered out of AVAILABLEWEAPONS, so a weapon can turn up both under
// its pack and under its own type.
std::vector<Row<Weapon>> WeaponsOf(WeaponType type) {
  std::vector<Row<Weapon>> weapons;
  for (const Row<Weapon>& weapon :
       IsPack(type) ? RangePacks::GetPackWeapons(type) : WeaponTables::AVAILABLEWEAPONS) {
    if (IsPack(type) || weapon->weaponType == type) weapons.push_back(weapon);
  }
  return weapons;
}

}  // namespace

void StatisticsScreen::OpenStatistics() {
  Menu<Ribbons>()->DestroyRibbon();
  Menu<ScreenRequests>()->RequestUI("StatisticsUI");
  GameFlow::SetGameMode(GameMode::Statistics);
  // The columns must be empty before they are filled, because AddChoice recognises the first row
  // by a count of 1. With old rows left in place nothing would be chosen at once.
  ClearStatisticsUI();
  StatisticPopulateLeft();
}

void StatisticsScreen::ClearStatisticsUI() {
  suiScrollerRight->Clear();
  suiScrollerLeftRight->Clear();
  suiScrollerLeftLeft->Clear();
}

void StatisticsScreen::StatisticPopulateLeft() {
  for (const WeaponType type : BrassmoorEnums::GetCurrentlyUsedWeaponTypes()) {
    AddChoice(suiScrollerLeftLeft, std::string(NameOf(type)), type,
              &StatisticsScreen::StatisticUILeftCallback);
  }
}

void StatisticsScreen::StatisticUILeftCallback(Ref<StatSelectionButton> called) {
  SelectInstead(suiSelectedLeft, called);
  suiScrollerLeftRight->Clear();
  for (const Row<Weapon>& weapon : WeaponsOf(called->GetData().As<WeaponType>())) {
    AddChoice(suiScrollerLeftRight, weapon->nameOfItem, weapon, &StatisticsScreen::StatisticUIMidCallback);
  }
}

void StatisticsScreen::StatisticUIMidCallback(Ref<StatSelectionButton> called) {
  SelectInstead(suiSelectedMid, called);
  // Loaded once, then copied for each number below.
  const auto row = Resources::LoadTemplate("UI-Prefabs/StatsBasicDisplay");
  const int weapon = called->GetData().As<Row<Weapon>>()->weaponID;
  suiScrollerRight->Clear();
  for (const auto& [label, value] : UsageStatistics::GetWeaponStatisticNames(weapon)) {
    StatisticModifyHolder(suiScrollerRight->AddCopy(row), label, value);
  }
}

void StatisticsScreen::AddChoice(const Ref<ScrollList>& column, const std::string& text, Value data,
                                 Choose choose) {
  const Ref<Control> row = column->AddCopy(Resources::LoadTemplate("UI-Prefabs/StatsSelectionButton"));
  const auto choice = row->object->Get<StatSelectionButton>();
  choice->Init(
      text, false,
      [screen = Ref<StatisticsScreen>(this), choose](Ref<StatSelectionButton> called) {
        ((*screen).*choose)(called);
      },
      std::move(data));
  // Counted after the row was added, so with three rows the counts are 1, 2 and 3 and only the
  // first is chosen.
  if (column->Count() == 1) (this->*choose)(choice);
}

// Takes the selection by reference, so the left and middle columns share it. The old row is
// deselected first, which leaves a row selected when it is chosen twice.
void StatisticsScreen::SelectInstead(Ref<StatSelectionButton>& selected,
                                     const Ref<StatSelectionButton>& called) {
  if (selected) selected->SetSelected(false);
  selected = called;
  selected->SetSelected(true);
}

void StatisticsScreen::StatisticModifyHolder(Ref<Control> modStat, const std::string& newText,
                                             const std::string& newValue) {
  // The row's template needs at least two layers, the label first and the value second.
  modStat->layers.at(0)->SetText(newText);
  modStat->layers.at(1)->SetText(newValue);
}

Routine StatisticsScreen::CloseStatsUIWithFadeOut() {
  co_await Menu<Fades>()->CoverScreen();
  Menu<LandingScreen>()->OpenLandingUI();
}

void StatisticsScreen::OpenRangeStats() { OpenPanel(PanelMode::RangeStats); }
void StatisticsScreen::OpenWeaponStats() { OpenPanel(PanelMode::GunStats); }

void StatisticsScreen::OpenPanel(PanelMode mode) {
  Menu<Ribbons>()->DestroyRibbon();
  Menu<ScreenRequests>()->RequestUI("StatisticsUI");
  PANELMODE = mode;
  // The former ribbon was destroyed above, before this reference to it is replaced.
  Menu<Ribbons>()->currentSelectionRibbon = Instantiate(Resources::LoadTemplate("UI-Prefabs/Stats-Panel"));
  Menu<Ribbons>()->LockInputBehindRibbon(true);
}

void StatisticsScreen::CheckReplayEnabledEntry() { Menu<AfterResults>()->ResultViewReplay(); }

OPERATIONS(StatisticsScreen, OpenRangeStats, OpenWeaponStats, CheckReplayEnabledEntry)
