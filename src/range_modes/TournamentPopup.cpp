#include "range_modes/TournamentPopup.h"

#include "engine/Log.h"

void TournamentPopup::CheckEndTournamentPopup() { NotBuilt("MenuInterface::CheckEndTournamentPopup"); }

void TournamentPopup::FinishTournamentPopup() { NotBuilt("MenuInterface::FinishTournamentPopup"); }

void TournamentPopup::EndTournamentTaunt() { NotBuilt("MenuInterface::EndTournamentTaunt"); }
