/*
 * Simulates a hanging sheet as a grid of points in the object's own space, with the upper edge
 * held. Each physics step moves the points on by their last motion and the acceleration, then
 * pulls neighbours back towards their flat distances and renews the normals and the collision
 * shape. The mesh made in Wake serves the renderer, the bounding box and the ray test alike, so
 * its vertices are the one record of the sheet's present form.
 */
#include "engine/physics/Cloth.h"

#include "engine/object/SceneObject.h"
#include "engine/physics/TriangleRay.h"
#include "engine/render/MeshRenderer.h"

namespace {

constexpr int Columns = 11, Rows = 15;  // of vertices, the first row on top
constexpr int Rounds = 8;               // of pulling neighbours together
constexpr float KeptSpeed = 0.95f;      // from step to step

size_t Place(int column, int row) { return static_cast<size_t>(row * Columns + column); }

}  // namespace

void Cloth::Wake() {
  mesh_ = Shared<Mesh>::Make();
  for (int row = 0; row + 1 < Rows; ++row) {
    for (int column = 0; column + 1 < Columns; ++column) {
      const size_t a = Place(column, row), b = a + 1, c = a + Columns, d = c + 1;
      // Two triangles for each cell, a being its upper left corner. They are made once, as Flatten
      // renews only the vertices.
      for (const size_t corner : {a, b, d, a, d, c})
        mesh_->triangles.push_back(static_cast<std::uint32_t>(corner));
    }
  }
  Flatten();
}

void Cloth::FirstFrame() {
  if (const auto renderer = object->Get<MeshRenderer>()) renderer->mesh = mesh_;
}

void Cloth::SetSize(Vector2 size) {
  size_ = size;
  // Before Wake there is no mesh yet; the Flatten in Wake then uses the size kept here.
  if (mesh_) Flatten();
  ShapeChanged();
}

void Cloth::Flatten() {
  mesh_->vertices.clear();
  before_.clear();
  for (int row = 0; row < Rows; ++row) {
    for (int column = 0; column < Columns; ++column) {
      const Vector2 part(static_cast<float>(column) / (Columns - 1),
                         1 - static_cast<float>(row) / (Rows - 1));
      const Vector3 position((part - 0.5f) * size_, 0);
      mesh_->vertices.push_back({.position = position, .texture = part});
      // The same as the position, so the sheet starts at rest.
      before_.push_back(position);
    }
  }
  mesh_->Changed();
}

void Cloth::PhysicsStep() {
  Fall();
  for (int i = 0; i < Rounds; ++i) PullTogether();
  mesh_->ComputeNormals();
  ShapeChanged();
}

void Cloth::Fall() {
  const Vector3 acceleration = object->DirectionToLocal(Physics::gravity + externalAcceleration);
  for (size_t i = Place(0, 1); i < before_.size(); ++i) {  // all but the upper edge
    Vector3& position = mesh_->vertices[i].position;
    // Speed isn't stored: it is the way made since the last step, so it must be read before
    // before_ is overwritten.
    const Vector3 way = (position - before_[i]) * KeptSpeed;
    before_[i] = position;
    position += way + acceleration * (Physics::StepLength * Physics::StepLength);
  }
}

// Neighbours, across the corners too, go back to their distance on the flat sheet.
void Cloth::PullTogether() {
  const Vector2 cell = size_ / Vector2(Columns - 1, Rows - 1);
  const auto pull = [&](int column, int row, int otherColumn, int otherRow) {
    if (otherColumn < 0 || otherColumn >= Columns || otherRow >= Rows) return;
    Vector3& a = mesh_->vertices[Place(column, row)].position;
    Vector3& b = mesh_->vertices[Place(otherColumn, otherRow)].position;
    const float wanted = glm::length(Vector2(otherColumn - column, otherRow - row) * cell);
    const float distance = glm::distance(a, b);
    if (distance == 0) return;
    // With 0.1 wanted at a distance of 0.2, the gap is half the way from a to b, and each end
    // moves half of that; beside a held point, the free one moves all of it. Points too close
    // together get a negative factor and are pushed apart.
    const Vector3 gap = (b - a) * (1 - wanted / distance);
    const bool holdsA = row == 0, holdsB = otherRow == 0;
    if (!holdsA) a += gap * (holdsB ? 1 : 0.5f);
    if (!holdsB) b -= gap * (holdsA ? 1 : 0.5f);
  };
  for (int row = 0; row < Rows; ++row) {
    for (int column = 0; column < Columns; ++column) {
      pull(column, row, column + 1, row);
      pull(column, row, column - 1, row + 1);
      pull(column, row, column, row + 1);
      pull(column, row, column + 1, row + 1);
      // These reach past the next point, which resists folding.
      pull(column, row, column + 2, row);
      pull(column, row, column, row + 2);
    }
  }
}

// A box around the object's place that the sheet fits into.
std::shared_ptr<btCollisionShape> Cloth::MakeShape(Vector3 scale) const {
  Vector3 corner{0, 0, 0};
  for (const Mesh::Vertex& vertex : mesh_->vertices)
    corner = glm::max(corner, glm::abs(vertex.position * scale));
  return std::make_shared<btBoxShape>(ToBullet(corner));
}

std::optional<Collider::Entry> Cloth::Enter(const btCollisionShape& /*shape*/, const Ray& ray,
                                            float length) const {
  // The box is roomier than the sheet, so the triangles themselves are tested.
  TriangleRay search(ray, length, TriangleRay::Both);
  for (size_t i = 0; i < mesh_->triangles.size(); i += 3) {
    btVector3 corners[3];
    for (size_t j = 0; j < 3; ++j)
      corners[j] = ToBullet(mesh_->vertices[mesh_->triangles[i + j]].position * ShapeScale());
    search.processTriangle(corners, 0, static_cast<int>(i / 3));
  }
  return search.First(*mesh_);
}
