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

// Bindings to the parts of the screen by their paths, and the methods that work on them. A path
// must match the names in the scene, so renaming an object there means changing it here.
// MenuDriver is a virtual base, so a menu joined from several such classes has just one.
class RangeDisplay : public virtual MenuDriver {
 public:
  Bound<SpriteText> zoomText{Screens, "RangeUI-Started/JoyBackgroundParent/Button_SightZoom/ZoomText"};
  // RangeFlow asks for this screen by the same name when a paused run goes on.
  Bound<SceneObject> rangeStartedMenu{Screens, "RangeUI-Started"};
  Bound<Button> rangeFireModeBtn{Screens, "RangeUI-Started/RSUI_FireMode_Holder/RSUI_FireMode"};
  // The icon and the text below are children of this button.
  Bound<Button> rangeGrenadeButton{Screens, "RangeUI-Started/FireBackgroundParent/RSUI_Btn_Grenade"};
  Bound<Button> rangeGrenadeIcon{Screens,
                                 "RangeUI-Started/FireBackgroundParent/RSUI_Btn_Grenade/Button_Grenade_Icon"};
  Bound<SpriteText> rangeGrenadeText{
      Screens, "RangeUI-Started/FireBackgroundParent/RSUI_Btn_Grenade/RSUI_Btn_Grenade_Text"};
  Bound<BulgeBar> rangeHPBar{Screens, "RangeUI-Started/HPBulgeBar_BulgeBar"};
  // A child of the bar above it, so its path begins with the bar's.
  Bound<Button> hpGroup{Screens, "RangeUI-Started/HPBulgeBar_BulgeBar/HP_BackgroundGroup"};
  // It sits under Background_Joystick, whose opacity FirstPersonControls sets each frame.
  Bound<Button> leftJoystick{
      Screens, "RangeUI-Started/JoyBackgroundParent/Background_Joystick/Left_Joystick_Indicator"};
  Bound<SceneObject> statTextGroup{Screens,
                                   "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentRight/StatTextHolder"};
  Bound<SceneObject> scoreValue{Screens,
                                "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentLeft/ScoreCountLabel"};
  // The heading hangs under Background_HeaderGroup, while the value is under RangeTopUIPanel,
  // although their parents share a name.
  Bound<SceneObject> scoreTitle{
      Screens, "RangeUI-Started/Background_HeaderGroup/TabbackgroundParentLeft/ScoreHeadingLabel"};
  // Part of the simulator's screen, not of RangeUI-Started.
  Bound<MeshRenderer> superIndicator{Screens, "SimulatorUI/SuperIndicator"};

  Bound<SceneObject> UIMan{Screens, "UIManager"};  // carries the interface's input manager
  int maxTouchy = 0;                               // fingers that it follows during a run

  // Pixels that the joystick can be dragged.
  int offsetRangeX = Truncate(static_cast<float>(Screen::height) * 0.1f);
  Vector3 worldGUIOffset{0, 0, 0};

  void ToggleStatDisplay(bool show);
  void ToggleTargetRecieve(bool isShowing);  // the alley's target is out, and can be called back
  void SetRangeDistance(int distance);       // metres
  // RangeFlow turns it off before it resumes a countdown.
  void ShowRangeGrenadeButton(bool newBtnState);
  void UpdateGrenadeCount(int amount);
  void ShowHPBar(bool isShown);
  void SetHPBar(float newValue);  // 0 to 1
  void SetRangeFireModeText(const std::string& newText);
  void ShowRangeFireMode();
  void HideRangeFireMode();
  void InitialiseZoomText();
  void InitialiseNoScopeText();
  void OverrideZoomText(const std::string& label);
  Vector3 WorldToSpriteUI(Vector3 objPoint) const;

  void SetNewDragThreshold(float newH);  // 1 is half the screen's height
  // False leaves one finger, true allows maxTouchy.
  void EnableMultitouch(bool isEnabled);
  void DragRestriction(const Pointer& pointer);
  void HideSuperIndicator();
  void LockInputBehindRibbon(bool inputSetting);
};
