/*
 * Plays six rounds in which drawn targets rise with a card suit each and the indicator shows which
 * suit is to be shot. PlayRounds owns the indicator and the timing, while RaiseRound draws the
 * targets and leaves the index of the nominated one in run, where PlayRounds picks it up to wait
 * on it.
 */
#include "range/modes/NominatedLoop.h"

#include "engine/math/Numbers.h"
#include "engine/math/Random.h"
#include "range/display/RunDisplay.h"
#include "range/modes/EventTuning.h"
#include "range/targets/TargetHandler.h"

namespace {

constexpr int Suits = 4;

}  // namespace

Routine NominatedLoop::PlayRounds() {
  constexpr int Rounds = 6;
  constexpr float UpTime = 5, Between = 3;        // seconds
  constexpr Vector3 CardPlace{498.67f, 0.6f, 0};  // on the interface
  // Without targets there is no index to draw, so this comes before anything is shown.
  if (layout.liveTargets.empty()) co_return;
  const auto display = As<RunDisplay>();
  layout.targetUpTime = UpTime;
  display->CreateNominatedIndicator(CardPlace);
  for (int round = 0; round < Rounds; ++round) {
    if (round > 0) co_await Seconds(Between);
    // Holds the moment when the round ends, cut to a whole second: raised at 12.7, the targets
    // stay until 17, not 17.7.
    run.timeSinceLastPopup = Truncate(Time::now + UpTime);
    RaiseRound();
    const Ref<TargetHandler> nominated =
        layout.liveTargets[static_cast<size_t>(run.currentNominatedTargetIndex)];
    // Only the nominated target ends a round early. Shooting another one leaves the round running.
    while (nominated->isReady && Time::now <= static_cast<float>(run.timeSinceLastPopup)) {
      co_await NextFrame();
    }
    display->HideNominatedIndicator();
    for (const Ref<TargetHandler>& target : layout.liveTargets) {
      if (target->isReady) target->TargetDrop();
    }
  }
  display->DestroyNominatedIndicator();
}

void NominatedLoop::RaiseRound() {
  const std::vector<int> drawn =
      EventTuning::RandomSequence(Suits, 0, static_cast<int>(layout.liveTargets.size()));
  const int nominatedSuit = Random::Range(0, Suits);
  run.currentNominatedTargetIndex = drawn.front();
  As<RunDisplay>()->SetNominatedIndicator(static_cast<NominatedIconType>(nominatedSuit));

  // Puts the nominated suit first, so that it pairs with the first drawn target. If suit 2 is
  // nominated, the order is 2, 0, 1, 3.
  std::vector<int> suits = {nominatedSuit};
  for (int suit = 0; suit < Suits; ++suit) {
    if (suit != nominatedSuit) suits.push_back(suit);
  }
  // One may be drawn twice. The nominated one comes last, so that it shows its own suit whatever else it was
  // drawn for.
  for (size_t i = drawn.size(); i-- > 0;) {
    const Ref<TargetHandler> target = layout.liveTargets[static_cast<size_t>(drawn[i])];
    target->instantDeath = true;
    Raise(target);
    target->ShowNomination(suits[i]);
  }
}
