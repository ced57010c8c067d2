/*
 * Builds headgear, glasses and clothes by adding stuffs and solids to a Clay that the caller hands
 * in. Clay::Add gives a number for each stuff, and the shapes that follow name it, so a number
 * belongs to the Clay that gave it. Side parts such as a lens are placed at positive x alone,
 * without Once, and Clay mirrors them. What lies on the shoulders is put between OnBody(true) and
 * OnBody(false). AddTorso gives its cloth back, so that AddCollar can go on in the same stuff.
 */
#include "content/clay/Wardrobe.h"

using enum Feel;

void Wardrobe::AddGlasses(Clay& clay, Vector3 glass, Vector3 frame, Vector2 lens, float drop, bool isMetal,
                          float aside) {
  clay.Apart();
  const int pane = clay.Add({Glass, glass, 0.06f, 0.07f}),
            rim = clay.Add({isMetal ? Metal : Plain, frame, 0.22f, 0.05f});
  // Pane and rim share this middle and one turn, so they stay together; drop lowers both, while
  // bridge and bows keep their height.
  const Vector3 at{3.3f, 0.2f - drop, 8.35f};
  clay.Disc(pane, at, {lens.x, 0.12f, lens.y}).Turn({84, 12, 0}).Round(0.1f);
  const float thick = isMetal ? 0.12f : 0.24f;
  clay.Ring(rim, at, {lens.x, lens.y, thick}).Turn({84, 12, 0});
  clay.Limb(rim, {0, 0.9f, 9.1f}, {1.2f, 0.9f, 8.95f}, thick, thick);
  // The bow starts a little inside the rim, so that no gap shows: for lens.x = 2 at 3.3 + 1.88 =
  // 5.18, where the rim reaches 5.3 before its turn.
  clay.Limb(rim, {3.3f + lens.x * 0.94f, 0.9f, 7.8f}, {aside, 1.0f, 0}, thick, thick);
}

void Wardrobe::AddEarMuffs(Clay& clay, Vector3 colour, float band) {
  clay.Apart();
  const int shell = clay.Add({Plain, colour, 0.3f, 0.045f}),
            pad = clay.Add({Leather, Black * 1.5f, 0.6f, 0.04f}),
            steel = clay.Add({Metal, Steel, 0.3f, 0.5f});
  clay.Ball(pad, {8.1f, 0, -0.9f}, {1.3f, 4.3f, 3.3f}).Blend(0);
  clay.Ball(shell, {9.4f, 0, -0.9f}, {1.6f, 3.8f, 2.9f});
  clay.Slab(steel, {9.9f, 4.6f, -0.9f}, {0.18f, 2.2f, 0.35f}).Round(0.1f);
  // Turned upright, the ring has band as its height: with band = 9 the hoop's top lies at 3.6 + 9
  // = 12.6.
  clay.Ring(shell, {0, 3.6f, -0.9f}, {9.8f, band, 0.65f}).Turn({90, 0, 0});
}

void Wardrobe::AddBallCap(Clay& clay, Vector3 colour, Vector3 peak, Vector3 badge) {
  clay.Apart();
  const int cloth = clay.Add({Cloth, colour, 0.85f, 0.03f}), brim = clay.Add({Cloth, peak, 0.8f, 0.03f}),
            sign = clay.Add({Cloth, badge, 0.7f, 0.03f});
  clay.Ball(cloth, {0, 5.0f, -1.5f}, {8.0f, 7.8f, 9.2f}).Once();
  clay.Ball(cloth, {0, -3.6f, -1}, {14, 7.6f, 14}).Once().Carve(0.3f);  // open below
  struct Seam {
    float turn, radius;
  };
  // Three whole rings make six panels. Each radius follows the cap's oval, which is 8.0 wide and
  // 9.2 long: at 30 degrees from the side that oval measures about 8.25, and at 90 degrees 9.2.
  // Change the cap's size and these must change too, or the grooves miss the cloth.
  for (const auto& [turn, radius] : {Seam{30, 8.25f}, {90, 9.2f}, {150, 8.25f}}) {  // between its panels
    clay.Ring(cloth, {0, 5.0f, -1.5f}, {radius, 7.8f, 0.1f}).Once().Turn({90, turn, 0}).Carve(0.2f);
  }
  clay.Ball(cloth, {0, 12.8f, -1.5f}, {0.7f, 0.35f, 0.7f}).Once().Blend(0.2f);
  // The peak's front dips to about y = 2.7, below the 4.0 up to which the cap was just carved
  // open, so it must not share a group with that carving.
  clay.Apart();
  clay.Disc(brim, {0, 5.0f, 7.8f}, {6.5f, 0.16f, 7.2f}).Once().Turn({19, 0, 0}).Bend(-0.034f).Round(0.14f);
  // A round mark on a patch.
  constexpr float Slope = -36;
  // The slope follows the front of the dome, and out points straight away from it. The two discs
  // sit 0.14 and 0.2 along it, so the smaller one stands in front and leaves a ring of the peak's
  // colour. Discs are thin along y and slabs along z, hence the extra 90 degrees.
  const Vector3 patch{0, 8.9f, 6.75f}, out = Clay::Turned({Slope, 0, 0}) * Forward;
  clay.Slab(sign, patch, {1.9f, 1.25f, 0.13f}).Once().Turn({Slope, 0, 0}).Round(0.1f);
  clay.Disc(brim, patch + out * 0.14f, {0.85f, 0.08f, 0.85f}).Once().Turn({90 + Slope, 0, 0}).Round(0.05f);
  clay.Disc(sign, patch + out * 0.2f, {0.5f, 0.08f, 0.5f}).Once().Turn({90 + Slope, 0, 0}).Round(0.05f);
}

void Wardrobe::AddWideHat(Clay& clay, Vector3 colour, Vector3 band, float height, float wide, float curl,
                          float pinch) {
  clay.Apart();
  const int felt = clay.Add({Felt, colour, 0.85f, 0.03f}), strap = clay.Add({Leather, band, 0.45f, 0.05f}),
            buckle = clay.Add({Metal, Gold, 0.25f, 0.6f});
  // Divided by wide twice, curl becomes the factor of a square: with wide = 14 and curl = 3 it is
  // 0.0153, which gives 3 again at the brim's edge.
  clay.Ball(felt, {0, 6.0f, -0.6f}, {wide, 0.75f, wide * 0.96f})
      .Once()
      .Turn({5, 0, 0})
      .Bend(curl / wide / wide);
  clay.Limb(felt, {0, 6.8f, -0.8f}, {0, 6.8f + height - 4, -0.9f}, 8.0f, 5.8f).Once().Blend(1.4f);
  // The crease in the crown. For height = 10 the crown's round top reaches 18.6, and this ball
  // cuts down to 15.2.
  clay.Ball(felt, {0, 8.4f + height, -0.5f}, {1.6f, 3.2f, 6.5f}).Once().Carve(2.6f);
  // The middle of a block that hollows out the hat from below. It lies 9.7 under the brim's
  // middle, along the brim's own tilt, and is 9.6 high to either side, so it stops 0.1 short of
  // that middle.
  const Vector3 below = Vector3(0, 6, -0.6f) - Clay::Turned({5, 0, 0}) * Vector3(0, 9.7f, 0);
  clay.Slab(felt, below, {20, 9.6f, 20}).Once().Turn({5, 0, 0}).Carve(0.1f);
  if (pinch > 0) clay.Ball(felt, {6.6f, 6.4f + height, 5.6f}, Vector3(pinch)).Carve(2.4f);
  clay.Ring(strap, {0, 7.7f, -0.75f}, {8.15f, 8.3f, 0.62f}).Once().Turn({5, 0, 0});
  clay.Slab(buckle, {-2.6f, 7.2f, 7.55f}, {0.7f, 0.75f, 0.3f}).Once().Turn({0, -18, 0}).Round(0.15f);
}

void Wardrobe::AddSideCap(Clay& clay, Vector3 colour) {
  const int cloth = clay.Add({Felt, colour, 0.9f, 0.02f}), badge = clay.Add({Metal, Gold, 0.2f, 0.6f});
  const Vector3 tilt{-4, 6, 17};
  clay.Apart();
  clay.Ball(cloth, {-2.4f, 11.6f, 0.6f}, {4.2f, 4.2f, 9.4f}).Once().Turn(tilt);
  // The turned-up outside is a group of its own, because the slab opens its top at about y = 12.2.
  // The inner cap, which rises to 15.8, must stay whole.
  clay.Apart();
  clay.Ball(cloth, {-2.3f, 10.9f, 0.6f}, {5.3f, 4.2f, 9.9f}).Once().Turn(tilt);
  clay.Slab(cloth, {-3.5f, 16.4f, 0.6f}, {12, 4.2f, 16}).Once().Turn(tilt).Carve(0.3f);
  clay.Apart();
  clay.Ball(badge, {-0.6f, 10.9f, 10.1f}, {0.8f, 0.8f, 0.4f}).Once();
}

void Wardrobe::AddFlyingHelmet(Clay& clay, Vector3 colour) {
  const int leather = clay.Add({Leather, colour, 0.42f, 0.05f}), brass = clay.Add({Metal, Gold, 0.25f, 0.6f}),
            lens = clay.Add({Glass, {0.02f, 0.03f, 0.028f}, 0.05f, 0.08f});
  clay.Apart();
  clay.Ball(leather, {0, 4.3f, -1.9f}, {8.4f, 8.3f, 9.9f}).Once();
  clay.Ball(leather, {0, -0.6f, -0.8f}, {8.1f, 7.4f, 8.0f}).Once().Blend(3);
  clay.Ball(leather, {0, -2.4f, 8.4f}, {5.5f, 7.0f, 8.0f}).Once().Carve(0.3f);
  // The rolled edge follows the carving that opens the face, as do the strap and ear pieces, so
  // that the opening does not cut into them.
  clay.Strip(leather,
             {{-1.5f, 4.7f, 0, 0.55f},
              {1.5f, 4.7f, 0, 0.55f},
              {4.4f, 4.0f, 0, 0.55f},
              {5.9f, 1.8f, 0.1f, 0.5f},
              {6.2f, -2.5f, 0.1f, 0.5f},
              {5.7f, -7.5f, 0, 0.45f}},
             0.3f);
  clay.Limb(leather, {7.2f, 0, 0.3f}, {5.9f, -8.2f, 1.2f}, 1.7f, 1.0f).Blend(1.2f);
  clay.Disc(leather, {8.6f, -0.6f, -0.9f}, {2.4f, 0.8f, 2.4f}).Turn({0, 0, 90}).Round(0.5f).Blend(0.4f);
  clay.Ring(leather, {0, 7.6f, -1.9f}, {8.2f, 9.3f, 0.5f}).Once().Turn({-12, 0, 0}).Blend(0.2f);
  clay.Apart();
  const Vector3 goggles{3.1f, 7.7f, 6.9f};  // pushed up
  clay.Ring(brass, goggles, {2.35f, 1.9f, 0.42f}).Turn({60, 16, 0});
  clay.Ball(lens, goggles, {2.2f, 0.6f, 1.75f}).Turn({60, 16, 0});
  clay.Limb(brass, {0, 7.9f, 7.8f}, {0.9f, 7.9f, 7.6f}, 0.3f, 0.3f);
}

void Wardrobe::AddSteelHelmet(Clay& clay, Vector3 colour, Vector3 strap) {
  const int steel = clay.Add({Felt, colour, 0.6f, 0.04f}), web = clay.Add({Cloth, strap, 0.85f, 0.03f});
  clay.Apart();
  clay.Ball(steel, {0, 5.6f, -0.9f}, {9.6f, 8.8f, 11.2f}).Once();
  clay.Slab(steel, {0, -2.8f, 0}, {16, 6.3f, 16}).Once().Carve(0.2f);
  // The rim hides the cut edge: the slab below carves up to -2.8 + 6.3 = 3.5, and the ring's
  // middle lies at 3.6.
  clay.Ring(steel, {0, 3.6f, -0.8f}, {10.0f, 11.8f, 0.38f}).Once().Turn({3, 0, 0}).Blend(1.1f);
  clay.Apart();
  clay.Limb(web, {7.8f, 3.2f, 1.4f}, {5.4f, -8.6f, 2.6f}, 0.4f, 0.4f);
  clay.Limb(web, {5.4f, -8.6f, 2.6f}, {0, -11.3f, 5.4f}, 0.4f, 0.4f);
}

// Only the outer measures grow with broad, so the neck keeps its width: at 1.2 the shoulder's end
// moves from 16.5 to 19.8, while its start stays at 3. Creases are not mirrored and are therefore
// added for both sides.
int Wardrobe::AddTorso(Clay& clay, Vector3 colour, Feel feel, float broad, float rough) {
  clay.Apart();
  const int cloth = clay.Add({feel, colour, rough, 0.035f});
  clay.OnBody(true);
  clay.Ball(cloth, {0, -33, -4}, {18 * broad, 15, 9}).Once();
  clay.Limb(cloth, {3, -17.8f, -4.4f}, {16.5f * broad, -23.2f, -3.8f}, 3.4f, 4.6f).Blend(4);
  clay.Limb(cloth, {17 * broad, -24, -3.6f}, {20 * broad, -38, -2.4f}, 5.2f, 5).Blend(7);
  clay.Limb(cloth, {5, -26.5f, -2.0f}, {13 * broad, -26.5f, -3.0f}, 5.2f, 5.2f).Blend(6);  // chest
  for (const float side : {-1.0f, 1.0f}) {  // folds run from the armpits to the neck
    clay.creases.push_back({{side * 15 * broad, -32, 3}, 17, 0.7f, 5});
  }
  clay.OnBody(false);
  return cloth;
}

// Takes the number of a stuff that the same Clay already knows, such as AddTorso's result. Only
// the flaps move with spread; the ring around the neck stays.
void Wardrobe::AddCollar(Clay& clay, int cloth, float spread) {
  clay.OnBody(true);
  clay.Ball(cloth, {0, -20.5f, -3.5f}, {6.5f, 3.2f, 5.5f}).Once().Blend(2);  // over the neck
  clay.Ring(cloth, {0, -17.0f, -3.2f}, {6.7f, 6.4f, 0.95f}).Once().Turn({17, 0, 0}).Blend(0.5f);
  clay.Slab(cloth, {4.6f * spread, -17.9f, 2.4f}, {3.9f, 2.1f, 0.30f})
      .Turn({-40, 38, 27})
      .Bend(0.05f)
      .Round(0.26f);
  clay.OnBody(false);
}

void Wardrobe::AddStraps(Clay& clay, int stuff, float aside) {
  clay.OnBody(true);
  std::vector<Clay::Knot> knots;
  // The knots lie 1 apart at the top, where the strap bends over the shoulder, and up to 4 apart
  // on the flatter chest.
  for (const float y : {-16.4f, -17.4f, -18.8f, -20.6f, -23.0f, -26.0f, -30.0f}) {
    knots.push_back({aside, y, -0.9f, 1.4f});
  }
  clay.Strip(stuff, knots, 0.2f);
  clay.OnBody(false);
}

void Wardrobe::AddButtons(Clay& clay, Vector3 colour, float from) {
  const int button = clay.Add({Metal, colour, 0.25f, 0.06f});
  clay.OnBody(true);
  // The default of -23 gives two buttons, at -23 and -27.2, as -31.4 is past the end. A start at
  // -30 or lower gives none.
  for (float y = from; y > -30; y -= 4.2f) {
    clay.Ball(button, {0, y, clay.Front(0, y)}, {0.65f, 0.65f, 0.35f}).Once();
  }
  clay.OnBody(false);
}
