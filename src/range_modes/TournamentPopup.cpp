/*
 * Each method passes a name to NotBuilt that begins with MenuInterface, not with this class. The
 * two routines then end without waiting, so a caller that awaits them goes straight on.
 */
#include "range_modes/TournamentPopup.h"

#include "engine/Log.h"

void TournamentPopup::ShowTournamentPopup(bool) { NotBuilt("MenuInterface::ShowTournamentPopup"); }

Routine TournamentPopup::ShowEndingTournament() {
  NotBuilt("MenuInterface::ShowEndingTournament");
  co_return;
}

Routine TournamentPopup::ShowTournamentTaunt(bool) {
  NotBuilt("MenuInterface::ShowTournamentTaunt");
  co_return;
}

void TournamentPopup::CheckEndTournamentPopup() { NotBuilt("MenuInterface::CheckEndTournamentPopup"); }

void TournamentPopup::FinishTournamentPopup() { NotBuilt("MenuInterface::FinishTournamentPopup"); }

void TournamentPopup::EndTournamentTaunt() { NotBuilt("MenuInterface::EndTournamentTaunt"); }
