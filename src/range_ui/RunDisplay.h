// The controller's part in what the player sees of a run: score, time, rounds and controls.
#pragma once

#include "range/RangeState.h"
#include "state/BrassmoorEnums.h"

enum class NominatedIconType { SPADE, CLUB, HEART, DIAMOND };

class RunDisplay : public virtual RangeState {
 public:
  Ref<SceneObject> fallingScoreSpawn;  // where floating scores begin

  void LinkGUI();
  void ToggleGUI();  // the controls for the mode and for the player's way of aiming
  void HideGUI();
  void InitialGUIUpdate();
  void ShowInfoGUI(bool showGUI);
  void HideTutorialGUI(bool setState, bool isHidingReload);

  void UpdateScoreGUI();
  void UpdateTimeDisplayGUI();                       // since the start
  void UpdateNegativeTimeDisplayGUI(float endTime);  // until then
  void UpdateAmmoDisplayGUI(int newAmmo);
  void ShowHPBar(bool isShown);
  void SetHPBar(float newValue);  // 0 to 1

  void InitHandleHostageHits(int number);
  void HandleHostageHits(int hits);
  void ShowDontShootUI(GameMode gameMode);
  void DestroyDontShootUI();

  void CreateNominatedIndicator(Vector3 spawnPos);
  void SetNominatedIndicator(NominatedIconType showIcon);
  void HideNominatedIndicator();
  void DestroyNominatedIndicator();

  void ShowTargetDistance(int targetID) const;  // in the log
};
