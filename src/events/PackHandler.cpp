/*
 * Ties the active ladder's pack number to its scene and to the rival who speaks for it. SpawnScene
 * and GetRivalTaunt take the number from the active ladder in GameFlow, so a ladder must be active
 * before either is called, while ShowCompetitionNotification is told the pack. The same number
 * indexes the scene templates, the range levels and the competitors' tables, which therefore have
 * to keep one order.
 */
#include "events/PackHandler.h"

#include "catalogue/Competitors.h"
#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/RangePacks.h"
#include "engine/math/Random.h"
#include "events/TournamentPopup.h"
#include "range/RangeStage.h"
#include "screens/popups/DialoguePopups.h"
#include "screens/popups/SpeechBubbles.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"

namespace {
int ActivePack() { return GameFlow::CURRENTACTIVELADDER->ladderPack; }
}  // namespace

void PackHandler::SpawnScene(Row<LadderEvent> range, Ref<RangeStage> sceneHandler) {
  constexpr const char* templates[] = {"Prefab_ShootingAlley", "Prefab_DefaultRange", "Prefab_AlliedRange"};
  const int pack = ActivePack();
  // A pack outside 0 to 2 has no template here: the call logs it and returns before the pack is
  // entered, so nothing is spawned.
  if (pack < 0 || pack >= std::ssize(templates)) {
    DebugLog("No pack is associated with this ladder! Add one or call a different event.");
    return;
  }
  GameFlow::EnterPack(RangePacks::rangeLevels[static_cast<size_t>(pack)]);
  sceneHandler->SpawnSceneDelay(templates[pack], range->rangeMode);
}

void PackHandler::ShowCompetitionNotification(int pack) {
  const auto at = static_cast<size_t>(pack);
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Competitors::bossNames.at(at),
      .text = Competitors::competitionTaunts[at],
      .title = "COMPETITION",
      .instruction = "",
      .first = {"I'LL BE THERE", ""},
      .second = {},
      .image = Competitors::bossType[at],
  });
}

void PackHandler::GetRivalTaunt(bool didPass) {
  const auto pack = static_cast<size_t>(ActivePack());
  const Competitors::Texts& replies =
      (didPass ? Competitors::replies_Pass : Competitors::replies_Fail).at(pack);
  // One reply is drawn from the pack's list for a pass or for a failure.
  const int reply = Random::Range(0, static_cast<int>(replies.size()));
  Menu<SpeechBubbles>()->CreateSpeechBubble(replies[static_cast<size_t>(reply)], Competitors::bossNames[pack],
                                            Competitors::bossType[pack],
                                            [] { Menu<TournamentPopup>()->EndTournamentTaunt(); });
}
