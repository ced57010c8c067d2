/*
 * Builds round steel plates, a plate with signs above it and sheets of paper on a clamp, and
 * registers a builder for each under the path by which it is asked for. A plate is painted, given
 * a stand with boxes to hit, and then cut from its picture; the plate with signs starts from a
 * finished plate. Outlines and pictures are in centimetres, while places in the scene are in
 * metres, hence the divisions by 100.
 */
#include "content/targets/Plates.h"

#include <algorithm>

#include "catalogue/RangePacks.h"
#include "content/targets/Cutout.h"
#include "content/targets/Lifter.h"
#include "content/targets/Marks.h"
#include "content/targets/Stand.h"
#include "content/targets/Suits.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/resources/Resources.h"
#include "range/targets/PaperTargetHandler.h"

namespace {

constexpr Colour White{0.95f, 0.94f, 0.9f}, Black{0.08f, 0.08f, 0.09f}, Red{0.9f, 0.1f, 0.06f},
    Steel{0.32f, 0.34f, 0.36f};

// Rings must come from the largest to the smallest, as each disc covers the middle of the last:
// white 17 and then red 12 leaves a white ring from 12 to 17.
void Rings(Canvas& paint, Vector2 middle, std::initializer_list<std::pair<float, Colour>> rings) {
  for (const auto& [radius, colour] : rings) paint.Fill(Canvas::Disc(middle, radius), colour);
}

// Rows of boxes, or shots would hit the air beside the rim.
std::vector<Area> SolidDisc(Vector2 middle, float radius) {
  // Each half width lies between those of the circle at the row's two ends, so a box juts out a
  // little at one end and falls short at the other.
  constexpr struct {
    float low, high, half;  // parts of the radius
  } Rows[] = {{-0.4f, 0.4f, 0.97f}, {0.4f, 0.75f, 0.82f}, {0.75f, 0.98f, 0.48f}};
  std::vector<Area> solid;
  for (const auto& [low, high, half] : Rows) {
    for (const float side : {1.0f, -1.0f}) {
      // The middle row already spans both halves; mirroring it would add the same box twice. Five
      // boxes result.
      if (side < 0 && low < 0) continue;  // the one in the middle
      // For radius 32 around 128, the second row runs from 140.8 to 152, and its mirror from 115.2
      // down to 104. That one is upside down, so the ends are sorted below.
      const float from = middle.y + side * low * radius, to = middle.y + side * high * radius;
      solid.push_back(
          {middle.x - half * radius, std::min(from, to), middle.x + half * radius, std::max(from, to)});
    }
  }
  return solid;
}

// A round plate on a post.
Ref<SceneObject> BuildPlate(TargetType type, float radius,
                            std::initializer_list<std::pair<float, Colour>> rings) {
  constexpr float High = 128;
  const Outline plate = Circle(0, High, radius), post = Box(-3, 0, 3, High, 0.5f);
  // Reaches down to the ground because the post is cut from this picture too.
  Cutout cutout({-radius - 1, -1}, {radius + 1, High + radius + 1});
  // Covers the whole picture, so that the post and whatever the rings leave free are steel.
  cutout.paint.Fill(Canvas::Box({0, High}, {1000, 1000}), Steel);
  Rings(cutout.paint, {0, High}, rings);
  cutout.Dry();
  const Stand stand(type, SolidDisc({0, High}, radius), {0, High / 100, 0}, "Steel");
  stand.handler->isSteel = true;
  cutout.Cut(stand.body, plate, 2);
  cutout.Cut(NewObject("Post", stand.body), post, 2, -2.5f);
  Lifter::AddTo(stand.root);
  return stand.root;
}

// A board with one of four signs over it.
Ref<SceneObject> BuildNominated() {
  const auto root =
      BuildPlate(TargetType::Nominated, 28, {{28, White}, {25, {0.1f, 0.35f, 0.7f}}, {8, White}});
  // The signs hang under the body, so they move with it. The path has to match the names within
  // the stand.
  const auto body = root->Find("TargetStrut/Target");
  const Outline sign = Box(-14, 161, 14, 191, 3);
  // All signs share one place, 5 above the plate's top at 156, and start hidden. They are listed
  // in the order of Suits::All.
  for (const NominatedIconType suit : Suits::All) {
    Cutout cutout({-15, 160}, {15, 192});
    cutout.paint.Fill(Canvas::Box({0, 176}, {40, 40}), White);
    Suits::Paint(cutout.paint, suit, {0, 176});
    cutout.Dry();
    const auto display = NewObject("Sign", body);
    cutout.Cut(display, sign, 1.5f);
    display->SetActive(false);
    root->Get<TargetHandler>()->nomTargetDisplay.push_back(display);
  }
  return root;
}

// ---- Paper

constexpr Vector2 Sheet{54, 70};
constexpr float SheetMiddle = 155;

Cutout PaintSheet() {
  Cutout sheet(Vector2(0, SheetMiddle) - Sheet / 2.0f, Vector2(0, SheetMiddle) + Sheet / 2.0f);
  Canvas& paint = sheet.paint;
  paint.Fill(Canvas::Box({0, SheetMiddle}, Sheet), White);
  const Vector2 middle(0, SheetMiddle);
  // From the outside in. Each ring is a disc in the contrasting colour with one 0.3 smaller on
  // top, which leaves a thin line: ring 5 is white to 13.5 and black within 13.2.
  for (int ring = 9; ring >= 1; --ring) {
    const float radius = 2.7f * static_cast<float>(ring);
    const bool isDark = ring < 6;
    paint.Fill(Canvas::Disc(middle, radius), isDark ? White : Black);
    paint.Fill(Canvas::Disc(middle, radius - 0.3f), isDark ? Black : White);
  }
  paint.Fill(Canvas::Disc(middle, 1.3f), Red);
  sheet.Dry();
  return sheet;
}

// It hangs from a clamp that runs along the ceiling.
Ref<SceneObject> BuildClamp(TargetType type) {
  // Painted once, at the first clamp, and used by all later ones.
  static const Cutout sheet = PaintSheet();
  // The sheet's top is at 190, so the rod is 0.43 metres long with its middle at 2.115.
  constexpr float Top = SheetMiddle + Sheet.y / 2, Ceiling = 233;
  const Outline paper = Box(-Sheet.x / 2, Top - Sheet.y, Sheet.x / 2, Top, 0.5f);
  const auto root = NewObject();
  const auto strut = NewObject("TargetStrut", root), body = NewObject("Target", strut);
  body->Retag("PaperTarget2");
  Stand::AddBox(body, Area::Around(paper));
  sheet.Cut(body, paper, 0.6f);
  Marks::AddPlain(NewObject("Clamp", strut), {0, (Top + 1) / 100, 0}, {0.58f, 0.035f, 0.04f}, Steel);
  Marks::AddPlain(NewObject("Rod", strut), {0, (Top + Ceiling) / 200, 0},
                  {0.02f, (Ceiling - Top) / 100, 0.02f}, Steel);

  root->Add<Animation>();
  const auto handler = root->Add<TargetHandler>();
  handler->targetType = type;
  handler->targetCentre = body;
  // Other types are done here: they keep the flat sheet and get neither cloth nor holes.
  if (type != TargetType::Clamp) return root;

  // The player's own one waves.
  handler->isPaperTarget = true;
  const auto cloth = NewObject("ClothTarget", strut);
  cloth->Retag("PaperTarget");
  cloth->SetLocalPosition({0, SheetMiddle / 100, 0});
  cloth->SetLocalRotation(AroundAxis(Up, 180));
  const auto renderer = cloth->Add<MeshRenderer>();
  renderer->SetSharedMaterial(sheet.Paint());
  const auto waving = root->Add<PaperTargetHandler>();
  waving->intCloth = cloth->Add<Cloth>();
  waving->intCloth->SetSize(Sheet / 100.0f);
  waving->nonPaperTarget = body;
  waving->decalZOffset = 0.002f;
  // Holes are made beforehand and hidden, so a sheet has 40 to show.
  constexpr int Holes = 40;
  for (int i = 0; i < Holes; ++i) {
    const auto hole = Marks::AddHole(strut, Marks::InPaper);
    hole->SetActive(false);
    waving->decals.push_back(hole);
  }
  return root;
}

}  // namespace

void Plates::Register() {
  // The builder's type is left open, as both lambdas and a plain function are passed. The
  // template's own argument is ignored.
  const auto add = [](const std::string& path, auto build) {
    Resources::RegisterTemplate(path, [build](const std::string&) { return build(); });
  };
  add("RangeTargets/Target_Precision", [] {
    return BuildPlate(TargetType::Precision, 17, {{17, White}, {12, Red}, {7, White}, {3, Red}});
  });
  add("RangeTargets/Target_Circle", [] {
    return BuildPlate(TargetType::Circle, 32,
                      {{32, White}, {27, Black}, {22, White}, {16, Red}, {10, White}, {5, Red}});
  });
  add("RangeTargets/Target_Random", [] {
    return BuildPlate(TargetType::Random, 24,
                      {{24, {1, 0.75f, 0.05f}}, {17, Black}, {11, {1, 0.75f, 0.05f}}});
  });
  add("RangeTargets/Target_Nominated", BuildNominated);
  add("RangeTargets/Target_Clamp", [] { return BuildClamp(TargetType::Clamp); });
  add("RangeTargets/Target_Clamp2", [] { return BuildClamp(TargetType::Clamp2); });
  // The first pack's default target is a clamp too, under whatever path RangePacks gives for it.
  add(RangePacks::GetPrefabToSpawn(0, TargetType::Default), [] { return BuildClamp(TargetType::Clamp2); });
}
