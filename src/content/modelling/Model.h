// Something modelled part by part, and the tree of scene objects that shows it.
#pragma once

#include <list>
#include <string>
#include <vector>

#include "content/modelling/Finishes.h"
#include "content/modelling/Shape.h"
#include "engine/object/SceneObject.h"

// A table's part, modelled where it sits in the whole.
class Part {
 public:
  Part(std::string name, Vector3 hinge) : name(std::move(name)), hinge(hinge) {}

  std::string name;
  Vector3 hinge;  // what it turns around, in millimetres

  Shape& operator[](Finish finish);

 private:
  friend class Model;
  std::list<std::pair<Finish, Shape>> shapes_;
};

class Model {
 public:
  Part& Add(std::string name, Vector3 hinge = {0, 0, 0});

  // Meshes in game units, with what darkens them.
  struct Built {
    struct Piece {
      std::string name;
      Vector3 hinge;
      Shared<Mesh> mesh;
      std::vector<Finish> finishes;
    };
    std::vector<Piece> pieces;

    // An object with a child for each part, which stands at its hinge and bears its name.
    Ref<SceneObject> Show(std::string_view name, Ref<SceneObject> parent) const;
    // One part that was taken out: nothing else darkens it any more.
    Built Alone(std::string_view part) const;
    // Fills the space that the parts take.
    void Darken();
  };
  // Takes a few milliseconds: keep it.
  Built Build() const;
  Built BuildMeshes() const;  // not darkened yet

 private:
  std::list<Part> parts_;
};
