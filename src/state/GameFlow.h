// Where the player is: the game mode, the stores and showcases that are open, and what is selected on the
// event map. Everybody reads it, and changes it only by the operations.
#pragma once

#include <string>

#include "engine/object/Flag.h"
#include "engine/object/Row.h"
#include "state/ScreenEnums.h"

struct Ladder;
struct LadderEvent;

class GameFlow {
  static inline GameMode gameMode_ = GameMode::Init, previousGameMode_ = GameMode::Init;
  static inline StoreMode storeMode_ = StoreMode::NoStore;
  static inline ShowcaseMode showcaseMode_ = ShowcaseMode::NoShowcase;
  static inline int packNumber_ = 1, ladderNumber_ = 0;
  static inline Row<Ladder> ladder_;
  static inline Row<LadderEvent> event_;
  static inline std::string openPack_ = "00_Free";
  static inline bool isLoading_ = false;

 public:
  static inline const GameMode& CURRENTGAMEMODE = gameMode_;
  static inline const GameMode& PREVIOUSGAMEMODE = previousGameMode_;
  static inline const StoreMode& STOREMODE = storeMode_;
  static inline const ShowcaseMode& SHOWCASEMODE = showcaseMode_;
  static constexpr LoadedScene CURRENTSCENE = LoadedScene::Lobby;

  static inline const int& LASTACTIVETAB = packNumber_;       // pack last shown on the event map
  static inline const int& LASTACTIVELADDER = ladderNumber_;  // ladder within it with which the game began
  static inline const Row<Ladder>& CURRENTACTIVELADDER = ladder_;
  static inline const Row<LadderEvent>& CURRENTACTIVEEVENT = event_;
  static inline const std::string& ACTIVEPACK = openPack_;  // range level whose scene is loaded

  static inline const bool& isLoading = isLoading_;  // a scene is being loaded behind the loading screen

  static void SetGameMode(GameMode newGameMode);

  static void OpenStore(StoreMode page);
  static void CloseStore();
  static void EnterShowcase(ShowcaseMode mode);
  static void LeaveShowcase();

  static void SelectPack(int number);  // with which the event map opens
  static void SelectLadder(Row<Ladder> ladder);
  static void SelectEvent(Row<LadderEvent> event);  // of the selected ladder
  static void SelectEvent(Row<Ladder> ladder, Row<LadderEvent> event);
  static void RestoreSelection(int packNumber, int ladderNumber, Row<Ladder> ladder);

  static void EnterPack(const std::string& level);
  [[nodiscard]] static Flag BeginLoading();  // which lasts as long as what it returns

  static void ForgetPlayer();  // who leaves the game to another: nothing is open or selected
};
