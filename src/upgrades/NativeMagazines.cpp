#include "upgrades/NativeMagazines.h"

#include "catalogue/AttachmentTables.h"
#include "catalogue/Weapon.h"
#include "engine/math/Numbers.h"
#include "menu/SimulatorMenus.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/ActiveEquipment.h"

namespace {

struct Line {
  std::string_view calibre;
  Array<Row<Attachment>> levels;
};

Line LineInUse() {
  switch (ActiveEquipment::ACTIVEWEAPON->weaponType) {
    case WeaponType::SMG:
    case WeaponType::Pistol:
      return {"9x19", AttachmentTables::NATIVEMAGAZINES9X19};
    case WeaponType::Shotgun:
      return {"12G", AttachmentTables::NATIVEMAGAZINESSLUG};
    default:
      return {"556", AttachmentTables::NATIVEMAGAZINES556};
  }
}

}  // namespace

std::string_view NativeMagazines::Calibre() { return LineInUse().calibre; }
Array<Row<Attachment>> NativeMagazines::Levels() { return LineInUse().levels; }

void NativeMagazines::NameLevels() {
  const int rounds = SimulatorMenus::GetSimWeaponManager()->GetNativeMagazineCapacity();
  for (const Row<Attachment>& level : Levels()) {
    level->nameOfItem = fmt::format("{} Round Magazine", rounds + Truncate(level->magnification));
  }
}
