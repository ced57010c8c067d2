// A visible recoil spring, which is squeezed along its own x axis.
#pragma once

#include "engine/object/SceneObject.h"

// Notes the shaft's x scale at rest and that of its compressed marker, and sets the shaft between
// the two; if either object is missing, Squeeze does nothing.
class RecoilSpring {
 public:
  RecoilSpring() = default;
  explicit RecoilSpring(const Ref<SceneObject>& root) : shaft_(root->Find("Z_SpringShaft")) {
    const auto compressed = root->Find("Z_SpringShaftCompressed");
    if (!compressed) shaft_ = nullptr;
    if (!shaft_) return;
    extended_ = shaft_->LocalScale().x;
    compressed_ = compressed->LocalScale().x;
  }

  // From 0, extended, to 1, compressed: scales of 1 and 0.4 give 0.7 at a share of 0.5.
  void Squeeze(float share) {
    if (shaft_) shaft_->SetLocalScale(WithX(shaft_->LocalScale(), Lerp(extended_, compressed_, share)));
  }

 private:
  Ref<SceneObject> shaft_;
  float extended_ = 1, compressed_ = 1;
};
