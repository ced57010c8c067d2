// Triangles to draw and to hit.
#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "engine/math/Math.h"
#include "engine/object/Shared.h"
#include "engine/render/Occlusion.h"

class MeshBuffers;

class Mesh {
 public:
  struct Vertex {
    Vector3 position;
    Vector3 normal{0, 0, -1};
    Vector2 texture;  // for the shader "Modelled", x is how worn an edge is: 0 to 1
    Colour colour{1, 1, 1, 1};
  };

  std::vector<Vertex> vertices;
  std::vector<std::uint32_t> triangles;  // three vertices each, clockwise seen from the front

  // Where in the list of triangles a new part begins that has the renderer's next material.
  std::vector<std::uint32_t> furtherParts;

  // For particles and glows: a vertex's normal is its way from its position along the camera's right and up.
  bool facesCamera = false;

  // Of the model that it belongs to, if any; for the shader "Modelled".
  Shared<Occlusion> occlusion;

  // Tells the renderer that the vertices were changed after they were drawn.
  void Changed() { ++version; }
  std::uint32_t version = 0;

  // All shapes fit into a cube of size 1 around the origin. They are shared: copy one before changing it.
  static Shared<Mesh> Box();
  static Shared<Mesh> Sphere();
  static Shared<Mesh> Cylinder();  // along y
  static Shared<Mesh> Quad();      // in the x-y plane, seen from -z

  // A rectangle in the x-y plane, seen from -z, with a part of the texture on it: a sprite, a letter.
  void AddQuad(Vector2 bottomLeft, Vector2 topRight, Colour colour = {}, Vector2 textureBottomLeft = {0, 0},
               Vector2 textureTopRight = {1, 1});
  // One that always faces the camera.
  void AddBillboard(Vector3 centre, float size, Colour colour);
  void ComputeNormals();

 private:
  friend class MeshBuffers;
  mutable std::shared_ptr<MeshBuffers> buffers_;  // the renderer's
};
