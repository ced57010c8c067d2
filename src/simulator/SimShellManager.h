// The cartridges that a weapon shows and throws out, and the sound of cases on the floor.
#pragma once

#include "engine/object/Component.h"
#include "state/BrassmoorEnums.h"

class SimShellManager final : public Component {
 public:
  void Wake() override;
  void FirstFrame() override;

  void EjectShell(ChamberState shellState);
  void HideAllShells();
  void OnMagEmpty();
  void OnMagReload();
  void OnFeedComplete();
  void ToggleShotgunLoading(bool enable);

  HAS_OPERATIONS(SimShellManager)
};
