/*
 * Swaps the present screen for another, the order of the children deciding the direction.
 */
#include "engine/ui/PanelManager.h"

#include "engine/Log.h"

void PanelManager::BringIn(std::string_view name) {
  const Ref<SceneObject> screen = object->Find(name);
  const Ref<Panel> panel = screen ? screen->Get<Panel>() : nullptr;
  panel ? BringIn(panel) : Log::Warning("there is no screen {}", name);
}

void PanelManager::BringIn(Ref<Panel> panel) {
  // Set before the dismissal, so that a handler that calls BringIn meanwhile finds the new screen
  // present, and the check at the end notices its choice.
  const Ref<Panel> leaving = std::exchange(present_, panel);
  if (leaving == panel || !leaving) return panel->BringIn();
  const auto screens = object->Children();
  const auto placeOf = [&](const Ref<Panel>& screen) { return std::ranges::find(screens, screen->object); };
  const bool forward = placeOf(panel) > placeOf(leaving);
  leaving->Dismiss(forward);
  if (present_ == panel) panel->BringIn(forward);  // a handler may have asked for another one
}
