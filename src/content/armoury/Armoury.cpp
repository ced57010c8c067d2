/*
 * Registers how weapon models, their control objects and their animation clips are made from
 * resource paths. The weapon's name is read from the path and looked up in the catalogue and among
 * the built models; if either lacks it, the result is null. Clips take a detour: FindClip loads
 * the weapon's own template and searches its animation.
 */
#include "content/armoury/Armoury.h"

#include <algorithm>
#include <string>

#include "catalogue/FindWeapon.h"
#include "catalogue/Weapon.h"
#include "content/armoury/ControlObject.h"
#include "content/armoury/GunModel.h"
#include "content/armoury/LessonPointers.h"
#include "content/armoury/Paint.h"
#include "content/armoury/Rounds.h"
#include "content/weapons/Weapons.h"
#include "engine/animation/Animation.h"
#include "engine/resources/Resources.h"

namespace {

constexpr std::string_view ControlPrefix = "SimControl_";

// A path without a slash comes back whole, as npos + 1 wraps to 0.
std::string LastPart(const std::string& path) { return path.substr(path.rfind('/') + 1); }

Ref<SceneObject> BuildModel(const std::string& path) {
  const Row<Weapon> weapon = FindWeapon(LastPart(path));
  const Model::Built* const built = weapon ? Weapons::Find(weapon->shortNameOfItem) : nullptr;
  return built ? GunModel(weapon, *built).Build() : nullptr;
}

Ref<SceneObject> BuildControl(const std::string& path) {
  // The cut relies on the prefix being there, which the registered pattern ensures.
  const Row<Weapon> weapon = FindWeapon(LastPart(path).substr(ControlPrefix.size()));
  const Model::Built* const built = weapon ? Weapons::Find(weapon->shortNameOfItem) : nullptr;
  return built ? ControlObject::Build(*weapon, *built) : nullptr;
}

// "Guns/<folder>/<weapon>_Animations/<clip>_copy"
Shared<Clip> FindClip(const std::string& path) {
  // From "Guns/A/B_Animations/Fire_copy" come the model "Guns/A/B" and the clip "Fire".
  constexpr std::string_view Folder = "_Animations", Copy = "_copy";
  const size_t slash = path.rfind('/');
  const auto model = Resources::LoadTemplate(path.substr(0, slash - Folder.size()));
  const auto animation = model ? model->Get<Animation>() : nullptr;
  const std::string name = path.substr(slash + 1, path.size() - slash - 1 - Copy.size());
  if (!animation) return nullptr;
  for (const std::string& each : animation->Names()) {
    // Upper and lower case may differ between the path and the animation's names.
    const bool isSame =
        std::ranges::equal(each, name, [](char a, char b) { return std::tolower(a) == std::tolower(b); });
    if (isSame) return animation->State(each).clip;
  }
  return nullptr;
}

}  // namespace

void Armoury::Register() {
  Paint::Register();
  Rounds::Register();
  LessonPointers::Register();
  Resources::Register<Clip>("Guns/*_Animations/*_copy", FindClip);
  Resources::RegisterTemplate("Guns/*/SimControl_*", BuildControl);
  // This pattern also fits the SimControl_ paths, so the narrower one stands before it.
  Resources::RegisterTemplate("Guns/*/*", BuildModel);
}
