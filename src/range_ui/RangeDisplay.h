// What the player sees during a run.
#pragma once

#include "engine/input/Input.h"
#include "engine/math/Numbers.h"
#include "engine/render/Screen.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputManager.h"
#include "engine/ui/Panel.h"
#include "engine/ui/Slider.h"
#include "shell/BulgeBar.h"
#include "shell/MenuDriver.h"

class RangeDisplay : public virtual MenuDriver {
 public:
  Bound<SpriteText> zoomText{Screens, "RangeUI-Started/JoyBackgroundParent/Button_SightZoom/ZoomText"};
  Bound<SceneObject> rangeStartedMenu{Screens, "RangeUI-Started"};
  Bound<SpriteText> scoreFeed_1{Screens,
                                "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentLeft/UI_Score_Feed1"};
  Bound<Button> rangeFireModeBtn{Screens, "RangeUI-Started/RSUI_FireMode_Holder/RSUI_FireMode"};
  Bound<TwoStatePanel> stageCompleteLeft{Screens, "RangeUI-Started/RUI_StageComplete/RUI_StagePanel"};
  Bound<TwoStatePanel> stageCompleteRight{Screens, "RangeUI-Started/RUI_StageComplete/RUI_CompletePanel"};
  Bound<Button> rangeGrenadeButton{Screens, "RangeUI-Started/FireBackgroundParent/RSUI_Btn_Grenade"};
  Bound<Button> rangeGrenadeIcon{Screens,
                                 "RangeUI-Started/FireBackgroundParent/RSUI_Btn_Grenade/Button_Grenade_Icon"};
  Bound<SpriteText> rangeGrenadeText{
      Screens, "RangeUI-Started/FireBackgroundParent/RSUI_Btn_Grenade/RSUI_Btn_Grenade_Text"};
  Bound<ProgressBar> reloadSlider{Screens, "RangeUI-Started/RSUI_Reload_Slider"};
  Bound<SceneObject> reloadPointA{Screens, "RangeUI-Started/RSUI_Reload_Slider/RSUI_Reload_A"};
  Bound<SceneObject> reloadPointB{Screens, "RangeUI-Started/RSUI_Reload_Slider/RSUI_Reload_B"};
  Bound<Button> reloadGameBtn{Screens, "RangeUI-Started/Button_Reload_Gamebtn"};
  Bound<Button> reloadGameLeft{
      Screens, "RangeUI-Started/RSUI_Reload_Slider/Background/RSUI_ReloadMiniGameBars/RSUI_ReloadGameLeft"};
  Bound<Button> reloadGameRight{
      Screens, "RangeUI-Started/RSUI_Reload_Slider/Background/RSUI_ReloadMiniGameBars/RSUI_ReloadGameRight"};
  Bound<Button> reloadGameMid{
      Screens, "RangeUI-Started/RSUI_Reload_Slider/Background/RSUI_ReloadMiniGameBars/RSUI_ReloadGameMid"};
  Bound<SceneObject> reloadGameGroup{Screens, "RangeUI-Started/RSUI_Reload_Slider"};
  Bound<SceneObject> sweetStartPoint{Screens, "RangeUI-Started/RSUI_Reload_Slider/SweetPoint_Start"};
  Bound<SceneObject> sweetEndPoint{Screens, "RangeUI-Started/RSUI_Reload_Slider/SweetPoint_End"};
  Bound<SceneObject> sweetPointObject{Screens, "RangeUI-Started/RSUI_Reload_Slider/Slider_SweetPoint"};
  Bound<BulgeBar> rangeHPBar{Screens, "RangeUI-Started/HPBulgeBar_BulgeBar"};
  Bound<Button> hpGroup{Screens, "RangeUI-Started/HPBulgeBar_BulgeBar/HP_BackgroundGroup"};
  Bound<Button> leftJoystick{
      Screens, "RangeUI-Started/JoyBackgroundParent/Background_Joystick/Left_Joystick_Indicator"};
  Bound<SceneObject> statTextGroup{Screens,
                                   "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentRight/StatTextHolder"};
  Bound<SceneObject> scoreValue{Screens,
                                "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentLeft/ScoreCountLabel"};
  Bound<SceneObject> scoreTitle{
      Screens, "RangeUI-Started/Background_HeaderGroup/TabbackgroundParentLeft/ScoreHeadingLabel"};
  Bound<MeshRenderer> superIndicator{Screens, "SimulatorUI/SuperIndicator"};

  Bound<SceneObject> UIMan{Screens, "UIManager"};  // carries the interface's input manager
  int maxTouchy = 0;                               // fingers that it follows during a run

  // Pixels that the joystick can be dragged.
  int offsetRangeX = Truncate(static_cast<float>(Screen::height) * 0.1f);
  float reloadGameGap = 0.0227821f, reloadGameHalfGap = 0.01139105f, reloadGameBase = 0.2f;
  Vector3 worldGUIOffset{0, 0, 0};

  void SetNewDragThreshold(float newH);  // 1 is half the screen's height
  void EnableMultitouch(bool isEnabled);
  void DragRestriction(const Pointer& pointer);
  void HideSuperIndicator();
  void LockInputBehindRibbon(bool inputSetting);
};
