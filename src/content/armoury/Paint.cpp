/*
 * Decides which of a weapon's surfaces wears its camouflage, and makes the materials that are
 * loaded from the guns' material paths. MaterialsOf goes through a model's finishes and swaps the
 * one that covers most of what can be seen for the material at the weapon's path. Loading such a
 * path comes back to the function set up in Register, which tries the fixed coats first and then a
 * copy of the painted finish. Both ways rely on LargestPainted, so the copy has the look of the
 * surface that it replaces.
 */
#include "content/armoury/Paint.h"

#include <algorithm>
#include <map>

#include "catalogue/CamouflageSetting.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponTables.h"
#include "content/weapons/Weapons.h"
#include "engine/math/Numbers.h"
#include "engine/render/Shader.h"
#include "engine/resources/Resources.h"

namespace {

constexpr const char* GunShader = "Custom/GunShader";

// How much of a surface can be seen: none of a barrel's inside.
float PartSeen(const Occlusion& around, Vector3 place) {
  const Vector3 cells(around.x, around.y, around.z);
  // Places outside of the grid are moved to its nearest cell, so the index below stays within it.
  const Vector3 cell = glm::clamp((place - around.from) / around.size * cells, Zero, cells - 1.0f);
  const int index = (Truncate(cell.z) * around.y + Truncate(cell.y)) * around.x + Truncate(cell.x);
  // 0 is in full view, 64 counts half, and from 128 on nothing is seen.
  return std::max(0.0f, 1 - static_cast<float>(around.filled[static_cast<size_t>(index)]) / 128);
}

// Adds up the visible area of each finish that takes paint and returns the largest. Without any
// such finish it is Phosphated.
Finish LargestPainted(const Model::Built& built) {
  constexpr float Outwards = 0.12f;
  std::map<Finish, float> areas;
  for (const Model::Built::Piece& piece : built.pieces) {
    const Mesh& mesh = *piece.mesh;
    for (size_t part = 0; part < piece.finishes.size(); ++part) {
      if (!Finishes::TakesPaint(piece.finishes[part])) continue;
      const size_t from = part == 0 ? 0 : mesh.furtherParts[part - 1];
      const size_t to = part < mesh.furtherParts.size() ? mesh.furtherParts[part] : mesh.triangles.size();
      for (size_t i = from; i < to; i += 3) {
        const auto at = [&](size_t corner) -> const Mesh::Vertex& {
          return mesh.vertices[mesh.triangles[i + corner]];
        };
        const Vector3 a = at(0).position, b = at(1).position, c = at(2).position;
        // Looked up a little outside of the surface, since at the triangle itself the weapon's own
        // material would count as hiding it.
        const float seen = PartSeen(*mesh.occlusion, (a + b + c) / 3.0f + at(0).normal * Outwards);
        // This is twice the triangle's area, which doesn't matter as the sums are just compared
        // with each other.
        areas[piece.finishes[part]] += seen * glm::length(glm::cross(b - a, c - a));
      }
    }
  }
  const auto largest = std::ranges::max_element(areas, {}, [](const auto& area) { return area.second; });
  return largest == areas.end() ? Finish::Phosphated : largest->first;
}

// The first setting with the weapon's short name, or null for a weapon that has none.
Row<CamouflageSetting> SettingOf(const Weapon& weapon) {
  const auto& all = CamouflageTables::CAMOUFLAGESETTINGS;
  const auto found = std::ranges::find_if(
      all, [&](const Row<CamouflageSetting>& each) { return each->camoGunName == weapon.shortNameOfItem; });
  return found == all.end() ? nullptr : *found;
}

// An empty path means that the weapon can't be painted; MaterialsOf relies on this to leave its
// finishes as they are.
std::string PathOf(const Weapon& weapon) {
  const auto setting = SettingOf(weapon);
  return setting ? weapon.MaterialPath(setting->camoMaterial) : "";
}

// Several weapons may wear the same material: it looks as on the first of them.
Shared<Material> Painted(const std::string& path) {
  for (int i = 0; i < WeaponTables::WEAPONS.Length(); ++i) {
    const Row<Weapon> weapon = WeaponTables::WEAPONS[i];
    // Alternates are passed over, so the look comes from a regular weapon. One that fits but has
    // no model is passed over too, and the search goes on.
    if (!weapon || weapon->isAlternate || PathOf(*weapon) != path) continue;
    if (const Model::Built* const built = Weapons::Find(weapon->shortNameOfItem)) {
      // A copy, because the finish's material is shared and other surfaces still need it
      // unpainted.
      const auto material = Shared<Material>::Make(*Finishes::Of(LargestPainted(*built)));
      material->name.clear();  // it is called after its path
      material->shader = GunShader;
      // There is a setting here: without one PathOf would have been empty, and the paths served
      // here are not. Its blend needs two entries, the strength and the pattern's scale, which is
      // used for both directions.
      const Array<float>& blend = SettingOf(*weapon)->camoBlend;  // for whoever only gives it a pattern
      material->Set("_Blend", blend[0]);
      material->SetTextureScale("_CamoTex", Vector2(blend[1]));
      return material;
    }
  }
  return nullptr;
}

struct Coat {
  std::string_view material;
  Colour colour, dark, mirrored;
  float roughness;
};

// Of the alternate finishes.
constexpr Coat Coats[] = {
    {"DesertEagle_Gold",
     {0.10f, 0.06f, 0.01f, 1},
     {0.06f, 0.035f, 0.006f, 1},
     {0.95f, 0.66f, 0.24f, 1},
     0.2f},
    {"DesertEagle_Plat",
     {0.06f, 0.06f, 0.065f, 1},
     {0.04f, 0.04f, 0.045f, 1},
     {0.82f, 0.83f, 0.86f, 1},
     0.16f},
    {"FNP90_Gold", {0.10f, 0.06f, 0.01f, 1}, {0.06f, 0.035f, 0.006f, 1}, {0.95f, 0.66f, 0.24f, 1}, 0.24f},
    {"FNP90_Plat", {0.06f, 0.06f, 0.065f, 1}, {0.04f, 0.04f, 0.045f, 1}, {0.82f, 0.83f, 0.86f, 1}, 0.2f},
    {"FNP90_Reap", {0.10f, 0.004f, 0.004f, 1}, {0.006f, 0.004f, 0.004f, 1}, {0.12f, 0.08f, 0.08f, 1}, 0.3f},
    {"MP5A3_Gold", {0.10f, 0.06f, 0.01f, 1}, {0.06f, 0.035f, 0.006f, 1}, {0.95f, 0.66f, 0.24f, 1}, 0.22f},
    {"MP5A3_Plat", {0.06f, 0.06f, 0.065f, 1}, {0.04f, 0.04f, 0.045f, 1}, {0.82f, 0.83f, 0.86f, 1}, 0.18f},
    {"AI_AWSM_Flame", {0.35f, 0.07f, 0.006f, 1}, {0.05f, 0.006f, 0.002f, 1}, {0.1f, 0.07f, 0.05f, 1}, 0.3f},
    {"M1911_SP", {0.03f, 0.03f, 0.05f, 1}, {0.012f, 0.012f, 0.022f, 1}, {0.5f, 0.46f, 0.36f, 1}, 0.2f},
};

// Null for a name that isn't in the table, upon which the caller takes the material for a
// camouflage. Otherwise a copy of stainless steel gets the coat's colours and roughness.
Shared<Material> Coated(std::string_view name) {
  const auto coat = std::ranges::find(Coats, name, &Coat::material);
  if (coat == std::end(Coats)) return nullptr;
  const auto material = Shared<Material>::Make(*Finishes::Of(Finish::Stainless));
  material->name.clear();
  material->shader = GunShader;
  material->colour = coat->colour;
  material->Set("_DarkColor", coat->dark);
  material->Set("_Mirrored", coat->mirrored);
  material->Set("_Roughness", coat->roughness);
  return material;
}

}  // namespace

std::vector<Shared<Material>> Paint::MaterialsOf(const Weapon& weapon, const Model::Built& built,
                                                 const std::vector<Finish>& finishes) {
  // Measuring goes through each triangle of the model, so the result is kept for as long as the
  // program runs. The first model seen under a short name decides for later calls with that name.
  static std::map<std::string, Finish> known;  // by weapon
  if (!known.contains(weapon.shortNameOfItem)) known[weapon.shortNameOfItem] = LargestPainted(built);
  const Finish painted = known[weapon.shortNameOfItem];
  const std::string path = PathOf(weapon);
  std::vector<Shared<Material>> materials;
  for (const Finish finish : finishes) {
    // If nothing can be loaded from the path, the surface keeps its plain finish, so the list has
    // one material per finish, in the same order.
    const auto own = finish == painted && !path.empty() ? Resources::Load<Material>(path) : nullptr;
    materials.push_back(own ? own : Finishes::Of(finish));
  }
  return materials;
}

void Paint::Register() {
  for (const char* name : {GunShader, "Custom/WeaponShader_Normal_IntSpec",
                           "Custom/WeaponShader_Normal_ExtSpec", "Custom/WeaponShader_Camo_ExtSpec"}) {
    Shader::Register(name, {.camouflaged = true, .modelled = true});
  }
  Resources::Register<Material>("Guns/*/Materials/*", [](const std::string& path) {
    // The last part of the path is the coat's name: Guns/MP5A3/Materials/MP5A3_Gold is looked up
    // as MP5A3_Gold.
    const auto coat = Coated(path.substr(path.rfind('/') + 1));
    return coat ? coat : Painted(path);
  });
}
