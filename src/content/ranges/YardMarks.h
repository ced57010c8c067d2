// What is painted on the yard, and what lorries have left there. How wide a thin line has to be drawn depends
// on where the player stands, so it is all painted anew when he comes to another post.
#pragma once

#include "content/places/Terrain.h"
#include "engine/object/Component.h"

class YardMarks final : public Component {
 public:
  // Joints lie between slabs, in metres.
  static constexpr float Slab = 5, FirstAcross = -20, FirstAway = 1;
  static float NextJoint(float at, float first) { return first + Slab * std::round((at - first) / Slab); }

  float height = 0;  // of the pavement, in metres
  Terrain::TintAt tintOfGround;

  void PaintFor(Vector3 player);
  void LateFrame() override;

 private:
  Vector3 player_{0, 0, 0};
  Ref<SceneObject> shown_;
};
