// The tools that weapons and furniture are modelled with. Tables are in millimetres: a weapon lies along x
// with its muzzle towards +x, its bore at y = 0 and its right side towards -z. Meshes are in game units.
#pragma once

#include <functional>
#include <vector>

#include "content/modelling/Outline.h"
#include "engine/render/Mesh.h"

// How an end of a plate is rounded: how far that goes in from the outline, and how far back from the end.
struct Edge {
  float in = 0.6f, back = 0.6f;
  int steps = 3;
  float ofHoles = 1;  // the part of `in` that holes take
};
inline constexpr Edge Crisp{0.35f, 0.35f, 2};  // of small things

// Everything of one part that is made of the same material.
class Shape {
 public:
  // The part's vertices, in millimetres, which all its shapes share.
  explicit Shape(std::vector<Mesh::Vertex>& vertices) : vertices_(vertices) {}

  // After vertices were moved: bent pieces may have been mirrored.
  void TurnTrianglesToFront(size_t fromVertex);

  using Holes = std::vector<Outline>;
  enum class Rounded { Both, From, To };  // which ends; the other one is hidden in something

  // A side view, from one z to another.
  void Plate(const Outline& outline, float from, float to, Edge edge = {}, const Holes& holes = {},
             Rounded rounded = Rounded::Both);
  // A front view (across the weapon, and up) along the weapon, from one x to another.
  void Bar(const Outline& outline, float from, float to, Edge edge = {}, const Holes& holes = {},
           Rounded rounded = Rounded::Both);
  // A view from above (along the weapon, and across) from one y to another.
  void Sheet(const Outline& outline, float from, float to, Edge edge = {}, const Holes& holes = {},
             Rounded rounded = Rounded::Both);

  // Something that stands out from a flat side: pins, screws, levers, serrations.
  void OnRight(const Outline& outline, float surface, float height, Edge edge = Crisp,
               const Holes& holes = {});
  void OnLeft(const Outline& outline, float surface, float height, Edge edge = Crisp,
              const Holes& holes = {});
  void OnSides(const Outline& outline, float surface, float height, Edge edge = Crisp,
               const Holes& holes = {});

  // A profile of x and radius, turned around the line at a height and a place aside of the bore. It is closed
  // on that line, but for a pipe: its profile ends where it began.
  void Turned(Outline profile, float height = 0, float aside = 0, int sides = 0);

  // Cross-sections joined by curves: bodies that swell and bend. A fullness of 2 is an ellipse, more has
  // fuller corners.
  struct Section {
    float at;         // along the body
    float high, low;  // its ends in the side view
    float halfWidth;
    float fullness = 2.4f;
  };
  void Body(const std::vector<Section>& sections, float round = 1,
            int sides = 28);  // along x; high and low are y
  void Stand(const std::vector<Section>& sections, float round = 1,
             int sides = 28);  // along y; high and low are x

  // A bent tube with round ends.
  struct Knot {
    Vector3 at;
    float radius;
  };
  void Hose(const std::vector<Knot>& knots, int sides = 12);

  const std::vector<std::uint32_t>& Triangles() const { return triangles_; }

 private:
  enum class Seen { FromSide, FromFront, FromAbove };
  static Vector3 Placed(Seen seen, Vector2 at, float across);
  void Extrude(Seen seen, const Outline& outline, float from, float to, Edge edge, const Holes& holes,
               Rounded rounded);
  void AddSections(const std::vector<Section>& sections, float round, int sides, bool isUpright);
  void AddVertex(Vector3 position, Vector3 normal, float worn = 0);
  void AddTriangle(std::uint32_t a, std::uint32_t b, std::uint32_t c);
  Vector3 Front(std::uint32_t a, std::uint32_t b, std::uint32_t c) const;
  bool IsFront(Vector3 front, std::uint32_t a, std::uint32_t b, std::uint32_t c) const;
  // A plate's end: triangles of its points.
  void AddFilling(const std::vector<std::uint32_t>& filling, const std::vector<std::uint32_t>& end);
  // Two rings of equally many vertices, each closed.
  void JoinRings(std::uint32_t ring, std::uint32_t next, std::uint32_t count);

  std::vector<Mesh::Vertex>& vertices_;
  std::vector<std::uint32_t> triangles_;
};
