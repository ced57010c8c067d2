// Fills a model with small cubes and blurs them: how much there is around each place, which darkens the model
// where its parts meet. Shapes must be closed; they may overlap.
#pragma once

#include "engine/render/Mesh.h"

class Filling {
 public:
  // A box and the side of its cubes, in game units. Room for the blur is added around it.
  Filling(Vector3 low, Vector3 high, float cube);

  void Add(const Mesh& mesh, const Matrix4& place = Matrix4(1));
  Shared<Occlusion> Blurred();  // ends the filling

 private:
  void AddTriangle(Vector3 a, Vector3 b, Vector3 c);

  Shared<Occlusion> occlusion_ = Shared<Occlusion>::Make();
  float cube_;
};
