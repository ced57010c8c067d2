// Rebuilds the game-wide state from the player record every time the menu starts. From then on the ladder and
// range arrays are the record's own.
#pragma once

class PlayerState {
 public:
  static void LoadInfo();
  static void InitNewGameState();  // for a player without a record
  static void LoadOwnershipFromDisk();
  static void SetWeaponIndexFromProductID(int productId);
  static void ResetGlobalControl();
  static void GameLoadedFromSave();
};
