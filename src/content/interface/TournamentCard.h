// The card that shows a competitor in the bracket of a tournament.
#pragma once

namespace TournamentCard {

void Register();

}  // namespace TournamentCard
