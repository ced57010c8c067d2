/*
 * Fills the scroll list with containers, each a column of icon buttons. Every icon carries a
 * reference to its achievement, which AchievementChosen takes out again to show the banner.
 */
#include "menu/AchievementList.h"

#include "engine/object/Row.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "profile/Achievements.h"
#include "screens/popups/AchievementBanner.h"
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

Routine AchievementList::CreateAchievementList() {
  object->SetPosition(WithZ(object->Position(), 0.5f));  // behind the screen's own pieces
  co_await NextFrame();
  int containers = 0, place = 0;
  float step = 0;
  Ref<SceneObject> container = NewContainer(containers);
  for (LocalAchievement& achievement : Achievements::Container()) {
    const auto original = Resources::LoadTemplate(
        fmt::format("{}AchievementIcon-{}", AchievementFolder, achievement.shortNameOfItem));
    // An achievement without an icon is left out and uses up no place in the column.
    if (!original) continue;
    // A full column is added only when another icon needs room. With 4 rows, 8 icons give two
    // containers and no empty third.
    if (place == Tuning::ACHIEVEMENTROWS) {
      scrollList->Add(container);
      container = NewContainer(++containers);
      place = 0;
    }
    const auto icon = Instantiate(original, container)->Get<Button>();
    // Measured on the column's first icon: a spacing of 0.1 and a height of 0.4 put the icons at
    // 0, -0.5 and -1.
    if (place == 0) step = Tuning::ACHIEVEMENTSPACING + icon->Size().y;
    icon->object->SetLocalPosition({0, -step * static_cast<float>(place++), 0});
    // Keeps the address, so the loop has to go by reference; a copy would be gone when the icon is
    // tapped.
    icon->data = Row<LocalAchievement>(&achievement);
    icon->changed.Add({this, &AchievementList::AchievementChosen});
    if (!achievement.GetIsUnlocked() && !Tuning::DISPLAYALLACHIEVEMENTS) {
      icon->SetColour({0, 0, 0, 1});
    }
  }
  scrollList->Add(container);
}

void AchievementList::AchievementChosen(Ref<Control> icon) {
  Menu<AchievementBanner>()->ShowAchievement(*icon->data.As<Row<LocalAchievement>>());
}
