// What places are furnished with, in metres: everything of one material becomes one mesh.
#pragma once

#include <functional>
#include <map>

#include "content/modelling/Finishes.h"
#include "content/modelling/Model.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Mesh.h"

class Joinery {
 public:
  // Edges further along z are sharp, since nobody could see that they are round.
  explicit Joinery(float roundUpTo = 3) : roundUpTo_(roundUpTo) {}

  // Turned around z, in degrees. Rounding costs triangles: 0 leaves the edges sharp.
  void Box(Finish finish, Vector3 middle, Vector3 size, float turn = 0, float round = 0.004f);
  void Drum(Finish finish, Vector3 middle, Vector3 size);  // upright
  void Bag(Finish finish, Vector3 middle, Vector3 size);   // full of sand
  void Disc(Finish finish, Vector3 middle, float radius);  // towards -z
  // Cut into squares, so that its corners can hold the light. Its front is where the normal points.
  void Wall(Finish finish, Vector3 from, Vector3 across, Vector3 up, Vector3 normal, float square);
  void Text(Finish finish, std::string_view text, Vector3 middle, float height);  // towards -z
  void Target(Vector3 middle, float width);                                       // a sheet with rings
  void Ammunition(Vector3 foot, int cartridges = 7);  // a box for it, and cartridges beside it
  Mesh& Of(Finish finish);
  void Add(Finish finish, const Mesh& mesh, Vector3 middle, Vector3 size, Quaternion rotation);
  // A model whose parts nobody moves.
  void Add(const Model::Built& model, Vector3 middle, float size, Quaternion turn);
  // A long weapon, its muzzle up. What is smaller than the detail, in decimetres, doesn't show.
  void Lean(std::string_view weapon, Vector3 foot, Quaternion turn, float detail);
  // What was built as if it lay ahead, turned to its place. Shade the whole afterwards.
  void Add(const Joinery& part, Quaternion turn);

  // Darkens what is there already.
  void Shade(const std::function<float(Vector3 point)>& shade);

  // The light that falls on a place from all around.
  using LightAt = std::function<Vector3(Vector3 point, Vector3 normal)>;
  void Show(const Ref<SceneObject>& place, const LightAt& bakedLight = nullptr);

 private:
  float roundUpTo_;
  std::map<Finish, Shared<Mesh>> meshes_;
};
