// Counts the rounds and fills the magazine. A second tap at the right moment makes it faster.
#pragma once

#include "simulator/weapon/RangeGunState.h"

class Reloading : public virtual RangeGunState {
 public:
  void ReloadButtonTap();
  bool TakesTap() const;  // to begin, or as an attempt; where rounds go in one by one, the next one is near
  void LetShotInterrupt();                         // where rounds go in one by one, once one is there
  Routine InterruptAgain();                        // in a replay
  void ReloadPerfect() { perfectReload_ = true; }  // the next attempt succeeds, whenever it comes
  Routine Reload();

  void SetAmmo(int newAmmo);
  void SubtractAmmo(int amountToSubtract) override { SetAmmo(ammo - amountToSubtract); }
  void ResetAmmoBelt() override;
  void AlterMagazineCapacity(int newCapacity);  // and fills it

 protected:
  Vector2 sweetSpot{0, 0};  // when a tap is perfect, as parts of the clip that plays

 private:
  enum class Attempt { None, Missed, Perfect };

  void CountReload();
  Routine ChangeMagazine();
  Routine HandleGenericReload();
  Routine LoadSingleRounds();
  Routine LoadRound();

  Routine PlayWithGame(std::string clip);  // during which the player can tap once
  void Judge(const std::string& clip);
  void PraisePerfectReload();

  Ref<SceneObject> Slide(std::string_view name) const;
  void ShowClosedSlide(bool isShown);

  Attempt attempt_ = Attempt::None;  // during the present clip, or the last one
  bool isGameOpen_ = false;          // a tap is an attempt
  bool isTapped_ = false;            // and not judged yet
  bool perfectReload_ = false;
};
