#include "menu/OptionsScreens.h"

#include "engine/Log.h"

void OptionsScreens::SetReflectionWarning() { NotBuilt("MenuInterface::SetReflectionWarning"); }
