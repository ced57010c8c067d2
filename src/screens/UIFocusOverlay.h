// Takes all touches but those on one control.
#pragma once

#include <array>
#include <optional>

#include "engine/physics/BoxCollider.h"

class UIFocusOverlay final : public Component {
 public:
  Ref<BoxCollider> trackCollider;         // of the control that stays usable
  bool disableOnColliderDisabled = true;  // ends with that control
  std::array<Ref<BoxCollider>, 4> covers;

  void Init() { Init(trackCollider); }
  void Init(Ref<BoxCollider> track, bool isDis = true);
  void Finish();
  void CalibrateCover();

  void EveryFrame() override;

 private:
  bool isInit_ = false;
  std::optional<Vector3> trackPrevPos_;  // where the control stood when the blocks were laid
};
