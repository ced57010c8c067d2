/*
 * Turns the list of things on a ground into what is seen and what stops shots. Drawing adds a
 * thing's geometry to the mesh of its finish and then recolours just the vertices that were added,
 * so that two things of one finish can still differ. Lit rooms and flags get passes and objects of
 * their own. Colliders are built from the same list and the same boxes. The rolls for ageing come
 * from one fixed seed in the order of the list, so a thing inserted early changes the look of aged
 * things after it.
 */
#include "content/ranges/Things.h"

#include <map>

#include "content/places/Daylight.h"
#include "content/places/Dice.h"
#include "content/places/Terrain.h"
#include "content/ranges/Banner.h"
#include "content/ranges/Lamps.h"
#include "content/ranges/Props.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "range/weapon/TrueShape.h"

namespace {

constexpr float RoomShade = 0.29f;

// The result serves AddColliders as object name, as tag and as the key by which things are joined.
// A finish that isn't listed counts as concrete, so a new wooden or metal one must be added here.
const char* SurfaceOf(Finish finish) {
  switch (finish) {
    case Finish::Timber:
    case Finish::Post:
    case Finish::Board:
      return "Impact_Wood";
    case Finish::Iron:
    case Finish::Olive:
    case Finish::YellowBarrel:
    case Finish::GreenBarrel:
    case Finish::RedSheet:
    case Finish::BlueSheet:
    case Finish::GreySheet:
      return "Impact_Metal";
    case Finish::Sacking:
      return "Impact_Dust";
    default:
      return "Impact_Concrete";
  }
}

// Its number, on the side that the player sees first.
void Letter(Joinery& setting, const Ground::Thing& container, int number) {
  const Vector3 corner(container.high.x, container.high.y, container.low.z);
  // Nothing up to z = 60. At z = 110 it is 0.0002 * 50 = 0.01, which moves the text from 0.02
  // behind the container's front plane to 0.01 behind it.
  const float apart = 0.0002f * std::max(0.0f, corner.z - 60);  // far away, the sheet would show through it
  Mesh& paint = setting.Of(Finish::WhitePaint);
  // White paint may already be on other things, so only the vertices from here on are dulled.
  const size_t before = paint.vertices.size();
  setting.Text(Finish::WhitePaint, std::to_string(number), corner + Vector3(-1.1f, -0.7f, 0.02f - apart),
               0.7f);
  for (size_t i = before; i < paint.vertices.size(); ++i) paint.vertices[i].colour = {0.7f, 0.68f, 0.64f};
}

// No two of what was made by the dozen have aged alike.
void Age(Mesh& mesh, size_t from, Dice& dice) {
  // Takes two rolls a call. If both are 0.5, bright is 0.98 and warm 0.025: red is multiplied by
  // about 1.005, green by 0.98 and blue by 0.956. Alpha stays as it was.
  const float bright = 0.78f + 0.4f * dice.Next(), warm = 0.05f * dice.Next();
  for (size_t i = from; i < mesh.vertices.size(); ++i) {
    Colour& colour = mesh.vertices[i].colour;
    colour = colour * Colour{bright * (1 + warm), bright, bright * (1 - warm), 1};
  }
}

// Nor have the boards of a crate, each of which has four corners of its own.
void AgeBoards(Mesh& mesh, size_t from) {
  // Seeded by the place in the mesh, so that the boards take no rolls from the dice that Draw
  // shares among its things.
  Dice dice(static_cast<unsigned>(from));
  for (size_t i = from; i + 3 < mesh.vertices.size(); i += 4) {
    const float bright = 0.72f + 0.5f * dice.Next(), grey = 0.16f * dice.Next();
    for (size_t corner = i; corner < i + 4; ++corner) {
      Colour& colour = mesh.vertices[corner].colour;
      colour = colour * Colour{bright * (1 - grey), bright, bright * (1 + grey), 1};
    }
  }
}

// What splashes up at the feet of a container, and runs down from its roof.
void Soil(Mesh& mesh, size_t from, const Ground::Thing& container) {
  constexpr Vector3 Dirt{0.5f, 0.43f, 0.35f};
  for (size_t i = from; i < mesh.vertices.size(); ++i) {
    auto& [point, normal, _, colour] = mesh.vertices[i];
    // Faces that look upwards get neither splashes nor runs.
    if (normal.y > 0.5f) continue;
    // Height has no part in the pattern, so a streak keeps its place from roof to foot; x + z
    // makes it vary along the front as well as along the sides. At the foot, where below is 1, a
    // pattern of 0.5 gives about 1.5 * 0.5 * 0.9 = 0.675 of the way to dirt.
    const float runs = Terrain::Patches(point.x + point.z, 0, 1.7f, 1),
                below = std::exp((container.low.y - point.y) / 0.45f),
                above = std::exp((point.y - container.high.y) / 0.5f);
    const Vector3 left = Lerp(One, Dirt, Clamp01(1.5f * runs * (0.9f * below + 0.6f * above)));
    colour = colour * Colour{left.x, left.y, left.z, 1};
  }
}

// Of what fills its box only in part; none for all else.
std::vector<Vector4> SidesOf(const Ground::Thing& thing) {
  constexpr int Around = 16;  // of what is round
  const bool isRoof = thing.shape == Ground::Shape::Roof;
  if (!isRoof && thing.shape != Ground::Shape::Barrel && thing.shape != Ground::Shape::Tyre) return {};
  const Vector3 middle = (thing.low + thing.high) / 2.0f, half = (thing.high - thing.low) / 2.0f;
  std::vector<Vector4> sides;
  const auto add = [&](Vector3 outwards, Vector3 point) {
    const Vector3 normal = glm::normalize(outwards);
    // A plane as normal and offset: dot(normal, p) + w is 0 on the side, negative within and
    // positive outside.
    sides.emplace_back(normal, -glm::dot(normal, point));
  };
  for (const Vector3& axis : {Right, Up, Forward}) {
    // Two opposite corners are enough, since each of them lies on three faces of the box.
    for (const float side : {-1.0f, 1.0f}) add(axis * side, middle + half * side);
  }
  if (isRoof) {
    // The roof falls off along its shorter side, with the ridge along the longer one. For a half
    // width of 2 and a half height of 0.5 the normals are (1, 2) and (-1, 2), square to slopes
    // that drop 1 over 2.
    const Vector3 across = half.x < half.z ? Right : Forward, ridge = middle + Up * half.y;
    for (const float side : {-2.0f, 2.0f}) add(across * (side * half.y) + Up * glm::dot(across, half), ridge);
    return sides;
  }
  for (int i = 0; i < Around; ++i) {
    // Upright sides that touch the circle from outside, so the shape is nowhere narrower than the
    // round one, and at its edges about 2% wider. The radius is taken from x alone.
    const Vector3 way = AroundAxis(Up, 360.0f * static_cast<float>(i) / Around) * Forward;
    add(way, middle + way * half.x);
  }
  return sides;
}

}  // namespace

// The shading by height at the end has to follow the loop, because rooms and numbers set their
// colours outright and would wipe it out.
void Things::Draw(Joinery& setting, const Ground& ground) {
  int container = 400;
  Dice dice(31);
  for (const Ground::Thing& thing : ground.Things()) {
    const Vector3 middle = (thing.low + thing.high) / 2.0f, size = thing.high - thing.low;
    Mesh& mesh = setting.Of(thing.finish);
    // Where this thing's vertices begin. Take it before anything is added, or the passes below
    // would miss some of them.
    const size_t before = mesh.vertices.size();
    switch (thing.shape) {
      case Ground::Shape::Box:
        setting.Box(thing.finish, middle, size, 0, thing.round);
        break;
      case Ground::Shape::Crate:
        Props::Framed(setting, {thing.finish, Finish::Post, 0.1f, 0.022f, 1, 0.72f, 1, 3}, middle, size);
        AgeBoards(mesh, before);
        Age(mesh, before, dice);
        break;
      case Ground::Shape::Container:
        Props::Framed(setting, {thing.finish, thing.finish, 0.15f, 0.03f, 0.8f, 1, 2, 3}, middle, size);
        Soil(mesh, before, thing);
        // The first container is 417, the next 434; the numbers follow the order of the list.
        Letter(setting, thing, container += 17);
        Age(mesh, before, dice);
        break;
      case Ground::Shape::Barrier:
        Props::Barrier(setting, thing.finish, middle, size);
        Age(mesh, before, dice);
        // The roll is taken for every barrier, striped or not, after the two for its age.
        if (dice.Next() < 0.4f) Props::BarrierStripes(setting, middle, size);
        break;
      case Ground::Shape::Barrel:
        Props::Barrel(setting, thing.finish, middle, size);
        Age(mesh, before, dice);
        break;
      case Ground::Shape::Tyre:
        Props::Tyre(setting, thing.finish, middle, size);
        break;
      case Ground::Shape::Bag:
        setting.Bag(thing.finish, middle, size);
        break;
      case Ground::Shape::Roof:
        Props::Roof(setting, thing.finish, middle, size);
        break;
      case Ground::Shape::Gables:
        Props::Gables(setting, thing.finish, middle, size);
        break;
      case Ground::Shape::Disc:
        setting.Disc(thing.finish, middle, size.x / 2);
        break;
      case Ground::Shape::Face:
        setting.Wall(thing.finish, thing.low, {size.x, 0, 0}, {0, size.y, 0}, -Forward, 100);
        break;
      case Ground::Shape::Streaks:
      case Ground::Shape::Splashes:
        Props::Dirt(setting, thing.finish, middle, size, thing.shape == Ground::Shape::Splashes);
        break;
      case Ground::Shape::Room:
        setting.Box(thing.finish, middle, size, 0, 0);
        // One flat shade instead of the box's own colours, and normals turned by Daylight for what
        // the sun doesn't reach.
        for (size_t i = before; i < mesh.vertices.size(); ++i) {
          mesh.vertices[i].colour = {RoomShade, RoomShade, RoomShade};
          mesh.vertices[i].normal = Daylight::OutOfSun(mesh.vertices[i].normal);
        }
        break;
      case Ground::Shape::LitRoom:
      case Ground::Shape::Flag:
      case Ground::Shape::Unseen:
      case Ground::Shape::Object:
        break;
    }
    // Has to come after the switch: a room's colours are replaced whole there, alpha included.
    if (thing.finish == Finish::Concrete) {
      for (size_t i = before; i < mesh.vertices.size(); ++i) mesh.vertices[i].colour.a = 0.57f;  // soiled
    }
  }
  // Everything is darker where it meets the ground.
  setting.Shade(
      [&](Vector3 point) { return 1 - 0.45f * std::exp((ground.OnGround(point).y - point.y) / 0.6f); });
}

void Things::AddLitRooms(const Ref<SceneObject>& place, const Ground& ground) {
  Joinery rooms;
  for (const Ground::Thing& thing : ground.Things()) {
    if (thing.shape != Ground::Shape::LitRoom) continue;
    // The lamp is 60% across and 80% up, in the plane of the wall.
    const Vector3 size = thing.high - thing.low, lamp = thing.low + size * Vector3(0.6f, 0.8f, 0);
    Mesh& mesh = rooms.Of(thing.finish);
    const size_t before = mesh.vertices.size();
    rooms.Wall(thing.finish, thing.low, {size.x, 0, 0}, {0, size.y, 0}, -Forward, 0.9f);
    for (size_t i = before; i < mesh.vertices.size(); ++i) {
      // 0.4 right at the lamp, about 0.21 at 0.9 m from it, and never below 0.1.
      const float shade = 0.1f + 0.3f * std::exp(-glm::distance(mesh.vertices[i].position, lamp) / 0.9f);
      mesh.vertices[i].colour = {shade, shade, shade};
      mesh.vertices[i].normal = Daylight::OutOfSun(mesh.vertices[i].normal);
    }
  }
  const auto lit = NewObject("LitRooms", place);
  rooms.Show(lit);
  Lamps::SwapByTorch(lit, [](const Material&) {
    return Shared<Material>::Make("Unlit", nullptr, Colour{2.5f, 1.55f, 0.6f, 1});
  });
}

void Things::AddFlags(const Ref<SceneObject>& place, const Ground& ground) {
  for (const Ground::Thing& thing : ground.Things()) {
    if (thing.shape != Ground::Shape::Flag) continue;
    const auto flag = NewObject("Flag", place);
    // The flag's object sits at the upper corner on the low x side; the size handed on is width
    // and height without depth.
    flag->SetLocalPosition({thing.low.x, thing.high.y, thing.low.z});
    Banner::Add(flag, thing.finish, Vector2(thing.high - thing.low));
  }
}

void Things::AddColliders(const Ref<SceneObject>& place, const Ground& ground) {
  std::map<std::string_view, Ref<SceneObject>> kinds;
  for (const Ground::Thing& thing : ground.Things()) {
    // Unseen things pass if they are solid: they stop shots though Draw leaves them out.
    if (!thing.isSolid || thing.shape == Ground::Shape::Object) continue;
    const char* const surface = SurfaceOf(thing.finish);
    const std::vector<Vector4> sides = SidesOf(thing);
    // The reference is to the map's own entry, so the object made below is kept for later things
    // of that surface. A thing with sides gets an object to itself, since its planes would not fit
    // the other boxes.
    Ref<SceneObject> own, &solid = sides.empty() ? kinds[surface] : own;
    if (!solid) solid = NewObject(surface, place), solid->Retag(surface);
    if (!sides.empty()) solid->Add<TrueShape>()->sides = sides;
    const auto collider = solid->Add<BoxCollider>();
    // Centre and planes are both in the ground's coordinates, which works because the object is
    // never moved from the origin of its place.
    collider->SetCentre((thing.low + thing.high) / 2.0f);
    collider->SetSize(thing.high - thing.low);
  }
}
