/*
 * Turns outlines into painted solids and joins them into a single mesh. All of them end in Add, by
 * way of Board if flat and Turned if round; the other shapes are composed of these two. Show then
 * hands the shared mesh to a renderer.
 */
#include "content/fairground/Machinery.h"

#include <algorithm>

#include "content/modelling/Chunks.h"
#include "content/modelling/Model.h"
#include "engine/math/Numbers.h"
#include "engine/render/MeshRenderer.h"

template <typename Form>
void Machinery::Add(Colour paint, Vector3 place, Quaternion turn, const Form& form) {
  Model model;
  form(model.Add("Piece")[Finish::Enamel]);
  const Shared<Mesh> piece = model.BuildMeshes().pieces.front().mesh;
  // The piece is built around zero and placed vertex by vertex. Normals are turned but not moved.
  // The paint goes into the vertices, so that all colours can share one material.
  Chunks::Join(*mesh_, *piece, [&](const Mesh::Vertex& vertex) -> Mesh::Vertex {
    return {place + turn * vertex.position, turn * vertex.normal, {}, paint};
  });
}

void Machinery::Board(Colour paint, const Outline& outline, Vector3 place, float thickness, Quaternion turn) {
  Add(paint, place, turn,
      [&](Shape& shape) { shape.Bar(outline, -thickness / 2, thickness / 2, {0.5f, 0.5f, 1}); });
}

void Machinery::Turned(Colour paint, const Outline& profile, Vector3 from, Vector3 axis) {
  // The profile needs at least one corner, or there is no widest to read.
  const float widest = std::ranges::max_element(profile, {}, &Corner::y)->y;
  // More sides for a larger radius, up to 48: 1.4 cm gets 7, 23.5 cm gets 24.
  const int sides = std::min(48, Truncate(6 + 0.8f * widest));
  Add(paint, from, FromTo(-Forward, axis), [&](Shape& shape) { shape.Turned(profile, 0, 0, sides); });
}

void Machinery::Knob(Vector3 place, float radius) {
  Turned(Gold, {{0, radius, 0.3f}, {radius * 0.8f, radius, radius * 0.7f}, {radius * 0.8f, 0}}, place,
         Forward);
}

void Machinery::Spindle(Colour paint, Vector3 from, Vector3 to, float radius) {
  const float length = glm::distance(from, to) * 100, thin = radius * 0.6f;
  Turned(paint,
         {{0, thin},
          {length * 0.16f, thin, 1},
          {length * 0.2f, radius * 1.3f, 1},
          {length * 0.24f, thin, 1},
          {length * 0.55f, radius, 30},
          {length * 0.86f, thin, 1},
          {length, thin}},
         from, to - from);
}

void Machinery::Post(Vector3 foot, float high) {
  // Has to be over 29, or top - 12 falls below the 17 of the base and the profile runs backwards.
  const float top = high * 100;
  Turned(Blue, {{0, 8}, {14, 8, 1}, {17, 4.5f, 2}, {top - 12, 4}, {top - 9, 6.5f, 1}, {top - 5, 6.5f, 1}},
         foot);
  for (const float at : {17.0f, top / 2, top - 15}) {
    Turned(Gold, {{at - 1.5f, 4}, {at - 1.5f, 6, 1}, {at + 1.5f, 6, 1}, {at + 1.5f, 4}}, foot);
  }
  Turned(Gold, {{0, 3}, {1, 6, 3}, {6, 6.5f, 4}, {11, 4, 3}, {11.5f, 0}}, foot + Up * (high - 0.05f));
}

void Machinery::Strap(Vector3 from, Vector3 to, float radius) {
  // The ends must differ, and not just in z, or there is no sideways to part the two straps.
  const Vector3 way = Normalised(to - from), side = glm::cross(way, Forward) * radius;
  const float length = glm::distance(from, to) * 100;
  for (const Vector3& beside : {side, -side}) {
    Board(Leather, ::Box(-0.4f, 0, 0.4f, length, 0.1f), from + beside, 4, FromTo(Up, way));
  }
}

void Machinery::Show(const Ref<SceneObject>& part) const {
  const auto renderer = part->Add<MeshRenderer>();
  renderer->mesh = mesh_;
  renderer->SetSharedMaterial(Finishes::Of(Finish::Enamel));
}
