// The controller's part in what the player sees of a run: score, time, rounds and controls.
#pragma once

#include <array>

#include "engine/ui/Button.h"
#include "range/RangeState.h"
#include "state/ScreenEnums.h"

enum class NominatedIconType { SPADE, CLUB, HEART, DIAMOND };

class RunDisplay : public virtual RangeState {
 public:
  void LinkGUI();
  void ToggleGUI();  // the controls for the mode and for the player's way of aiming
  void HideGUI();
  void InitialGUIUpdate();
  void ShowInfoGUI(bool showGUI) override;
  void HideTutorialGUI(bool setState, bool isHidingReload);

  void UpdateScoreGUI() override;
  void UpdateTimeDisplayGUI();                       // since the start
  void UpdateNegativeTimeDisplayGUI(float endTime);  // until then
  void UpdateAmmoDisplayGUI(int newAmmo) override;

  void InitHandleHostageHits(int number);  // of those who may be hit by mistake
  void HandleHostageHits(int hits) override;
  void ShowDontShootUI(GameMode gameMode);  // what to shoot and what to leave
  void DestroyDontShootUI() { Destroy(dontShootUI_); }

  void CreateNominatedIndicator(Vector3 spawnPos);
  void SetNominatedIndicator(NominatedIconType showIcon);
  void HideNominatedIndicator();
  void DestroyNominatedIndicator() { Destroy(nominatedIndicator_); }

  void ShowTargetDistance(int targetID) const;  // in the log

 private:
  Ref<SceneObject> dontShootUI_, nominatedIndicator_;
};
