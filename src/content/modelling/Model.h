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

  // Meshes in game units, with what darkens them. Building them takes a few milliseconds: keep it.
  struct Built {
    struct Piece {
      std::string name;
      Vector3 hinge;
      Shared<Mesh> mesh;
      std::vector<Finish> finishes;
    };
    std::vector<Piece> pieces;
    Shared<Occlusion> occlusion;

    // An object with a child for each part, which stands at its hinge and bears its name.
    Ref<SceneObject> Show(std::string_view name, Ref<SceneObject> parent) const;
  };
  Built Build() const;

  std::vector<Built::Piece> BuildPieces() const;
  static Shared<Occlusion> Fill(const std::vector<Built::Piece>& pieces);

 private:
  std::list<Part> parts_;
};
