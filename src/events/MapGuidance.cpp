#include "events/MapGuidance.h"

#include <algorithm>

#include "catalogue/Weapon.h"
#include "engine/platform/StoredSettings.h"
#include "engine/time/DateTime.h"
#include "events/AlleyNotices.h"
#include "events/PackHandler.h"
#include "profile/Player.h"
#include "screens/Popups.h"
#include "screens/SpeechBubbles.h"
#include "screens/TutorialLink.h"
#include "state/ActiveEquipment.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"

namespace {

using T = TutorialFlags;

constexpr int TutorialPack = 1;

// From which step on a kind of ladder is open. The others always are.
constexpr struct {
  std::string_view ladder;
  const int* step;
} Openings[] = {{"Competition", &T::TUTPROGRESS_COMPETITION},
                {"Action", &T::TUTPROGRESS_ACTION},
                {"Daily", &T::TUTPROGRESS_DAILY},
                {"Marksman", &T::TUTPROGRESS_MARKSMAN},
                {"Challenge", &T::TUTPROGRESS_CHALLENGE},
                {"Zombie", &T::TUTPROGRESS_ZOMBIE}};

// The ladders that steps are about, by their numbers in the pack.
constexpr struct {
  int step, ladder;
} Subjects[] = {{3, 2}, {4, 11}, {6, 11}, {8, 5}, {10, 6}, {15, 7}, {18, 8}};

int Step() { return Menu<TutorialLink>()->GetTutorialHandler()->tutorialEventIndex; }

// Whether the player is told for the first time.
bool IsNews(const char* notice) {
  ExtraData& told = Player::Instance()->extraData;
  if (told.Has(notice)) return false;
  told.Set(notice, true);
  return true;
}

bool IsFirstVisitToday() {
  constexpr const char* Day = "MapView.DailyNewsDate";
  ExtraData& told = Player::Instance()->extraData;
  const std::string today = DateTime::Now().ToText("yyyy-MM-dd");
  if (told.Get<std::string>(Day) == today) return false;
  told.Set(Day, today);
  return true;
}

}  // namespace

bool MapGuidance::AreTabsOpen() const {
  return isTutorialFinished || Step() >= T::TUTPROGRESS_MAPVIEWTABALLOW;
}

bool MapGuidance::IsTabOpen(int tab) const { return tab == TutorialPack || AreTabsOpen(); }

bool MapGuidance::IsLadderShownTutorial(std::string_view check) const {
  if (isTutorialFinished) return true;
  if (check == "Pistol") return Step() != T::TUTPROGRESS_COMPETITION;
  const auto* const found = std::ranges::find(Openings, check, [](const auto& row) { return row.ladder; });
  return found == std::end(Openings) || Step() >= *found->step;
}

void MapGuidance::CheckTutorialIndex() {
  GameFlow::SelectPack(TutorialPack);
  const auto* const subject = std::ranges::find(Subjects, Step(), [](const auto& row) { return row.step; });
  if (subject == std::end(Subjects)) return;
  StoredSettings::SetInt(fmt::format("MapView.SelectedLadder.{}", TutorialPack), subject->ladder);
}

Routine MapGuidance::CheckPrompts() {
  while (GameFlow::STOREMODE != StoreMode::NoStore || !Menu<Popups>()->IsFree()) co_await NextFrame();
  const bool isPistol = ActiveEquipment::ACTIVEWEAPON->weaponType == WeaponType::Pistol;
  const int pack = MapView::PackToOpen(GameFlow::LASTACTIVETAB);
  if (!isPistol && IsNews("firstWeaponTypeMapped")) {
    Menu<AlleyNotices>()->ShowNewWeaponLadderNotification();
  } else if (IsNews("firstAlleyMapped")) {
    Menu<AlleyNotices>()->ShowAlleyNotification();
  } else if (IsNews(pack == 1 ? "firstCompTaunt" : "secondCompTaunt")) {
    PackHandler::ShowCompetitionNotification(pack);
  } else if (IsFirstVisitToday()) {
    Menu<SpeechBubbles>()->CreateSpeechBubble("There are new events under DAILY today!",
                                              Characters::SHOPGIRLNAME, "shopgirl");
  }
}
