// Paints the weapon in hand, and stretches its pattern with a slider.
#pragma once

#include "attachments/SimGUIFunctions.h"
#include "engine/ui/Button.h"
#include "engine/ui/Slider.h"
#include "state/ScreenEnums.h"

class CamouflageController final : public Component {
 public:
  SliderType sliderType = SliderType::Camouflage;
  Ref<Button> closeButton;  // by default that of the child "Button_DestroyRibbon", where there is one
  Ref<SimGUIFunctions> simGUI;
  bool sliderCreated = false;  // and its first report is still to come, of where it stood before

  void FirstFrame() override;

  void CreateCamouflageSlider();
  Routine UpdateCamouflage(std::string camouflageSelected);  // "None" takes the paint off
  void CamouflageTiling(Ref<Control> obj);
  void UpdateCamouflageTiling(float tilingAmount);
  void ClearAttachmentCamoInConfig();

 private:
  Ref<Slider> FindSlider() const;
};
