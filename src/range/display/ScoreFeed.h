// What a run calls out to the player: a line for each hit, floating texts, the banner at its end, and a flash
// when the player is hit.
#pragma once

#include <string>

#include "engine/animation/ParticleSystem.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "range/display/ScoreFeedFade.h"
#include "state/MenuDriver.h"

class ScoreFeed : public virtual MenuDriver {
 public:
  Bound<SpriteText> scoreFeed_1{Screens,
                                "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentLeft/UI_Score_Feed1"};
  Bound<ScoreFeedFade> scoreFeedFade{
      Screens, "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentLeft/UI_Score_Feed1"};

  // The banner: two plates that meet. Those of a passed stage glow from it.
  Bound<TwoStatePanel> stageCompleteLeft{Screens, "RangeUI-Started/RUI_StageComplete/RUI_StagePanel"};
  Bound<TwoStatePanel> stageCompleteRight{Screens, "RangeUI-Started/RUI_StageComplete/RUI_CompletePanel"};
  Bound<Button> scHeatLeft{Screens, "RangeUI-Started/RUI_StageComplete/RUI_StagePanel/Plate_Angle_Left_Heat"};
  Bound<Button> scHeatRight{Screens,
                            "RangeUI-Started/RUI_StageComplete/RUI_CompletePanel/Plate_Angle_Right_Heat"};
  Bound<Button> scMainLeft{Screens, "RangeUI-Started/RUI_StageComplete/RUI_StagePanel/Plate_Angle_Left"};
  Bound<Button> scMainRight{Screens, "RangeUI-Started/RUI_StageComplete/RUI_CompletePanel/Plate_Angle_Right"};
  Bound<Button> scFailLeft{Screens,
                           "RangeUI-Started/RUI_StageComplete/RUI_StagePanel/Plate_Angle_Left_Failed"};
  Bound<Button> scFailRight{Screens,
                            "RangeUI-Started/RUI_StageComplete/RUI_CompletePanel/Plate_Angle_Right_Failed"};
  Bound<ParticleSystem> scSpark{Screens, "RangeUI-Started/RUI_StageComplete/RUI_Sparkle"};
  Bound<ParticleSystem> scDusty{Screens, "RangeUI-Started/RUI_StageComplete/RUI_Dusty"};

  Bound<Button> zFlasher{Screens, "RangeUI-Started/RSUI_HPFLASH"};

  void HeadshotScoreFeed(int damage);
  void BullsEyeScoreFeed(int damage);
  void CivilianScoreFeed(int damage);  // a penalty, below 0
  // "Target Hit 25"; of 0 points only the text.
  void UpdateScoreFeed(const std::string& text, int points, float delay = 0);
  void HideFeedText() { scoreFeed_1->SetText(""); }

  void InitFloatingText();
  void SpawnRangeFloatingText(const std::string& tagline, float newVel, Colour colour = {});  // in its place

  void PlayStageComplete(bool isPass);
  void ResetStageComplete();
  static constexpr float GetStageCompleteTimer() { return 2.75f; }  // seconds

  void ScreenFlash();

 private:
  void WriteFeed(const std::string& text);
  void CallOut(const std::string& text, Colour colour);
  Routine WriteFeedLater(std::string text, float delay);
  Routine PlayBanner(bool isPass);
  Routine FadeFlash();

  Running banner_, flash_;
};
