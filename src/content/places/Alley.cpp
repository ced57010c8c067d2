/*
 * Builds an indoor range from a Plan. Hall, sides, lanes and booths are gathered in one Joinery,
 * which is then shown with the light that LightAt works out for a point and its normal. Travelling
 * sheets and loose lamps become objects of their own afterwards, so that they can move or change
 * apart from the hall. If the plan is seen from the booth, the lamps' reflections are laid on the
 * floor as bright quads, reckoned for an eye where the camera stands. Several functions step
 * through the lamp rows from FirstLamp by LampsApart and must stay in step.
 */
#include "content/places/Alley.h"

#include "content/modelling/MirrorBall.h"
#include "content/pictures/Pictures.h"
#include "content/places/Joinery.h"
#include "content/places/Stage.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "menu/Rotators.h"
#include "simulator/parts/Motors.h"

using enum Finish;

namespace {

using Alley::Ceiling, Alley::Plan;

// The hall begins behind the camera, which stands at z = 0, so an end of 25 gives walls 26.5 long.
constexpr float Start = -1.5f;  // metres
constexpr float LampsApart = 4, FirstLamp = 1.5f;

// The lamp is the point on the ceiling from which the glass hangs. A loose lamp passes Zero and
// has its object placed at that point instead.
void AddGlass(Joinery& setting, Vector3 lamp) { setting.Box(Lamp, lamp - Up * 0.075f, {1.5f, 0.02f, 0.28f}); }

void AddHall(Joinery& setting, const Plan& plan) {
  const float length = plan.end - Start;
  setting.Wall(Floor, {-plan.half, 0, Start}, {2 * plan.half, 0, 0}, {0, 0, length}, Up, 0.4f);
  setting.Wall(Plaster, {-plan.half, Ceiling, Start}, {2 * plan.half, 0, 0}, {0, 0, length}, -Up, 0.4f);
  setting.Wall(RubberWall, {-plan.half, 0, plan.end}, {2 * plan.half, 0, 0}, {0, Ceiling, 0}, -Forward,
               0.25f);
  // Strips 0.33 wide at steps of 0.385 leave gaps of 5.5 cm, through which the wall behind shows.
  for (float x = 0.2f - plan.half; x < plan.half; x += 0.385f) {
    setting.Box(RubberWall, {x, 1.35f, plan.end - 0.12f}, {0.33f, 2.7f, 0.12f});
  }
  for (float z = FirstLamp; z < plan.end; z += LampsApart) {
    // With two loose lamps the bound is 9.5, so the rows at 1.5 and 5.5 are loose and the one at
    // 9.5 is not.
    const bool isLoose = z < FirstLamp + LampsApart * static_cast<float>(plan.looseLamps);
    for (const float x : plan.lamps) {
      const Vector3 lamp(x, Ceiling, z);
      setting.Box(Iron, lamp - Up * 0.035f, {1.66f, 0.07f, 0.40f}, 0, 0.006f);
      // The iron housing stays in the hall even where the glass is loose. Build makes that glass
      // as an object, so adding it here would show it twice.
      if (x != 0 || !isLoose) AddGlass(setting, lamp);
    }
    // The first row gets no beam, so the first beam stands at 7.5, which is where AddLanes hangs
    // the lane numbers.
    if (z > 2)
      setting.Box(Iron, {0, Ceiling - 0.12f, z + 2}, {2 * plan.half, 0.24f, 0.05f});  // guards the ceiling
  }
}

// Both sides come from one description, mirrored by the sign of side. Paint reaches up to 1.05 and
// plaster goes on from there to the ceiling.
void AddSides(Joinery& setting, const Plan& plan) {
  constexpr float Painted = 1.05f, PanelFoot = 1.3f;
  const float length = plan.end - Start;
  for (const float side : {-1.0f, 1.0f}) {
    const Vector3 inwards(-side, 0, 0);
    setting.Wall(GreenPaint, {side * plan.half, 0, Start}, {0, 0, length}, {0, Painted, 0}, inwards, 0.35f);
    setting.Wall(Plaster, {side * plan.half, Painted, Start}, {0, 0, length}, {0, Ceiling - Painted, 0},
                 inwards, 0.35f);
    // The strip reaches from 1.0475 to 1.0925 and so covers the seam between paint and plaster.
    // Its pieces are as long as the step, which leaves no gaps.
    for (float z = -1.1f; z < plan.end - 0.8f; z += 0.4f) {
      setting.Box(YellowPaint, {side * (plan.half - 0.004f), 1.07f, z}, {0.012f, 0.045f, 0.4f}, 0, 0.001f);
    }
    for (float z = 2.5f; z < plan.end - 3; z += 2) {  // framed panels that swallow sound
      if (z < plan.bareUntil) continue;
      // The frame is 7.5 cm deep around a middle 3.5 cm from the wall, so it stands out a little
      // beyond the foam at 7 cm.
      const float x = side * (plan.half - 0.035f);
      setting.Wall(Foam, {side * (plan.half - 0.07f), PanelFoot, z}, {0, 0, 1.7f}, {0, 1.1f, 0}, inwards,
                   0.3f);
      for (const float y : {PanelFoot - 0.02f, PanelFoot + 1.12f})
        setting.Box(Iron, {x, y, z + 0.85f}, {0.075f, 0.03f, 1.74f});
      for (const float end : {0.0f, 1.7f})
        setting.Box(Iron, {x, PanelFoot + 0.55f, z + end}, {0.075f, 1.14f, 0.03f});
    }
  }
  // For an end of 25 the signs are 5, 10, 15 and 20; the last two metres before the far wall stay
  // free.
  for (int metres = 5; static_cast<float>(metres) < plan.end - 2; metres += 5) {
    if (static_cast<float>(metres) < plan.bareUntil) continue;
    const Vector3 sign(-plan.half + 0.42f, 0.8f, static_cast<float>(metres));
    setting.Text(YellowPaint, std::to_string(metres), sign, 0.2f);
    setting.Box(Ink, sign + Forward * 0.015f, {0.36f, 0.3f, 0.016f});
    // Halving the sign's height gives the middle of a post as long as that height, so the post
    // reaches from the floor to the sign.
    setting.Box(Iron, sign * Vector3(1, 0.5f, 1) + Forward * 0.04f, {0.03f, sign.y, 0.03f});
  }
}

// Under its rail, and what holds it there.
void AddSheet(Joinery& setting, Vector3 foot) {
  // All heights count from the floor below the sheet. A travelling sheet passes a foot that lies
  // RailHeight below its hanger, so that the same numbers fit both.
  setting.Box(Iron, foot + Up * 2.33f, {0.16f, 0.09f, 0.16f});
  setting.Box(Iron, foot + Up * 2.17f, {0.02f, 0.26f, 0.02f});
  setting.Box(Iron, foot + Up * 2.04f, {0.52f, 0.03f, 0.03f});
  setting.Target(foot + Vector3(0, 1.70f, -0.01f), 0.54f);
}

void AddTravellingSheet(const Ref<SceneObject>& place, const Plan& plan, Vector2 sheet) {
  constexpr float Nearest = 6, RailHeight = 2.38f;
  const auto lane = NewObject("Lane", place), carrier = NewObject("Carrier", lane);
  lane->SetLocalPosition({sheet.x, 0, 0});
  carrier->SetLocalPosition({0, 0, Nearest});
  const auto motor = carrier->Add<Motor_Slider>();
  // The motor's range is what remains from the nearest place to the planned one: a sheet at 22
  // gives 16. A travelling sheet should therefore be planned farther off than 6.
  motor->maxDistance = sheet.y - Nearest;
  motor->maxSpeed = 1.2f;
  motor->reversalDelay = 4;
  const auto hanger = NewObject("Hanger", carrier);
  // The origin lies at rail height, with the parts hanging below it, so that the sheet swings
  // about the rail and not about its own middle.
  hanger->SetLocalPosition(Up * RailHeight);
  hanger->Add<LimitedAutoRotater>()->Init({4, 0, 0}, 2.2f);
  Joinery parts;
  AddSheet(parts, -Up * RailHeight);
  parts.Show(hanger, [&](Vector3 point, Vector3 normal) {
    // The parts' points count from the hanger, but LightAt wants places in the hall. The sheet is
    // lit as at its planned distance, wherever the carrier is.
    return LightAt(plan, point + Vector3(sheet.x, RailHeight, sheet.y), normal);
  });
}

void AddLanes(Joinery& setting, const Plan& plan) {
  for (const float x : plan.lanes) {
    for (float rail = 1.5f; rail < plan.end - 0.5f; ++rail)
      setting.Box(Iron, {x, 2.38f, rail}, {0.035f, 0.035f, 1}, 0, 0.002f);
  }
  for (size_t lane = 0; lane < plan.lanes.size(); ++lane) {  // its number, on the first beam
    // The beam's near face is at 7.475, and the text ends up at 7.45, just before it, where the
    // beam can't hide it.
    const Vector3 plate(plan.lanes[lane], Ceiling - 0.12f, FirstLamp + LampsApart + 1.97f);
    setting.Text(YellowPaint, std::to_string(lane + 1), plate - Forward * 0.02f, 0.17f);
  }
  for (const Vector2& sheet : plan.sheets) {
    if (!plan.sheetsTravel) AddSheet(setting, {sheet.x, 0, sheet.y});
  }
  for (const float x : plan.lines) {
    for (float line = 2.5f; line < plan.end - 0.5f; ++line)
      setting.Box(YellowPaint, {x, 0.001f, line}, {0.05f, 0.004f, 1}, 0, 0.001f);
  }
}

void AddBooth(Joinery& setting, float middle) {
  // The booth is described around x = 0 and moved to its middle here, so the numbers below hold
  // for any booth.
  const auto box = [&](Finish finish, Vector3 at, Vector3 size, float round) {
    setting.Box(finish, at + Right * middle, size, 0, round);
  };
  for (const float x : {-1.04f, 1.04f}) {
    box(GreenPaint, {x, 1.5f, 1.05f}, {0.05f, 1.8f, 0.9f}, 0.008f);
    box(Iron, {x, 1.5f, 1.52f}, {0.065f, 1.84f, 0.03f}, 0.006f);
    for (const float leg : {0.64f, 1.52f}) box(Iron, {x, 0.3f, leg}, {0.04f, 0.6f, 0.03f}, 0);
  }
  // Seven boards of 0.3 make a table 2.1 wide, from -1.05 to 1.05, which reaches the side screens
  // at 1.04. Its top is at 1.025.
  for (int i = -3; i <= 3; ++i)
    box(Timber, {0.3f * static_cast<float>(i), 1.0f, 1.25f}, {0.3f, 0.05f, 0.5f}, 0.001f);
  box(Iron, {0, 1.0f, 1.51f}, {2.08f, 0.07f, 0.025f}, 0.005f);
  box(Iron, {0.985f, 1.62f, 1.10f}, {0.02f, 0.20f, 0.13f}, 0.005f);  // a switch to call the sheet
  box(Lamp, {0.972f, 1.66f, 1.10f}, {0.012f, 0.022f, 0.022f}, 0.004f);
  box(RedBoard, {0.970f, 1.59f, 1.10f}, {0.02f, 0.045f, 0.045f}, 0.008f);
}

Vector3 Surroundings(Vector3 way) {
  const Vector3 walls = Lerp(Vector3(0.10f, 0.09f, 0.08f), Vector3(0.16f, 0.17f, 0.18f), way.y * 0.5f + 0.5f);
  // Must come before the division by way.y: level or downward looks never meet the ceiling, and
  // nearly level ones would give huge places.
  if (way.y < 0.05f) return walls;
  const Vector2 onCeiling = Vector2(way.x, way.z) / way.y * 1.1f;  // over the shooter's eyes
  // This is greatest, 2, in the middle of a lamp row and 0 halfway between rows. At 3.5 Repeat
  // gives 0, so the result is 2 and a lamp; at 1.5 it gives 2, so the result is 0 and dark.
  const float fromRow = std::abs(Repeat(onCeiling.y + 0.5f, LampsApart) - LampsApart / 2);
  const bool isLamp = std::abs(onCeiling.x) < 0.9f && fromRow > 1.75f && std::abs(onCeiling.y) < 25;
  return isLamp ? walls + Vector3(6.5f, 6, 5.2f) : walls;
}

// ---- The floor, as it is seen from the booth

constexpr float EyeHeight = 1.62f;

// Drawn out towards whoever looks, and the brighter the flatter the floor is seen. It lies beside the lamp.
void AddMirrored(Mesh& lights, Vector3 lamp, Vector3 beside) {
  // A ray from the eye to the lamp's mirror image below the floor meets the floor at this part of
  // the way: 1.62 / 4.32 = 0.375, so a lamp at 9.5 appears at 3.56. The lift keeps the quad from
  // flickering against the floor.
  constexpr float Lift = 0.006f, Part = EyeHeight / (EyeHeight + Alley::Ceiling);
  const Vector3 middle(lamp.x * Part, Lift, lamp.z * Part);
  const float away = middle.z, flat = 1 - EyeHeight / std::hypot(EyeHeight, away);
  const Vector2 half(0.46f + 0.02f * away, 0.42f + 0.075f * away);
  const Colour colour{1, 0.95f, 0.85f, 0.15f + 0.36f * flat * flat * flat};
  // Several lamps share one mesh, so the corner numbers below count from what it already holds.
  const auto first = static_cast<std::uint32_t>(lights.vertices.size());
  for (const Vector2& corner : {Vector2(-1, -1), {-1, 1}, {1, -1}, {1, 1}}) {
    const Vector2 way = corner * half;
    // For a loose lamp, beside is its own position, which turns hall places into places relative
    // to that object. For the hall's own lamps it is Zero.
    lights.vertices.push_back({middle + Vector3(way.x, 0, way.y) - beside, Up, corner * 0.5f + 0.5f, colour});
  }
  for (const std::uint32_t i : {0u, 1u, 2u, 2u, 1u, 3u}) lights.triangles.push_back(first + i);
}

void ShowMirrored(const Ref<SceneObject>& place, Mesh lights) {
  static const Shared<Material> soft = Shared<Material>::Make(
      "Additive", Pictures::Of(32, 32, [](int x, int y) {
        // Measured from 0 in the middle to almost 1 at the rim. Across, full brightness holds up
        // to 0.375 and then fades; lengthwise it fades from the middle on. Without that fade the
        // added light would show the quad's edges.
        const Vector2 fromMiddle = glm::abs((Vector2(x, y) + 0.5f) / 16.0f - 1.0f);
        return Colour{1, 1, 1, SmoothStep(1, 0, fromMiddle.x * 1.6f - 0.6f) * SmoothStep(1, 0, fromMiddle.y)};
      }));
  const auto renderer = NewObject("Mirrored", place)->Add<MeshRenderer>();
  renderer->mesh = Shared<Mesh>::Make(std::move(lights));
  renderer->SetSharedMaterial(soft);
  renderer->castsShadow = renderer->takesShadow = false;
}

void LayMirroredOnFloor(const Ref<SceneObject>& place, const Plan& plan) {
  // A copy, so that the roughness changes here and not in the shared floor finish.
  static const Shared<Material> matt = [] {
    const auto material = Shared<Material>::Make(*Finishes::Baked(Floor));
    material->Set("_Roughness", 0.8f);
    return material;
  }();
  for (const auto& part : place->Children()) {
    // Parts of the floor are known by bearing their material's name, so the hall must have been
    // shown before this runs.
    if (part->Name() == matt->name) part->Get<MeshRenderer>()->SetSharedMaterial(matt);
  }
  Mesh lights;
  int row = 0;
  for (float z = FirstLamp; z < plan.end; z += LampsApart, ++row) {
    for (const float x : plan.lamps) {
      // Skips the same lamps as AddHall does, as loose ones carry their reflection themselves.
      if (x != 0 || row >= plan.looseLamps) AddMirrored(lights, {x, Alley::Ceiling, z}, Zero);
    }
  }
  ShowMirrored(place, std::move(lights));
}

// What is held in the booth is lit by the lamp above it.
void AddLight(const Ref<SceneObject>& place) {
  static const Shared<Texture> surroundings = MirrorBall::Paint(Surroundings);
  const auto sky = Stage::AddSky(place, "Hall", surroundings);
  sky->colour = {0.05f, 0.055f, 0.06f, 1};
  sky->above = Colour{0.24f, 0.25f, 0.27f, 1};
  sky->below = Colour{0.08f, 0.075f, 0.07f, 1};
  sky->exposure = 1.45f;
  Stage::AddSun(place, "Lamp", {0, 1.2f, 1}, {0.25f, -0.85f, 0.4f})->colour = {1.5f, 1.4f, 1.2f, 1};
}

}  // namespace

// From lamps across the ceiling, a bright row before the far wall, and all that walls and floor throw back.
Vector3 Alley::LightAt(const Plan& plan, Vector3 point, Vector3 normal) {
  // For an end of 25 this is 20, so of the rows just the one at 21.5 gets the brighter light.
  const float brightRow = plan.end - 5;
  Vector3 light(0.035f, 0.042f, 0.055f);
  // Starts at -2.5, one row before the first that AddHall builds, so that the booth is lit from
  // behind as well.
  for (float z = FirstLamp - LampsApart; z < plan.end; z += LampsApart) {
    const Vector3 lamp = z > brightRow ? Vector3(3.4f, 3.0f, 2.4f) : Vector3(1.15f, 1.08f, 0.92f);
    for (size_t i = 0; i < plan.lamps.size() * 3; ++i) {
      // A lamp is taken as three points, 0.55 apart, so that its light is drawn out across the
      // hall: i / 3 picks the lamp and i % 3 the point.
      const float x = plan.lamps[i / 3] + 0.55f * (static_cast<float>(i % 3) - 1);
      const Vector3 way = Vector3(x, Ceiling - 0.08f, z) - point;
      // The addition keeps the divisions below finite for a point that touches a lamp.
      const float square = glm::dot(way, way) + 0.05f, distance = std::sqrt(square);
      // The lamps shine downwards: what lies straight below gets the full share, what is level
      // with them or higher gets none. The second term below needs neither angle and stands for
      // scattered light.
      const float facing = std::max(0.0f, glm::dot(normal, way) / distance),
                  down = std::max(0.0f, way.y / distance);
      light += lamp * (facing * down / square * 0.95f) +
               Vector3(0.045f, 0.041f, 0.034f) / (0.35f + square * 0.45f);
    }
  }
  for (const Vector3& bulb : plan.bulbs) {
    const Vector3 way = bulb - point;
    const float square = glm::dot(way, way) + 0.03f;
    // The direction isn't normalized, so one factor of distance cancels out and the light falls
    // with the square of it. Unlike the lamps, bulbs shine every way.
    light +=
        Vector3(0.19f, 0.15f, 0.10f) * (std::max(0.0f, glm::dot(normal, way)) / (square * std::sqrt(square)));
  }
  // Corners are darker.
  for (const float gap : {plan.half - std::abs(point.x), point.y, Ceiling - point.y, plan.end - point.z}) {
    // A point on a wall has no gap to that wall, which must not darken it; the bound leaves that
    // one out. At 0.22 from another surface about 11 percent of the light is lost.
    if (gap > 0.02f) light *= 1 - 0.30f * std::exp(-gap / 0.22f);
  }
  return light * std::exp(-0.008f * point.z);  // of what is far from the booths, the air takes some
}

Ref<SceneObject> Alley::Build(Ref<SceneObject> parent, const Plan& plan) {
  const auto place = NewObject("Alley", parent);
  // Holds the plan by reference, and a plan made for the call ends with it, so this function must
  // not be kept beyond Build.
  const auto light = [&plan](Vector3 point, Vector3 normal) { return LightAt(plan, point, normal); };
  Joinery setting;
  AddHall(setting, plan);
  AddSides(setting, plan);
  AddLanes(setting, plan);
  for (const float booth : plan.booths) AddBooth(setting, booth);
  // The height is a millimetre above the table's top at 1.025.
  setting.Ammunition({-0.60f, 1.026f, 1.32f});
  setting.Show(place, light);
  for (const Vector2& sheet : plan.sheets) {
    if (plan.sheetsTravel) AddTravellingSheet(place, plan, sheet);
  }
  for (int i = 0; i < plan.looseLamps; ++i) {
    Joinery lamp;
    AddGlass(lamp, Zero);
    const auto object = NewObject("LooseLamp", place);
    object->SetLocalPosition({0, Ceiling, FirstLamp + LampsApart * static_cast<float>(i)});
    lamp.Show(object, [](Vector3, Vector3) { return One * 0.2f; });
    // The reflection is made a child of the lamp, so it moves along with the glass.
    if (!plan.isSeenFromBooth) continue;
    Mesh light;
    AddMirrored(light, object->LocalPosition(), object->LocalPosition());
    ShowMirrored(object, std::move(light));
  }
  if (plan.isSeenFromBooth) LayMirroredOnFloor(place, plan);
  AddLight(place);

  // AddMirrored reckons with an eye at this very place, x = 0, z = 0 and 1.62 high. If the camera
  // moves, EyeHeight and the reflections have to follow.
  const auto camera = Stage::AddMainCamera(place, {0, 1.62f, 0}, {0, -0.012f, 1});
  camera->fieldOfView = 50;
  camera->nearPlane = 0.1f;
  camera->farPlane = 60;
  return place;
}
