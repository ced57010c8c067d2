/*
 * Shows a cartridge whole or without its bullet, by switching the mesh renderers of the two.
 */
#include "simulator/rounds/Shell.h"

#include "engine/render/MeshRenderer.h"

namespace {

void Show(const Ref<SceneObject>& part, bool isShown) {
  if (const auto renderer = part ? part->Get<MeshRenderer>() : nullptr) renderer->SetEnabled(isShown);
}

}  // namespace

Shell::Shell(Ref<SceneObject> newShell) : cartridge(newShell) {
  // The last child counts as the bullet; without children it stays null, which Show passes over.
  if (newShell->ChildCount() > 0) bullet = newShell->Child(newShell->ChildCount() - 1);
}

void Shell::SetState(ChamberState newState) {
  Show(cartridge, true);
  Show(bullet, newState == ChamberState::Loaded);
}
