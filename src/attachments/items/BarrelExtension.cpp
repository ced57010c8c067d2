/*
 * Finds a barrel's end marker and mesh by deriving their names from the root's own.
 */
#include "attachments/items/BarrelExtension.h"

namespace {

std::string Renamed(std::string name, std::string_view part, std::string_view by) {
  const size_t at = name.find(part);
  return at == name.npos ? name : name.replace(at, part.size(), by);
}

}  // namespace

BarrelExtension::BarrelExtension(Ref<SceneObject> rootNode, float suppressorOffset) : root(rootNode) {
  // A root called A_Barrel2 has Z_BarrelEnd2 and M_Barrel2. Without a marker, barrelOffset stays
  // zero.
  endMarker = root->Find(Renamed(root->Name(), "A_Barrel", "Z_BarrelEnd"));
  mesh = root->Find(Renamed(root->Name(), "A_", "M_"));
  if (endMarker) barrelOffset = endMarker->Position() - Vector3(0, 0, suppressorOffset);
}
