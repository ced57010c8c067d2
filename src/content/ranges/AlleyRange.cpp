/*
 * Builds the indoor range by planning a hall, having Alley build it, and fitting it out for
 * shooting. The hall is laid out with its far end at positive z, and Build then turns it so that
 * the player looks along -z. AddSolids gives it plain boxes to be hit, and Lamps adds what changes
 * with the torch and at night. The hall's light ends up directly under the range.
 */
#include "content/ranges/AlleyRange.h"

#include "content/places/Alley.h"
#include "content/ranges/Lamps.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Light.h"
#include "engine/render/Sky.h"
#include "range/TorchSwapper.h"

namespace {

constexpr float Half = 7.3f, End = 38, Start = -1.5f;  // metres, from the player's eyes

Alley::Plan PlanOfHall() {
  Alley::Plan plan{
      .half = Half, .end = End, .lamps = {-4.6f, 0, 4.6f}, .lanes = {}, .lines = {}, .sheets = {}};
  for (int lane = -3; lane <= 3; ++lane) {
    plan.lanes.push_back(static_cast<float>(lane) * AlleyRange::LaneApart);
    // Lines lie between lanes, so there is one fewer: lanes run from -6.24 to 6.24, lines from
    // -5.2 to 5.2.
    if (lane < 3) plan.lines.push_back((static_cast<float>(lane) + 0.5f) * AlleyRange::LaneApart);
  }
  plan.booths = {-AlleyRange::LaneApart, 0, AlleyRange::LaneApart};
  plan.looseLamps = 4;
  plan.isSeenFromBooth = true;
  return plan;
}

void AddSolids(const Ref<SceneObject>& hall) {
  // The boxes at the sides are 1 m thick, so their middles stand half a metre outside the walls
  // and their inner faces at 7.3.
  constexpr float Middle = (Start + End) / 2, Long = End - Start, Side = Half + 0.5f;
  const struct {
    const char* surface;
    Vector3 middle, size;
  } solids[] = {{"Impact_Concrete", {0, -0.5f, Middle}, {2 * Half, 1, Long}},
                {"Impact_Concrete", {0, Alley::Ceiling + 0.5f, Middle}, {2 * Half, 1, Long}},
                {"Impact_Concrete", {-Side, 1.35f, Middle}, {1, 4, Long}},
                {"Impact_Concrete", {Side, 1.35f, Middle}, {1, 4, Long}},
                {"Impact_Dust", {0, 1.35f, End + 0.32f}, {2 * Half, 4, 1}},
                {"Impact_Wood", {0, 1, 1.25f}, {6.2f, 0.05f, 0.5f}},
                {"Impact_Metal", {-1.04f, 1.5f, 1.05f}, {0.05f, 1.8f, 0.9f}},
                {"Impact_Metal", {1.04f, 1.5f, 1.05f}, {0.05f, 1.8f, 0.9f}}};
  for (const auto& [surface, middle, size] : solids) {
    const auto solid = NewObject("Solid", hall);
    solid->Retag(surface);
    solid->SetLocalPosition(middle);
    solid->Add<BoxCollider>()->SetSize(size);
  }
}

// Walls hold the lamps' light by day. Without it the torch falls on them.
Shared<Material> WithoutLamps(const Material& byDay) {
  // A copy, so that the material used by day keeps its light.
  const auto dark = Shared<Material>::Make(byDay);
  dark->Set("_Baked", 0.0f);
  dark->Set("_Glow", 0.0f);
  return dark;
}

}  // namespace

Ref<SceneObject> AlleyRange::Build() {
  const auto range = NewObject();
  const auto hall = Alley::Build(range, PlanOfHall());
  DestroyNow(hall->Find("Main Camera"));
  hall->SetLocalRotation(AroundAxis(Up, 180));
  // Together with the turn, this takes a hall's z to 0.5 - z: the eyes at 0 come to 0.5, the end
  // at 38 to -37.5. Left and right change places as well.
  hall->SetLocalPosition({0, 0, 0.5f});
  // The boxes are children of the hall and given in its measures, so they turn and move with it.
  AddSolids(hall);
  Lamps::SwapByTorch(hall, WithoutLamps);
  for (const auto& part : hall->Children()) {
    if (part->Name() != "LooseLamp") continue;
    Lamps::MakeShootable(part, "light", {1.66f, 0.2f, 0.4f});
    Lamps::AddGlow(part);
  }
  Lamps::Add(hall, "alarm", {-LaneApart / 2, 2.33f, 11.5f}, Finish::RedBoard);
  for (const auto& lit : {hall->GetBelow<Sky>()->object, hall->Find("Mirrored")})
    lit->Retag("Exclude_NightMode");

  const auto lamp = hall->GetBelow<Light>()->object;
  lamp->Rename("Directional light");
  lamp->SetParent(range);
  lamp->Add<TorchSwapper>()->directionLight = true;
  Lamps::AddNight(range, {0, 0, 0, 1}, {0.035f, 0.038f, 0.045f, 1}, 1.3f);
  return range;
}
