/*
 * Leads the player through a purchase by moving a highlight between buttons, and closes the
 * tutorial step afterwards. UpgradePurchases starts BCPostSpark when its question opens in a
 * taught visit, and calls PurchaseClosed after the answer. From there the tutorial flags and the
 * kind of item decide whether the player goes straight to the range or is pointed to the back
 * button.
 */
#include "upgrades/UpgradeLessons.h"

#include "catalogue/AttributeUpgrade.h"
#include "catalogue/Ladder.h"
#include "catalogue/Ladders.h"
#include "engine/object/Flag.h"
#include "engine/object/World.h"
#include "events/RangeLaunch.h"
#include "range/RunStart.h"
#include "screens/Fades.h"
#include "screens/TabBar.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/guidance/TutorialLink.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"
#include "upgrades/TrainingPopup.h"
#include "upgrades/UpgradePurchases.h"

namespace {

using T = TutorialFlags;

bool Sparkles(const Ref<SceneObject>& button) { return button && button->Get<HighlightButton>(); }

}  // namespace

bool UpgradeLessons::IsBuyingTaught() { return T::UPGRADETUT || T::CAPATUTORIAL || T::ACCURATUTORIAL; }

Routine UpgradeLessons::BCPostSpark() {
  co_await NextFrame();
  HighlightButton::PutOn(Menu<UpgradePurchases>()->SUPOP_bCash->object);
}

void UpgradeLessons::PurchaseClosed(Row<StoreItem> bought) {
  Destroy(Menu<UpgradePurchases>()->SUPOP_bCash->object->Get<HighlightButton>());
  const auto level = bought.As<AttributeUpgrade>();
  // With nothing bought, level is none, so the first tutorial stays open. An upgrade that is not
  // an ammunition level doesn't end it either.
  if (T::UPGRADETUT && level && level->upgradeType == UpgradeType::AmmunitionType) {
    Start(EndUpgradeTutDelays());
    return;
  }
  if (T::ACCURATUTORIAL) Start(EndSecondUpgradeTut());
  if (!T::TUTCAPASPARKLE) return;
  T::PointBackAfterPurchase(false);
  HighlightButton::PutOn(Menu<TabBar>()->tabBarBackBtn->object);
}

Routine UpgradeLessons::EndUpgradeTutDelays() {
  const auto tutorial = Menu<TutorialLink>()->tutorialHandler;
  // The lock is a local of the routine, so it spans both waits and the loading of the range. The
  // back button is hidden before the first wait for the same reason: the player shouldn't leave in
  // between.
  Flag leaving(Menu<RunStart>()->startingRangeLock);  // or the store would stand before the range
  Menu<TabBar>()->TabBarHideBack();
  tutorial->EndTutorialEvent();
  co_await Seconds(1.5f);
  const auto fades = Menu<Fades>();
  co_await fades->CoverScreen();
  Menu<TrainingPopup>()->HideTrainingPopup();  // a course may have been bought meanwhile
  Menu<TabBar>()->ResetTabBarBack();
  Menu<TabBar>()->TabBarShowBack();
  co_await Seconds(fades->loadFadeTime);
  const Row<Ladder> ladder = Ladders::ladder_Default_Competition_3;
  GameFlow::SelectEvent(ladder, ladder->ladderEvents[0]);
  Menu<RangeLaunch>()->LoadRange(GameFlow::CURRENTACTIVEEVENT);
  tutorial->CheckActivation();
}

Routine UpgradeLessons::EndSecondUpgradeTut() {
  // PurchaseClosed starts this without looking at what was bought, so the routine has to find out
  // for itself, one frame later.
  co_await NextFrame();
  if (Sparkles(Find("Button_BuyWithCash")) || T::TUT_FAILCHECK) co_return;  // nothing was bought
  HighlightButton::PutOn(Menu<TabBar>()->tabBarBackBtn->object);
  Menu<TutorialLink>()->tutorialHandler->EndTutorialEvent();
}

void UpgradeLessons::EndTabBarBackSparkle() {
  Destroy(Menu<TabBar>()->tabBarBackBtn->object->Get<HighlightButton>());
}
