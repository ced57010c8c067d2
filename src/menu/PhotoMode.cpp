#include "menu/PhotoMode.h"

#include "engine/Log.h"

void PhotoMode::ToggleProcessing(bool) { NotBuilt("MenuInterface::ToggleProcessing"); }

void PhotoMode::ScreenshotCancel() { NotBuilt("MenuInterface::ScreenshotCancel"); }

void PhotoMode::ScreenshotFinishedClosing() { NotBuilt("MenuInterface::ScreenshotFinishedClosing"); }
