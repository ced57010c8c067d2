// A part on one of a weapon's upgrade points that brings new rails or a built-in attachment.
#pragma once

#include "catalogue/Attachment.h"

struct UpgradeAttachment : StoreItem {
  UpgradeType upgradeType = UpgradeType::notApplicable;
  int numberOfRails = 0;
  Array<std::string> railNames;  // the points on its model that become new rails
  std::string packPath;
  int upgradeID = 0;
  Row<Attachment> embeddedAttachment;  // attachment_None when nothing is built in

  UpgradeAttachment() : StoreItem(TypeOfItem::UpgradeAttachment) {}
};
