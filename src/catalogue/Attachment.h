// What can be mounted on a weapon's attachment points.
#pragma once

#include "catalogue/StoreItem.h"

inline bool IsSight(AttachmentType type) {
  switch (type) {
    using enum AttachmentType;
    case Scope:
    case IRSpotter:
    case ThermalScope:
    case NightVisionScope:
    case ReflexScope:
    case SniperScope:
    case IronSights:
      return true;
    default:
      return false;
  }
}

struct Attachment : StoreItem {
  AttachmentType attachmentType = AttachmentType::notApplicable;
  Array<AttachmentType> additionalTypes;  // what else it counts as; one notApplicable for nothing
  std::string packPath;
  bool canToggleOperation = false;
  float magnification = 0;  // a sight's highest; a magazine's rounds, or the rounds that a native level adds
  Array<float> magnificationLevels;  // highest first
  bool infrontOnly = false;
  float railOffset = 0;
  int attachmentID = 0;  // not unique

  Attachment() : StoreItem(TypeOfItem::Attachment) {}

  // More rounds for the weapon's own magazine, or a longer one of its own barrels; all others take their
  // place.
  bool IsNativeLevel() const {
    return additionalTypes && additionalTypes.Length() > 0 && additionalTypes[0] == AttachmentType::Native;
  }
};
