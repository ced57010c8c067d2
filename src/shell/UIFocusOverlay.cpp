/*
 * Each method passes its name to NotBuilt; neither the collider nor the flag given to Init is
 * kept.
 */
#include "shell/UIFocusOverlay.h"

#include "engine/Log.h"

void UIFocusOverlay::Init(Ref<BoxCollider> track, bool isDis) { NotBuilt("UIFocusOverlay::Init"); }

void UIFocusOverlay::Finish() { NotBuilt("UIFocusOverlay::Finish"); }

void UIFocusOverlay::CalibrateCover() { NotBuilt("UIFocusOverlay::CalibrateCover"); }

void UIFocusOverlay::EveryFrame() { NotBuilt("UIFocusOverlay::EveryFrame"); }
