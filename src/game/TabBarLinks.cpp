/*
 * Leads from the tab bar to the store, and supplies the bar with the stored rank. TabBarStore and
 * DialogueOpenStore both go through EnterStore, which turns back while the way is closed or
 * certain popups are up. Outside a range it opens the store at once; on a range it starts
 * RangeStoreDelay, which leaves the range first and then calls TabBarStore again.
 */
#include "game/TabBarLinks.h"

#include "engine/object/Operations.h"
#include "engine/time/Time.h"
#include "game/MenuInterface.h"
#include "state/GameFlow.h"

void TabBarLinks::SaveRank() { Start(Menu<RankDisplay>()->SaveRankInformation()); }

int TabBarLinks::RankShown() const { return RankDisplay::StoredRank(); }

bool TabBarLinks::IsWayToStoreOpen() const {
  const auto menu = MenuInterface::selfReference;
  const bool isRange = IsRange(GameFlow::CURRENTGAMEMODE);
  return !menu->startingRangeLock && GameFlow::STOREMODE == StoreMode::NoStore &&
         (!isRange || menu->GetTutorialHandler()->IsTutorialEnded());
}

void TabBarLinks::TabBarStore() {
  if (IsDialogueActive() || MenuInterface::selfReference->IsGLPActive()) {
    return DebugLog("DialogueInput Only");
  }
  EnterStore();
}

void TabBarLinks::DialogueOpenStore() {
  // Closes the dialogue itself, and so gets by the check with which TabBarStore turns a tap away.
  MenuInterface::selfReference->dpwPopup->object->SetActive(false);
  EnterStore();
}

void TabBarLinks::EnterStore() {
  const auto menu = MenuInterface::selfReference;
  if (!IsWayToStoreOpen() || menu->progMergePanel->object->IsActive() ||
      menu->timegatePopup->object->IsActive()) {
    return;
  }
  if (GameFlow::CURRENTGAMEMODE == GameMode::Upgrades) menu->OnCertificateColliderInput();
  if (IsRange(GameFlow::CURRENTGAMEMODE)) {
    // Further taps while the player is already leaving would otherwise start the same way out
    // again.
    if (!leavingRange_.IsRunning()) leavingRange_ = Start(RangeStoreDelay());
  } else {
    menu->OpenStore();
  }
}

Routine TabBarLinks::RangeStoreDelay() {
  const auto menu = MenuInterface::selfReference;
  if (menu->IsAnimatedResultsActive()) {
    menu->SkipResultScreen();
    co_await Until([menu] { return !menu->isUpdatingRank && !menu->IsPromotionDue(); });
  }
  // Asked anew, since the results may have gone during the wait above.
  if (menu->IsAnimatedResultsActive()) {
    menu->ResultNext();
  } else if (IsRange(GameFlow::CURRENTGAMEMODE)) {
    menu->TabBarBack();
  }
  // A ladder's award or a question may hold the player back.
  constexpr double Patience = 3;  // seconds
  const double end = Time::exactReal + Patience;
  co_await Until([end] { return !IsRange(GameFlow::CURRENTGAMEMODE) || Time::exactReal > end; });
  // Still on the range after the three seconds, so the request lapses and the player stays.
  if (IsRange(GameFlow::CURRENTGAMEMODE)) co_return;
  co_await Until([] { return !Menu<Fades>()->GetFadedOut(); });
  TabBarStore();
}

OPERATIONS(TabBarLinks, TabBarStore, DialogueOpenStore)
