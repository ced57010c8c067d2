#pragma once

// Builds every row and table of the game, once, before anything reads them: what there is to own, the ladders
// with their events, and the weapons that events lend.
void BuildCatalogue();
