// Puts what the workshop has sold on the weapon at once, and keeps it there.
#pragma once

#include "engine/object/Row.h"
#include "state/MenuDriver.h"

struct Attachment;
struct AttributeUpgrade;
struct StoreItem;
struct UpgradeAttachment;

class UpgradeFitting : public virtual MenuDriver {
 public:
  void FitUpgrade(Row<StoreItem> item);

  // What an attachment would take the place of, or none.
  static Row<Attachment> ReplacedBy(const Attachment& attachment);

 private:
  static void FitLevel(Row<AttributeUpgrade> level);
  static void ShowCertificate(const AttributeUpgrade& level);
  static void FitMount(Row<UpgradeAttachment> mount);
  static void FitAttachment(Row<Attachment> attachment);
};
