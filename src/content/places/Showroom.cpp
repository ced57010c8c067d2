/*
 * Builds the rooms in which weapons are shown: a gunsmith's shop, a plain studio and a shooting
 * range. Shop and range are laid out in metres, gathered in a Joinery and lit when that is shown;
 * Enlarge then turns their metres into decimetres, in which weapons are measured. Only afterwards
 * come the steps that count in decimetres already, such as the walls for the camera, so the order
 * matters. Each builder returns a root with the weapon's place at its origin.
 */
#include "content/places/Showroom.h"

#include <map>

#include "content/places/Alley.h"
#include "content/places/Bulb.h"
#include "content/places/Fans.h"
#include "content/places/Joinery.h"
#include "content/places/Workbench.h"
#include "content/weapons/Weapons.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Sky.h"
#include "engine/resources/Resources.h"

using enum Finish;

namespace {

constexpr float Decimetres = 10;  // in a metre, in which places are furnished
constexpr float MetresPerUnit = 1 / Decimetres;
// So steeply that a weapon's side stays dark and its edges shine.
constexpr Vector3 FromAbove{0.40f, -0.86f, -0.30f};
constexpr int BlocksCamera = 14;

// The same surface where one unit is a decimetre.
Shared<Material> Enlarged(const Shared<Material>& material) {
  // Kept for good, so that things of one material go on sharing one, also when a room is built
  // again. Later changes to the original don't reach a copy that has been made.
  static std::map<const Material*, Shared<Material>> kept;
  Shared<Material>& enlarged = kept[material.Get()];
  if (!enlarged) {
    enlarged = Shared<Material>::Make(*material);
    // The pattern grows with the surface and so looks the same on it: 0.5 becomes 5.
    enlarged->Set("_DetailSize", material->Float("_DetailSize") * Decimetres);
  }
  return enlarged;
}

// Turns the metres of a place into decimetres. Cartridges had been made smaller for it.
void Enlarge(const Ref<SceneObject>& place) {
  // Call it once for a place, since a second time would enlarge everything again. Only direct
  // children are moved; what lies deeper follows the scale of its parent.
  for (const Ref<SceneObject>& thing : place->Children()) {
    thing->SetLocalPosition(thing->LocalPosition() * Decimetres);
    if (thing->ChildCount() > 0) thing->SetLocalScale(thing->LocalScale() * Decimetres);
    const auto renderer = thing->Get<MeshRenderer>();
    if (!renderer) continue;
    // Changes the mesh itself, so no two things in a place may share one: it would grow twice.
    for (Mesh::Vertex& vertex : renderer->mesh->vertices) vertex.position *= Decimetres;
    renderer->SetSharedMaterial(Enlarged(renderer->SharedMaterial()));
  }
}

// Walls around a space that the camera can't leave, and at which grenades explode.
void Enclose(const Ref<SceneObject>& place, Vector3 low, Vector3 high) {
  constexpr float Thick = 10;
  for (int axis = 0; axis < 3; ++axis) {
    for (const bool isHigh : {false, true}) {
      const auto wall = NewObject("SimWall", place);
      wall->layer = BlocksCamera;
      // Larger by one thickness on each side, so that the walls overlap at the corners and leave
      // no gap.
      Vector3 middle = (low + high) / 2.0f, size = high - low + 2 * Thick;
      // The inner face lies exactly on the bound: with high.x at 31, the middle is at 36 and the
      // wall starts at 31.
      middle[axis] = isHigh ? high[axis] + Thick / 2 : low[axis] - Thick / 2;
      size[axis] = Thick;
      wall->SetLocalPosition(middle);
      wall->Add<BoxCollider>()->SetSize(size);
    }
  }
}

// ---- The gunsmith's shop, in metres around the weapon. The player looks along z at first, to the counter.

constexpr Vector3 Half{3.2f, 1.45f, 2.7f};
// The weapon isn't halfway up: the floor is at -1.15 and the ceiling at 1.75. Heights therefore
// have to be measured from these, while x and z can use Half on both sides.
constexpr float FloorAt = -1.15f, CeilingAt = FloorAt + 2 * Half.y, CounterAt = -0.42f;

// Made once, since LightInShop goes through them for each point it is asked about.
const std::vector<Bulb>& Bulbs() {
  static const std::vector<Bulb> bulbs = [] {
    std::vector<Bulb> all;
    // Thirteen in a row, from -2.4 to 2.4. The limit lies between two steps, so that rounding
    // errors in x can't add or lose one.
    for (float x = -2.4f; x < 2.5f; x += 0.4f) all.push_back({{x, 1.38f, 2.30f}, {0.30f, 0.215f, 0.125f}});
    for (const float x : {-1.6f, 0.0f, 1.6f}) {
      for (const float z : {-1.4f, 0.2f}) all.push_back({{x, CeilingAt - 0.12f, z}, {0.52f, 0.49f, 0.44f}});
    }
    return all;
  }();
  return bulbs;
}

Vector3 LightInShop(Vector3 point, Vector3 normal) {
  Vector3 light(0.020f, 0.023f, 0.030f);
  for (const Bulb& bulb : Bulbs()) light += bulb.On(point, normal, 0.03f, 0.02f);
  // Corners of the room are darker. At 0.25 m from a surface the light falls to 1 - 0.35 / e =
  // 0.87 of itself, and several surfaces multiply.
  const float gaps[] = {Half.x - std::abs(point.x), Half.z - std::abs(point.z), point.y - FloorAt,
                        CeilingAt - point.y};
  for (const float gap : gaps) {
    // A point on a surface isn't darkened by that surface, only by the others near it.
    if (gap > 0.02f) light *= 1 - 0.35f * std::exp(-gap / 0.25f);
  }
  return light;
}

void AddShell(Joinery& shop) {
  constexpr float Panel = 0.95f, High = CeilingAt - FloorAt;
  const Vector3 across{2 * Half.x, 0, 0}, along{0, 0, 2 * Half.z}, panel{0, Panel, 0},
      rest{0, High - Panel, 0};
  shop.Wall(Floor, {-Half.x, FloorAt, -Half.z}, across, along, Up, 0.3f);
  shop.Wall(Plaster, {-Half.x, CeilingAt, -Half.z}, across, along, -Up, 0.4f);
  for (const float side : {-1.0f, 1.0f}) {
    const Vector3 aside{side * Half.x, FloorAt, -Half.z}, end{-Half.x, FloorAt, side * Half.z};
    shop.Wall(Timber, aside, along, panel, {-side, 0, 0}, 0.25f);
    shop.Wall(GreenPaint, aside + panel, along, rest, {-side, 0, 0}, 0.25f);
    shop.Wall(Timber, end, across, panel, {0, 0, -side}, 0.25f);
    // Smaller squares than elsewhere, because light is held at their corners only and changes
    // quickly here: the row of bulbs is 0.4 m from the wall behind the counter.
    shop.Wall(GreenPaint, end + panel, across, rest, {0, 0, -side}, 0.12f);
    shop.Box(Iron, {side * (Half.x - 0.015f), FloorAt + Panel, 0}, {0.03f, 0.05f, 2 * Half.z});
    shop.Box(Iron, {0, FloorAt + Panel, side * (Half.z - 0.015f)}, {2 * Half.x, 0.05f, 0.03f});
  }
}

void AddCounter(Joinery& shop) {
  constexpr float Deep = 0.6f, Middle = Half.z - Deep / 2, High = CounterAt - FloorAt;
  for (int i = -3; i <= 3; ++i) {
    const float x = 0.8f * static_cast<float>(i);
    // Half the thickness below CounterAt, so that the upper side is exactly where things are put
    // down.
    shop.Box(Timber, {x, CounterAt - 0.025f, Middle}, {0.8f, 0.05f, Deep + 0.06f}, 0, 0.002f);
    for (const float part : {0.22f, 0.66f}) {  // drawers
      const float y = FloorAt + part * High + 0.03f;
      // Two rows, each 0.315 high and 0.321 apart, which leaves a narrow gap. The upper one ends
      // at -0.48, just below the board at -0.47.
      shop.Box(Olive, {x, y, Middle}, {0.786f, 0.432f * High, Deep}, 0, 0.008f);
      shop.Box(Iron, {x, y + 0.08f, Half.z - Deep - 0.012f}, {0.16f, 0.018f, 0.02f}, 0, 0.004f);
    }
  }
}

void AddWallLamp(Joinery& shop) {
  shop.Box(Iron, {0, 1.44f, 2.32f}, {5.1f, 0.05f, 0.14f}, 0, 0.006f);
  // This is only what one sees of the lamp. The light on the walls comes from the row in Bulbs, 3
  // cm below, so move both together.
  shop.Box(Lamp, {0, 1.41f, 2.32f}, {5.0f, 0.015f, 0.08f});
  for (const float x : {-2.0f, 0.0f, 2.0f}) shop.Box(Iron, {x, 1.46f, 2.5f}, {0.03f, 0.03f, 0.4f}, 0, 0.004f);
}

void AddRacks(Joinery& shop) {
  for (const float side : {-1.0f, 1.0f}) {
    const float x = side * 1.95f;
    shop.Wall(Drill, {x - 0.55f, CounterAt, Half.z - 0.04f}, {1.1f, 0, 0}, {0, 1.62f, 0}, -Forward, 0.1f);
    for (const float edge : {-0.56f, 0.56f}) {
      shop.Box(Iron, {x + edge, CounterAt + 0.81f, Half.z - 0.04f}, {0.03f, 1.65f, 0.06f}, 0, 0.004f);
    }
    shop.Box(Iron, {x, CounterAt + 1.63f, Half.z - 0.04f}, {1.15f, 0.03f, 0.06f}, 0, 0.004f);
    // The rail for the leaning weapons. Its front is at z = 2.55.
    shop.Box(Timber, {x, CounterAt + 0.72f, Half.z - 0.10f}, {1.08f, 0.05f, 0.10f}, 0, 0.006f);
  }
}

void AddLeaningWeapons(Joinery& shop) {
  // Has a name so that it lasts until the function ends, over all the calls of Lean.
  const Resources::Glimpse glimpse(typeid(Model::Built));  // coarse copies do
  for (const float side : {-1.0f, 1.0f}) {
    for (const auto& [weapon, x] : {std::pair("AK47", 1.7f), {"M870", 2.2f}}) {
      // The foot is at z = 2.5. Three degrees bring the weapon 0.04 back at the height of the
      // rail, to 2.54, so it seems to rest there. Details below 0.07 decimetres, 7 mm, are left
      // out.
      shop.Lean(weapon, {side * x, CounterAt, Half.z - 0.2f}, AroundAxis(Right, 3), 0.07f);
    }
  }
}

// Full of ammunition, along the three other walls.
void AddShelves(Joinery& shop) {
  constexpr Finish Boxes[] = {Olive, RubberWall, Olive, Board, GreenPaint, Timber, RedBoard};
  constexpr float Deep = 0.24f, Apart = 0.34f;
  struct Side {
    Vector3 foot, along, inwards;
    float half;  // of its length
  };
  // Heights count from the weapon, so the shelves begin above the panelling. Those at the sides
  // run from z = -2.3 to 1.3, clear of the shelf at the back and of the counter.
  const Side sides[] = {{{0, 0, -Half.z}, Right, Forward, Half.x - 0.5f},
                        {{-Half.x, 0, -0.5f}, Forward, Right, Half.z - 0.9f},
                        {{Half.x, 0, -0.5f}, Forward, -Right, Half.z - 0.9f}};
  for (const Side& side : sides) {
    const auto box = [&](Finish finish, float along, float y, Vector3 size, float round) {
      const Vector3 middle = side.foot + side.along * along + side.inwards * (Deep / 2) + Up * y;
      // Box wants sizes along x, y and z. The absolute values turn a size along the wall and into
      // the room into that, and keep it positive where inwards is negative.
      shop.Box(finish, middle, glm::abs(side.along) * size.x + Up * size.y + glm::abs(side.inwards) * size.z,
               0, round);
    };
    for (int row = 0; row < 4; ++row) {
      const float y = 0.04f + Apart * static_cast<float>(row);
      box(Timber, 0, y, {2 * side.half, 0.03f, Deep}, 0.002f);
      int kind = row * 3;
      // No dice: the shelves look the same each time. Steps of five go through all seven finishes
      // before one returns, but leave kind % 5 alone, so a shelf's boxes are equally high: 0.10,
      // 0.19, 0.13 and 0.22 from the lowest shelf up.
      for (float along = 0.12f - side.half; along < side.half - 0.2f; kind += 5) {
        const float wide = 0.13f + 0.035f * static_cast<float>(kind % 4),
                    high = 0.10f + 0.03f * static_cast<float>(kind % 5);
        box(Boxes[kind % 7], along + wide / 2, y + 0.015f + high / 2, {wide, high, 0.17f}, 0.004f);
        // Each third box is followed by a wider gap, as if something had been taken.
        along += wide + (kind % 3 == 0 ? 0.16f : 0.02f);
      }
    }
    for (const float end : {-1.0f, 0.0f, 1.0f})
      box(Iron, end * side.half, 0.62f, {0.03f, 1.25f, Deep}, 0.004f);
  }
}

// Used for the lamp that is seen and for the bulbs in Range that give its light, so that they stay
// together.
constexpr float LampOverBench = 2.36f;

// Behind the booth, where nobody looks who shoots there.
void AddRearWall(const Ref<SceneObject>& hall) {
  constexpr Vector3 Foot{-2.5f, 0, -1.5f}, Across{5, 0, 0};
  constexpr float Painted = 1.05f, Ceiling = 2.7f;
  Joinery wall;
  wall.Wall(GreenPaint, Foot, Across, {0, Painted, 0}, Forward, 0.4f);
  wall.Wall(Plaster, Foot + Up * Painted, Across, {0, Ceiling - Painted, 0}, Forward, 0.4f);
  wall.Box(Timber, {1.3f, 1.02f, -1.49f}, {0.9f, 2.04f, 0.06f});
  wall.Box(Iron, {1.65f, 1, -1.44f}, {0.12f, 0.03f, 0.04f}, 0, 0.006f);
  // A simple rise instead of the hall's light: from 0.6 of the colour at the floor to 1.41 at the
  // ceiling.
  wall.Show(hall,
            [](Vector3 point, Vector3) { return Vector3(0.40f, 0.38f, 0.34f) * (0.6f + 0.3f * point.y); });
}

// A bench along the wall behind the weapon, in the light of a long lamp, built as if it lay ahead.
Joinery WorkplaceAt(float x, float wall) {
  constexpr float Top = 0.94f, Deep = 0.36f, Drawer = 0.86f;
  Joinery place;
  place.Box(Timber, {x, Top - 0.025f, wall - Deep / 2}, {4 * Drawer + 0.08f, 0.05f, Deep + 0.06f});
  for (int i = 0; i < 4; ++i) {
    // Centred on x: the four middles are at -1.29, -0.43, 0.43 and 1.29 from it.
    const float middle = x + Drawer * (static_cast<float>(i) - 1.5f);
    for (const float y : {0.24f, 0.67f}) {
      place.Box(Olive, {middle, y, wall - Deep / 2}, {Drawer - 0.014f, 0.416f, Deep}, 0, 0.008f);
      place.Box(Iron, {middle, y + 0.1f, wall - Deep - 0.012f}, {0.16f, 0.018f, 0.02f}, 0, 0.004f);
    }
  }
  place.Box(Iron, {x, LampOverBench, wall - 0.18f}, {2.7f, 0.05f, 0.14f}, 0, 0.006f);
  place.Box(Lamp, {x, LampOverBench - 0.03f, wall - 0.18f}, {2.6f, 0.015f, 0.08f});
  place.Ammunition({x + 0.95f, Top, wall - 0.2f});
  constexpr std::pair<std::string_view, float> Standing[] = {{"OilBottle", -1.3f},
                                                             {"12Gauge", -1.12f},
                                                             {"12Gauge", -1.08f},
                                                             {"12Gauge", -1.03f},
                                                             {"12Gauge", -0.99f}};
  for (const auto& [thing, at] : Standing) {
    // Models are in decimetres, the bench still in metres. Turning their z axis down stands on end
    // what was made lying. Find's result is used unchecked, so the names above must exist.
    place.Add(*Weapons::Find(thing), {x + at, Top, wall - 0.2f}, MetresPerUnit, LookRotation(-Up, Forward));
  }
  return place;
}

Ref<SceneObject> AddPainted(const Ref<SceneObject>& place) {
  const auto paint = Shared<Texture>::Make(4, 4, std::vector<std::uint8_t>(64));
  const auto thing = Weapons::Show("12Gauge", place);
  for (const auto& renderer : thing->GetAllBelow<MeshRenderer>()) {
    std::vector<Shared<Material>> materials = renderer->SharedMaterials();
    for (Shared<Material>& material : materials) {
      // Copied before it is painted, or other weapons with the same material would be painted too.
      material = Shared<Material>::Make(*material);
      material->Set("_CamoTex", paint);
      material->Set("_Blend", 1.0f);
    }
    renderer->SetSharedMaterials(std::move(materials));
  }
  return thing;
}

}  // namespace

Ref<SceneObject> Showroom::Gunsmith() {
  const auto whole = NewObject(), place = NewObject("Shop", whole);
  Joinery shop;
  AddShell(shop);
  AddCounter(shop);
  AddWallLamp(shop);
  AddRacks(shop);
  AddShelves(shop);
  AddLeaningWeapons(shop);
  shop.Ammunition({-0.95f, CounterAt, 2.42f});
  shop.Show(place, LightInShop);
  Fans::AddOnDesk(place, {1.0f, CounterAt, 2.36f}, LightInShop);
  Fans::AddAtCeiling(place, {0, CeilingAt, 0.9f}, LightInShop);
  // After everything that is laid out in metres, fans included, and before Enclose, whose walls
  // would otherwise be enlarged as well.
  Enlarge(place);
  // One decimetre inside the room. Towards the counter the space ends at its front, 0.6 m before
  // the wall, so the camera can't get over it.
  Enclose(place, Vector3(-Half.x, FloorAt, -Half.z) * Decimetres + 1.0f,
          Vector3(Half.x, CeilingAt, Half.z - 0.6f) * Decimetres - 1.0f);
  // Brings the counter from z to x. Only the shop turns, with its walls for the camera; the weapon
  // and its lamp belong to the root.
  place->SetLocalRotation(AroundAxis(Up, 90));
  Workbench::Light(whole, 14);  // also where a weapon makes room for lists
  // The sky and the lamp are there only once Workbench::Light has run.
  whole->GetBelow<Sky>()->surroundings = Workbench::SurroundingsOfTurned();
  whole->Find("Lamp")->SetLocalRotation(LookRotation(FromAbove));
  // Too small to be seen: whatever it takes to draw them is made before a round flies in the simulator, and
  // before a weapon is painted there.
  Instantiate(Resources::LoadTemplate("Ammunition/Ammo_9x19"), whole)->SetLocalScale(One * 1e-5f);
  AddPainted(whole)->SetLocalScale(One * 1e-5f);
  return whole;
}

// ---- The others

// A shell that is brightest behind the weapon.
Ref<SceneObject> Showroom::Studio() {
  constexpr float Wide = 90;
  const auto whole = NewObject();
  const auto shell = NewObject("Shell", whole);
  const auto renderer = shell->Add<MeshRenderer>();
  // A copy, since the sphere's own vertices mustn't be changed for others.
  renderer->mesh = Shared<Mesh>::Make(*Mesh::Sphere());
  for (Mesh::Vertex& vertex : renderer->mesh->vertices) {
    const float height = Normalised(vertex.position).y;
    // By height alone: 0.38 at the horizon, 0.16 halfway up and hardly more than 0.10 at the top
    // and the bottom.
    const float light = 0.10f + 0.28f * std::exp(-6 * height * height);
    vertex.colour = {light, light * 1.01f, light * 1.04f, 1};
    vertex.position *= Wide;
  }
  auto& corners = renderer->mesh->triangles;  // seen from within
  // Swapping two corners reverses the order in which they go round, which turns the front of each
  // triangle inwards.
  for (size_t i = 0; i + 2 < corners.size(); i += 3) std::swap(corners[i], corners[i + 1]);
  renderer->SetSharedMaterial(Shared<Material>::Make("Unlit"));
  renderer->castsShadow = renderer->takesShadow = false;
  Workbench::Light(whole);
  return whole;
}

Ref<SceneObject> Showroom::Range() {
  constexpr Vector3 Stand{0, 1.4f, 3.4f};  // of the weapon, in metres
  const auto whole = NewObject();
  // The bulbs have to be in the plan before the hall is built: hall and workplaces are lit from
  // the same plan. There are seven over each bench.
  Alley::Plan plan{.sheetsTravel = true, .bareUntil = 6};
  for (const float side : {-1.0f, 1.0f}) {
    for (float along = -1.2f; along < 1.3f; along += 0.4f)
      plan.bulbs.push_back({side * (plan.half - 0.3f), LampOverBench - 0.05f, Stand.z + along});
  }
  const auto hall = Alley::Build(whole, plan);
  // The showcase brings a camera of its own.
  DestroyNow(hall->Find("Main Camera"));
  AddRearWall(hall);
  Joinery workplaces;
  // A quarter turn to the right takes z to x and x to -z, one to the left the reverse. With x =
  // -side * 3.4, both benches end up at z = 3.4, beside the weapon.
  for (const float side : {-1.0f, 1.0f})
    workplaces.Add(WorkplaceAt(-side * Stand.z, plan.half), AroundAxis(Up, side * 90));
  workplaces.Show(hall, [&](Vector3 point, Vector3 normal) { return Alley::LightAt(plan, point, normal); });
  Enlarge(hall);
  // A hall's lamps leave a weapon's side dull.
  hall->GetBelow<Sky>()->surroundings = Workbench::Surroundings();
  const auto lamp = hall->GetBelow<Light>();  // falls on the side that the player sees first
  // The hall is turned by 180 degrees below, which reverses x and z. Reversed beforehand, the
  // light ends up falling along FromAbove.
  lamp->object->SetLocalRotation(LookRotation(FromAbove * Vector3(-1, 1, -1)));
  lamp->colour = {2.1f, 1.95f, 1.7f, 1};
  lamp->castsShadow = true;
  lamp->shadowReach = 6.6f;
  lamp->pool = 100;  // everywhere; so weapons are drawn by the programs that the workbench needed
  // Still in the hall's own directions. The walls are its children and turn and move with it.
  Enclose(hall, Vector3(-2.05f, 0.1f, 1.7f) * Decimetres, Vector3(2.05f, 2.6f, 24) * Decimetres);
  hall->SetLocalRotation(AroundAxis(Up, 180));
  // Puts the stand at the root's origin: the half turn takes (0, 14, 34) to (0, 14, -34), and
  // adding (0, -14, 34) gives zero.
  hall->SetLocalPosition(Vector3(Stand.x, -Stand.y, Stand.z) * Decimetres);
  return whole;
}
