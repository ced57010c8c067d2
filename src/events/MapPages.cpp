/*
 * Builds a page and a tab for each pack and one more behind them, fills the packs' pages with
 * ladder icons, and later lights the chosen icon and tab. AddPage appends to scrollList, and
 * AddIcons works on the last row, so it has to follow its AddPage directly. The buttons are kept
 * by index in rangeTabs and PackHandler::ladderButtons, where null means that none was made. Taps
 * are passed on to MapSelection.
 */
#include "events/MapPages.h"

#include "catalogue/Ladders.h"
#include "catalogue/RangePacks.h"
#include "catalogue/Weapon.h"
#include "engine/object/EnumeratorName.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "events/MapGuidance.h"
#include "events/MapSelection.h"
#include "events/MapViewLadderButton.h"
#include "events/PackHandler.h"
#include "state/ActiveEquipment.h"
#include "state/RangePack.h"

namespace {

Ref<SceneObject> Template(std::string_view name) {
  return Resources::LoadTemplate(fmt::format("UI-Prefabs/MapView/{}", name));
}

std::string NameOfPage(int index) {
  // The page behind the packs is caught first, because rangePrefix is indexed by pack.
  return index == MapPages::ComingSoonIndex() ? "ComingSoon"
                                              : RangePacks::rangePrefix[static_cast<size_t>(index)];
}

Ref<SceneObject> PageTemplate(int index) { return Template(fmt::format("MapView-{}", NameOfPage(index))); }

Ref<SceneObject> IconTemplate(const Ladder& ladder) {
  return Resources::LoadTemplate(fmt::format("Icons/MapView/MapIcon-Ladder-{}", ladder.ladderNameShort));
}

// A pack has ladders for every type of weapon; only those that suit the weapon in use are shown.
bool SuitsWeapon(const Ladder& ladder) {
  // The ladders' names have to agree with the enumerators' names. For a type named "Pistol",
  // "Pistol" and "Pistol Competition" pass, while the same two of another type don't. Ladders of
  // the alley pass with any weapon.
  const std::string_view type = EnumeratorName(ActiveEquipment::ACTIVEWEAPON->weaponType);
  const std::string& name = ladder.ladderName;
  return ladder.ladderPack == RangePack::Alley || name == type ||
         name == fmt::format("{} Competition", type) || name == "Action" || name == "Daily" ||
         name == "Marksman" || name == "Zombie";
}

}  // namespace

// With 4 packs, the indices 0 to 3 are packs and 4 is this page, so loops over pages run up to and
// including it.
int MapPages::ComingSoonIndex() { return Ladders::LADDERS.Length(); }

Routine MapPages::WarmUp() {
  Template("MapViewPrefab");
  for (const auto& ladders : Ladders::LADDERS) {
    for (const Row<Ladder>& ladder : ladders) IconTemplate(*ladder);
  }
  co_await NextFrame();
  for (int page = 0; page <= ComingSoonIndex(); ++page) {
    // Made and destroyed at once, a page a frame, which spreads the work instead of halting a
    // single frame.
    Destroy(Instantiate(PageTemplate(page)));
    co_await NextFrame();
  }
}

void MapPages::GenerateLadderButtons() {
  // Sized before the loop, since AddPage writes by index. Assigning also drops the tabs of an
  // earlier run.
  rangeTabs.assign(static_cast<size_t>(ComingSoonIndex()) + 1, nullptr);
  for (int pack = 0; pack < ComingSoonIndex(); ++pack) {
    const auto at = static_cast<size_t>(pack);
    // This list is PackHandler's and static, so it may still hold buttons of an earlier map; they
    // are replaced by nulls. AddIcon relies on its length.
    PackHandler::ladderButtons[at].assign(static_cast<size_t>(Ladders::LADDERS[pack].Length()), nullptr);
    // Without a page there is nothing to hang icons on, and the pack's entries stay null.
    if (AddPage(pack)) AddIcons(pack);
  }
  if (AddPage(ComingSoonIndex())) {
    const auto text = Part("MapViewUI/MAP_ComingSoon");
    // The last row is the page just added, and as its child the text scrolls along with it. The
    // position is set afterwards, as it counts from the new parent.
    text->SetParent(scrollList->Rows().back()->object);
    text->SetLocalPosition(WithX(text->LocalPosition(), 0));
  }
}

bool MapPages::AddPage(int index) {
  const auto page = scrollList->AddCopy(PageTemplate(index));
  if (!page) return false;
  // MapSelection reads this index when the page snaps into place.
  page->data = index;
  const auto tabs = Find("MAP_RangeTabScroller")->Get<ScrollList>();
  const auto added = tabs->AddCopy(Template(fmt::format("RangeTabs/MapTab_Range_{}", NameOfPage(index))));
  const auto tab = added->object->Get<MapViewTabButton>();
  tab->SetSelected(false);
  tab->SetIndex(index);
  // The overlay only marks a closed tab; the refusal itself is in MapSelection::TabCallback.
  added->object->Find("Overlay")->SetActive(!As<MapGuidance>()->IsTabOpen(index));
  tab->SetDelegate(
      [](int tabIndex, bool itemScroll) { Map<MapSelection>()->TabCallback(tabIndex, itemScroll); });
  rangeTabs[static_cast<size_t>(index)] = tab;
  return true;
}

void MapPages::AddIcons(int pack) {
  const auto list = Instantiate(Template("MapView_LadderIconScroller"), scrollList->Rows().back()->object);
  list->Rename(fmt::format("{}_{}", list->Name(), pack));
  const auto icons = list->Get<ScrollList>();
  for (const Row<Ladder>& ladder : Ladders::LADDERS[pack]) {
    if (SuitsWeapon(*ladder)) AddIcon(icons, ladder);
  }
  // The alley's icons keep the size of their template.
  if (pack == RangePack::Alley) return Log::Info("Not Doing Shooting Alley");
  StretchIconsToFit(icons);
}

void MapPages::AddIcon(const Ref<ScrollList>& icons, Row<Ladder> ladder) {
  const auto icon = icons->AddCopy(IconTemplate(*ladder));
  if (!icon) return;
  // The handler below gets nothing but the control, so the ladder travels in its data.
  icon->data = ladder;
  icon->changed.Add(
      [](Ref<Control> tapped) { Map<MapSelection>()->LadderChosen(tapped->data.As<Row<Ladder>>()); });
  const auto button = icon->object->Get<MapViewLadderButton>();
  // Has to come before the calls below, which do nothing on a button that isn't initialised.
  button->Init();
  button->SetSelected(ladder->ladderPack == RangePack::Alley);  // which has no other
  const int progress = Ladders::LADDERPROGRESS[ladder->ladderPack][ladder->ladderNumber];
  const int events = EventRules::EventsOf(ladder);
  // Of 10 events, a Daily ladder fills its bar at a progress of 10, the others already at 9.
  button->SetProgress(progress, ladder->ladderName == "Daily" ? events : events - 1);
  const bool isOpen = As<MapGuidance>()->IsLadderShownTutorial(ladder->ladderNameShort);
  icon->object->Find("Overlay")->SetActive(!isOpen);
  PackHandler::ladderButtons[static_cast<size_t>(ladder->ladderPack)]
                            [static_cast<size_t>(ladder->ladderNumber)] = button;
}

// Side by side they fill the width of their list.
void MapPages::StretchIconsToFit(const Ref<ScrollList>& icons) {
  const auto count = static_cast<float>(icons->Count());
  // The gaps between the icons are taken off first: 4 icons in a width of 630 with a spacing of 10
  // get (630 - 30) / 4 = 150 each.
  const float width = (icons->Size().x - (count - 1) * icons->spacing) / count;
  for (const Ref<Control>& icon : icons->Rows()) ScaleIcon(icon, width);
  icons->Arrange();
}

void MapPages::ScaleIcon(const Ref<Control>& icon, float width) {
  const float height = icon->Size().y;
  icon->SetSize({width, height});
  const auto background = icon->object->Find("BkgSel")->Get<Control>();
  background->SetSize({width, background->Size().y});
  icon->object->Find("Overlay")->Get<Control>()->SetSize({width, height});
  const auto progress = icon->object->Find("Progress");
  // Half the width to the left of the icon's origin, so -75 for a width of 150.
  progress->SetLocalPosition(WithX(progress->LocalPosition(), -width / 2));
  // The progress was set at the template's width; this keeps the filled share at the new one.
  icon->object->Get<MapViewLadderButton>()->ChangeMaxProgressWidth(width);
}

void MapPages::SelectIcon(Row<Ladder> ladder, bool isLit) {
  const auto& icons = PackHandler::ladderButtons.at(static_cast<size_t>(ladder->ladderPack));
  for (const auto& icon : icons) {
    // Ladders that don't suit the weapon in use have no button.
    if (icon) icon->SetSelected(false);
  }
  const auto& chosen = icons.at(static_cast<size_t>(ladder->ladderNumber));
  // The chosen ladder may be without a button too, and then none is lit.
  if (isLit && chosen) chosen->SetSelected(true);
}

void MapPages::SelectTab(int tabIndex) {
  for (const auto& tab : rangeTabs) {
    if (tab) tab->SetSelected(tab->GetIndex() == tabIndex);
  }
}
