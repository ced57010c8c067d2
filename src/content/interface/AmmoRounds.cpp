/*
 * Registers the picture of a round and three templates built around it or its place: a round in
 * its slot, an empty slot, and a shell that is thrown out. Registering only hands over the
 * builders. The round finds its picture by name through the resources, so the name in AddRound and
 * the one in Register have to stay the same.
 */
#include "content/interface/AmmoRounds.h"

#include "content/interface/Theme.h"
#include "content/pictures/Canvas.h"
#include "engine/object/World.h"
#include "engine/render/Material.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "screens/controls/AmmoBoxEjectedShell.h"

namespace {

constexpr Vector2 Size{0.026f, 0.066f};

Shared<Texture> DrawRound() {
  constexpr Colour Copper{0.72f, 0.4f, 0.24f}, Shine{0.98f, 0.82f, 0.5f};
  // Later fills cover earlier ones. The bullet reaches down to -0.38, but the case, painted after
  // it up to 0.3, hides its lower half; the rim comes last, over the foot of the case.
  Canvas canvas({-0.38f, -1}, {0.38f, 1}, 32);
  canvas.Fill(Canvas::Oval({0, 0.3f}, {0.28f, 0.68f}), Copper);
  canvas.Fill(Canvas::Box({0, -0.3f}, {0.7f, 1.2f}), Theme::Brass);
  canvas.Fill(Canvas::Box({-0.14f, -0.3f}, {0.12f, 1.2f}), Shine);
  canvas.Fill(Canvas::Box({0, -0.94f}, {0.76f, 0.12f}), Theme::Brass);
  return canvas.ToTexture();
}

Ref<Button> AddButton(const Ref<SceneObject>& parent, const char* name, float depth, Vector2 size) {
  const auto object = NewObject(name, parent);
  object->SetLocalPosition({0, 0, depth});
  const auto button = object->Add<Button>();
  button->takesTouches = false;  // a tap is for the box
  button->SetSize(size);
  return button;
}

void AddRound(const Ref<SceneObject>& parent) {
  AddButton(parent, "AmmoBox_Button", -0.004f, Size)
      ->SetPicture(Resources::Load<Material>("Icons/TabBar/Round")->texture);
}

Ref<SceneObject> BuildRound(const std::string&) {
  const auto slot = NewObject();
  AddRound(slot);
  // A little larger than the round and fully transparent at first, so it shows only when something
  // raises its opacity.
  AddButton(slot, "AmmoBox_Glow", -0.006f, Size * 1.2f)->SetColour({1, 1, 1, 0});
  const auto panel = slot->Add<TwoStatePanel>();
  // Both states are the same, so the round comes from above and leaves upwards, fading on the way.
  panel->before = panel->behind = {.offset = {0, 0.03f, 0}, .opacity = 0};
  return slot;
}

Ref<SceneObject> BuildEmptySlot(const std::string&) {
  const auto slot = NewObject();
  AddButton(slot, "Plate", -0.012f, Size)->SetPlate({1, 1, 1, 0.09f});
  return slot;
}

Ref<SceneObject> BuildShell(const std::string&) {
  const auto shell = NewObject();
  AddRound(shell);
  shell->Add<AmmoBoxEjectedShell>();
  return shell;
}

}  // namespace

void AmmoRounds::Register() {
  Resources::Register<Material>(
      "Icons/TabBar/Round", [](const std::string&) { return Shared<Material>::Make("Sprite", DrawRound()); });
  Resources::RegisterTemplate("UI-Prefabs/AmmoBox_Container", BuildRound);
  Resources::RegisterTemplate("UI-Prefabs/AmmoBox_Background", BuildEmptySlot);
  Resources::RegisterTemplate("UI-Prefabs/AmmoBox_EjectShell", BuildShell);
}
