// A top cover: the magazine can be reached only while it is open.
#pragma once

#include "simulator/parts/WeaponPart.h"

class LogicLidAccessMagazine final : public WeaponPart {
 public:
  void FirstFrame() override;
  void HandleDown();
  void HandleRelease();

 private:
  Routine MoveLid();  // opens a shut one, and shuts an open one

  bool lidAnimating_ = false, lidOpen_ = false;
};
