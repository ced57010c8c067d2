// Something modelled part by part, and the tree of scene objects that shows it.
#pragma once

#include <functional>
#include <list>
#include <optional>
#include <string>
#include <vector>

#include "content/modelling/Finishes.h"
#include "content/modelling/Shape.h"
#include "engine/object/SceneObject.h"

// How far a part moves when it is drawn, cocked, pulled or taken out.
struct Movement {
  Vector3 way{0, 0, 0};   // millimetres
  Vector3 turn{0, 0, 0};  // degrees around its hinge, as objects turn: x swings its top to the back, z rolls
                          // it around the bore, its top to the right
};

// A table's place or way as the game has it: decimetres, the muzzle towards -z.
Vector3 ToGame(Vector3 millimetres);

// A table's part, modelled where it sits in the whole.
class Part {
 public:
  Part(std::string name, Vector3 hinge, std::string carrier);
  Part(const Part&) = delete;

  std::string name;
  Vector3 hinge;        // what it turns around, in millimetres
  std::string carrier;  // the part that it moves with, if any
  std::optional<Movement> movement;

  Shape& operator[](Finish finish);

  // Bends, turns or moves all that was added since the part had so many vertices.
  size_t Count() const { return vertices_.size(); }
  void Bend(size_t firstVertex, const std::function<Vector3(Vector3)>& place);

 private:
  friend class Model;
  std::vector<Mesh::Vertex> vertices_;
  std::list<std::pair<Finish, Shape>> shapes_;
};

class Model {
 public:
  std::optional<Vector3> eye;  // where it is when one looks along the model's own sights; millimetres

  // A part's carrier is added before it.
  Part& Add(std::string name, Vector3 hinge = {0, 0, 0}, std::string carrier = "");

  // Meshes in game units, with what darkens them.
  struct Built {
    struct Piece {
      std::string name, carrier;
      Vector3 hinge;
      std::optional<Movement> movement;
      Shared<Mesh> mesh;
      std::vector<Finish> finishes;
      Vector3 low{1e9f, 1e9f, 1e9f}, high{-1e9f, -1e9f, -1e9f};  // the ends of its mesh

      void ShowOn(SceneObject& object) const;
    };
    std::vector<Piece> pieces;
    std::optional<Vector3> eye;

    const Piece* Find(std::string_view part) const;  // nullptr without it

    // An object with one for each part below it, which bears the part's name and stands at its hinge. Parts
    // that are carried stand below their carrier. Beside one that moves stands an empty object that shows how
    // far: "SlideMoved".
    Ref<SceneObject> Show(std::string_view name, Ref<SceneObject> parent) const;
    // One part that was taken out: nothing else darkens it any more.
    Built Alone(std::string_view part) const;
    // Fills the space that the parts take.
    void Darken();
    // Some parts are darkened by each other alone: those that unfold or are drawn out of others.
    void DarkenApart(const std::function<bool(const Piece&)>& isApart);
  };
  // Takes a few milliseconds, and the model's own vertices: keep what is built.
  Built Build();
  Built BuildMeshes();  // not darkened yet

 private:
  std::list<Part> parts_;
};
