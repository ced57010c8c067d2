// A promotion: it pays a coin, and shows it in a popup and with fireworks.
#pragma once

#include <vector>

#include "engine/audio/Sound.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "state/MenuDriver.h"

class LevelUp : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> levelUpBackground{PopUps, "LevelUpPopup/BackgroundAnimator_LUP"};
  Bound<Button> LUP_LongButton{
      PopUps, "LevelUpPopup/LUP_ScreenBaseAlignment/LUP_ButtonTransition/LUP_CollectBtnLong"};
  Bound<TwoStatePanel> levelUpPopup{PopUps, "LevelUpPopup"};
  Bound<SpriteText> levelUpRankName{
      PopUps, "LevelUpPopup/LUP_ScreenBaseAlignment/LUP_BlueBkg/LUP_BonusBkg/LUP_RankName"};
  Bound<Panel> levelUpRankNamePanel{
      PopUps, "LevelUpPopup/LUP_ScreenBaseAlignment/LUP_BlueBkg/LUP_BonusBkg/LUP_RankName"};
  Bound<Panel> levelUpRankPanel{PopUps,
                                "LevelUpPopup/LUP_ScreenBaseAlignment/LUP_BlueBkg/LUP_BonusBkg/LUP_Rank"};
  Bound<SpriteText> levelUpRankNoLabel{
      PopUps, "LevelUpPopup/LUP_ScreenBaseAlignment/LUP_BlueBkg/LUP_BonusBkg/LUP_RankNumber"};
  Bound<Panel> levelUpRankNoPanel{
      PopUps, "LevelUpPopup/LUP_ScreenBaseAlignment/LUP_BlueBkg/LUP_BonusBkg/LUP_RankNumber"};
  Bound<Button> levelUpCoins{PopUps,
                             "LevelUpPopup/LUP_ScreenBaseAlignment/LUP_BlueBkg/LUP_BonusBkg/LUP_CoinIcon"};
  Bound<Panel> levelUpCoinsPanel{
      PopUps, "LevelUpPopup/LUP_ScreenBaseAlignment/LUP_BlueBkg/LUP_BonusBkg/LUP_CoinIcon"};

  void PayPromotion();    // at once, before anything is shown, and once however many ranks were gained
  Routine PlayLevelUp();  // once nothing else is up, and never into a run
  bool IsPromotionDue() const { return isWaiting_ || IsLevelUpActive(); }  // until it is collected
  void ShowLevelUpPopup();
  void HideLevelUpPopup();
  bool IsLevelUpActive() const;
  void LevelUpEndDelegate();

  Routine ShowSpinningCoin();
  Routine PlayFireworks(Ref<SceneObject> spinningCoin);
  Routine PlayRandomClip(std::vector<Shared<Sound>> audioClips, float OffsetTime);

  void LevelUpCollect();
  Routine RemoveCoin();

  HAS_OPERATIONS(LevelUp)

 private:
  static bool IsWelcome();
  Routine DropIn(Ref<Panel> block);

  bool isWaiting_ = false;        // to be shown
  bool isToBeCollected_ = false;  // from the popup's coming to the first collection
  Ref<SceneObject> spinningCoin_;
};
