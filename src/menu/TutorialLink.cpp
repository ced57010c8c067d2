#include "menu/TutorialLink.h"

#include "engine/Log.h"

void TutorialLink::ResetTutorialHandler() { NotBuilt("MenuInterface::ResetTutorialHandler"); }
