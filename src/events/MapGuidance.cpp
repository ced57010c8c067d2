/*
 * Compares the present tutorial step with thresholds to tell which tabs and ladders are open, and
 * gives out first-visit notices one by one. Once isTutorialFinished is set, the tests let
 * everything through without looking at the step. CheckTutorialIndex doesn't select a ladder
 * directly but stores its number, which MapSelection reads when it restores the selection, so it
 * has to run before that.
 */
#include "events/MapGuidance.h"

#include <algorithm>

#include "catalogue/Ladders.h"
#include "catalogue/Weapon.h"
#include "engine/platform/StoredSettings.h"
#include "events/AlleyNotices.h"
#include "events/PackHandler.h"
#include "profile/Player.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/Popups.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"

namespace {

using T = TutorialFlags;

// From which step on a kind of ladder is open. The others always are, but for the one that the first
// qualifier interrupts.
constexpr struct {
  std::string_view ladder;
  // The address and not the value, so that the threshold is read afresh at each test.
  const int* step;
} Openings[] = {{"Competition", &T::TUTPROGRESS_COMPETITION},
                {"Action", &T::TUTPROGRESS_ACTION},
                {"Daily", &T::TUTPROGRESS_DAILY},
                {"Marksman", &T::TUTPROGRESS_MARKSMAN},
                {"Challenge", &T::TUTPROGRESS_CHALLENGE},
                {"Zombie", &T::TUTPROGRESS_ZOMBIE}};

// The ladders that steps are about.
constexpr struct {
  int step;
  // Followed only when a step is looked up, not when the table is made.
  const Row<Ladder>* ladder;
} Subjects[] = {{TutorialIndex::FirstEvent, &Ladders::ladder_Default_Pistol},
                {TutorialIndex::Qualifier, &Ladders::ladder_Default_Competition_3},
                {TutorialIndex::QualifierAgain, &Ladders::ladder_Default_Competition_3},
                {TutorialIndex::ActionEvent, &Ladders::ladder_Default_Action},
                {TutorialIndex::DailyEvent, &Ladders::ladder_Default_Daily},
                {TutorialIndex::MarksmanEvent, &Ladders::ladder_Default_Marksman},
                {TutorialIndex::ZombieEvent, &Ladders::ladder_Default_Zombie}};

int Step() { return Menu<TutorialLink>()->GetTutorialHandler()->tutorialEventIndex; }

// Whether the player is told for the first time.
bool IsNews(const char* notice) {
  ExtraData& told = Player::Instance()->extraData;
  if (told.Has(notice)) return false;
  // Asking uses the notice up: it is marked and saved before anything is shown. Ask only where the
  // notice follows at once.
  told.Set(notice, true);
  Player::Save();
  return true;
}

}  // namespace

bool MapGuidance::AreTabsOpen() const {
  return isTutorialFinished || Step() >= T::TUTPROGRESS_MAPVIEWTABALLOW;
}

bool MapGuidance::IsTabOpen(int tab) const { return tab == RangePack::Default || AreTabsOpen(); }

bool MapGuidance::IsLadderShownTutorial(std::string_view check) const {
  if (isTutorialFinished) return true;
  // Closed during this single step and open before and after it, which a row of Openings, with its
  // one threshold, can't express.
  if (check == "Pistol") return Step() != T::TUTPROGRESS_COMPETITION;
  const auto* const found = std::ranges::find(Openings, check, [](const auto& row) { return row.ladder; });
  // A name without a row is open. The test for the end has to come first, as there is no row to
  // read then.
  return found == std::end(Openings) || Step() >= *found->step;
}

void MapGuidance::CheckTutorialIndex() {
  // Comes before the lookup, so the default pack is selected even when the step has no ladder of
  // its own; the key below also depends on the active tab.
  GameFlow::SelectPack(RangePack::Default);
  const auto* const subject = std::ranges::find(Subjects, Step(), [](const auto& row) { return row.step; });
  if (subject == std::end(Subjects)) return;
  // The key must stay the same as the one that LadderSetting makes in MapSelection.
  StoredSettings::SetInt(fmt::format("MapView.SelectedLadder.{}", GameFlow::LASTACTIVETAB),
                         (*subject->ladder)->ladderNumber);
}

Routine MapGuidance::CheckPrompts() {
  while (GameFlow::STOREMODE != StoreMode::NoStore || !Menu<Popups>()->IsFree()) co_await NextFrame();
  // Read after the wait, so that a weapon changed in the meantime counts.
  const bool isPistol = ActiveEquipment::ACTIVEWEAPON->weaponType == WeaponType::Pistol;
  const int pack = EventRules::PackToOpen(GameFlow::LASTACTIVETAB);
  // The type is tested first, so that a pistol doesn't use the notice up. With another type of
  // weapon and nothing told yet, the first visit brings this notice, the second the alley's and
  // the third the taunt for the pack.
  if (!isPistol && IsNews("firstWeaponTypeMapped")) {
    Menu<AlleyNotices>()->ShowNewWeaponLadderNotification();
  } else if (IsNews("firstAlleyMapped")) {
    Menu<AlleyNotices>()->ShowAlleyNotification();
  } else if (IsNews(pack == RangePack::Default ? "firstCompTaunt" : "secondCompTaunt")) {
    PackHandler::ShowCompetitionNotification(pack);
  }
}
