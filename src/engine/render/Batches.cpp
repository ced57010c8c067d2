/*
 * Turns things into draw calls, in the order in which they were added. Begin empties the lists for
 * a new view. Add makes a batch that draws from its mesh's own buffers, one that is cut in the
 * mesh's space, or one that is moved to its place and may grow by the things that follow. Draw
 * sends the gathered vertices and triangles once, then draws batch by batch and opens the holes at
 * the end. Batches keep pointers to the things, so these have to stay where they are until Draw is
 * done.
 */
#include "engine/render/Batches.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <glm/gtc/matrix_inverse.hpp>

#include "engine/render/MeshBuffers.h"

namespace {

constexpr size_t MostVerticesToMove = 600;

// How far a vertex lies within a plane.
float Within(const Vector4& side, const Mesh::Vertex& vertex) {
  // Zero on the plane and negative beyond it. The length of the plane's normal scales it, which
  // cancels out in the ratio that AddCut takes.
  return glm::dot(side, Vector4(vertex.position, 1));
}

Mesh::Vertex Between(const Mesh::Vertex& a, const Mesh::Vertex& b, float part) {
  return {Lerp(a.position, b.position, part), Lerp(a.normal, b.normal, part),
          Lerp(a.texture, b.texture, part), Lerp(a.colour, b.colour, part)};
}

// A negative determinant means that the place mirrors the mesh, which turns the winding of its
// triangles round.
bool IsMirrored(const Matrix4& place) { return glm::determinant(glm::mat3(place)) < 0; }

bool IsHole(const Batches::Thing& thing) { return thing.surface->shader->blend == Shader::Blend::Hole; }

template <typename T>
void Send(unsigned target, const std::vector<T>& data) {
  glBufferData(target, static_cast<GLsizeiptr>(data.size() * sizeof(T)), data.data(), GL_STREAM_DRAW);
}

}  // namespace

Batches::Batches() {
  glGenBuffers(1, &vertexBuffer_);
  glGenBuffers(1, &triangleBuffer_);
  glGenVertexArrays(1, &layout_);
  glBindVertexArray(layout_);
  glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer_);
  // This binding is stored in the bound vertex array, so the layout has to be bound before it.
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, triangleBuffer_);
  MeshBuffers::DescribeVertices();
}

void Batches::Begin(const View& view, const ShadowMap& shadows) {
  programs_.Begin(view, shadows);
  cameraRight_ = view.cameraRight;
  cameraUp_ = view.cameraUp;
  batches_.clear();
  vertices_.clear();
  triangles_.clear();
}

bool Batches::Join(const Thing& a, const Thing& b) {
  return a.takesShadow == b.takesShadow && a.surface->LooksLike(*b.surface);
}

void Batches::Add(const Thing& thing) {
  const bool isModelled = thing.surface->shader->modelled;  // its details lie in the mesh's own space
  const bool isLarge = thing.mesh->vertices.size() > MostVerticesToMove;
  const bool isSky = thing.surface->shader->isSky;  // the colour is for its clouds, too
  // Meshes that face the camera or are cut need their vertices reckoned here, however large they
  // are. Otherwise a plain mesh of 600 vertices is still moved, and one of 601 draws from its own
  // buffers.
  if ((isLarge || isModelled || isSky) && !thing.mesh->facesCamera && !thing.sides) {
    batches_.push_back({&thing, thing.from, thing.to, Batch::Kind::Own});
    return;
  }
  const auto from = static_cast<std::uint32_t>(triangles_.size());
  if (isModelled) {
    std::vector<Vector4> sides = thing.sides ? *thing.sides : std::vector<Vector4>();
    // Takes the plane into the mesh's space without an inverse: dot(side, place * v) is the same
    // as dot(side * place, v).
    for (Vector4& side : sides) side = side * thing.place;
    // Place and colour stay out of these vertices, since DrawBatch gives them to the program.
    Move(thing, Matrix4(1), Colour(), &sides);
    batches_.push_back({&thing, from, static_cast<std::uint32_t>(triangles_.size()), Batch::Kind::Cut});
    return;
  }
  // Only the last batch may grow: joining an earlier one would change the order of drawing, and
  // its triangles would no longer lie in one piece.
  const bool joins =
      !batches_.empty() && batches_.back().kind == Batch::Kind::Moved && Join(*batches_.back().first, thing);
  if (!joins) batches_.push_back({&thing, from, from, Batch::Kind::Moved});
  Move(thing, thing.place, thing.colour, thing.sides);
  batches_.back().to = static_cast<std::uint32_t>(triangles_.size());
}

void Batches::Move(const Thing& thing, const Matrix4& place, Colour colour,
                   const std::vector<Vector4>* sides) {
  const Mesh& mesh = *thing.mesh;
  const auto first = static_cast<std::uint32_t>(vertices_.size());
  // The inverse transpose keeps normals upright on their faces when the scale differs between
  // axes.
  const glm::mat3 axes(place), turn = glm::inverseTranspose(axes);
  const float width = glm::length(axes[0]), height = glm::length(axes[1]);
  // All vertices are copied, even for a part of the mesh, so that its indices only need first
  // added to them.
  for (const Mesh::Vertex& vertex : mesh.vertices) {
    Vector3 position = Vector3(place[3]) + axes * vertex.position;
    Vector3 normal = turn * vertex.normal;
    if (mesh.facesCamera) {
      // Here the normal holds a corner's offset to the right and upwards instead of a direction.
      // With a width of 2, a normal.x of 0.5 moves the corner by 1 to the right.
      position += cameraRight_ * (vertex.normal.x * width) + cameraUp_ * (vertex.normal.y * height);
      normal = glm::cross(cameraUp_, cameraRight_);
    }
    vertices_.push_back({position, normal, vertex.texture, vertex.colour * colour});
  }
  // Swapping two corners undoes the mirroring, so that one front face suits all that is joined.
  // Cut things come with a plain matrix and aren't swapped; for them DrawBatch changes the front
  // face.
  const bool turnsRound = !mesh.facesCamera && IsMirrored(place);
  const auto isWithin = [&](std::uint32_t corner) {
    return std::ranges::all_of(*sides,
                               [&](const Vector4& side) { return Within(side, vertices_[corner]) >= 0; });
  };
  for (std::uint32_t i = thing.from; i + 2 < thing.to; i += 3) {
    const std::uint32_t* corner = &mesh.triangles[i];
    const std::array corners{first + corner[0], first + corner[turnsRound ? 2 : 1],
                             first + corner[turnsRound ? 1 : 2]};
    if (sides && !std::ranges::all_of(corners, isWithin)) {
      AddCut(corners, *sides);
    } else {
      triangles_.insert(triangles_.end(), corners.begin(), corners.end());
    }
  }
}

// What is left of a triangle within all sides, cut by one after the other.
void Batches::AddCut(const std::array<std::uint32_t, 3>& corners, const std::vector<Vector4>& sides) {
  std::vector<Mesh::Vertex> left;
  for (const std::uint32_t corner : corners) left.push_back(vertices_[corner]);
  for (const Vector4& side : sides) {
    const std::vector<Mesh::Vertex> before = std::exchange(left, {});
    // Goes round the edges: a corner within the plane stays, and an edge that crosses the plane
    // adds a point there. A shape wholly beyond it ends up empty.
    for (size_t i = 0; i < before.size(); ++i) {
      const Mesh::Vertex &a = before[i], &b = before[(i + 1) % before.size()];
      const float aWithin = Within(side, a), bWithin = Within(side, b);
      if (aWithin >= 0) left.push_back(a);
      // With a at 3 and b at -1, the part is 3 / (3 + 1) = 0.75 of the way to b. The signs differ,
      // so the divisor is never zero.
      if ((aWithin >= 0) != (bWithin >= 0)) left.push_back(Between(a, b, aWithin / (aWithin - bWithin)));
    }
  }
  const auto first = static_cast<std::uint32_t>(vertices_.size());
  vertices_.insert(vertices_.end(), left.begin(), left.end());
  // The rest is convex, so a fan round its first corner fills it: four corners give 0 1 2 and 0 2
  // 3, fewer than three give nothing.
  for (std::uint32_t i = 2; i < left.size(); ++i) {
    triangles_.insert(triangles_.end(), {first, first + i - 1, first + i});
  }
}

void Batches::SetState(const Surface& surface) {
  (surface.IsBlended() ? glEnable : glDisable)(GL_BLEND);
  glDepthMask(!surface.IsBlended());
  const bool isHole = surface.shader->blend == Shader::Blend::Hole;
  glColorMask(!isHole, !isHole, !isHole, !isHole);
  // Of opaque things at one place the small ones, drawn first, stay in front: signs on a board.
  glDepthFunc(surface.IsBlended() ? GL_LEQUAL : GL_LESS);
  // What is see-through in the picture stays as opaque as what was there.
  const bool adds = surface.shader->blend == Shader::Blend::Additive;
  // For example, alpha 0.5 blended over 1 gives 0.5 + 1 * 0.5 = 1, while additive surfaces leave
  // the alpha alone.
  glBlendFuncSeparate(GL_SRC_ALPHA, adds ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA, adds ? GL_ZERO : GL_ONE,
                      adds ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA);
  (surface.shader->bothSides ? glDisable : glEnable)(GL_CULL_FACE);
}

void Batches::Draw() {
  if (batches_.empty()) return;
  // The triangle buffer comes with the layout, so another vertex array bound here would receive
  // the triangles in its own buffer.
  glBindVertexArray(layout_);
  glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer_);
  Send(GL_ARRAY_BUFFER, vertices_);
  Send(GL_ELEMENT_ARRAY_BUFFER, triangles_);
  for (const Batch& batch : batches_) {
    SetState(*batch.first->surface);
    DrawBatch(batch);
    colouring_.Sent(batch.to - batch.from);
  }
  // Only the first batch is asked, so holes have to be added before everything else.
  if (IsHole(*batches_.front().first)) OpenHoles();
  // The masks also hold for clearing, which would otherwise skip what the last surface switched
  // off.
  glDepthMask(GL_TRUE);
  glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
}

void Batches::DrawBatch(const Batch& batch) {
  const Thing& first = *batch.first;
  programs_.Use(*first.surface, first.takesShadow, first.mesh->occlusion.Get());
  const bool wasMoved = batch.kind == Batch::Kind::Moved;
  programs_.Place(wasMoved ? Matrix4(1) : first.place, wasMoved ? Colour() : first.colour);
  glFrontFace(!wasMoved && IsMirrored(first.place) ? GL_CCW : GL_CW);
  if (batch.kind == Batch::Kind::Own) {
    MeshBuffers::Of(*first.mesh).Bind(*first.mesh);
  } else {
    glBindVertexArray(layout_);
  }
  // The offset is in bytes: a batch from index 6 starts at byte 24.
  glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(batch.to - batch.from), GL_UNSIGNED_INT,
                 reinterpret_cast<const void*>(batch.from * sizeof(std::uint32_t)));
}

// Where a hole is what is nearest, whatever another camera sees farther away may be drawn. Only holes touch
// the stencil: with it, the driver would make another program for everything that is seen besides them.
void Batches::OpenHoles() {
  const auto drawAll = [&] {
    for (const Batch& batch : batches_) {
      if (IsHole(*batch.first)) DrawBatch(batch);
    }
  };
  SetState(*batches_.front().first->surface);
  glEnable(GL_STENCIL_TEST);
  glStencilFunc(GL_ALWAYS, 1, 1);
  glStencilOp(GL_KEEP, GL_KEEP, GL_REPLACE);
  // Marks the pixels where a hole is still the nearest. This needs the very same depth as in the
  // first pass, hence the same DrawBatch.
  glDepthFunc(GL_EQUAL);
  drawAll();

  float range[2];
  glGetFloatv(GL_DEPTH_RANGE, range);
  // With both ends of the range at 1, whatever is drawn lands at the farthest depth. Only marked
  // pixels are touched, and each loses its mark on the way.
  glDepthRangef(1, 1);
  glStencilFunc(GL_EQUAL, 1, 1);
  glStencilOp(GL_KEEP, GL_KEEP, GL_ZERO);
  glDepthFunc(GL_ALWAYS);
  drawAll();
  glDisable(GL_STENCIL_TEST);
  glDepthRangef(range[0], range[1]);
}
