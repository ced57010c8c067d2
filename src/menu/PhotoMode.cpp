#include "menu/PhotoMode.h"

#include "engine/Log.h"
#include "engine/object/Operations.h"

void PhotoMode::ToggleProcessing(bool) { NotBuilt("MenuInterface::ToggleProcessing"); }

void PhotoMode::ScreenshotCancel() { NotBuilt("MenuInterface::ScreenshotCancel"); }

void PhotoMode::ScreenshotFinishedClosing() { NotBuilt("MenuInterface::ScreenshotFinishedClosing"); }

OPERATIONS(PhotoMode, ScreenshotCancel)
