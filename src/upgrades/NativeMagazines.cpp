/*
 * Sorts a weapon by its type into one of three lines, each a calibre name with its magazines. Name
 * and magazines come from the same switch, so they cannot disagree for one weapon.
 */
#include "upgrades/NativeMagazines.h"

#include "catalogue/AttachmentTables.h"
#include "catalogue/ItemNames.h"
#include "catalogue/Weapon.h"
#include "state/ActiveEquipment.h"

namespace {

struct Line {
  std::string_view calibre;
  Array<Row<Attachment>> levels;
};

Line LineOf(const Weapon& weapon) {
  switch (weapon.weaponType) {
    case WeaponType::SMG:
    case WeaponType::Pistol:
      return {"9x19", AttachmentTables::NATIVEMAGAZINES9X19};
    case WeaponType::Shotgun:
      return {"12G", AttachmentTables::NATIVEMAGAZINESSLUG};
    // Any type without a case of its own lands here.
    default:
      return {"556", AttachmentTables::NATIVEMAGAZINES556};
  }
}

}  // namespace

std::string_view NativeMagazines::Calibre(const Weapon& weapon) { return LineOf(weapon).calibre; }
Array<Row<Attachment>> NativeMagazines::Levels() { return LineOf(*ActiveEquipment::ACTIVEWEAPON).levels; }

void NativeMagazines::NameLevels() {
  for (const Row<Attachment>& level : Levels()) {
    // Written into rows that several weapons share, so the names hold only until another weapon is
    // taken up.
    level->nameOfItem = ItemNames::On(*ActiveEquipment::ACTIVEWEAPON, *level);
  }
}
