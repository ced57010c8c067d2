#include "state/GameFlow.h"

void GameFlow::SetGameMode(GameMode newGameMode) {
  PREVIOUSGAMEMODE = CURRENTGAMEMODE;
  CURRENTGAMEMODE = newGameMode;
}
