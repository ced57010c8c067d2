// The bar on which a second tap speeds up a reload.
#pragma once

#include "engine/ui/Slider.h"
#include "screens/controls/AutoFlash.h"
#include "state/MenuDriver.h"

class ReloadGame : public virtual MenuDriver {
 public:
  Bound<ProgressBar> reloadSlider{Screens, "RangeUI-Started/RSUI_Reload_Slider"};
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

  void ShowReloadGame(bool isShown);
  float GetReloadSweetSpot() const;    // its width, as a part of the bar
  Vector2 SetupReloadGameSweetSpot();  // where it begins and ends, as parts of the bar
  void SetReloadProgress(float curProg);
  Vector3 GetReloadBarPos() const { return sweetPointObject->Position(); }  // of its marker
  void TutorialReloadTap();

 private:
  void ShowReloadLesson();
  void Flash(const Ref<SceneObject>& flashed);

  std::vector<Ref<AutoButtonFlash>> flashes_;  // during the lesson
};
