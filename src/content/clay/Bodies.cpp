/*
 * Puts together the figures of the range and some loose pieces: a steel plate, a stump, a bare leg
 * and a hat. Of sends a kind to Armed, Harmless or Undead::Of. Armed and Harmless work in the same
 * order: the head around its own origin, PutHead to place it, then OnBody and the trunk, what is
 * worn on it, legs and arms. Apart() between the steps keeps later cuts and blends away from what
 * is finished. Finish() comes when everything has been put, just before the clay is returned.
 */
#include "content/clay/Bodies.h"

#include <algorithm>

#include "content/clay/Anatomy.h"
#include "content/clay/Persons.h"
#include "content/clay/Undead.h"

using enum Feel;
using Anatomy::AddPatch, Anatomy::AddSeam, Anatomy::PutHead;
using V = Vector3;

namespace {

using namespace Bodies;

constexpr V Danger{0.42f, 0.016f, 0.010f};  // the red of whoever is to be shot

// ---- Whoever is to be shot

void AddHelmet(Clay& clay) {
  const int steel = clay.Add({Plain, {0.050f, 0.060f, 0.055f}, 0.5f, 0.04f}),
            strap = clay.Add({Leather, {0.05f, 0.025f, 0.012f}, 0.6f, 0.03f}),
            band = clay.Add({Plain, Danger, 0.6f, 0.03f});
  clay.Ball(steel, {0, 5.8f, -1}, {9.4f, 8.0f, 10.8f}).Once();
  // Opens the helmet at the face. The brim and the band come afterwards, so they stay whole where
  // they pass through the opening.
  clay.Ball(steel, {0, -3.5f, 7.5f}, {14, 7.4f, 9.5f}).Once().Carve(0.4f);
  clay.Ring(steel, {0, 4.2f, -1.0f}, {9.9f, 11.5f, 0.6f}).Once().Turn({-3, 0, 0}).Blend(1.5f);
  clay.Ring(band, {0, 6.6f, -1.0f}, {9.2f, 10.6f, 0.9f}).Once().Turn({-3, 0, 0});
  clay.Apart();
  // Put for one side and mirrored, so the two halves meet under the chin at x = 0.
  clay.Limb(strap, {8.0f, 2, 1}, {0, -11.4f, 5.4f}, 0.5f, 0.5f);
}

void AddHood(Clay& clay, V colour) {
  const int wool = clay.Add({Knit, colour, 0.95f, 0.02f});
  clay.Ball(wool, {0, 3.5f, -1.6f}, {7.9f, 8.3f, 9.4f}).Once();
  clay.Ball(wool, {0, -3.8f, 2.6f}, {7.2f, 8.4f, 7.6f}).Once().Blend(3);
  clay.Ball(wool, {0, -2.5f, -3.6f}, {7.2f, 7.6f, 7.6f}).Once().Blend(2);  // the nape
  clay.Ball(wool, {7.2f, 0, -1.4f}, {1.9f, 3.8f, 2.8f}).Blend(1);
  clay.Ball(wool, {5.4f, -1.5f, 2.2f}, {2.2f, 5.5f, 3.2f}).Blend(1.5f);    // the cheeks
  clay.Ball(wool, {0, -10.2f, 4.6f}, {4.2f, 2.8f, 3.8f}).Once().Blend(2);  // the chin
  clay.Limb(wool, {0, -8, -2}, {0, -18, -4}, 5.8f, 6.6f).Once().Blend(3);
  // The slit for the eyes, from -1.3 to 3.3 in height. It follows the wool that it cuts, and the
  // nose follows it, because the nose's top at -0.8 would otherwise lose its edge to the slit.
  clay.Ball(wool, {0, 1.0f, 10.5f}, {5.9f, 2.3f, 5.0f}).Once().Carve(0.6f);
  clay.Ball(wool, {0, -3.0f, 8.3f}, {2.1f, 2.2f, 2.2f}).Once().Blend(1.5f);
}

// Down to the belt, with the flaps of its pockets.
void AddTunic(Clay& clay, int coat, V colour) {
  const int brass = clay.Add({Metal, {0.42f, 0.30f, 0.13f}, 0.4f, 0.4f}),
            belt = clay.Add({Leather, {0.045f, 0.024f, 0.012f}, 0.5f, 0.04f});
  const V seam = colour * 0.4f;
  AddSeam(clay, seam, {{1.8f, 146}, {1.8f, 130}, {1.8f, 112}, {1.8f, 88}});
  AddSeam(clay, seam, {{15.3f, 147}, {14.6f, 141}, {15.0f, 134}});
  clay.Strip(coat, {{0.4f, 146.0f, 0.2f, 1.3f}, {4.6f, 149.0f, 0.3f, 1.4f}, {7.0f, 150, 0, 1.3f}}, 0.4f);
  // The pocket reaches down to 91 - 5.5 = 85.5, which is why the soldier's hem in Armed has to be
  // lower than that.
  AddPatch(clay, coat, {9.6f, 91}, {5.2f, 5.5f}, 0.9f);
  AddPatch(clay, coat, {9.6f, 95.5f}, {5.6f, 1.7f}, 1.3f);
  // The wide gap between 141 and 117 is where Armed puts the red disc, which covers 127 to 141.
  for (const float y : {141.0f, 117.0f, 109.0f, 92.0f}) AddPatch(clay, brass, {0, y}, {0.8f, 0.8f}, 0.5f);
  clay.Apart();
  clay.Disc(belt, {0, 102, 0.1f}, {15.3f, 2.3f, 11.2f}).Once().Round(0.5f);
  // Follows the belt, so that it lies on the leather and not on the coat beneath.
  AddPatch(clay, brass, {0, 102}, {2.7f, 2.1f}, 0.6f);
  for (const float x : {7.2f, 12.4f}) {  // cartridges
    AddPatch(clay, belt, {x, 102.5f}, {2.3f, 3.8f}, 2.0f);
    AddPatch(clay, belt, {x, 105}, {2.5f, 1.4f}, 2.4f);
  }
  clay.Strip(belt, {{8.6f, 148, 0, 1.3f}, {9.2f, 136, 0, 1.3f}, {8.6f, 120, 0, 1.3f}, {7.6f, 105, 0, 1.3f}},
             0.2f);
}

// Plates in a carrier, with magazines before the belly.
void AddRig(Clay& clay, V colour) {
  const int web = clay.Add({Felt, colour, 0.85f, 0.02f}),
            pouch = clay.Add({Felt, colour * 0.8f, 0.85f, 0.02f}),
            belt = clay.Add({Leather, {0.02f, 0.019f, 0.018f}, 0.5f, 0.04f}),
            buckle = clay.Add({Plain, {0.012f, 0.012f, 0.012f}, 0.4f, 0.04f});
  clay.Apart();
  clay.Disc(belt, {0, 98, -0.2f}, {15.9f, 2.4f, 11.6f}).Once().Round(0.5f);
  AddPatch(clay, buckle, {0, 98}, {2.6f, 2.0f}, 0.7f);
  // Without this the lower of the two cuts below, which takes 85 to 103, would remove the belt at
  // 98.
  clay.Apart();
  // As wide as the trunk everywhere, and a little more.
  clay.Ball(web, {0, 111, 0.3f}, {16.2f, 18, 11.4f}).Once();
  clay.Ball(web, {0, 129, 0.8f}, {18.4f, 19, 12.4f}).Once().Blend(8);
  clay.Ball(web, {7.5f, 134, 6.0f}, {8.0f, 9, 6.8f}).Blend(5);
  // The lower face of this slab is at 150 - 9 = 141 and the upper face of the next at 94 + 9 =
  // 103, so the carrier is left between these heights.
  clay.Slab(web, {0, 150, 0}, {30, 9, 30}).Once().Carve(0.6f);
  clay.Slab(web, {0, 94, 0}, {30, 9, 30}).Once().Carve(0.6f);
  // Room for the arms, from x = 13.5 outwards at its widest, on both sides.
  clay.Ball(web, {20.5f, 137, 2}, {7, 12, 20}).Carve(0.6f);
  // The shoulder straps rise to 148, above the cut at 141, so they can't be put before it.
  clay.Strip(web, {{9.0f, 148, -1.2f, 2.4f}, {9.6f, 145, -1.3f, 2.4f}, {10, 139, -1.2f, 2.4f}}, 0.6f);
  // A patch at x = 0 is there once and one beside it twice, so this loop makes three pouches, and
  // the one at 14 below adds two more.
  for (const float x : {0.0f, 7.4f}) {
    AddPatch(clay, pouch, {x, 112}, {3.2f, 6.2f}, 2.4f);
    AddPatch(clay, pouch, {x, 116.5f}, {3.4f, 2.2f}, 3.0f);
  }
  AddPatch(clay, pouch, {14.0f, 113}, {2.6f, 5.0f}, 2.2f);
  for (const float y : {125.5f, 121.5f}) AddPatch(clay, pouch, {0, y}, {12, 1.1f}, 0.6f);
}

Clay Armed(bool isSoldier, const Person& person) {
  const V jacket = isSoldier ? V(0.082f, 0.092f, 0.070f) : V(0.030f, 0.031f, 0.035f),
          trousers = isSoldier ? jacket * 0.8f : V(0.066f, 0.058f, 0.043f);
  Clay clay;
  clay.folds = 2;
  clay.Begin(Head);
  Heads::Add(clay, person.face);
  // Set after the face and before the hair, so it holds for the hair and what follows.
  clay.lift = 0;
  person.AddHair(clay);
  // The helmet and the hood both carve an opening, which must not go into the face.
  clay.Apart();
  isSoldier ? AddHelmet(clay) : AddHood(clay, person.hood);
  PutHead(clay, V(0, 165, 3), {2, 8, 0});

  // Places up to here were the head's own, around its origin. From here on they are the body's,
  // with the ground at 0 and the shoulders near 142.
  clay.OnBody(true);
  const int coat = clay.Add({Cloth, jacket, 0.9f, 0.02f}), pants = clay.Add({Cloth, trousers, 0.9f, 0.02f}),
            hand = clay.Add({isSoldier ? Skin : Leather, isSoldier ? Heads::Fair : V(0.022f, 0.021f, 0.020f),
                             0.6f, 0.03f}),
            red = clay.Add({Felt, Danger, 0.8f, 0.03f}),
            metal = clay.Add({Metal, {0.10f, 0.10f, 0.11f}, 0.35f, 0.4f}),
            wood = clay.Add({Leather, {0.16f, 0.06f, 0.022f}, 0.45f, 0.04f}),
            boot = clay.Add({Leather, {0.022f, 0.016f, 0.012f}, 0.4f, 0.04f});
  // First of the body, since pockets, buttons and pouches are laid on its front. The soldier's
  // tunic hangs down to 80, below its pockets, and the gunman's jacket ends at 90, just under his
  // belt.
  Anatomy::Add(clay, {coat, pants, {0, 0, 1}, 1.02f, 14.6f, isSoldier ? 80.0f : 90.0f});
  isSoldier ? AddTunic(clay, coat, jacket) : AddRig(clay, {0.058f, 0.054f, 0.038f});
  clay.Apart();
  // Measured after the tunic or the carrier is on, or the disc would vanish in it. The farther of
  // two places counts, as the chest stands out beside the middle. The disc's own middle is 1.2
  // behind that, and with 2 to either side it comes out by 0.8.
  const float chest = std::max(clay.Front(0, 134), clay.Front(5, 134));
  clay.Disc(red, {0, 134, chest - 1.2f}, {7.0f, 2, 7.0f}).Once().Turn({90, 0, 0}).Round(0.6f);
  // Thigh and shin are both given as Trunk, so these legs are no parts of their own. The two sides
  // differ in pose, and therefore neither is a mirror of the other.
  Anatomy::Add(clay, Trunk, Trunk, pants, hand, boot,
               {{8.4f, 89, 0}, {12, 50, 4}, {14, 11, -1}, 1.7f, 20, false, true});
  Anatomy::Add(clay, Trunk, Trunk, pants, hand, boot,
               {{-8.4f, 89, 0}, {-11, 50, 5}, {-12, 11, 2}, 1.7f, 14, false, true});
  if (!isSoldier) {
    const int pocket = clay.Add({Felt, trousers * 0.9f, 0.9f, 0.02f});
    // Keeps the pockets from melting into the trousers.
    clay.Apart();
    clay.Slab(pocket, {17.6f, 66, 2}, {1.8f, 8, 5.5f}).Turn({0, -25, 4}).Round(0.8f);
    clay.Slab(pocket, {18.2f, 72.5f, 2.2f}, {1.9f, 2.2f, 5.8f}).Turn({0, -25, 4}).Round(0.6f);
  }

  // The arms hold a rifle across the chest, below the disc.
  const V grip{12, 107, 20}, muzzle{-30, 124, 26}, way = glm::normalize(muzzle - grip),
                                                   up = glm::normalize(V(way.y, -way.x, 0));
  // A place on the rifle: how far from the grip towards the muzzle, which is about 45.7 away, and
  // how far above that line. Negative numbers lead back to the shoulder or below.
  const auto along = [&](float at, float off) { return grip + way * at + up * off; };
  // Both wrists are reckoned from the rifle, so they follow when grip or muzzle is moved.
  // Shoulders and elbows are fixed numbers and don't, so a larger move stretches the forearms.
  const Anatomy::Arm shooting{
      {18.2f, 142, 0.5f}, {27, 117, 6}, along(-3, -4) + V(6, 0, -1), V(-1, 0.1f, 0.2f), 0.2f, 1.6f, 1.95f};
  const Anatomy::Arm supporting{{-18.2f, 142, 0.5f},
                                {-29, 119, 10},
                                along(26, -3) + V(-3, -5, -2),
                                V(0.5f, 0.9f, 0.2f),
                                0.2f,
                                1.4f,
                                1.95f};
  for (const Part part : {RightArm, LeftArm}) {
    const Anatomy::Arm& arm = part == RightArm ? shooting : supporting;
    Anatomy::Add(clay, part, coat, hand, arm);
    // Halfway down the upper arm the sleeve is about 5.7 thick, so a band of 6.4 shows around it.
    // The radius has to grow with the sleeve.
    Anatomy::AddBand(clay, red, glm::mix(arm.shoulder, arm.elbow, 0.5f), arm.elbow - arm.shoulder, 6.4f,
                     3.2f);
  }
  // The rifle passes through both hands and would otherwise blend with them.
  clay.Apart();
  // The pieces overlap or share an end, so no gap shows between them: 20 joins the first two, and
  // the barrel begins at 32 inside wood that ends at 33.
  clay.Limb(metal, along(-2, 1), along(20, 1), 2.2f, 2.0f).Once();
  clay.Limb(wood, along(20, 1), along(33, 1), 2.3f, 1.8f).Once();
  clay.Limb(metal, along(32, 1.6f), along(48, 1.6f), 1.2f, 1.1f).Once();
  clay.Limb(wood, along(-2, 0), along(-20, -4), 2.1f, 3.1f).Once().Blend(1);
  clay.Limb(metal, along(13, -1), along(17, -14), 1.9f, 1.9f).Once();
  clay.Limb(metal, along(45, 1.6f), along(45, 5), 0.7f, 0.6f).Once();
  clay.gaze = V(-0.15f, 0.02f, 1);
  clay.Finish();
  return clay;
}

// ---- Whoever isn't

Clay Harmless(bool isVillager, const Person& person) {
  const V tone = isVillager ? Heads::Brown * 1.2f : Heads::Fair,
          colour = isVillager ? V(0.36f, 0.235f, 0.085f) : V(0.105f, 0.185f, 0.28f);
  Clay clay;
  clay.folds = 2;
  clay.Begin(Head);
  Heads::Add(clay, person.face);
  clay.lift = 0;
  person.AddHair(clay);
  PutHead(clay, V(0, 165, 2), {-3, -6, 3});

  clay.OnBody(true);
  const int shirt = clay.Add({Cloth, colour, 0.85f, 0.02f}),
            collar = clay.Add({Felt, colour * (isVillager ? 1.1f : 0.55f), 0.85f, 0.02f}),
            jeans = clay.Add(
                {Cloth, isVillager ? V(0.085f, 0.068f, 0.050f) : V(0.040f, 0.060f, 0.105f), 0.9f, 0.02f}),
            skin = clay.Add({Skin, tone, 0.55f, 0.03f}),
            white = clay.Add({Felt, {0.36f, 0.35f, 0.32f}, 0.8f, 0.02f}),
            button = clay.Add({Plain, {0.55f, 0.52f, 0.46f}, 0.4f, 0.04f}),
            shoe = clay.Add(
                {Leather, isVillager ? V(0.07f, 0.035f, 0.018f) : V(0.30f, 0.29f, 0.27f), 0.5f, 0.04f});
  Anatomy::Add(clay, {shirt, jeans, {0, 0, 0}, 0.98f, isVillager ? 14.6f : 14.0f, 85});
  const V seam = colour * 0.45f;
  AddSeam(clay, seam, {{15.2f, 147}, {14.4f, 141}, {14.8f, 133}});
  // How far down the shirt opens. The seam beside it ends there too, and its middle knot is
  // halfway: 138.5 for the walker.
  const float placket = isVillager ? 87.0f : 131.0f;
  AddSeam(clay, seam, {{1.7f, 146}, {1.7f, glm::mix(146.0f, placket, 0.5f)}, {1.7f, placket}});
  // The villager gets seven buttons, from 143 down to 95, because 87 itself is left out. The
  // walker gets two, at 143 and 135.
  for (float y = 143; y > placket; y -= 8) AddPatch(clay, button, {0, y}, {0.55f, 0.55f}, 0.35f);
  if (isVillager) {  // breast pockets
    AddSeam(clay, seam, {{4.4f, 137}, {8.4f, 135.6f}, {12.4f, 136.6f}}, 0.35f);
    AddSeam(clay, seam, {{4.6f, 136}, {4.7f, 128}, {8.5f, 126.4f}, {12.2f, 128}, {12.4f, 136}});
  }
  // The white under the open neck and the collar around it are separate from the shirt and from
  // one another, so their edges stay sharp.
  clay.Apart();
  clay.Ball(white, {0, 146.5f, 1.4f}, {5.6f, 4.0f, 4.6f}).Once();
  clay.Apart();
  clay.Ring(collar, {0, 151, -1.8f}, {6.3f, 6.2f, 1.0f}).Once().Turn({17, 0, 0}).Blend(0.5f);
  clay.Slab(collar, {4.3f, 148.8f, 4.6f}, {3.9f, 2.1f, 0.4f}).Turn({-40, 38, 27}).Round(0.35f);
  // Trousers of 2.08 go 8 percent of the shin past the ankle. From a knee at 50 and an ankle at 10
  // the hem comes to 6.8, over the top of the shoe.
  Anatomy::Add(clay, Trunk, Trunk, jeans, skin, shoe, {{8, 89, 0}, {9.5f, 50, 3}, {9.5f, 10, -1}, 2.08f, 12});
  Anatomy::Add(clay, Trunk, Trunk, jeans, skin, shoe,
               {{-8, 89, 0}, {-10.5f, 50, 2}, {-11.5f, 10, 0}, 2.08f, 18});
  // The villager's sleeves end a tenth of the forearm below the elbow, the walker's at about two
  // thirds of the upper arm.
  const float sleeve = isVillager ? 1.1f : 0.68f;
  // Hands up: the wrist is above the elbow and the fingers point almost straight up, for which
  // AddHand turns the palm forward.
  Anatomy::Add(clay, RightArm, shirt, skin,
               {{17.0f, 142, 0}, {34, 131, 5}, {32, 155, 9}, {0.05f, 1, 0.1f}, 1.2f, 0.12f, sleeve, 0.94f});
  Anatomy::Add(
      clay, LeftArm, shirt, skin,
      {{-17.0f, 142, 0}, {-34, 130, 5}, {-31, 154, 9}, {-0.05f, 1, 0.1f}, 1.2f, 0.12f, sleeve, 0.94f});
  clay.gaze = V(0.08f, 0.03f, 1);
  clay.Finish();
  return clay;
}

}  // namespace

// The number picks a person among the four living kinds and has no effect on the rest. A kind
// without a case of its own goes to Undead::Of.
Clay Bodies::Of(Kind kind, int who) {
  switch (kind) {
    case Kind::Gunman:
    case Kind::Soldier:
      return Armed(kind == Kind::Soldier, Person::Of(kind, who));
    case Kind::Walker:
    case Kind::Villager:
      return Harmless(kind == Kind::Villager, Person::Of(kind, who));
    default:
      return Undead::Of(kind);
  }
}

Clay Bodies::SteelPlate() {
  Clay clay;
  clay.OnBody(true);
  const int steel = clay.Add({Plain, {0.070f, 0.078f, 0.088f}, 0.4f, 0.1f}),
            rim = clay.Add({Plain, {0.20f, 0.21f, 0.225f}, 0.35f, 0.1f});  // where it is worn
  // Bent around the belly, so that the disc above it is seen, and before all pouches.
  clay.Slab(steel, {0, 111, 13.7f}, {10.5f, 14.5f, 4.2f}).Once().Round(1);
  // The bent side of the plate, put once and mirrored. The turn of 34 degrees leads it back around
  // the belly, and the small blend closes the edge to the middle piece.
  clay.Slab(steel, {13.5f, 111, 11.5f}, {6.4f, 14.5f, 4.2f}).Turn({0, 34, 0}).Round(1).Blend(0.8f);
  // The plate reaches from 96.5 to 125.5, and the rims lie just within. Its upper edge has to stay
  // under 127, where the red disc of Armed begins.
  for (const float y : {97.6f, 124.4f}) clay.Limb(rim, {9.6f, y, 17.3f}, {0, y, 17.5f}, 1.0f, 1.0f);
  for (const float y : {102.0f, 120.0f}) clay.Ball(rim, {7.6f, y, 17.9f}, {1.7f, 1.7f, 1.0f});
  clay.stains = {{{-5, 108, 17.1f}, {6, 9, 5}, {0.10f, 0.055f, 0.03f}, 0.5f, false},
                 {{6, 116, 17.1f}, {4, 5, 5}, {0.035f, 0.037f, 0.04f}, 0.7f, false}};
  clay.Finish();
  return clay;
}

Clay Bodies::Stump() {
  Clay clay;
  clay.OnBody(true);
  const int flesh = clay.Add({Skin, {0.085f, 0.009f, 0.007f}, 0.3f, 0.05f}),
            dark = clay.Add({Skin, {0.035f, 0.005f, 0.004f}, 0.3f, 0.05f}),
            bone = clay.Add({Plain, {0.42f, 0.34f, 0.20f}, 0.5f, 0.03f});
  clay.Ball(flesh, {0, 0, 0}, {9.3f, 6.3f, 9.3f}).Once();
  // Shreds of flesh around the edge: the direction in degrees from straight ahead, how far the tip
  // hangs below 0, and the thickness at the root. Steps and lengths are uneven, so that no pattern
  // shows.
  constexpr struct {
    float turn, low, thick;
  } Shreds[] = {{0, 4, 2.2f},   {38, 8, 1.5f},     {75, 2.5f, 2.6f}, {130, 6.5f, 1.8f},
                {165, 3, 2.4f}, {215, 9.5f, 1.4f}, {250, 4, 2.3f},   {310, 6, 1.7f}};
  for (const auto& shred : Shreds) {
    const V way(std::sin(glm::radians(shred.turn)), 0, std::cos(glm::radians(shred.turn)));
    clay.Limb(flesh, way * 6.6f + V(0, 2.5f, 0), way * 8.7f - V(0, shred.low, 0), shred.thick, 0.7f)
        .Once()
        .Blend(1.5f);
  }
  clay.Ball(dark, {-3.2f, 6.5f, 2.5f}, {2.6f, 1.6f, 2.2f}).Once().Blend(0.6f);
  clay.Ball(dark, {3.0f, 6.3f, -3.4f}, {2.2f, 1.5f, 2.9f}).Once().Blend(0.6f);
  clay.Limb(bone, {0.6f, 3, 0}, {1.6f, 9.5f, 0.6f}, 2.0f, 1.7f).Once();
  // Hollows the end of the bone, and so has to follow it. It begins at 8.7, above the flesh and
  // the dark spots, which it would carve as well.
  clay.Ball(dark, {1.9f, 10.9f, 0.2f}, {1.1f, 2.2f, 1.2f}).Once().Carve(0.3f);
  clay.Finish();
  return clay;
}

Clay Bodies::BareLeg() {
  Clay clay;
  clay.OnBody(true);
  const int bone = clay.Add({Plain, {0.42f, 0.34f, 0.20f}, 0.5f, 0.03f});
  // Heights count down from the hip at 0. The foot ends near -88.8, which fits a hip at 89 as the
  // figures above have it.
  clay.Limb(bone, {0, -5, 0}, {0, -40, 2}, 2.1f, 1.9f).Once();
  clay.Ball(bone, {0, -42, 2}, {3.6f, 3.4f, 3.4f}).Once().Blend(1);
  clay.Limb(bone, {0, -44, 2}, {0, -81, -2}, 2.3f, 1.6f).Once().Blend(1);
  // The thinner second bone of the shin, beside the first and without a blend, so that a gap stays
  // between them.
  clay.Limb(bone, {2.8f, -46, 1}, {2.2f, -81, -2}, 0.9f, 1.0f).Once();
  clay.Limb(bone, {0.5f, -84, -4}, {0.5f, -87, 13}, 2.9f, 1.8f).Once().Blend(1.5f);
  clay.Finish();
  return clay;
}

Clay Bodies::ChristmasHat() {
  Clay clay;
  const int red = clay.Add({Cloth, {0.50f, 0.012f, 0.010f}, 0.85f, 0.03f}),
            white = clay.Add({Fur, {0.80f, 0.78f, 0.74f}, 0.95f, 0.02f});
  // OnBody isn't called here, so the hat is in the head's own places, like the helmet and the
  // hood.
  clay.Ball(red, {0, 8.5f, -1.5f}, {10, 7, 11}).Once();
  clay.Limb(red, {0.5f, 13, -2}, {4.5f, 22, -4}, 6.0f, 3.4f).Once().Blend(4);
  // Begins where the piece before it ends, with the same thickness of 3.4, and falls from 22 to 19
  // so that the tip hangs over. The white ball has to move with its end.
  clay.Limb(red, {4.5f, 22, -4}, {12.5f, 19, -4}, 3.4f, 1.5f).Once().Blend(2);
  clay.Ring(white, {0, 7.0f, -1.5f}, {10, 11.2f, 2.3f}).Once().Turn({-4, 0, 0});
  clay.Ball(white, {14.0f, 17, -4}, {3.2f, 3.2f, 3.2f}).Once();
  clay.Finish();
  return clay;
}
