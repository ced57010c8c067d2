// Takes all touches but those on one control, and darkens the rest.
#pragma once

#include <array>
#include <optional>

#include "engine/physics/BoxCollider.h"

class UIFocusOverlay final : public Component {
  static inline bool isOn_ = false, isToEnd_ = false;

 public:
  static inline const bool& UICOVERON = isOn_;

  Ref<BoxCollider> trackCollider;         // of the control that stays usable
  bool disableOnColliderDisabled = true;  // ends with that control
  std::array<Ref<BoxCollider>, 4> covers;

  void Init() { Init(trackCollider); }
  void Init(Ref<BoxCollider> track, bool isDis = true);
  void Finish();
  void CalibrateCover();

  void EveryFrame() override;

  static void EndPresent() { isToEnd_ = true; }  // with the next frame
  static void ForgetAll() { isOn_ = isToEnd_ = false; }

 private:
  void Darken();

  bool isInit_ = false;
  std::optional<Vector3> trackPrevPos_;  // where the control stood when the blocks were laid
};
