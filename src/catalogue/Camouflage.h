// A camouflage that weapons can be painted with.
#pragma once

#include "catalogue/StoreItem.h"

struct Camouflage : StoreItem {
  std::string camoTexture;  // below "CamouflageTextures/"
  std::string camoName;
  int camoNumber = 0;  // 0 for no camouflage, which everybody owns

  Camouflage() : StoreItem(TypeOfItem::Camouflage) {}
};
