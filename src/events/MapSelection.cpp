/*
 * Turns a tapped tab, a swiped page or a tapped icon into the current pack and ladder. Whatever
 * picks a ladder ends in ShowLadder, which stores it for its pack, selects it for the game and
 * then refreshes the ribbon, the icon, the event and the loan card. RestoreSelection does the same
 * once at the opening, without the sounds and checks of TabCallback.
 */
#include "events/MapSelection.h"

#include "catalogue/Ladders.h"
#include "device/AudioHandler.h"
#include "engine/platform/StoredSettings.h"
#include "events/AlleyNotices.h"
#include "events/AroundEvents.h"
#include "events/EventPanel.h"
#include "events/LoanPanel.h"
#include "events/MapGuidance.h"
#include "events/MapPages.h"
#include "events/MapView.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"

namespace {

constexpr float PageSeconds = 0.5f;  // from one page to another

std::string LadderSetting(int pack) { return fmt::format("MapView.SelectedLadder.{}", pack); }

}  // namespace

void MapSelection::RestoreSelection() {
  const int tab = EventRules::PackToOpen(GameFlow::LASTACTIVETAB);
  EventRules::RememberPack(tab);
  const auto pages = As<MapPages>();
  pages->SelectTab(tab);
  pages->scrollList->ScrollTo(tab);
  // Attached after the first scroll, which needs no answer. The comparison lets through only a
  // page that isn't the active one yet, such as after a swipe; a tapped tab has been remembered
  // before its scroll comes to rest.
  pages->scrollList->snapped.Set([](Ref<Control> page) {
    const int index = page->data.As<int>();
    if (index != GameFlow::LASTACTIVETAB) Map<MapSelection>()->TabCallback(index, false);
  });
  InitialLadder(SelectedLadder(tab));
}

// What is stored may be older than the ladders.
Row<Ladder> MapSelection::SelectedLadder(int pack) {
  const auto& ladders = Ladders::LADDERS[pack];
  const int number = StoredSettings::GetInt(LadderSetting(pack));
  // Of 6 ladders, a stored -1 or 6 falls back to the first. The pack must have at least one
  // ladder.
  return ladders[number >= 0 && number < ladders.Length() ? number : 0];
}

void MapSelection::TabCallback(int tabIndex, bool itemScroll) {
  if (!As<MapGuidance>()->AreTabsOpen()) return;
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  Menu<AlleyNotices>()->CloseAlleyNotification();
  const auto pages = As<MapPages>();
  if (itemScroll) pages->scrollList->ScrollTo(tabIndex, PageSeconds, Easing::ExponentialInOut);
  pages->SelectTab(tabIndex);
  MapView::SetChallengeServerState(false);
  EventRules::RememberPack(tabIndex);
  const bool isPack = tabIndex != MapPages::ComingSoonIndex();
  As<EventPanel>()->ShowPanel(isPack);
  // The page behind the packs has no entry in LADDERS. The ladder chosen last stays current while
  // the panel is hidden.
  if (!isPack) return;
  InitialLadder(SelectedLadder(tabIndex));
  AudioHandler::SwitchPacks();
}

// A tutorial wants the player to tap the icon, and so it isn't lit yet.
void MapSelection::InitialLadder(Row<Ladder> ladder) {
  const bool isTapDue = TutorialFlags::UNBEATABLETUT && !TutorialFlags::BEATABLETUT;
  ShowLadder(EventRules::CheckLadderIntegrity(ladder), !isTapDue);
}

void MapSelection::LadderChosen(Row<Ladder> ladder) {
  if (ladder->ladderPack != GameFlow::LASTACTIVETAB) return;  // its page is on its way out
  // The same test that lays the overlay over the icon in MapPages, so what looks closed can't be
  // chosen.
  if (!As<MapGuidance>()->IsLadderShownTutorial(ladder->ladderNameShort)) return;
  Menu<AlleyNotices>()->CloseAlleyNotification();  // it covers the event
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  ShowLadder(ladder, true);
}

void MapSelection::ShowLadder(Row<Ladder> ladder, bool isIconLit) {
  StoredSettings::SetInt(LadderSetting(ladder->ladderPack), ladder->ladderNumber);
  GameFlow::SelectLadder(ladder);
  Menu<AroundEvents>()->SpawnLadderRibbon();
  As<MapPages>()->SelectIcon(ladder, isIconLit);
  As<EventPanel>()->GenerateEventData(true);
  // Comes last, because the card depends on the ladder and the event index, and the event has to
  // be made up for the new ladder first.
  As<LoanPanel>()->CheckLoanedWeapon();
}
