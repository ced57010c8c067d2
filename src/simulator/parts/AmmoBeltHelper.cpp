/*
 * Fills a weapon's belt with cartridges and then shows only as many as are left. InitCustom has to
 * run first: it hangs a round on each marker below the belt's root, keeps the rounds in beltAmmo
 * in the order found, and registers this helper with the range gun or the simulator's weapon
 * manager. AdjustBeltAmmo afterwards only switches renderers, so the rounds themselves stay in
 * place.
 */
#include "simulator/parts/AmmoBeltHelper.h"

#include <algorithm>

#include "catalogue/CatalogueLookups.h"
#include "catalogue/Weapon.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "simulator/SimulatorModes.h"
#include "simulator/weapon/RangeGunState.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/ActiveEquipment.h"

void AmmoBeltHelper::InitCustom() {
  const auto root = Find("Z_BeltRoot");
  if (!root) return Log::Warning(" No beltroot found");
  const std::string cartridge =
      CatalogueLookups::GetShellToUse(ActiveEquipment::ACTIVEWEAPON->ejectionProperty).value_or("");
  const auto round = Resources::LoadTemplate("Ammunition/" + cartridge + "_Belt");
  for (const auto& marker : root->AllBelow()) {
    if (!round || !Contains(marker->Name(), "Z_Belt_")) continue;
    const auto shown = Instantiate(round, marker->Position(), marker->Rotation());
    shown->SetParent(marker);
    beltAmmo.push_back(shown);
  }
  if (!IsInSimulator()) return RangeGun()->SetAmmoBeltHelper(this);
  const auto control = FindTagged("LocalControl");
  if (const auto weapon = control ? control->Get<SimWeaponManager>() : nullptr)
    weapon->SetAmmoBeltHelper(this);
}

// The belt empties from its first cartridges.
void AmmoBeltHelper::AdjustBeltAmmo(int shellsToShow, bool forceUpdate) {
  const int all = static_cast<int>(beltAmmo.size());
  // A count that covers the whole belt returns early, so cartridges hidden before come back only
  // with forceUpdate.
  if (shellsToShow >= all && !forceUpdate) return;
  // With 10 cartridges and 3 to show, 7 are hidden: indices 0 to 6 go dark, 7 to 9 stay. The clamp
  // covers negative counts and forced counts above the belt's length.
  const int hidden = std::clamp(all - shellsToShow, 0, all);
  for (int i = 0; i < all; ++i) {
    for (const auto& renderer : beltAmmo[static_cast<size_t>(i)]->GetAllBelow<MeshRenderer>()) {
      renderer->SetEnabled(i >= hidden);
    }
  }
}

OPERATIONS(AmmoBeltHelper, InitCustom)
