#include "menu/ControlOptions.h"

#include "engine/Log.h"

void ControlOptions::OpenOptions() { NotBuilt("MenuInterface::OpenOptions"); }

void ControlOptions::SetControlOptions() { NotBuilt("MenuInterface::SetControlOptions"); }

void ControlOptions::ResizeOptions() { NotBuilt("MenuInterface::ResizeOptions"); }

void ControlOptions::SetControlsScreen() { NotBuilt("MenuInterface::SetControlsScreen"); }

void ControlOptions::SetControlsJoystick() { NotBuilt("MenuInterface::SetControlsJoystick"); }

void ControlOptions::SetTiltOn() { NotBuilt("MenuInterface::SetTiltOn"); }

void ControlOptions::SetTiltOff() { NotBuilt("MenuInterface::SetTiltOff"); }

void ControlOptions::SetSlideOn() { NotBuilt("MenuInterface::SetSlideOn"); }

void ControlOptions::SetSlideOff() { NotBuilt("MenuInterface::SetSlideOff"); }

void ControlOptions::SetLeftHanded() { NotBuilt("MenuInterface::SetLeftHanded"); }

void ControlOptions::SetRightHanded() { NotBuilt("MenuInterface::SetRightHanded"); }

void ControlOptions::SwapControls() { NotBuilt("MenuInterface::SwapControls"); }

void ControlOptions::SetInvertY() { NotBuilt("MenuInterface::SetInvertY"); }

void ControlOptions::SetNormalY() { NotBuilt("MenuInterface::SetNormalY"); }

void ControlOptions::SetInvertYInGame() { NotBuilt("MenuInterface::SetInvertYInGame"); }

void ControlOptions::SetNormalYInGame() { NotBuilt("MenuInterface::SetNormalYInGame"); }

void ControlOptions::SetProMode() { NotBuilt("MenuInterface::SetProMode"); }

void ControlOptions::SetNormalMode() { NotBuilt("MenuInterface::SetNormalMode"); }

void ControlOptions::AccelSliderChange() { NotBuilt("MenuInterface::AccelSliderChange"); }

void ControlOptions::JoystickSliderChange() { NotBuilt("MenuInterface::JoystickSliderChange"); }

Ref<FirstPersonControls> ControlOptions::GetControlScript() {
  NotBuilt("MenuInterface::GetControlScript");
  return {};
}

Ref<FirstPersonControlTilt> ControlOptions::GetSniperControlScript() {
  NotBuilt("MenuInterface::GetSniperControlScript");
  return {};
}
