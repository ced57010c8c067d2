/*
 * Registers the targets of the destruction events and the background sounds of both open ranges.
 * An event's piece is built around the first shooting post: either points from which fruit flies,
 * or three tables with points above them. The sounds are two endless loops, each with gusts of its
 * own, and far shots. Paths are put together from the pack's level and prefix, so they must match
 * what asks for them.
 */
#include "content/ranges/SetPieces.h"

#include <fmt/format.h>

#include "catalogue/RangePacks.h"
#include "content/places/Joinery.h"
#include "content/ranges/Grounds.h"
#include "content/ranges/Layouts.h"
#include "content/ranges/Surroundings.h"
#include "device/AmbientSoundHandler.h"
#include "engine/audio/SoundSource.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/resources/Resources.h"
#include "range/targets/SpawnHandler.h"
#include "state/RangePack.h"

namespace {

constexpr int Events = 8, FlyingFruit = 5;  // the one in which fruit flies

void AddPoint(const Ref<SceneObject>& place, Vector3 at, bool flies) {
  const auto point = NewObject("DemoSpawn", place);
  point->Retag("DemoSpawns");
  point->SetLocalPosition(at);
  const auto handler = point->Add<SpawnHandler>();
  // Fruit either bounces or is destroyed when it hits something, never both.
  handler->fruitBounce = !flies;
  handler->destroyOnCollision = flies;
}

// A table full of fruit and bottles.
void AddTable(const Ref<SceneObject>& place, Vector3 foot) {
  constexpr float High = 0.85f;
  constexpr Vector3 Top{2.6f, 0.08f, 0.7f};
  const auto table = NewObject("Table", place);
  table->Retag("Impact_Wood");
  table->SetLocalPosition(foot);
  Joinery setting;
  setting.Box(Finish::Timber, {0, High, 0}, Top);
  for (const float side : {-1.1f, 1.1f}) {
    setting.Box(Finish::Timber, {side, High / 2, 0}, {0.12f, High, 0.5f});
    // Legs and top have colliders of their own, the same size as what is seen, so shots pass
    // between the legs.
    const auto collider = table->Add<BoxCollider>();
    collider->SetCentre({side, High / 2, 0});
    collider->SetSize({0.12f, High, 0.5f});
  }
  setting.Show(table);
  const auto collider = table->Add<BoxCollider>();
  collider->SetCentre({0, High, 0});
  collider->SetSize(Top);
  // Five points from -1 to 1 along the table, at a height of 1.05, which is 0.16 above its
  // surface. They belong to the piece and not to the table, so the table's foot must be added.
  for (int i = -2; i <= 2; ++i)
    AddPoint(place, foot + Vector3(0.5f * static_cast<float>(i), High + 0.2f, 0), false);
}

Ref<SceneObject> BuildPiece(int pack, int event) {
  const Vector2 post = Grounds::Of(pack).posts.front();
  const Vector3 player(post.x, 0, post.y);
  const auto piece = NewObject();
  if (event == FlyingFruit) {  // thrown over the range from both sides of the player
    for (const float side : {-2.4f, 2.4f, -1.8f, 1.8f}) AddPoint(piece, player + Vector3(side, 1, 3), true);
  } else {
    // Varies the tables' distances in four steps. For event 3 it is 1.2, which puts them at -3.8
    // and 3.4 to the sides and the middle one at 12.2 away. Events 2 and 6 look alike, as do 3 and
    // 7, and 4 and 8.
    const float aside = 0.4f * static_cast<float>(event % 4);
    for (const Vector3& foot :
         {Vector3(-2.6f - aside, 0, 6.5f), Vector3(2.2f + aside, 0, 7), Vector3(0, 0, 11 + aside)}) {
      AddTable(piece, player + foot);
    }
  }
  Layouts::AddEye(piece, player, 0, 55);
  return piece;
}

// Heard all over the place, without end.
Ref<SceneObject> AddAir(const Ref<SceneObject>& surroundings, const std::string& name) {
  // The name serves both as the object's name and as the sound's path. The object is returned with
  // its SoundSource already on it, as Gusts looks for one there.
  const auto air = NewObject(name, surroundings);
  air->Retag("AmbientSource");
  const auto source = air->Add<SoundSource>();
  source->loops = true;
  source->Hold(Resources::Load<Sound>("Audio/Ambience/" + name));
  air->Add<AmbientSoundHandler>();
  return air;
}

Ref<SceneObject> BuildAmbience(const std::string&) {
  const auto surroundings = NewObject();
  AddAir(surroundings, "Field")->Add<Gusts>()->every = Gusts::InField;
  AddAir(surroundings, "Leaves")->Add<Gusts>()->every = Gusts::InLeaves;
  NewObject("FarShots", surroundings)->Add<FarShots>();
  return surroundings;
}

}  // namespace

void SetPieces::Register() {
  for (const int pack : {RangePack::Default, RangePack::Allied}) {
    const std::string &level = RangePacks::rangeLevels[static_cast<size_t>(pack)],
                      &prefix = RangePacks::rangePrefix[static_cast<size_t>(pack)];
    for (int event = 1; event <= Events; ++event) {
      // The number has two digits, as in 03. Pack and event are copied into the builder, which
      // outlives this loop.
      Resources::RegisterTemplate(
          fmt::format("RangePrefabs/Targets/{}/Destruction/Destruction_{}_{:02}", level, prefix, event),
          [pack, event](const std::string&) { return BuildPiece(pack, event); });
    }
    Resources::RegisterTemplate(fmt::format("RangePrefabs/Audio/Prefab_{}Range_AmbientSounds", prefix),
                                BuildAmbience);
  }
}
