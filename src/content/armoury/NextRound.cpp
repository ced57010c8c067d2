/*
 * Finds the cartridge in a magazine by its finishes, as the mesh keeps the triangles of each
 * finish in one run. PlaceIn measures the brass, and TakenFrom copies the mesh without brass and
 * copper.
 */
#include "content/armoury/NextRound.h"

#include <algorithm>
#include <span>

#include "content/armoury/Measures.h"

namespace {

// The triangles of one finish.
struct Range {
  std::ptrdiff_t from, to;
};

// furtherParts holds where each run after the first begins: with {30, 90} and 120 corners the runs
// are 0 to 30, 30 to 90 and 90 to 120.
Range RangeOf(const Mesh& mesh, size_t part) {
  return {part == 0 ? 0 : static_cast<std::ptrdiff_t>(mesh.furtherParts[part - 1]),
          part < mesh.furtherParts.size() ? static_cast<std::ptrdiff_t>(mesh.furtherParts[part])
                                          : std::ssize(mesh.triangles)};
}

}  // namespace

std::optional<Vector3> NextRound::PlaceIn(const Model::Built::Piece& magazine) {
  constexpr float Longest = 1;  // more are seen through the magazine's walls
  constexpr float Base = 0.01f;
  const Mesh& mesh = *magazine.mesh;
  const auto found = std::ranges::find(magazine.finishes, Finish::Brass);
  if (found == magazine.finishes.end()) return std::nullopt;
  const auto [from, to] = RangeOf(mesh, static_cast<size_t>(found - magazine.finishes.begin()));
  const std::span corners(mesh.triangles.begin() + from, mesh.triangles.begin() + to);
  Bounds whole, base;
  for (const auto corner : corners) whole.Take(mesh.vertices[corner].position);
  if (whole.Size().z > Longest) return std::nullopt;
  for (const auto corner : corners) {
    const Vector3 place = mesh.vertices[corner].position;
    // Just the brass within 0.01 of the rear end counts, so the rest of the case can't shift the
    // middle.
    if (place.z > whole.high.z - Base) base.Take(place);
  }
  return WithZ(base.Middle(), whole.high.z);
}

Shared<Mesh> NextRound::TakenFrom(const Model::Built::Piece& magazine) {
  const auto rest = Shared<Mesh>::Make(*magazine.mesh);
  for (size_t part = 0; part < magazine.finishes.size(); ++part) {
    const Finish finish = magazine.finishes[part];
    if (finish != Finish::Brass && finish != Finish::Copper) continue;
    const auto [from, to] = RangeOf(*rest, part);
    rest->triangles.erase(rest->triangles.begin() + from, rest->triangles.begin() + to);
    // The emptied run stays, so that runs still match the finishes: without 30 to 90, {30, 90}
    // becomes {30, 30}.
    for (size_t later = part; later < rest->furtherParts.size(); ++later)
      rest->furtherParts[later] -= static_cast<std::uint32_t>(to - from);
  }
  return rest;
}
