/*
 * Items keep their own name except native magazines, whose extra rounds are added to the weapon's
 * capacity: 30 and 10 give 40 Round Magazine.
 */
#include "catalogue/ItemNames.h"

#include "catalogue/Attachment.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/math/Numbers.h"

std::string ItemNames::On(const Weapon& weapon, const StoreItem& item) {
  const auto* const part = dynamic_cast<const Attachment*>(&item);
  if (!part || part->attachmentType != AttachmentType::Magazine || !part->IsNativeLevel())
    return item.nameOfItem;
  return fmt::format("{} Round Magazine",
                     Truncate(weapon.characteristics->capacity) + Truncate(part->magnification));
}
