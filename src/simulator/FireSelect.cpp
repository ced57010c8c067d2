/*
 * Reports calls on the fire selector and its properties to NotBuilt, with neutral results where
 * the return type allows one.
 */
#include "simulator/FireSelect.h"

#include <cstdlib>

#include "engine/Log.h"

int FireSelectProperties::GetNewIndex() {
  NotBuilt("FireSelectProperties::GetNewIndex");
  return {};
}

std::optional<std::string> FireSelectProperties::GetFireModeName() const {
  NotBuilt("FireSelectProperties::GetFireModeName");
  // An empty optional, which callers must tell apart from an empty name.
  return {};
}

void FireSelectLogic::FirstFrame() { NotBuilt("FireSelectLogic::FirstFrame"); }

void FireSelectLogic::ToggleFireMode() { NotBuilt("FireSelectLogic::ToggleFireMode"); }

FireSelectProperties& FireSelectLogic::Selector() const {
  NotBuilt("FireSelectLogic::Selector");
  // A reference must name an existing object, so this path ends the process instead of returning.
  std::abort();
}
