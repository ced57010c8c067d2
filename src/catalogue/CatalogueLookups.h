// Finds catalogue rows by the names that weapon configurations store.
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/object/Row.h"
#include "state/ItemEnums.h"

struct Attachment;
struct AttributeUpgrade;
struct EjectionProperty;
struct UpgradeAttachment;

class CatalogueLookups {
 public:
  static bool DoesAttachmentContainType(Row<Attachment> attachment, AttachmentType typeToCompare);
  static std::string CleanItemName(std::string itemName);  // without the marks of a deployed or painted part

  // An unknown name gives the first available attachment; an unknown magazine or barrel level gives none.
  static Row<Attachment> FetchAttachment(std::string_view attachmentName);
  static Row<UpgradeAttachment> FetchUpgrade(std::string_view upgradeName);

  // Also makes it ACTIVEAMMO. Any name that no ammunition has means the standard cartridge.
  static Row<AttributeUpgrade> GetAmmoTypeByName(std::string_view ammoName);

  static int GetActiveWeaponID();  // of the source weapon while an alternate finish is in use
  static std::optional<std::string> GetShellToUse(Row<EjectionProperty> ejection);  // the cartridge's model

 private:
  static inline Row<AttributeUpgrade> ACTIVEAMMO;
};
