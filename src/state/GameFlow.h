// Where the player is: the game mode, the stores and showcases that are open, and what is selected on the
// event map.
#pragma once

#include <string>

#include "engine/object/Row.h"
#include "state/ScreenEnums.h"

struct Ladder;
struct LadderEvent;

class GameFlow {
 public:
  static inline GameMode CURRENTGAMEMODE = GameMode::Init;
  static inline GameMode PREVIOUSGAMEMODE = GameMode::Init;
  static inline StoreMode STOREMODE = StoreMode::NoStore;
  static inline ShowcaseMode SHOWCASEMODE = ShowcaseMode::NoShowcase;
  static inline PanelMode PANELMODE = PanelMode::GunStats;
  static inline LoadedScene CURRENTSCENE = LoadedScene::Lobby;

  static inline int LASTACTIVETAB = 1;     // pack last shown on the event map
  static inline int LASTACTIVELADDER = 0;  // ladder last selected within it
  static inline Row<Ladder> CURRENTACTIVELADDER;
  static inline Row<LadderEvent> CURRENTACTIVEEVENT;
  static inline int leaderBoardResultPack = 1;       // that the leaderboards begin with
  static inline int leaderBoardResultLadder = 0;     // within it
  static inline std::string ACTIVEPACK = "00_Free";  // range level whose scene is loaded

  static inline bool isLoading = false;  // a scene is being loaded behind the loading screen

  static void SetGameMode(GameMode newGameMode);
};
