// What is painted on the yard, and what lorries have left there. How wide a thin line has to be drawn depends
// on where the player stands, so it is all painted anew when he comes to another post.
#pragma once

#include "content/places/Terrain.h"
#include "engine/object/Component.h"

class YardMarks final : public Component {
 public:
  float height = 0;  // of the pavement, in metres
  Terrain::TintAt tintOfGround;

  void PaintFor(Vector3 player);
  void LateFrame() override;

 private:
  Vector3 player_{0, 0, 0};
  Ref<SceneObject> shown_;
};
