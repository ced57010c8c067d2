/*
 * Builds cartridges, belt rounds, a shotgun shell, muzzle flashes and an explosion in code, and
 * registers each builder as a template under a path. The solid things are profiles turned about an
 * axis, with the base at 0 and the front at larger numbers; the effects are layers of particles on
 * one object and its children. One table of names serves both the lookup and the registration.
 * Register has to run before ShowOneOf loads a round from these templates.
 */
#include "content/armoury/Rounds.h"

#include <algorithm>
#include <cmath>

#include "catalogue/CatalogueLookups.h"
#include "catalogue/EjectionProperty.h"
#include "catalogue/Weapon.h"
#include "content/Particles.h"
#include "content/pictures/Pictures.h"
#include "content/weapons/Cartridge.h"
#include "content/weapons/Weapons.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"

namespace {

// Each row yields a loose round and a belt round. Two names may share one cartridge, as the two of
// Auto45 do. The rows hold pointers because Build tells the rimfire round by its address.
constexpr std::pair<std::string_view, const Cartridge*> Names[] = {
    {"Ammo_9x19", &Cartridges::Pistol9x19},         {"Ammo_22LR", &Cartridges::Rimfire22},
    {"Ammo_30-06", &Cartridges::Rifle30_06},        {"Ammo_38SW", &Cartridges::Revolver38},
    {"Ammo_38SW_Magnum", &Cartridges::Revolver460}, {"Ammo_45ACP", &Cartridges::Auto45},
    {"Ammo_45ACP_Super", &Cartridges::Auto45},      {"Ammo_50Cal", &Cartridges::Calibre50},
    {"Ammo_57x28", &Cartridges::Personal57x28},     {"Ammo_556x45", &Cartridges::Rifle556x45},
    {"Ammo_762x25", &Cartridges::Pistol762x25},     {"Ammo_762x33", &Cartridges::Rifle762x33},
    {"Ammo_762x51", &Cartridges::Rifle762x51},      {"Ammo_765x17", &Cartridges::Pistol765x17},
};

// In the middle of a base, with the firing pin's dent: spent cases fly past the eye.
void AddPrimer(Part& part, float radius) {
  constexpr float Gap = 0.25f, Dent = 0.4f;
  // A disc starts 0.5 inside the case and ends a little behind its base, so no gap shows between
  // them.
  const auto disc = [&part](Finish finish, float behind, float wide) {
    part[finish].Turned({{0.5f, 0}, {-behind, 0}, {-behind, wide, 0.15f}, {0.5f, wide}}, 0, 0, 14);
  };
  // Each disc reaches farther back than the one before, 0.1, 0.25 and 0.3, so the smaller ones
  // stay visible on the larger. For the shell's radius of 3.1 this gives a dark ring out to 3.35,
  // the primer within it and a dent of 1.24.
  disc(Finish::Bore, 0.1f, radius + Gap);
  disc(Finish::Stainless, 0.25f, radius);
  disc(Finish::Bore, 0.3f, radius * Dent);
}

// The bullet is a child, which a spent case lacks.
Ref<SceneObject> Build(const Cartridge& cartridge) {
  // Case and bullet are two models, so that each gets an object of its own and the bullet can be
  // hidden or left out. Each model has a single part, which is why the front piece is the whole of
  // it.
  const auto round = NewObject();
  Model brass, bullet;
  Part& spent = brass.Add("Case");
  spent[Finish::Brass].Turned(cartridge.Case(), 0, 0, 14);
  // Rimfire rounds have no primer in the middle. The comparison is by address, so a copy of that
  // cartridge would get one.
  if (&cartridge != &Cartridges::Rimfire22) AddPrimer(spent, cartridge.base * 0.45f);
  bullet.Add("Bullet")[Finish::Copper].Turned(cartridge.Bullet(), 0, 0, 14);
  brass.BuildMeshes().pieces.front().ShowOn(*round);
  bullet.BuildMeshes().pieces.front().ShowOn(*NewObject("Bullet", round));
  return round;
}

// Held by a link.
Ref<SceneObject> BuildBeltRound(const Cartridge& cartridge) {
  const auto round = Build(cartridge);
  Model link;
  // The link stands 0.9 clear of the case at its base and spans 10 to 28 along it.
  const float radius = cartridge.base + 0.9f;
  link.Add("Link")[Finish::Blued].Turned({{10, 0}, {10, radius, 0}, {28, radius, 0}, {28, 0}}, 0, 0, 8);
  link.BuildMeshes().pieces.front().ShowOn(*NewObject("Link", round));
  return round;
}

// Its child is the mouth that the shot opened.
Ref<SceneObject> BuildShell() {
  // The hull is closed at the front and complete without its child. The mouth is a separate
  // object, so that it can be shown for fired shells alone.
  const auto shell = NewObject();
  Model closed, mouth;
  Part& hull = closed.Add("Hull");
  hull[Finish::Brass].Turned(
      {{0, 0}, {0, 11.2f, 0.5f}, {1.6f, 11.2f, 0.5f}, {2, 10.3f, 0.3f}, {16, 10.3f, 0.4f}, {16, 0}}, 0, 0,
      18);
  AddPrimer(hull, 3.1f);
  // Starts at 15, inside the brass that ends at 16, so that the two overlap without a gap. The rim
  // at 58 stands 1 above the middle of the closed end.
  hull[Finish::RedPlastic].Turned({{15, 0}, {15, 10.1f}, {57, 10.1f, 2}, {58, 8.6f, 0.6f}, {57, 0}}, 0, 0,
                                  18);
  // This profile never reaches the axis, which leaves an open tube. It starts at 55, within the
  // hull, and widens from 10.1 to 10.5 at its end.
  mouth.Add("Mouth")[Finish::RedPlastic].Turned(
      {{55, 9.2f}, {55, 10.1f}, {68, 10.5f, 0.2f}, {68, 9.8f, 0.2f}}, 0, 0, 18);
  closed.BuildMeshes().pieces.front().ShowOn(*shell);
  mouth.BuildMeshes().pieces.front().ShowOn(*NewObject("Mouth", shell));
  return shell;
}

struct Flash {
  const char* path;
  float size;  // decimetres
  // Zero means no star. The large range flash gets one of 1.5 * 2.6 = 3.9 decimetres, the plain
  // large one 1.56.
  float star;  // across, in that size: whoever holds the weapon sees its flash from behind
};

constexpr Flash Flashes[] = {
    {"Particles/PS_Muzzle_Large", 2.6f, 0.6f},
    {"Particles/PS_Muzzle_Small", 1.5f, 0.6f},
    {"Particles/RangeMuzzles/PS_Muzzle_Range_Small", 1.3f, 1.5f},
    {"Particles/RangeMuzzles/PS_Muzzle_Range_Medium", 1.9f, 1.5f},
    {"Particles/RangeMuzzles/PS_Muzzle_Range_Large", 2.6f, 1.5f},
    {"Particles/PS_Muzzle_Suppressed", 0.4f, 0},
};

// Gas that burns in rays of uneven length: white in the middle, red at the tips.
Shared<Texture> PaintStar() {
  constexpr int Side = 128;
  constexpr struct {
    float degrees, length, width;
  } Rays[] = {{8, 0.95f, 9}, {52, 0.6f, 12},  {97, 0.8f, 10},   {141, 0.62f, 11},
              {186, 1, 8},   {229, 0.7f, 12}, {274, 0.75f, 10}, {318, 0.66f, 13}};
  return Pictures::Of(Side, Side, [=](int x, int y) {
    // Pixels 0 to 127 become -1 to 1, so the distance is 1 at the middle of each edge.
    const Vector2 way = Vector2(x, y) / ((Side - 1) / 2.0f) - 1.0f;
    const float distance = glm::length(way), angle = glm::degrees(std::atan2(way.y, way.x));
    // A round core that fades fast: half way out only about 0.03 of it is left.
    float heat = std::exp(-distance * distance * 14);
    for (const auto& [degrees, length, width] : Rays) {
      // The angle runs from -180 to 180 but the rays up to 318, so the difference has to be
      // wrapped: at -42 degrees the ray at 318 is 0 away, not 360.
      const float aside = std::remainder(angle - degrees, 360.0f) / width;
      const float along = std::max(1 - distance / length, 0.0f);
      // A ray fades evenly to nothing at its own length and softly to both sides. Overlapping rays
      // and the core add up, hence the limit of 1 below.
      heat += 0.9f * along * std::exp(-aside * aside);
    }
    heat = std::min(heat, 1.0f);
    // Green and blue fall off faster than red as the heat drops. At a heat of 0.25 green is about
    // 0.26 and blue 0.06; below 0.0625 there is no green left.
    return Colour{1, SmoothStep(0.25f, 1, std::sqrt(heat)), heat * heat, heat};
  });
}

// Fire for a few frames, sparks, and smoke that hangs on. The weapon kicks back meanwhile, and takes the fire
// along.
Ref<SceneObject> BuildFlash(const Flash& row) {
  const float size = row.size;
  const auto flash = NewObject();
  const auto add = [&](const char* name, const ParticleSettings& settings) {
    return Particles::Add(NewObject(name, flash), settings);
  };
  // A part of the tongue of fire: the farther out, the thinner and redder.
  const auto fire = [size](float speed, float slowest, float width, Colour colour) {
    // Speed and width grow with the size of the flash while the lifetime stays the same, so a
    // larger flash reaches farther in the same time.
    return ParticleSettings{.playsByItself = false,
                            .duration = 0.05f,
                            .burst = 9,
                            .lifetime = 0.08f,
                            .speed = speed * size,
                            .slowest = slowest,
                            .spread = 6,
                            .follows = true,
                            .size = width * size,
                            .sizeAtEnd = 0.6f * width * size,
                            .colour = colour,
                            .colourAtEnd = {1, 0.3f, 0.05f, 0}};
  };
  // The first layer sits on the root and the others on children. Speeds of 8, 15 and 22 times the
  // size spread the three along the barrel's line, each narrower and redder than the last.
  Particles::Add(flash, fire(8, 0, 0.24f, {1, 0.95f, 0.75f, 0.6f}));
  add("Tongue", fire(15, 0.4f, 0.17f, {1, 0.78f, 0.4f, 0.5f}));
  add("Tip", fire(22, 0.6f, 0.1f, {1, 0.55f, 0.2f, 0.45f}));
  if (row.star > 0) {
    // Painted once, for the first flash that has a star, and shared by all later ones.
    static const auto burning = Shared<Material>::Make("Additive", PaintStar());
    // A single particle that stands still, so the picture is seen whole. It follows the weapon as
    // the fire does.
    add("Star", {.playsByItself = false,
                 .duration = 0.05f,
                 .burst = 1,
                 .lifetime = 0.09f,
                 .speed = 0,
                 .follows = true,
                 .size = row.star * size,
                 .sizeAtEnd = 0.7f * row.star * size,
                 .colourAtEnd = {1, 0.6f, 0.3f, 0}})
        ->object->Add<MeshRenderer>()
        ->SetSharedMaterial(burning);
  }
  // The speed grows with the flash, but the sparks themselves are equally small in all of them.
  add("Sparks", {.playsByItself = false,
                 .duration = 0.05f,
                 .burst = 9,
                 .lifetime = 0.14f,
                 .speed = 30 * size,
                 .slowest = 0.3f,
                 .spread = 16,
                 .size = 0.05f,
                 .sizeAtEnd = 0.02f,
                 .colour = {1, 0.8f, 0.4f, 1},
                 .colourAtEnd = {1, 0.3f, 0.05f, 0}});
  // Lives ten times as long as the fire. The negative gravity makes it rise, and it is the one
  // layer here that turns shines off.
  add("Smoke", {.playsByItself = false,
                .duration = 0.1f,
                .burst = 6,
                .lifetime = 0.8f,
                .speed = 2.2f * size,
                .spread = 14,
                .gravity = -0.7f,
                .size = 0.2f * size,
                .sizeAtEnd = 0.9f * size,
                .colour = {0.5f, 0.5f, 0.5f, 0.16f},
                .colourAtEnd = {0.5f, 0.5f, 0.5f, 0},
                .shines = false});
  return flash;
}

// Smoke that rises, fire before it, and splinters.
Ref<SceneObject> BuildExplosion() {
  // The smoke is on the root, fire and splinters on its children. All three fly in every
  // direction, but the negative gravity lifts smoke and fire while the splinters fall.
  const auto explosion = NewObject();
  using Particles::Add;
  Add(explosion, {.playsByItself = false,
                  .duration = 0.5f,
                  .burst = 30,
                  .rate = 80,
                  .lifetime = 2.2f,
                  .speed = 3.5f,
                  .spread = 180,
                  .gravity = -1.5f,
                  .size = 1.5f,
                  .sizeAtEnd = 5,
                  .colour = {0.3f, 0.28f, 0.26f, 0.5f},
                  .colourAtEnd = {0.55f, 0.53f, 0.5f, 0}});
  Add(NewObject("Fire", explosion), {.playsByItself = false,
                                     .duration = 0.12f,
                                     .burst = 70,
                                     .rate = 250,
                                     .lifetime = 0.45f,
                                     .speed = 8,
                                     .spread = 180,
                                     .gravity = -4,
                                     .size = 1.1f,
                                     .sizeAtEnd = 2.2f,
                                     .colour = {1, 0.85f, 0.45f, 0.9f},
                                     .colourAtEnd = {0.85f, 0.2f, 0.03f, 0}});
  // A burst alone, with no rate to feed it: the splinters leave together.
  Add(NewObject("Splinters", explosion), {.playsByItself = false,
                                          .duration = 0.1f,
                                          .burst = 70,
                                          .lifetime = 0.8f,
                                          .speed = 20,
                                          .spread = 180,
                                          .gravity = 20,
                                          .size = 0.25f,
                                          .sizeAtEnd = 0.1f,
                                          .colour = {1, 0.8f, 0.4f, 1},
                                          .colourAtEnd = {0.6f, 0.2f, 0.1f, 0}});
  return explosion;
}

}  // namespace

const Cartridge* Rounds::Find(std::string_view model) {
  // Compares whole names. Anything that is not in the table gives null, an empty name and the
  // shotgun shell among them, so callers have to check.
  const auto* const found = std::ranges::find(Names, model, [](const auto& row) { return row.first; });
  return found == std::end(Names) ? nullptr : found->second;
}

bool Rounds::AreBorrowed(const Weapon& weapon) {
  constexpr float Shortest = 30;  // millimetres, of a rifle's case
  const Cartridge* const thrown = Find(CatalogueLookups::GetShellToUse(weapon.ejectionProperty).value_or(""));
  // The cartridge is tested for null before its length is read, since a weapon may name no shell
  // or one outside the table. A case of exactly 30 does not count as borrowed.
  return weapon.weaponType == WeaponType::Assault && thrown && thrown->length < Shortest;
}

Ref<SceneObject> Rounds::ShowOneOf(const Weapon& weapon, const Ref<SceneObject>& parent) {
  // The order matters: shotguns go first, and a rifle with borrowed cases is caught before the
  // lookup below would show it with the pistol round it throws.
  if (weapon.weaponType == WeaponType::Shotgun) return Weapons::Show("12Gauge", parent);
  if (AreBorrowed(weapon)) return Weapons::Show("7.62x39", parent);
  const auto round = CatalogueLookups::GetShellToUse(weapon.ejectionProperty);
  // A weapon without a shell of its own falls back to Ammo_9x19. The prefix has to match the one
  // used in Register.
  return Instantiate(Resources::LoadTemplate("Ammunition/" + round.value_or("Ammo_9x19")), parent);
}

void Rounds::Register() {
  for (const auto& [name, cartridge] : Names) {
    // The builder keeps a copy of the pointer, not the loop's variable, which is gone by the time
    // a template is asked for.
    Resources::RegisterTemplate("Ammunition/" + std::string(name),
                                [cartridge](const std::string&) { return Build(*cartridge); });
    Resources::RegisterTemplate("Ammunition/" + std::string(name) + "_Belt",
                                [cartridge](const std::string&) { return BuildBeltRound(*cartridge); });
  }
  // Registered apart from the table, so the shell has no belt version and Find does not know it.
  Resources::RegisterTemplate("Ammunition/Ammo_12G_RED", [](const std::string&) { return BuildShell(); });
  Resources::RegisterTemplate("Particles/PS_Grenade_Large2",
                              [](const std::string&) { return BuildExplosion(); });
  for (const Flash& row : Flashes) {
    // Holding the row by reference is sound because Flashes lasts as long as the program; a table
    // local to this function would not do.
    Resources::RegisterTemplate(row.path, [&row](const std::string&) { return BuildFlash(row); });
  }
}
