/*
 * Pays for a promotion and celebrates it. PayPromotion() adds the coin and saves, apart from the
 * show. PlayLevelUp() waits for a free screen, opens the popup and drops its blocks in one by one,
 * while the coin and its fireworks run as routines of their own. LevelUpCollect() closes the popup
 * and brings the usual music back; isToBeCollected_ links the two, since the player may collect
 * before the blocks arrive.
 */
#include "events/LevelUp.h"

#include "device/AudioHandler.h"
#include "engine/animation/Animation.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/math/Random.h"
#include "engine/object/Flag.h"
#include "engine/object/Operations.h"
#include "engine/resources/Resources.h"
#include "events/RankDisplay.h"
#include "events/ResultsScreen.h"
#include "profile/Player.h"
#include "screens/CurrencyCounters.h"
#include "screens/TabBar.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/Popups.h"
#include "state/GameFlow.h"
#include "state/Ranks.h"

namespace {

void PlayParticles(const Ref<SceneObject>& place) {
  // A missing place or particle system is passed over, so callers needn't test what Find()
  // returns.
  if (const auto particles = place ? place->Get<ParticleSystem>() : nullptr) particles->Play();
}

}  // namespace

void LevelUp::PayPromotion() {
  Menu<CurrencyCounters>()->AddCoinsSynced(1);
  Player::Save();
}

bool LevelUp::IsWelcome() {
  // A range's mode alone doesn't hold the popup back: once the animated results are up, the run
  // counts as over.
  const bool isInRun =
      IsRange(GameFlow::CURRENTGAMEMODE) && !Menu<ResultsScreen>()->IsAnimatedResultsActive();
  return !isInRun && Menu<Popups>()->IsFree();
}

Routine LevelUp::PlayLevelUp() {
  if (isWaiting_) co_return;  // one popup tells of all that was gained meanwhile
  {
    const Flag waiting(isWaiting_);
    while (!IsWelcome()) co_await NextFrame();
  }
  AudioHandler::StopBGM();
  AudioHandler::LoadAnnounce(Announcement::Promoted);
  if (Menu<ResultsScreen>()->resultPendingLevelUpBlocker)
    Menu<ResultsScreen>()->resultPendingLevelUpBlocker->Hide(false);
  // No co_await may come between the end of the wait and this call. IsPromotionDue() would be
  // false in the gap, with isWaiting_ cleared and the popup not yet active.
  ShowLevelUpPopup();
  levelUpBackground->BringIn();
  // Sent away first, so that DropIn() can bring them in one at a time.
  for (const Ref<Panel>& block : {Ref<Panel>(levelUpRankPanel), Ref<Panel>(levelUpRankNamePanel),
                                  Ref<Panel>(levelUpRankNoPanel), Ref<Panel>(levelUpCoinsPanel)}) {
    block->Dismiss();
  }
  LUP_LongButton->object->SetActive(false);
  co_await Seconds(0.3f);
  // LevelUpCollect() may have run during the pause; going on would start the coin and the music
  // after the popup was dismissed.
  if (!isToBeCollected_) co_return;  // the player was faster

  Start(ShowSpinningCoin());
  AudioHandler::PlayBGMOnce(AudioHandler::aUIResultMusic);
  co_await DropIn(levelUpRankPanel);
  // Ranks count from 0: a stored 4 reads RANK 5 and takes title 4.
  const int rank = RankDisplay::StoredRank();
  levelUpRankNoLabel->SetText(fmt::format("RANK {}", rank + 1));
  co_await DropIn(levelUpRankNoPanel);
  levelUpRankName->SetText(Ranks::RANKTITLES[rank].longName);
  co_await DropIn(levelUpRankNamePanel);
  levelUpCoins->SetText("1");
  co_await DropIn(levelUpCoinsPanel);
}

Routine LevelUp::DropIn(Ref<Panel> block) {
  block->BringIn();
  AudioHandler::PlayUISound(AudioHandler::aUIResultDropDown);
  co_await Seconds(0.3f);
}

void LevelUp::ShowLevelUpPopup() {
  isToBeCollected_ = true;
  levelUpPopup->object->SetActive(true);
  levelUpPopup->BringIn();
}

void LevelUp::HideLevelUpPopup() { levelUpPopup->Dismiss(); }

bool LevelUp::IsLevelUpActive() const { return levelUpPopup->object->IsActive(); }

void LevelUp::LevelUpEndDelegate() { levelUpPopup->object->SetActive(false); }

Routine LevelUp::ShowSpinningCoin() {
  AudioHandler::PlayUISound(Resources::Load<Sound>("Audio/CoinExplosion"));
  // Clears away the coin of an earlier promotion, so that spinningCoin_ holds one at a time.
  Destroy(spinningCoin_);
  spinningCoin_ = Instantiate(Resources::LoadTemplate("Icons/Coin/BrassCoin"));
  // Without the coin there are no fireworks, and the collect button gets no highlight.
  if (!spinningCoin_) co_return;
  Start(PlayFireworks(spinningCoin_));
  PlayParticles(spinningCoin_->Find("PS_LevelUp"));
  AudioHandler::PlayUISound(AudioHandler::aUILevelUpExplosion);
  co_await Seconds(2.1f);
  HighlightButton::PutOn(
      Find("Pop-Ups/LevelUpPopup/LUP_ScreenBaseAlignment/LUP_ButtonTransition/LUP_CollectBtn"));
}

Routine LevelUp::PlayFireworks(Ref<SceneObject> spinningCoin) {
  const std::vector pops = {Resources::Load<Sound>("Audio/FireWorkPop1"),
                            Resources::Load<Sound>("Audio/FireWorkPop2")};
  while (IsLevelUpActive()) {
    Start(PlayRandomClip(pops, 0.4f));
    for (const char* const name : {"PS_Fireworks", "PS_Fireworks2", "PS_Fireworks3"}) {
      // Tested before each burst, because the coin may be destroyed during the waits. The loop
      // itself looks at the popup only once a round, about every 2.9 seconds.
      if (spinningCoin) PlayParticles(spinningCoin->Find(name));
      co_await Seconds(0.3f);
    }
    co_await Seconds(2);
  }
}

// The clips are taken by value, so the routine keeps its own copy across the wait. The list may
// not be empty.
Routine LevelUp::PlayRandomClip(std::vector<Shared<Sound>> audioClips, float OffsetTime) {
  co_await Seconds(OffsetTime);
  const int chosen = Random::Range(0, static_cast<int>(audioClips.size()));
  AudioHandler::PlayUISound(audioClips[static_cast<size_t>(chosen)]);
}

void LevelUp::LevelUpCollect() {
  // Lets only the first tap through; later ones find false and return.
  if (!std::exchange(isToBeCollected_, false)) return;
  const auto results = Menu<ResultsScreen>();
  // Asked once, before EndPromotion(), so that the later steps agree even if that call changes the
  // answer.
  const bool isOverResults = results->IsAnimatedResultsActive();
  if (isOverResults) results->EndPromotion();
  Player::Save();
  Start(RemoveCoin());
  AudioHandler::PlayUISound(AudioHandler::aUINext);
  HideLevelUpPopup();
  levelUpBackground->Dismiss();
  if (isOverResults) {
    DebugLog(" returning Control to the Bottom Buttons");
    results->resultPendingLevelUpBlocker->Hide(true);
  }
  Menu<TabBar>()->UpdateTabBar(false, true);
  AudioHandler::PlayBGM(AudioHandler::aBGMusic);
  Menu<TutorialLink>()->tutorialHandler->CheckActivation();
  if (isOverResults) results->PointBeginnersOn();
}

Routine LevelUp::RemoveCoin() {
  co_await NextFrame();
  // Takes the coin out of the member before the long wait, so that a new promotion's coin is
  // neither overwritten nor destroyed here.
  const auto coin = std::exchange(spinningCoin_, nullptr);
  // A coin without CoinParent has no exit to play and goes at once.
  if (const auto parent = coin ? coin->Find("CoinParent") : nullptr) {
    parent->Get<Animation>()->Play("Exit");
    co_await Seconds(1.2f);
  }
  Destroy(coin);
}

OPERATIONS(LevelUp, LevelUpCollect)
