// Closes the bolt of a self-loading rifle once its clip is in.
#pragma once

#include "simulator/parts/WeaponPart.h"

class M1GARAND_MagazineLogic final : public WeaponPart {
 public:
  void FirstFrame() override { LinkToControlObject(); }
  void StripperReloadComplete();

  HAS_OPERATIONS(M1GARAND_MagazineLogic)
};
