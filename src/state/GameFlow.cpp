/*
 * Carries out the changes to the game's mode, open screens and event map selection, which others
 * read through the header's constant references.
 */
#include "state/GameFlow.h"

void GameFlow::SetGameMode(GameMode newGameMode) {
  // The old mode has to be saved before it is overwritten. Setting the same mode twice makes the
  // previous mode equal the current one.
  previousGameMode_ = gameMode_;
  gameMode_ = newGameMode;
}

void GameFlow::OpenStore(StoreMode page) { storeMode_ = page; }
void GameFlow::CloseStore() { storeMode_ = StoreMode::NoStore; }
void GameFlow::EnterShowcase(ShowcaseMode mode) { showcaseMode_ = mode; }
void GameFlow::LeaveShowcase() { showcaseMode_ = ShowcaseMode::NoShowcase; }

void GameFlow::SelectPack(int number) { packNumber_ = number; }
// The selected event stays as it was, so it may belong to another ladder until SelectEvent is
// called.
void GameFlow::SelectLadder(Row<Ladder> ladder) { ladder_ = ladder; }
void GameFlow::SelectEvent(Row<LadderEvent> event) { event_ = event; }

void GameFlow::SelectEvent(Row<Ladder> ladder, Row<LadderEvent> event) {
  ladder_ = ladder;
  event_ = event;
}

// Apart from ForgetPlayer, only this changes ladderNumber_; SelectLadder leaves it alone.
void GameFlow::RestoreSelection(int packNumber, int ladderNumber, Row<Ladder> ladder) {
  packNumber_ = packNumber;
  ladderNumber_ = ladderNumber;
  ladder_ = ladder;
}

void GameFlow::EnterPack(const std::string& level) { openPack_ = level; }

Flag GameFlow::BeginLoading() { return Flag(isLoading_); }

void GameFlow::ForgetPlayer() {
  CloseStore();
  LeaveShowcase();
  SelectEvent(nullptr, nullptr);
  packNumber_ = 1;
  ladderNumber_ = 2;
  openPack_ = "00_Free";
}
