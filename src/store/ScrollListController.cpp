#include "store/ScrollListController.h"

#include "engine/Log.h"
#include "engine/object/Row.h"
#include "engine/physics/BoxCollider.h"
#include "engine/resources/Resources.h"
#include "events/RangeLaunch.h"
#include "menu/Ribbons.h"
#include "profile/Achievements.h"
#include "profile/RangeResult.h"
#include "range/FinalScore.h"
#include "screens/InterfaceMeasures.h"
#include "screens/RunStatistics.h"
#include "screens/ScreenGrid.h"
#include "screens/popups/AchievementBanner.h"
#include "state/ScreenLists.h"
#include "state/Tuning.h"

namespace {

constexpr std::string_view AchievementFolder = "Icons/AchievementRibbon/";

Ref<SceneObject> NewContainer(int number) {
  const auto container =
      Instantiate(Resources::LoadTemplate(fmt::format("{}AchievementContainer", AchievementFolder)));
  container->Rename(fmt::format("AchievementContainer{}", number));
  return container;
}

}  // namespace

Routine ScrollListController::Build() {
  // Behind the screen's own pieces, but for a run's figures, which cover its results.
  if (listType != ListType::Statistics) object->SetPosition(WithZ(object->Position(), 0.5f));
  LinkCloseButton();
  if (listType == ListType::Guns) ShowRatings();
  co_await NextFrame();
  switch (listType) {
    case ListType::Achievements:
      CreateAchievementList();
      break;
    case ListType::Packs:
      CreatePackList();
      break;
    case ListType::Guns:
      Start(CreateGunList());
      break;
    case ListType::Statistics:
      CreateStatisticList();
      break;
    default:
      break;
  }
}

void ScrollListController::LinkCloseButton() {
  if (!closeButton) {
    const auto child = object->Find("Button_DestroyRibbon");
    if (child) closeButton = child->Get<Button>();
  }
  if (!closeButton) return;
  closeButton->target = MenuDriver::present;
  const float margin = ScreenGrid::Margin(Menu<InterfaceMeasures>()->uiScreenRightGUISpace);
  closeButton->object->SetPosition(
      WithX(closeButton->object->Position(), InterfaceMeasures::SCREEN_RIGHT - margin));
}

void ScrollListController::CreateAchievementList() {
  int containers = 0, place = 0;
  float step = 0;
  Ref<SceneObject> container = NewContainer(containers);
  for (LocalAchievement& achievement : Achievements::Container()) {
    const auto original = Resources::LoadTemplate(
        fmt::format("{}AchievementIcon-{}", AchievementFolder, achievement.shortNameOfItem));
    if (!original) continue;
    if (place == Tuning::ACHIEVEMENTROWS) {
      scrollList->Add(container);
      container = NewContainer(++containers);
      place = 0;
    }
    const auto icon = Instantiate(original, container)->Get<Button>();
    if (place == 0) step = Tuning::ACHIEVEMENTSPACING + icon->Size().y;
    icon->object->SetLocalPosition({0, -step * static_cast<float>(place++), 0});
    icon->data = Row<LocalAchievement>(&achievement);
    icon->changed.Add({this, &ScrollListController::AchievementChosen});
    if (!achievement.GetIsUnlocked() && !Tuning::DISPLAYALLACHIEVEMENTS) {
      icon->SetColour({0, 0, 0, 1});
    }
  }
  scrollList->Add(container);
}

void ScrollListController::AchievementChosen(Ref<Control> icon) {
  Menu<AchievementBanner>()->ShowAchievement(*icon->data.As<Row<LocalAchievement>>());
}

void ScrollListController::CreatePackList() {
  for (const std::string& pack : ScreenLists::PACKNAMES) {
    const auto row =
        scrollList->AddCopy(Resources::LoadTemplate(fmt::format("Icons/PackRibbon/PackIcon-{}", pack)));
    if (!row) continue;
    row->data = pack;
    row->changed.Add({this, &ScrollListController::PackChosen});
  }
}

void ScrollListController::PackChosen(Ref<Control> row) {
  Menu<RangeLaunch>()->OpenPack(row->data.As<std::string>());
  Menu<Ribbons>()->DestroyRibbon();
}

void ScrollListController::CreateStatisticList() {
  const auto& names = ScreenLists::RANGESTATISTICSCATEGORIES;
  const auto result = FinalScore::LASTRANGERESULT;
  if (!names || !result) return;
  const auto entry = Resources::LoadTemplate("Icons/Statistics/StatEntryIcon-Wide-Generic");
  const std::vector<std::string> figures = RunStatistics::WithUnits(*result);
  for (int i = 0; i < names.Length(); ++i) {
    const auto row = scrollList->AddCopy(entry, names[i]);
    if (row) row->object->Find("StatAmount")->Get<SpriteText>()->SetText(figures.at(static_cast<size_t>(i)));
  }
}

std::vector<std::string> ScrollListController::GetStatArray(const RangeResult& thisResult, int arraySize) {
  Log::Info("Creating a stats Array with {} elements. and this score {}", arraySize, thisResult.Score);
  return RunStatistics::Plain(thisResult);
}

void ScrollListController::FriendChosen(Ref<Control> row) { ACTIVEFRIEND = row->data.As<Shared<Friend>>(); }

Routine ScrollListController::DelColDelay(Ref<Control> button) {
  co_await NextFrame();
  button->Collider()->SetEnabled(false);
}
