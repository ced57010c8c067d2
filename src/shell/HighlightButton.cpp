/*
 * Each method passes its name to NotBuilt; the three routines then finish without waiting for
 * anything.
 */
#include "shell/HighlightButton.h"

#include "engine/Log.h"

void HighlightButton::Init() { NotBuilt("HighlightButton::Init"); }

// Reports the same name as the Init without a collider, so the report alone doesn't tell which of
// the two was called.
Routine HighlightButton::Init(Ref<BoxCollider> collider) {
  NotBuilt("HighlightButton::Init");
  co_return;
}

Routine HighlightButton::FindCollider() {
  NotBuilt("HighlightButton::FindCollider");
  co_return;
}

void HighlightButton::SetExtents() { NotBuilt("HighlightButton::SetExtents"); }

Routine HighlightButton::HoldForAutomaticOperation() {
  NotBuilt("HighlightButton::HoldForAutomaticOperation");
  co_return;
}

void HighlightButton::EveryFrame() { NotBuilt("HighlightButton::EveryFrame"); }

void HighlightButton::Disabled() { NotBuilt("HighlightButton::Disabled"); }
