// A top cover: the magazine can be reached only while it is open.
#pragma once

#include "simulator/WeaponPart.h"

class LogicLidAccessMagazine final : public WeaponPart {
 public:
  void FirstFrame() override;
  void HandleDown();
  void HandleRelease();
};
