// Washes a mesh in slowly drifting colours.
#pragma once

#include <vector>

#include "engine/render/MeshRenderer.h"

// All of it in one colour, which depends on where the object stands.
class ColorChanger : public Component {
 public:
  Shared<Mesh> mesh;  // its own
  std::vector<Colour> meshColors;

  void FirstFrame() override;
  void EveryFrame() override;

 protected:
  static Colour ColourAt(float distance);
  virtual void Mix();
};

// Ripples that spread from the mesh's origin.
class ColorChangerVertex final : public ColorChanger {
 protected:
  void Mix() override;
};
