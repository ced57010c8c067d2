/*
 * Holds the steps of the level-up celebration, each of which reports its name to NotBuilt. The
 * routines then end without waiting, so a caller that awaits one isn't held up by a delay in its
 * body.
 */
#include "menu/LevelUp.h"

#include "engine/Log.h"

Routine LevelUp::PlayLevelUp() {
  NotBuilt("MenuInterface::PlayLevelUp");
  // A body needs a coroutine keyword to be a routine; without this line the function would have to
  // return a Routine itself.
  co_return;
}

void LevelUp::ShowLevelUpPopup() { NotBuilt("MenuInterface::ShowLevelUpPopup"); }

void LevelUp::HideLevelUpPopup() { NotBuilt("MenuInterface::HideLevelUpPopup"); }

bool LevelUp::IsLevelUpActive() const {
  NotBuilt("MenuInterface::IsLevelUpActive");
  // Value-initialised, so the answer is false.
  return {};
}

void LevelUp::LevelUpEndDelegate() { NotBuilt("MenuInterface::LevelUpEndDelegate"); }

Routine LevelUp::ShowSpinningCoin() {
  NotBuilt("MenuInterface::ShowSpinningCoin");
  co_return;
}

Routine LevelUp::PlayFireworks(Ref<SceneObject> spinningCoin) {
  NotBuilt("MenuInterface::PlayFireworks");
  co_return;
}

Routine LevelUp::PlayRandomClip(std::vector<Shared<Sound>> audioClips, float OffsetTime) {
  NotBuilt("MenuInterface::PlayRandomClip");
  co_return;
}

void LevelUp::LevelUpCollect() { NotBuilt("MenuInterface::LevelUpCollect"); }

Routine LevelUp::RemoveCoin() {
  NotBuilt("MenuInterface::RemoveCoin");
  co_return;
}
