// Draws things in the order in which they are added. Small ones that follow each other and look alike are
// moved to their places here and go to the context as one; large ones have buffers of their own.
#pragma once

#include <array>
#include <vector>

#include "engine/render/Colouring.h"
#include "engine/render/Mesh.h"
#include "engine/render/Programs.h"
#include "engine/render/Surface.h"

class Batches {
 public:
  // A mesh, or a part of one, with one surface.
  struct Thing {
    const Mesh* mesh;
    std::uint32_t from, to;  // in the mesh's triangles
    const Surface* surface;
    Matrix4 place;
    Colour colour;
    const std::vector<Vector4>* sides;  // planes that cut off what lies beyond them; or none
    bool takesShadow = true;
  };

  Batches();

  void Begin(const View& view, const ShadowMap& shadows);
  void Add(const Thing& thing);
  void Draw();

 private:
  struct Batch {
    const Thing* first;
    std::uint32_t from, to;  // in the triangles gathered here, or in its mesh's
    enum class Kind { Moved, Own, Cut } kind;
  };

  static bool Join(const Thing& a, const Thing& b);
  void Move(const Thing& thing, const Matrix4& place, Colour colour, const std::vector<Vector4>* sides);
  void AddCut(const std::array<std::uint32_t, 3>& corners, const std::vector<Vector4>& sides);
  static void SetState(const Surface& surface);
  void DrawBatch(const Batch& batch);
  void OpenHoles();

  Programs programs_;
  unsigned layout_ = 0, vertexBuffer_ = 0, triangleBuffer_ = 0;

  std::vector<Batch> batches_;
  std::vector<Mesh::Vertex> vertices_;
  std::vector<std::uint32_t> triangles_;
  Vector3 cameraRight_, cameraUp_;

  Colouring colouring_;
};
