#include "content/items/Grenade.h"

#include "content/modelling/Model.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"

using enum Finish;

namespace {

// Its tip points forward, so it stands the other way round than what is modelled along a weapon. The
// projectile is a child, which a spent case lacks.
Ref<SceneObject> Build(const std::string&) {
  const auto grenade = NewObject();
  Model lower, upper;
  Part &shell = lower.Add("Case"), &projectile = upper.Add("Projectile");
  shell[Anodised].Turned({{0, 0},
                          {0, 21.4f, 0.6f},
                          {3, 21.4f, 0.6f},
                          {3.4f, 20, 0.4f},
                          {44, 20, 0.6f},
                          {44, 18},
                          {10, 18},
                          {10, 0}},
                         0, 0, 32);
  projectile[Brass].Turned({{40, 0}, {40, 17.8f, 1}, {44, 18.6f}, {62, 19.4f, 1}, {66, 19, 2}, {66, 0}}, 0, 0,
                           32);
  projectile[YellowPaint].Turned({{65, 0}, {65, 18.4f, 2}, {80, 15, 24}, {92, 8, 12}, {95, 0}}, 0, 0, 32);
  for (Part* const part : {&shell, &projectile}) {
    part->Bend(0, [](Vector3 at) { return Vector3(-at.x, at.y, -at.z); });
  }
  lower.BuildMeshes().pieces.front().ShowOn(*grenade);
  upper.BuildMeshes().pieces.front().ShowOn(*NewObject("Projectile", grenade));
  return grenade;
}

}  // namespace

void Grenade::Register() { Resources::RegisterTemplate("Ammunition/Ammo_40MMGrenade", Build); }
