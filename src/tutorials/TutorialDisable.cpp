/*
 * Each method here only reports its own name through NotBuilt.
 */
#include "tutorials/TutorialDisable.h"

#include "engine/Log.h"

void TutorialDisable::FirstFrame() { NotBuilt("TutorialDisable::FirstFrame"); }

Routine TutorialDisable::FindCollider() {
  NotBuilt("TutorialDisable::FindCollider");
  // Makes this a coroutine; a plain function would have to return a Routine itself.
  co_return;
}

void TutorialDisable::Enabled() { NotBuilt("TutorialDisable::Enabled"); }

void TutorialDisable::CheckStatus() { NotBuilt("TutorialDisable::CheckStatus"); }

Routine TutorialDisable::CoverCollider() {
  NotBuilt("TutorialDisable::CoverCollider");
  co_return;
}

void TutorialDisable::StartCover() { NotBuilt("TutorialDisable::StartCover"); }

void TutorialDisable::EndCover() { NotBuilt("TutorialDisable::EndCover"); }
