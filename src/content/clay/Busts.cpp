#include "content/clay/Busts.h"

#include "content/clay/Heads.h"
#include "content/clay/Wardrobe.h"

using enum Feel;
using namespace Wardrobe;
using namespace Heads;

namespace {

constexpr Vector3 Blond{0.36f, 0.215f, 0.090f}, Grey{0.26f, 0.25f, 0.24f}, Rust{0.20f, 0.065f, 0.02f},
    GreenEyes{0.10f, 0.19f, 0.09f};

void Marksman(Clay& clay) {
  Heads::Add(clay, {.skin = Tanned, .hair = Dark, .jaw = 1.05f, .turn = {2, -4, 2}, .stubble = 0.75f});
  AddShortHair(clay, Dark, 0.25f);
  AddBallCap(clay, {0.33f, 0.022f, 0.018f}, {0.25f, 0.016f, 0.014f}, White);
  AddGlasses(clay, {0.05f, 0.022f, 0.004f}, Black, {2.5f, 1.75f}, 0, false);
  AddEarMuffs(clay, {0.025f, 0.027f, 0.03f}, 11.4f);
  const int shirt = AddTorso(clay, {0.03f, 0.033f, 0.04f});
  AddCollar(clay, shirt);
  const int patch = clay.Add({Leather, {0.14f, 0.065f, 0.028f}, 0.55f, 0.04f});
  clay.OnBody(true);
  clay.Strip(patch,
             {{-12.5f, -18.8f, -1.6f, 2.4f}, {-13.5f, -22.5f, -1.7f, 2.7f}, {-13.2f, -27, -1.8f, 2.6f}}, 0.8f,
             false);
  clay.OnBody(false);
}

void Shopgirl(Clay& clay) {
  Heads::Add(clay, {.skin = Fair,
                    .eyes = BlueEyes,
                    .hair = {0.13f, 0.07f, 0.028f},
                    .smile = 0.75f,
                    .isWoman = true,
                    .lids = 1.06f,
                    .turn = {1, 5, -5}});
  AddLongHair(clay, Blond, 19, 0.3f);
  const int top = AddTorso(clay, {0.022f, 0.075f, 0.085f}, Cloth, 0.82f);
  AddCollar(clay, top, 1.05f);
  const int gold = clay.Add({Metal, Gold, 0.2f, 0.6f});
  clay.Ball(gold, {7.2f, -3.5f, -0.3f}, {0.4f, 0.55f, 0.4f});
}

void ShopgirlAllied(Clay& clay) {
  Heads::Add(clay, {.skin = Fair,
                    .eyes = GreenEyes,
                    .hair = {0.11f, 0.055f, 0.02f},
                    .smile = 0.75f,
                    .isWoman = true,
                    .lids = 1.06f,
                    .turn = {1, 4, 4}});
  AddLongHair(clay, Blond * Vector3(0.8f, 0.66f, 0.6f), 11.5f, 0.6f);
  const int olive = AddTorso(clay, {0.085f, 0.09f, 0.042f}, Cloth, 0.84f);
  AddCollar(clay, olive);
  AddButtons(clay, Gold, true, -25);
  const int cap = clay.Add({Plain, {0.062f, 0.067f, 0.030f}, 0.9f, 0.02f}),
            seam = clay.Add({Plain, {0.16f, 0.14f, 0.05f}, 0.8f, 0.03f}),
            gold = clay.Add({Metal, Gold, 0.2f, 0.6f});
  clay.Apart();
  clay.Slab(cap, {-1.9f, 11.6f, -0.8f}, {3.4f, 3.3f, 8.6f})
      .Once()
      .Turn({-7, 0, 15})
      .Round(2.6f);  // a side cap
  clay.Apart();
  clay.Slab(cap, {-1.6f, 10.2f, -0.8f}, {4.7f, 2.2f, 9.3f}).Once().Turn({-7, 0, 15}).Round(1.5f);
  clay.Slab(seam, {-1.1f, 12.2f, -0.8f}, {3.9f, 0.16f, 8.6f}).Once().Turn({-7, 0, 15}).Round(0.1f);
  clay.Ball(gold, {1.4f, 11.0f, 8.3f}, {0.85f, 0.85f, 0.4f}).Once();
}

void Mechanic(Clay& clay) {
  Heads::Add(clay,
             {.skin = Brown, .hair = Dark, .jaw = 1.05f, .nose = 1.15f, .turn = {0, 6, -3}, .stubble = 0.5f});
  AddShortHair(clay, Dark, 0.2f);
  AddBallCap(clay, {0.42f, 0.13f, 0.018f}, {0.30f, 0.085f, 0.012f}, Black * 3.0f);
  const int overall = AddTorso(clay, {0.40f, 0.125f, 0.02f}, Cloth, 1.05f);
  AddCollar(clay, overall);
  const int steel = clay.Add({Metal, Steel, 0.25f, 0.5f});
  clay.OnBody(true);
  for (float y = -20.4f; y > -29; y -= 0.8f)
    clay.Slab(steel, {0, y, clay.Front(0, y) + 0.1f}, {0.5f, 0.24f, 0.3f}).Once().Round(0.12f);
  clay.Slab(steel, {0, -21.6f, clay.Front(0, -21.6f) + 0.3f}, {0.42f, 1.2f, 0.2f}).Once().Round(0.15f);
  clay.OnBody(false);
  clay.tints.push_back(
      {{4.6f, -3.4f, 6.6f}, {1.8f, 0.7f, 2}, {0.35f, 0.35f, 0.38f}, 0.7f, false});  // a smear of grease
}

void Trainingmaster(Clay& clay) {
  Heads::Add(clay, {.skin = Tanned,
                    .eyes = BlueEyes,
                    .hair = Grey,
                    .jaw = 1.12f,
                    .brow = 1.25f,
                    .lids = 0.84f,
                    .turn = {-1, -3, 0}});
  AddShortHair(clay, Grey, 0.1f);
  AddMoustache(clay, Grey, 2.9f, 0.5f, 0.66f);
  AddWideHat(clay, {0.23f, 0.155f, 0.075f}, {0.035f, 0.016f, 0.008f}, 8.0f, 16.0f, 0, 3.6f);
  const int khaki = AddTorso(clay, {0.27f, 0.19f, 0.095f}, Cloth, 1.08f);
  AddCollar(clay, khaki);
  AddButtons(clay, Gold, true);
  const int tape = clay.Add({Cloth, {0.02f, 0.05f, 0.03f}, 0.7f, 0.04f}),
            whistle = clay.Add({Metal, Steel, 0.2f, 0.5f});
  clay.OnBody(true);
  clay.Strip(tape, {{4.4f, -18.6f, 0.2f, 0.3f}, {3.0f, -23, 0.2f, 0.3f}, {0.5f, -26.5f, 0.2f, 0.3f}}, 0);
  const float chest = clay.Front(0, -27.4f) + 0.8f;
  clay.Limb(whistle, {-0.9f, -27.6f, chest}, {1.5f, -27.2f, chest}, 1.1f, 0.65f).Once();
  clay.OnBody(false);
}

void Pilot(Clay& clay) {
  Heads::Add(
      clay,
      {.skin = Fair * 0.92f, .hair = Rust, .jaw = 1.08f, .nose = 1.1f, .turn = {1, 5, -3}, .stubble = 0.35f});
  const int leather = clay.Add({Leather, {0.115f, 0.045f, 0.018f}, 0.42f, 0.05f}),
            fleece = clay.Add({Fur, {0.55f, 0.47f, 0.34f}, 0.95f, 0.03f}),
            brass = clay.Add({Metal, Gold, 0.25f, 0.6f}),
            lens = clay.Add({Glass, {0.02f, 0.03f, 0.028f}, 0.05f, 0.08f});
  clay.Apart();
  clay.Ball(leather, {0, 4.3f, -1.9f}, {8.4f, 8.7f, 9.6f}).Once();  // a flying helmet
  clay.Ball(leather, {0, -2.0f, 8.0f}, {6.0f, 7.4f, 7.6f}).Once().Carve(0.9f);
  clay.Limb(leather, {7.2f, 0, 0.3f}, {5.9f, -8.2f, 1.2f}, 1.7f, 1.0f).Blend(1.2f);
  clay.Disc(leather, {8.6f, 0.2f, -0.6f}, {2.6f, 0.9f, 2.6f}).Turn({0, 0, 90}).Round(0.5f).Blend(0.4f);
  clay.Ring(leather, {0, 7.6f, -1.9f}, {8.2f, 9.3f, 0.5f}).Once().Turn({-12, 0, 0}).Blend(0.2f);
  clay.Apart();
  const Vector3 goggles{3.1f, 7.9f, 6.9f};  // pushed up
  clay.Ring(brass, goggles, {2.35f, 1.9f, 0.42f}).Turn({60, 16, 0});
  clay.Ball(lens, goggles, {2.2f, 0.6f, 1.75f}).Turn({60, 16, 0});
  clay.Limb(brass, {0, 8.1f, 7.8f}, {0.9f, 8.1f, 7.6f}, 0.3f, 0.3f);
  AddMoustache(clay, Rust, 3.4f, -0.3f, 0.55f);
  AddTorso(clay, {0.10f, 0.04f, 0.017f}, Leather, 1.06f, 0.42f);
  clay.OnBody(true);
  clay.Ring(fleece, {0, -18.4f, -2.6f}, {7.8f, 7.6f, 2.1f}).Once().Turn({20, 0, 0}).Blend(0.5f);
  clay.Limb(fleece, {4.8f, -20.4f, 4.2f}, {3.2f, -29, 6.8f}, 2.2f, 1.7f).Blend(0.8f);
  const int scarf = clay.Add({Cloth, White, 0.8f, 0.03f});
  clay.Ring(scarf, {0, -15.8f, -2.2f}, {5.7f, 5.7f, 1.5f}).Once().Turn({14, 0, 0});
  clay.Limb(scarf, {0, -17.5f, 3.6f}, {0, -30, 6.2f}, 2.0f, 2.8f).Once().Blend(1);
  clay.OnBody(false);
}

void AlliedGuy(Clay& clay) {
  Heads::Add(clay, {.skin = Tanned,
                    .eyes = BlueEyes,
                    .hair = Dark * 2.0f,
                    .jaw = 1.15f,
                    .brow = 1.15f,
                    .lids = 0.85f,
                    .turn = {-1, -5, 2},
                    .stubble = 0.9f});
  const int steel = clay.Add({Plain, {0.075f, 0.08f, 0.038f}, 0.55f, 0.04f}),
            web = clay.Add({Cloth, {0.16f, 0.13f, 0.065f}, 0.85f, 0.03f});
  clay.Apart();
  clay.Ball(steel, {0, 6.2f, -0.9f}, {9.7f, 9.2f, 11.3f}).Once();
  clay.Slab(steel, {0, -2.4f, 0}, {16, 6.3f, 16}).Once().Carve(0.2f);
  clay.Ring(steel, {0, 4.0f, -0.8f}, {10.1f, 11.9f, 0.42f}).Once().Turn({3, 0, 0}).Blend(1.1f);
  clay.Apart();
  clay.Limb(web, {7.8f, 3.6f, 1.4f}, {5.7f, -8.6f, 2.6f}, 0.4f, 0.4f);
  clay.Limb(web, {5.7f, -8.6f, 2.6f}, {0, -11.4f, 5.6f}, 0.4f, 0.4f);
  const int cigar = clay.Add({Leather, {0.10f, 0.04f, 0.016f}, 0.8f, 0.03f}),
            ember = clay.Add({Plain, {2.6f, 0.5f, 0.06f}, 0.9f, 0.02f});
  clay.Limb(cigar, {1.5f, -6.1f, 7.8f}, {4.4f, -6.7f, 13.2f}, 0.62f, 0.66f).Once();
  clay.Ball(ember, {4.5f, -6.72f, 13.6f}, Vector3(0.62f)).Once();
  const int olive = AddTorso(clay, {0.105f, 0.105f, 0.05f}, Cloth, 1.1f);
  AddCollar(clay, olive);
  clay.OnBody(true);
  clay.Strip(web, {{8.2f, -17.2f, -0.6f, 1.2f}, {8.8f, -22, -0.7f, 1.2f}, {8.4f, -31, -0.7f, 1.2f}}, 0.2f);
  clay.OnBody(false);
}

void Target(Clay& clay) {  // a board with a painted head: it fits those who are shot at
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
  const auto ring = [&](int stuff, Vector3 at, float radius, float up) {
    clay.Disc(stuff, at + Vector3(0, 0, 0.5f + up), {radius, 0.04f, radius})
        .Once()
        .Turn({90, 0, 0})
        .Round(0.02f);
  };
  for (const Vector3& at : {Vector3(0, 1, 0), Vector3(0, -28, 0)}) {
    const float size = at.y > 0 ? 1 : 1.75f;
    ring(white, at, 5.2f * size, 0.02f), ring(card, at, 4.3f * size, 0.05f),
        ring(white, at, 3.2f * size, 0.08f), ring(red, at, 2.0f * size, 0.11f);
  }
  for (const Vector3& at :
       {Vector3(-2.9f, 4.4f, 0.5f), Vector3(2.3f, 2.2f, 0.5f), Vector3(0.6f, -0.7f, 0.5f),
        Vector3(-6.4f, -25, 0.5f), Vector3(4.5f, -21.8f, 0.5f), Vector3(8.4f, -24, 0.5f)}) {
    clay.Ball(white, at, {0.85f, 0.8f, 0.22f}).Once().Blend(0.3f);
    clay.Ball(hole, at + Vector3(0, 0, 0.15f), {0.48f, 0.48f, 0.2f}).Once();
  }
}

void Blonde(Clay& clay) {
  Heads::Add(clay, {.skin = Fair * Vector3(0.95f, 0.88f, 0.82f),
                    .hair = {0.13f, 0.07f, 0.028f},
                    .smile = 0.75f,
                    .isWoman = true,
                    .lids = 1.06f,
                    .turn = {2, -7, 4}});
  AddLongHair(clay, Blond * Vector3(1.2f, 1.3f, 1.5f), 23, 0.8f);
  AddGlasses(clay, {0.02f, 0.012f, 0.014f}, {0.30f, 0.02f, 0.02f}, {2.75f, 2.2f}, 0.2f, false);
  const int red = AddTorso(clay, {0.36f, 0.018f, 0.02f}, Leather, 0.82f, 0.35f);
  AddCollar(clay, red, 1.1f);
}

void ExMarine(Clay& clay) {
  Heads::Add(clay, {.skin = Brown,
                    .hair = Dark,
                    .jaw = 1.2f,
                    .nose = 1.15f,
                    .brow = 1.2f,
                    .lids = 0.84f,
                    .turn = {-2, 4, 0}});
  const int hair = clay.Add({Hair, Dark, 0.8f, 0.03f}), steel = clay.Add({Metal, Steel, 0.22f, 0.5f}),
            scar = clay.Add({Skin, {0.36f, 0.17f, 0.12f}, 0.35f, 0.04f});
  clay.Slab(hair, {0, 8.6f, -1.9f}, {6.5f, 3.2f, 7.6f}).Once().Round(2.8f);  // a flat top
  clay.Strip(scar, {{3.6f, 5.0f, -0.06f, 0.16f}, {4.3f, 2.6f, -0.04f, 0.16f}}, 0.15f, false);
  clay.Strip(scar, {{4.7f, -1.4f, -0.06f, 0.16f}, {5.0f, -4.4f, -0.06f, 0.12f}}, 0.15f, false);
  const int shirt = AddTorso(clay, {0.055f, 0.065f, 0.035f}, Cloth, 1.18f);
  clay.OnBody(true);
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
  clay.OnBody(false);
}

void Gunslinger(Clay& clay) {
  Heads::Add(clay, {.skin = Tanned * 0.9f,
                    .eyes = BlueEyes,
                    .hair = Dark * 2.0f,
                    .brow = 1.2f,
                    .lids = 0.76f,
                    .turn = {3, -6, -2},
                    .stubble = 0.85f});
  AddShortHair(clay, Dark * 2.0f, 0.4f);
  AddMoustache(clay, Dark * 2.2f, 3.1f, 2.6f, 0.6f);
  AddWideHat(clay, {0.085f, 0.042f, 0.02f}, {0.03f, 0.014f, 0.008f}, 8.5f, 16.5f, 6, 3.4f);
  AddTorso(clay, {0.11f, 0.055f, 0.025f}, Leather, 1.04f, 0.55f);
  const int scarf = clay.Add({Cloth, {0.36f, 0.022f, 0.016f}, 0.85f, 0.03f});
  clay.OnBody(true);
  clay.Ring(scarf, {0, -16.6f, -2.2f}, {6.6f, 6.6f, 1.8f}).Once().Turn({16, 0, 0});
  clay.Limb(scarf, {3.6f, -18.4f, 3.4f}, {0, -24.5f, 6.2f}, 1.7f, 0.8f).Blend(1.5f);
  clay.OnBody(false);
}

void Pimp(Clay& clay) {
  Heads::Add(clay, {.skin = Brown * 1.1f, .hair = Dark, .turn = {-2, 6, -5}});
  AddShortHair(clay, Dark, 0.2f);
  AddGlasses(clay, {0.05f, 0.008f, 0.055f}, Gold, {2.3f, 2.0f}, 0.1f, true);
  AddMoustache(clay, Dark, 2.0f, 0.5f, 0.3f);
  const int beard = clay.Add({Hair, Dark, 0.5f, 0.04f});
  clay.Ball(beard, {0, -9.4f, 7.2f}, {1.3f, 1.5f, 0.9f}).Once().Blend(0.3f);
  AddWideHat(clay, {0.12f, 0.022f, 0.17f}, {0.35f, 0.2f, 0.05f}, 7.5f, 14.0f, 3, 2.8f);
  const int feather = clay.Add({Fur, White * 1.1f, 0.8f, 0.03f});
  clay.Limb(feather, {7.8f, 8.2f, 2.2f}, {12.0f, 17.5f, -1.5f}, 0.35f, 1.15f).Once();
  AddTorso(clay, {0.12f, 0.022f, 0.17f}, Cloth, 1.02f);
  const int fur = clay.Add({Fur, White, 0.95f, 0.03f}), gold = clay.Add({Metal, Gold, 0.18f, 0.6f});
  clay.OnBody(true);
  clay.Strip(gold, {{5.2f, -17.4f, 0.1f, 0.42f}, {4.0f, -22, 0.2f, 0.42f}, {0, -25.4f, 0.3f, 0.42f}}, 0);
  clay.Disc(gold, {0, -27.0f, clay.Front(0, -27.0f) + 0.3f}, {2.0f, 0.35f, 2.0f})
      .Once()
      .Turn({80, 0, 0})
      .Round(0.15f);
  clay.Apart();
  clay.Limb(fur, {6.0f, -15.6f, -4.5f}, {8.2f, -20.5f, 3.0f}, 2.6f, 2.9f).Blend(0.8f);
  clay.Limb(fur, {8.2f, -20.5f, 3.0f}, {7.2f, -32, 6.8f}, 2.9f, 3.1f).Blend(0.8f);
  clay.OnBody(false);
}

void Redneck(Clay& clay) {
  Heads::Add(clay, {.skin = Fair * Vector3(0.95f, 0.8f, 0.75f),
                    .eyes = BlueEyes,
                    .hair = Rust,
                    .jaw = 1.05f,
                    .nose = 1.15f,
                    .turn = {1, 4, 4}});
  AddShortHair(clay, Rust, 0.9f);
  AddBeard(clay, Rust, 5);
  AddMoustache(clay, Rust, 3.0f, 1.3f, 0.7f);
  AddBallCap(clay, {0.16f, 0.13f, 0.07f}, {0.05f, 0.065f, 0.03f}, {0.4f, 0.1f, 0.02f});
  AddTorso(clay, {0.30f, 0.025f, 0.02f}, Cloth, 1.12f);
  const int denim = clay.Add({Cloth, {0.035f, 0.065f, 0.13f}, 0.85f, 0.03f}),
            brass = clay.Add({Metal, Gold, 0.25f, 0.6f});
  clay.OnBody(true);
  clay.Strip(denim, {{8.6f, -16.8f, -0.6f, 1.5f}, {8.8f, -20, -0.7f, 1.5f}, {7.8f, -26, -0.6f, 1.5f}}, 0.3f);
  clay.Strip(denim, {{0, -27.4f, -0.5f, 1.5f}, {8.6f, -26.6f, -0.5f, 1.5f}}, 0.3f);
  clay.Strip(denim, {{0, -29.6f, -0.5f, 1.5f}, {9.6f, -29.6f, -0.5f, 1.5f}}, 0.3f);
  clay.Disc(brass, {7.9f, -25.4f, clay.Front(7.9f, -25.4f) + 0.2f}, {1.0f, 0.35f, 1.0f})
      .Turn({76, 20, 0})
      .Round(0.15f);
  clay.OnBody(false);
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
