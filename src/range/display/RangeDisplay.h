// What the player sees during a run.
#pragma once

#include "engine/input/Input.h"
#include "engine/math/Numbers.h"
#include "engine/render/Screen.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputManager.h"
#include "engine/ui/Panel.h"
#include "engine/ui/Slider.h"
#include "screens/controls/BulgeBar.h"
#include "state/MenuDriver.h"

// Ties the widgets of a run to members by their paths below Screens, and offers the operations
// that show, hide or fill them. Other classes reach it through Menu<RangeDisplay>() and also use
// the members directly, as TouchControl does with the triggers. The paths are plain text, so an
// object that is renamed or moved in the interface needs the same change here. Widgets that belong
// together may hang in different branches, which is why some operations switch several of them.
class RangeDisplay : public virtual MenuDriver {
 public:
  // SliderControl looks for this object by the same name, so a new name has to be changed there
  // too.
  Bound<SceneObject> rangeStartedMenu{Screens, "RangeUI-Started"};
  Bound<SceneObject> rangeWorldIndicators{Screens, "RangeUI-Started/RangeWorldIndicators"};  // of targets

  // ---- Figures

  Bound<Panel> rangeUIPanel{Screens, "RangeUI-Started/RangeTopUIPanel"};
  // Its heading hangs in another branch, so ToggleStatDisplay switches the two separately.
  Bound<SpriteText> scoreCountGUI{Screens,
                                  "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentLeft/ScoreCountLabel"};
  Bound<SceneObject> scoreTitle{
      Screens, "RangeUI-Started/Background_HeaderGroup/TabbackgroundParentLeft/ScoreHeadingLabel"};
  Bound<SceneObject> fallingScoreSpawn{Screens, "RangeUI-Started/RangeTopUIPanel/FallingScoreSpawn"};
  // Hangs under the header group like the score's heading, not under rangeUIPanel.
  Bound<SpriteText> timeCountGUI{
      Screens, "RangeUI-Started/Background_HeaderGroup/TabbackgroundParentTopCentre/TimeCountLabel"};
  Bound<SceneObject> casualtiesTitle{
      Screens, "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentLeft/CasualtiesLabel"};
  Bound<SpriteText> hostageEmptyIndicator{
      Screens, "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentLeft/HostageHitEmptyLabel"};
  Bound<SpriteText> hostageHitIndicator{
      Screens, "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentLeft/HostageHitStrikeLabel"};
  Bound<SceneObject> statPlate{Screens, "RangeUI-Started/RangeTopUIPanel/Plate"};  // behind all figures
  // Parent of the four count labels that follow; ToggleStatDisplay switches them together through
  // it.
  Bound<SceneObject> statTextGroup{Screens,
                                   "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentRight/StatTextHolder"};
  Bound<SpriteText> longestStreakCountGUI{
      Screens,
      "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentRight/StatTextHolder/BestStreakCountLabel"};
  Bound<SpriteText> fastestTakeDownCountGUI{
      Screens,
      "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentRight/StatTextHolder/FastestShotCountLabel"};
  Bound<SpriteText> totalTargetsCountGUI{
      Screens,
      "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentRight/StatTextHolder/TotalTargetsCountLabel"};
  Bound<SpriteText> accuracyCountGUI{
      Screens, "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentRight/StatTextHolder/AccuracyCountLabel"};
  // The ammunition widgets stand beside StatTextHolder, not in it, so ToggleStatDisplay leaves
  // them as they are.
  Bound<Control> ammoPlate{Screens, "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentRight/AmmoPlate"};
  Bound<SpriteText> ammoCountGUI{Screens,
                                 "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentRight/AmmoCountLabel"};
  Bound<SpriteText> ammoBackground{
      Screens, "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentRight/AmmoBackgroundLabel"};
  Bound<SpriteText> ammoIndicatorGUI{
      Screens, "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentRight/AmmoIndicatorLabel"};
  // ShowHPBar hides this bar and hpGroup with a call for each, although the group hangs below the
  // bar.
  Bound<BulgeBar> rangeHPBar{Screens, "RangeUI-Started/HPBulgeBar_BulgeBar"};
  Bound<Button> hpGroup{Screens, "RangeUI-Started/HPBulgeBar_BulgeBar/HP_BackgroundGroup"};

  // ---- Controls

  Bound<Button> lookPad{Screens, "RangeUI-Started/JoyBackgroundParent/Background_Joystick"};
  // Lies inside lookPad. DragRestriction moves it with the finger, up to offsetRangeX from where
  // the press began.
  Bound<Button> leftJoystick{
      Screens, "RangeUI-Started/JoyBackgroundParent/Background_Joystick/Left_Joystick_Indicator"};
  Bound<Button> sightButton{Screens, "RangeUI-Started/JoyBackgroundParent/Button_SightRing"};
  Bound<Button> zoomScopeButton{Screens, "RangeUI-Started/JoyBackgroundParent/Button_SightZoom"};
  // Written through SetZoomText, which puts the X before the number.
  Bound<SpriteText> zoomText{Screens, "RangeUI-Started/JoyBackgroundParent/Button_SightZoom/ZoomText"};
  Bound<Button> sniperCalibrateButton{Screens, "RangeUI-Started/JoyBackgroundParent/Button_SniperCalibrate"};
  // SliderControl switches this object and the breath bar by name, after
  // PlayerSettings::SNIPESLIDE, and switches both off when it is destroyed.
  Bound<SceneObject> sniperOverlay{Screens, "RangeUI-Started/SniperSliderBackgroundParent"};
  Bound<SceneObject> sniperBreathBar{Screens, "RangeUI-Started/SniperBreathBackgroundParent"};
  // Hangs inside sniperOverlay and goes with it. TouchControl takes the Control from this object
  // to show a press.
  Bound<SceneObject> sniperTrigger{Screens,
                                   "RangeUI-Started/SniperSliderBackgroundParent/Sniper_Background_Fire"};
  // TouchControl shows a press here and on sniperTrigger at once, without asking which of them is
  // in use.
  Bound<Button> normalFireButton{Screens, "RangeUI-Started/FireBackgroundParent/Background_Fire"};
  Bound<Button> reloadButton{Screens, "RangeUI-Started/FireBackgroundParent/Button_ReloadRing"};
  Bound<SceneObject> reloadTransform{Screens, "RangeUI-Started/FireBackgroundParent/ReloadPositionTransform"};
  Bound<Button> rangeFireModeBtn{Screens, "RangeUI-Started/RSUI_FireMode_Holder/RSUI_FireMode"};
  // Button, icon and text are each hidden by ShowRangeGrenadeButton, so a new part of the group
  // has to be added there.
  Bound<Button> rangeGrenadeButton{Screens, "RangeUI-Started/FireBackgroundParent/RSUI_Btn_Grenade"};
  Bound<Button> rangeGrenadeIcon{Screens,
                                 "RangeUI-Started/FireBackgroundParent/RSUI_Btn_Grenade/Button_Grenade_Icon"};
  Bound<SpriteText> rangeGrenadeText{
      Screens, "RangeUI-Started/FireBackgroundParent/RSUI_Btn_Grenade/RSUI_Btn_Grenade_Text"};

  Bound<Button> pauseButton{Screens, "RangeUI-Started/Button_PauseMenu"};
  // Small in the controls' place, beside a mouse.
  Bound<Button> keyPlate{Screens, "RangeUI-Started/KeyPlate"};
  Bound<SpriteText> keyNames{Screens, "RangeUI-Started/KeyNames"};

  // Hangs outside RangeUI-Started, so switching that branch doesn't reach it.
  Bound<MeshRenderer> superIndicator{Screens, "SimulatorUI/SuperIndicator"};

  Bound<SceneObject> UIMan{Screens, "UIManager"};  // carries the interface's input manager
  // Set this before EnableMultitouch(true), which hands the number on as it stands.
  int maxTouchy = 0;                               // fingers that it follows during a run

  // Pixels that the joystick can be dragged.
  int offsetRangeX = Truncate(static_cast<float>(Screen::height) * 0.1f);

  // Covers the score with its heading and the group of counts; time, ammunition and the plate
  // behind the figures stay.
  void ToggleStatDisplay(bool show);
  void ShowRangeGrenadeButton(bool newBtnState);
  // Changes the number only; whether it can be seen is up to ShowRangeGrenadeButton.
  void UpdateGrenadeCount(int amount) { rangeGrenadeText->SetText(std::to_string(amount)); }
  void ShowHPBar(bool isShown);
  void SetHPBar(float newValue) { rangeHPBar->SetValue(newValue); }  // 0 to 1
  // An empty text is ignored and the former one stays, whereas SetZoomText clears its label.
  void SetRangeFireModeText(const std::string& newText);
  void ShowRangeFireMode() { rangeFireModeBtn->Hide(false); }
  void HideRangeFireMode() { rangeFireModeBtn->Hide(true); }
  // Takes the first of the scope's levels, and clears the text if there is no scope.
  void InitialiseZoomText();                           // with the scope's highest magnification
  void SetZoomText(const std::string& magnification);  // empty for none

  void SetNewDragThreshold(float newH);  // 1 is half the screen's height
  void DebugDragToMin();
  void DebugDragToMax();
  // When off, a single finger is tracked; when on, as many as maxTouchy says.
  void EnableMultitouch(bool isEnabled);
  // Measures from where the press began, not from the middle of the pad.
  void DragRestriction(const Pointer& pointer);
  void HideSuperIndicator();

  HAS_OPERATIONS(RangeDisplay)
};
