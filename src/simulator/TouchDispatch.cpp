#include "simulator/TouchDispatch.h"

#include <cstdlib>

#include "engine/Log.h"

void TouchDispatch::HandleDown() { NotBuilt("TouchDispatch::HandleDown"); }

void TouchDispatch::HandleRelease() { NotBuilt("TouchDispatch::HandleRelease"); }

Routine TouchDispatch::HandleWeaponInteraction(std::string) {
  NotBuilt("TouchDispatch::HandleWeaponInteraction");
  co_return;
}

void TouchDispatch::CheckForAttachment() { NotBuilt("TouchDispatch::CheckForAttachment"); }

void TouchDispatch::RestrictInput(const std::string&) { NotBuilt("TouchDispatch::RestrictInput"); }
