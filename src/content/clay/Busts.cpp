#include "content/clay/Busts.h"

#include "content/clay/Hairdo.h"
#include "content/clay/Heads.h"
#include "content/clay/Wardrobe.h"

using enum Feel;
using namespace Wardrobe;
using namespace Heads;

namespace {

constexpr Vector3 Blond{0.20f, 0.122f, 0.060f}, Auburn{0.17f, 0.062f, 0.022f}, Rust{0.20f, 0.065f, 0.02f},
    Grey{0.26f, 0.25f, 0.24f}, GreenEyes{0.10f, 0.19f, 0.09f};

// What lies on the clothes, and doesn't turn with the head.
template <typename Add>
void OnBody(Clay& clay, Add add) {
  clay.OnBody(true);
  add();
  clay.OnBody(false);
}

void Shopgirl(Clay& clay) {
  Heads::Add(clay, {.skin = Fair * Vector3(0.92f, 0.87f, 0.87f),
                    .eyes = BlueEyes,
                    .hair = Blond * 0.35f,
                    .smile = 0.55f,
                    .open = 0.5f,
                    .isWoman = true,
                    .jaw = 0.72f,
                    .nose = 0.88f,
                    .lids = 1.0f,
                    .turn = {1, -9, -4}});
  Hairdo::Add(clay, Hairdo::Waves, Blond);
  const int shirt = AddTorso(clay, {0.022f, 0.075f, 0.085f}, Cloth, 0.82f);
  AddCollar(clay, shirt, 1.05f);
}

void ShopgirlAllied(Clay& clay) {
  Heads::Add(clay, {.skin = Fair * Vector3(1, 0.96f, 0.92f),
                    .eyes = GreenEyes,
                    .hair = Auburn * 0.5f,
                    .smile = 0.6f,
                    .open = 0.35f,
                    .isWoman = true,
                    .jaw = 1.05f,
                    .lids = 0.95f,
                    .turn = {1, -7, 4}});
  Hairdo::Add(clay, Hairdo::Rolled, Auburn);
  AddSideCap(clay, {0.070f, 0.075f, 0.034f});
  const int olive = AddTorso(clay, {0.085f, 0.09f, 0.042f}, Cloth, 0.84f);
  AddCollar(clay, olive);
  AddButtons(clay, Gold, -22);
}

void Marksman(Clay& clay) {
  Heads::Add(clay, {.skin = Tanned,
                    .eyes = BrownEyes,
                    .hair = Dark,
                    .smile = 0.25f,
                    .jaw = 1.1f,
                    .turn = {2, -4, 2},
                    .stubble = 0.7f});
  AddShortHair(clay, Dark, 0.25f);
  AddBallCap(clay, {0.15f, 0.016f, 0.014f}, {0.10f, 0.011f, 0.010f}, White * 0.7f);
  AddGlasses(clay, {0.05f, 0.022f, 0.004f}, Black, {2.5f, 1.75f}, 0, false);
  AddEarMuffs(clay, {0.025f, 0.027f, 0.03f}, 11.4f);
  const int shirt = AddTorso(clay, {0.03f, 0.033f, 0.04f});
  AddCollar(clay, shirt);
  const int patch = clay.Add({Leather, {0.14f, 0.065f, 0.028f}, 0.55f, 0.04f});
  OnBody(clay, [&] {  // where the stock rests
    clay.Strip(patch,
               {{-12.5f, -18.8f, -1.8f, 2.4f}, {-13.5f, -22.5f, -1.9f, 2.7f}, {-13.2f, -27, -2.0f, 2.6f}},
               0.8f, false);
  });
}

void Mechanic(Clay& clay) {
  Heads::Add(clay, {.skin = Brown,
                    .eyes = BrownEyes,
                    .hair = Dark,
                    .smile = 0.45f,
                    .open = 0.4f,
                    .nose = 1.1f,
                    .turn = {0, 3, -3},
                    .stubble = 0.4f});
  AddShortHair(clay, Dark, 0.2f);
  AddBallCap(clay, {0.19f, 0.062f, 0.016f}, {0.13f, 0.040f, 0.011f}, Black * 3.0f);
  const int overall = AddTorso(clay, {0.050f, 0.060f, 0.078f}, Cloth, 1.05f);
  AddCollar(clay, overall);
  const int steel = clay.Add({Metal, Steel, 0.25f, 0.5f});
  OnBody(clay, [&] {  // a zip
    for (float y = -20.4f; y > -29; y -= 0.8f)
      clay.Slab(steel, {0, y, clay.Front(0, y) + 0.1f}, {0.5f, 0.24f, 0.3f}).Once().Round(0.12f);
    clay.Slab(steel, {0, -21.6f, clay.Front(0, -21.6f) + 0.3f}, {0.42f, 1.2f, 0.2f}).Once().Round(0.15f);
  });
  const Tint grease{{4.4f, -3.2f, 6.6f}, {1.9f, 0.5f, 2}, {0.15f, 0.15f, 0.17f}, 0.6f, false};
  clay.tints.push_back(grease);
}

void Trainingmaster(Clay& clay) {
  Heads::Add(clay, {.skin = Tanned,
                    .eyes = BlueEyes,
                    .hair = Grey * Vector3(0.62f, 0.56f, 0.50f),
                    .smile = 0.1f,
                    .jaw = 1.15f,
                    .brow = 1.3f,
                    .lids = 0.84f,
                    .turn = {-1, -3, 0},
                    .age = 1});
  AddShortHair(clay, Grey, 0.1f);
  Hairdo::AddMoustache(clay, Grey, 2.9f, 0.5f, 0.55f);
  AddWideHat(clay, {0.23f, 0.155f, 0.075f}, {0.035f, 0.016f, 0.008f}, 8.0f, 16.0f, 0, 3.6f);
  const int khaki = AddTorso(clay, {0.27f, 0.19f, 0.095f}, Cloth, 1.08f);
  AddCollar(clay, khaki);
  AddButtons(clay, Gold);
  const int tape = clay.Add({Cloth, {0.02f, 0.05f, 0.03f}, 0.7f, 0.04f}),
            whistle = clay.Add({Metal, Steel, 0.2f, 0.5f});
  OnBody(clay, [&] {
    clay.Strip(tape, {{3.2f, -20.6f, 0.2f, 0.3f}, {2.6f, -23, 0.2f, 0.3f}, {0.5f, -26.5f, 0.2f, 0.3f}}, 0);
    const float chest = clay.Front(0, -27.4f) + 0.8f;
    clay.Limb(whistle, {-0.9f, -27.6f, chest}, {1.5f, -27.2f, chest}, 1.1f, 0.65f).Once();
  });
}

void Pilot(Clay& clay) {
  Heads::Add(clay, {.skin = Fair * 0.92f,
                    .eyes = BrownEyes,
                    .hair = Rust,
                    .smile = 0.5f,
                    .open = 0.5f,
                    .jaw = 0.95f,
                    .nose = 1.1f,
                    .turn = {1, -4, -3},
                    .stubble = 0.25f,
                    .age = 0.4f});
  AddFlyingHelmet(clay, {0.115f, 0.045f, 0.018f});
  Hairdo::AddMoustache(clay, Rust, 3.3f, -0.4f, 0.45f);
  AddTorso(clay, {0.10f, 0.04f, 0.017f}, Leather, 1.06f, 0.42f);
  const int fleece = clay.Add({Fur, {0.55f, 0.47f, 0.34f}, 0.95f, 0.03f}),
            silk = clay.Add({Cloth, White * 0.9f, 0.6f, 0.04f});
  OnBody(clay, [&] {
    clay.Ring(fleece, {0, -18.4f, -2.6f}, {7.8f, 7.6f, 2.1f}).Once().Turn({20, 0, 0}).Blend(0.5f);
    clay.Limb(fleece, {4.8f, -20.4f, 4.2f}, {3.2f, -29, 6.8f}, 2.2f, 1.7f).Blend(0.8f);
    // A scarf, twice around the neck and down into the jacket.
    clay.Apart();
    clay.Ring(silk, {0, -16.8f, -2.4f}, {6.0f, 6.0f, 1.0f}).Once().Turn({16, 0, 5});
    clay.Ring(silk, {0, -15.4f, -2.4f}, {5.7f, 5.7f, 1.0f}).Once().Turn({13, 0, -5}).Blend(0.4f);
    clay.Curl(silk,
              {{{-3.4f, -15.6f, 2.6f}, 1.0f},
               {{0.6f, -17.6f, 4.8f}, 1.3f},
               {{1.4f, -23, 5.4f}, 1.8f},
               {{0.8f, -31, 6.4f}, 2.2f}},
              0.5f, false);
    clay.Curl(silk,
              {{{3.2f, -16.0f, 2.8f}, 1.0f},
               {{-0.8f, -18.4f, 4.6f}, 1.2f},
               {{-1.4f, -24, 5.2f}, 1.7f},
               {{-1.0f, -31, 6.2f}, 2.0f}},
              0.4f, false);
  });
}

void AlliedGuy(Clay& clay) {
  Heads::Add(clay, {.skin = Tanned,
                    .eyes = BlueEyes,
                    .hair = Dark * 2.0f,
                    .smile = 0.2f,
                    .jaw = 1.2f,
                    .brow = 1.15f,
                    .lids = 0.85f,
                    .turn = {-1, -5, 2},
                    .stubble = 0.8f,
                    .age = 0.5f});
  AddSteelHelmet(clay, {0.075f, 0.08f, 0.038f}, {0.16f, 0.13f, 0.065f});
  const int cigar = clay.Add({Leather, {0.10f, 0.04f, 0.016f}, 0.8f, 0.03f}),
            ash = clay.Add({Fur, {0.30f, 0.28f, 0.26f}, 0.9f, 0.02f}),
            ember = clay.Add({Plain, {1.3f, 0.24f, 0.04f}, 0.9f, 0.02f});
  clay.Limb(cigar, {1.5f, -6.7f, 6.8f}, {5.2f, -7.6f, 11.0f}, 0.55f, 0.60f).Once();
  clay.Ball(ember, {5.3f, -7.62f, 11.1f}, Vector3(0.63f)).Once();
  clay.Ball(ash, {5.6f, -7.7f, 11.5f}, Vector3(0.55f)).Once();
  const int olive = AddTorso(clay, {0.105f, 0.105f, 0.05f}, Cloth, 1.1f),
            web = clay.Add({Cloth, {0.16f, 0.13f, 0.065f}, 0.85f, 0.03f});
  AddCollar(clay, olive);
  AddStraps(clay, web, 8.2f);
}

// A board with a painted head: it fits those who are shot at.
void Target(Clay& clay) {
  const int card = clay.Add({Card, {0.42f, 0.27f, 0.13f}, 0.85f, 0.03f}),
            white = clay.Add({Card, {0.66f, 0.62f, 0.54f}, 0.8f, 0.03f}),
            red = clay.Add({Card, {0.48f, 0.035f, 0.02f}, 0.7f, 0.03f}),
            hole = clay.Add({Plain, Black * 0.5f, 0.9f, 0.02f}),
            wood = clay.Add({Leather, {0.2f, 0.11f, 0.05f}, 0.7f, 0.03f});
  clay.headTurn = Clay::Turned({0, 0, -3});
  clay.Disc(card, {0, 1, 0}, {8.0f, 0.5f, 11.2f}).Once().Turn({90, 0, 0}).Round(0.15f);
  clay.Slab(card, {0, -13, 0}, {4.4f, 6, 0.5f}).Once().Round(0.15f).Blend(1.5f);
  clay.Slab(card, {0, -29, 0}, {18.5f, 12.5f, 0.5f}).Once().Round(0.3f).Blend(2);
  clay.Slab(wood, {0, -16, -1.8f}, {1.8f, 24, 1.2f}).Once().Round(0.2f);
  const struct {
    Vector3 at;
    float size;
  } marks[] = {{{0, 1, 0.5f}, 1}, {{0, -28, 0.5f}, 1.75f}};
  const struct {
    int stuff;
    float radius;
  } rings[] = {{white, 5.2f}, {card, 4.3f}, {white, 3.2f}, {red, 2.0f}};
  for (const auto& mark : marks) {
    float up = 0;  // painted one over the other
    for (const auto& ring : rings) {
      const float radius = ring.radius * mark.size;
      clay.Disc(ring.stuff, mark.at + Vector3(0, 0, up += 0.03f), {radius, 0.04f, radius})
          .Once()
          .Turn({90, 0, 0})
          .Round(0.02f);
    }
  }
  for (const Vector2& at :
       {Vector2(-2.9f, 4.4f), {2.3f, 2.2f}, {0.6f, -0.7f}, {-6.4f, -25}, {4.5f, -21.8f}, {8.4f, -24}}) {
    clay.Ball(white, {at, 0.5f}, {0.85f, 0.8f, 0.22f}).Once().Blend(0.3f);
    clay.Ball(hole, {at, 0.65f}, {0.48f, 0.48f, 0.2f}).Once();
  }
}

void Blonde(Clay& clay) {
  Heads::Add(clay, {.skin = Fair * Vector3(0.90f, 0.84f, 0.78f),
                    .eyes = BlueEyes,
                    .hair = Blond * 0.35f,
                    .smile = 0.35f,
                    .isWoman = true,
                    .lids = 0.9f,
                    .turn = {2, 9, 5}});
  Hairdo::Add(clay, Hairdo::CombedBack, Blond * Vector3(1.2f, 1.3f, 1.5f));
  AddGlasses(clay, {0.02f, 0.012f, 0.014f}, {0.30f, 0.02f, 0.02f}, {2.6f, 2.0f}, 0.2f, false, 7.0f);
  const int red = AddTorso(clay, {0.30f, 0.016f, 0.018f}, Leather, 0.82f, 0.38f);
  AddCollar(clay, red, 1.1f);
}

void ExMarine(Clay& clay) {
  Heads::Add(clay, {.skin = Brown,
                    .eyes = BrownEyes,
                    .hair = Dark,
                    .smile = 0.15f,
                    .jaw = 1.25f,
                    .nose = 1.15f,
                    .brow = 1.2f,
                    .lids = 0.84f,
                    .turn = {-2, -3, 0},
                    .age = 0.3f});
  Hairdo::AddCrop(clay, Dark);
  const int scar = clay.Add({Skin, {0.30f, 0.15f, 0.10f}, 0.35f, 0.04f}),
            steel = clay.Add({Metal, Steel, 0.22f, 0.5f});
  clay.Strip(scar, {{3.6f, 5.0f, -0.08f, 0.16f}, {4.3f, 2.9f, -0.06f, 0.16f}}, 0.15f, false);
  clay.Strip(scar, {{4.7f, -1.4f, -0.08f, 0.16f}, {5.0f, -4.4f, -0.06f, 0.12f}}, 0.15f, false);
  const int shirt = AddTorso(clay, {0.055f, 0.065f, 0.035f}, Cloth, 1.18f);
  OnBody(clay, [&] {
    clay.Ring(shirt, {0, -17.8f, -3.0f}, {7.3f, 6.9f, 0.6f}).Once().Turn({18, 0, 0}).Blend(0.5f);
    for (int i = 0; i < 17; ++i) {  // a chain of balls
      const float t = static_cast<float>(i) / 16, x = 6.0f * (1 - t) * (1 + 0.35f * t) + 0.15f,
                  y = -17.4f - 7.4f * t * t - t;
      clay.Ball(steel, {x, y, clay.Front(x, y) + 0.1f}, Vector3(0.27f));
    }
    clay.Slab(steel, {0.3f, -27.8f, clay.Front(0, -27.8f) + 0.2f}, {1.4f, 2.1f, 0.18f})
        .Once()
        .Turn({-12, 6, -7})
        .Round(0.12f);
  });
}

void Gunslinger(Clay& clay) {
  Heads::Add(clay, {.skin = Tanned * 0.9f,
                    .eyes = BlueEyes,
                    .hair = Dark * 2.0f,
                    .smile = 0.1f,
                    .brow = 1.2f,
                    .lids = 0.76f,
                    .turn = {3, -6, -2},
                    .stubble = 0.8f,
                    .age = 0.8f});
  AddShortHair(clay, Dark * 2.0f, 0.4f);
  Hairdo::AddMoustache(clay, Dark * 2.2f, 3.1f, 2.6f, 0.5f);
  AddWideHat(clay, {0.085f, 0.042f, 0.02f}, {0.03f, 0.014f, 0.008f}, 8.5f, 16.0f, 6, 3.4f);
  AddTorso(clay, {0.11f, 0.055f, 0.025f}, Leather, 1.04f, 0.55f);
  const int scarf = clay.Add({Cloth, {0.36f, 0.022f, 0.016f}, 0.85f, 0.03f});
  OnBody(clay, [&] {
    clay.Ring(scarf, {0, -16.6f, -2.2f}, {6.6f, 6.6f, 1.8f}).Once().Turn({16, 0, 0});
    clay.Limb(scarf, {3.6f, -18.4f, 3.4f}, {0, -24.5f, 6.2f}, 1.7f, 0.8f).Blend(1.5f);
  });
}

void Pimp(Clay& clay) {
  Heads::Add(clay, {.skin = Brown * 1.1f,
                    .eyes = BrownEyes,
                    .hair = Dark,
                    .smile = 0.4f,
                    .open = 0.35f,
                    .jaw = 0.85f,
                    .turn = {-2, -2, -5}});
  AddShortHair(clay, Dark, 0.2f);
  AddGlasses(clay, {0.05f, 0.008f, 0.055f}, Gold, {2.3f, 2.0f}, 0.1f, true);
  Hairdo::AddMoustache(clay, Dark, 2.0f, 0.5f, 0.28f);
  const int beard = clay.Add({Hair, Dark, 0.5f, 0.04f});
  clay.Ball(beard, {0, -9.5f, 6.9f}, {1.2f, 1.5f, 0.9f}).Once().Blend(0.3f);
  AddWideHat(clay, {0.12f, 0.022f, 0.17f}, {0.35f, 0.2f, 0.05f}, 7.5f, 14.0f, 3, 2.8f);
  const int feather = clay.Add({Fur, White * 1.1f, 0.8f, 0.03f});
  clay.Curl(feather,
            {{{7.9f, 7.6f, 2.6f}, 0.3f},
             {{10.5f, 12, 1.6f}, 1.3f},
             {{12.5f, 17, -1}, 1.1f},
             {{16, 19.5f, -3.5f}, 0.1f}},
            0, false);
  AddTorso(clay, {0.12f, 0.022f, 0.17f}, Cloth, 1.02f);
  const int fur = clay.Add({Fur, White, 0.95f, 0.03f}), gold = clay.Add({Metal, Gold, 0.18f, 0.6f});
  OnBody(clay, [&] {
    clay.Strip(gold, {{5.2f, -17.4f, 0.1f, 0.42f}, {4.0f, -22, 0.2f, 0.42f}, {0, -25.4f, 0.3f, 0.42f}}, 0);
    clay.Disc(gold, {0, -27.0f, clay.Front(0, -27.0f) + 0.3f}, {2.0f, 0.35f, 2.0f})
        .Once()
        .Turn({80, 0, 0})
        .Round(0.15f);
    clay.Apart();
    clay.Limb(fur, {6.0f, -15.6f, -4.5f}, {8.2f, -20.5f, 3.0f}, 2.6f, 2.9f).Blend(0.8f);
    clay.Limb(fur, {8.2f, -20.5f, 3.0f}, {7.2f, -32, 6.8f}, 2.9f, 3.1f).Blend(0.8f);
  });
}

void Redneck(Clay& clay) {
  Heads::Add(clay, {.skin = Fair * Vector3(0.95f, 0.8f, 0.75f),
                    .eyes = BlueEyes,
                    .hair = Rust,
                    .smile = 0.3f,
                    .jaw = 1.05f,
                    .nose = 1.2f,
                    .turn = {1, -3, 4},
                    .age = 0.4f});
  AddShortHair(clay, Rust, 0.9f);
  Hairdo::AddBeard(clay, Rust, 5);
  Hairdo::AddMoustache(clay, Rust, 3.0f, 1.3f, 0.6f);
  AddBallCap(clay, {0.16f, 0.13f, 0.07f}, {0.05f, 0.065f, 0.03f}, {0.4f, 0.1f, 0.02f});
  AddTorso(clay, {0.13f, 0.024f, 0.018f}, Cloth, 1.12f);
  const int denim = clay.Add({Cloth, {0.028f, 0.042f, 0.072f}, 0.85f, 0.03f}),
            brass = clay.Add({Metal, Gold, 0.25f, 0.6f});
  AddStraps(clay, denim, 8.6f);
  OnBody(clay, [&] {  // dungarees
    clay.Strip(denim, {{0, -27.4f, -0.5f, 1.5f}, {8.6f, -26.6f, -0.5f, 1.5f}}, 0.3f);
    clay.Strip(denim, {{0, -29.6f, -0.5f, 1.5f}, {9.6f, -29.6f, -0.5f, 1.5f}}, 0.3f);
    clay.Disc(brass, {7.9f, -25.4f, clay.Front(7.9f, -25.4f) + 0.2f}, {1.0f, 0.35f, 1.0f})
        .Turn({76, 20, 0})
        .Round(0.15f);
  });
}

}  // namespace

// In the order in which players meet them.
const std::array<Bust, 13> Bust::All = {{
    {"Shopgirl", Shopgirl, {0.016f, 0.070f, 0.070f}, -16},
    {"Trainingmaster", Trainingmaster, {0.030f, 0.058f, 0.026f}, 12, 5},
    {"Mechanic", Mechanic, {0.022f, 0.036f, 0.060f}, 16},
    {"Pilot", Pilot, {0.060f, 0.120f, 0.180f}, -15},
    {"Marksman", Marksman, {0.075f, 0.020f, 0.018f}, 14, 3},
    {"ShopgirlAllied", ShopgirlAllied, {0.060f, 0.062f, 0.028f}, -14, 3},
    {"AlliedGuy", AlliedGuy, {0.075f, 0.058f, 0.032f}, 18, 3},
    {"Target", Target, {0.036f, 0.040f, 0.046f}, 14, 6},
    {"Gunslinger", Gunslinger, {0.120f, 0.050f, 0.020f}, 17, 5},
    {"Pimp", Pimp, {0.085f, 0.055f, 0.014f}, -14, 5},
    {"Redneck", Redneck, {0.040f, 0.070f, 0.028f}, 14},
    {"ExMarine", ExMarine, {0.018f, 0.044f, 0.050f}, -16},
    {"Blonde", Blonde, {0.062f, 0.026f, 0.070f}, 15},
}};

Clay Bust::Model() const {
  Clay clay;
  model(clay);
  clay.gaze = Clay::Turned({0, turn, 0}) * Vector3(0, 0.02f, 1) * clay.headTurn;  // at who looks at it
  clay.Finish();
  return clay;
}

ClayPicture::View Bust::ViewOf(int height) const {
  return {.width = height * 4 / 5,
          .height = height,
          .span = 37 + rise,
          .middle = {0, -4.2f + rise * 0.55f, 0},
          .turn = turn,
          .backdrop = backdrop,
          .seed = static_cast<int>(this - All.data()) + 1};
}
