/*
 * Reports the reflection warning when the device lacks support, and otherwise does nothing.
 */
#include "menu/OptionsScreens.h"

#include "engine/Log.h"
#include "state/PlayerSettings.h"

void OptionsScreens::SetReflectionWarning() {
  if (!PlayerSettings::REFLECTIONSHADERSSUPPORTED) NotBuilt("MenuInterface::SetReflectionWarning");
}
