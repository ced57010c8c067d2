/*
 * Swaps the weapon's control object in the scene for that of the active weapon. The coroutine
 * locks the old object's input, ends its tutorial, destroys it and waits until it is gone before
 * it builds the new one under its own object. A running count of loads lets a later call overrule
 * one that is still waiting.
 */
#include "simulator/SimSceneLoader.h"

#include "catalogue/Weapon.h"
#include "economy/WeaponRatings.h"
#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "simulator/SimManager.h"
#include "state/ActiveEquipment.h"

namespace {

void Report(std::string_view what, bool isThere) { Log::Info("{}{}", what, isThere ? "found" : " missing"); }

}  // namespace

Routine SimSceneLoader::LoadGun() {
  // Numbers this call. If load 1 is still waiting when load 2 begins, the count is 2 and load 1
  // leaves after its wait, so two weapons are not built side by side.
  const int load = ++loadsBegun_;
  WeaponRatings::ResetCachedUpgrades();
  const auto previous = FindTagged("LocalControl");
  if (previous) {
    if (const auto input = previous->Get<SimManager>()) {
      input->LockInput(true);
      if (input->GetTutorialActive()) input->EndTutorial();
    }
    Destroy(previous);
  }
  Report(" Local Control ", static_cast<bool>(previous));
  // Waits one frame even if there was no old object, and then for as long as the reference still
  // finds it.
  do co_await NextFrame();
  while (previous);  // parts would find those of the old model
  if (load != loadsBegun_) co_return;

  // Read after the wait, so a weapon that became active meanwhile is the one that is built.
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  Report(" ActiveWeapon ", static_cast<bool>(weapon));
  if (!weapon) co_return;
  // The folder comes from the weapon itself but the file name from its Original(): pack path A and
  // original name B give Guns/A/SimControl_B. The object is then renamed after the weapon's own
  // short name.
  const std::string path =
      fmt::format("Guns/{}/SimControl_{}", weapon->packPath, weapon->Original().shortNameOfItem);
  Log::Info(" newWeaponpath is {} || ", path);
  const auto control = Instantiate(Resources::LoadTemplate(path));
  Report(" controlObject ", static_cast<bool>(control));
  if (!control) co_return;
  control->Rename("SimControl_" + weapon->shortNameOfItem);
  control->SetParent(object);
}
