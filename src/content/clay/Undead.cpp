/*
 * Models a whole undead body in one Clay: first the head in its own coordinates, then the torso
 * with its torn shirt and wound, the arms, the legs and the stains. The kind picks a row of
 * colours and the clothes that differ. A sign, flip, mirrors most of what is uneven, so that the
 * bodies don't all lean and reach the same way. Finish comes last, after all pieces and stains.
 */
#include "content/clay/Undead.h"

#include "content/clay/Anatomy.h"
#include "content/clay/Heads.h"

using enum Feel;
using V = Vector3;

namespace {

using namespace Bodies;

struct Rags {
  V skin, shirt, trousers, hair;
  // Either 1 or -1, as it is multiplied into places along x and into angles.
  float flip;  // which side is worse
};

// The row's place is the number of its kind, so the rows have to follow the order of Bodies::Kind.
constexpr Rags RagsOf[] = {
    {{0.165f, 0.190f, 0.115f},
     {0.066f, 0.048f, 0.078f},
     {0.035f, 0.045f, 0.075f},
     {0.02f, 0.016f, 0.013f},
     1},
    {{0.140f, 0.175f, 0.130f}, {0.100f, 0.058f, 0.036f}, {0.05f, 0.042f, 0.035f}, {0.09f, 0.05f, 0.02f}, -1},
    {{0.190f, 0.200f, 0.125f}, {0.25f, 0.235f, 0.195f}, {0.028f, 0.030f, 0.036f}, {0.05f, 0.045f, 0.04f}, 1}};

// Sunken, its mouth torn open.
void AddDeadHead(Clay& clay, const Rags& rags) {
  clay.Begin(Head);
  // Heads begins the table of stuffs, so it goes before the first Add here. Fields left out, such
  // as age and stubble, stay 0.
  Heads::Add(clay, {.skin = rags.skin,
                    .eyes = {0.75f, 0.62f, 0.08f},
                    .hair = rags.hair,
                    .jaw = 0.95f,
                    .brow = 1.3f,
                    .lids = 1.05f});
  // Overrides what Heads::Add has just set.
  clay.lift = 0;
  const int gum = clay.Add({Skin, {0.13f, 0.012f, 0.010f}, 0.3f, 0.04f}),
            tooth = clay.Add({Plain, {0.55f, 0.48f, 0.28f}, 0.4f, 0.04f}),
            scalp = clay.Add({Fur, rags.hair, 0.9f, 0.02f});
  // A ball of gum fills the torn mouth, and a second one, farther forward, hollows it out. The
  // teeth stand in that hollow.
  clay.Ball(gum, {0, -6.9f, 5.6f}, {2.9f, 2.8f, 2.4f}).Once();
  clay.Ball(gum, {0, -7.0f, 9.2f}, {2.7f, 2.5f, 3.2f}).Once().Carve(0.6f);
  for (int i = -2; i <= 2; ++i) {
    // The row curves back towards its ends: z is 8.0 in the middle and 7.36 at x = 1.7. There are
    // five teeth above, but only the even ones, three, have a partner below.
    const float x = static_cast<float>(i) * 0.85f, z = 8.0f - 0.22f * x * x;
    clay.Limb(tooth, {x, -5.0f, z}, {x, -5.9f, z}, 0.40f, 0.25f).Once();
    if (i % 2 == 0)
      clay.Limb(tooth, {x * 0.9f, -9.0f, z - 0.3f}, {x * 0.9f, -8.1f, z - 0.2f}, 0.40f, 0.25f).Once();
  }
  clay.Slab(gum, {0, -21.5f, -4}, {9, 5.8f, 9}).Once().Carve(0.5f);  // the neck ends below the collar
  // Shifted to one side, so that it covers the skull there and leaves part of the other side bare.
  clay.Ball(scalp, {-1.2f * rags.flip, 6.4f, -2.8f}, {7.3f, 5.9f, 8.0f}).Once();
  // Replaces the tints of a living face that Heads::Add has left.
  clay.tints = {{{3.15f, 0.3f, 7}, {2.9f, 2.3f, 3}, {0.22f, 0.16f, 0.20f}, 0.9f},
                {{0, -7, 8}, {4.0f, 3.6f, 3}, {0.75f, 0.16f, 0.13f}, 0.85f, false},
                {{4.6f, -3.6f, 5}, {1.6f, 2.6f, 3}, {0.4f, 0.32f, 0.34f}, 0.8f},
                {{-4.0f * rags.flip, 7, 5}, {2.4f, 2.0f, 4}, {0.9f, 0.12f, 0.10f}, 0.9f, false}};
  // Until here places are counted from between the eyes. This sets the finished head on the body,
  // where heights are counted in the body's own coordinates.
  Anatomy::PutHead(clay, V(0.6f * rags.flip, 161.5f, 10), {12, -8 * rags.flip, 8 * rags.flip});
}

// A hole in the shirt, and what it hides.
void AddWound(Clay& clay, V wound, float flip) {
  const int flesh = clay.Add({Skin, {0.10f, 0.010f, 0.008f}, 0.25f, 0.05f}),
            bone = clay.Add({Plain, {0.50f, 0.44f, 0.30f}, 0.5f, 0.03f});
  // The hole is cut first. The flesh laid in afterwards sits 5 farther back and is 1 wider and
  // higher on each side, so no gap shows around the rim.
  clay.Ball(flesh, wound, {6.0f, 8.4f, 5}).Once().Carve(1.5f);
  clay.Apart();
  clay.Ball(flesh, wound - V(0, 0, 5.0f), {7.0f, 9.4f, 5}).Once();
  for (int i = 0; i < 4; ++i) {
    // Four ribs, 3.7 apart, from 5.6 below the wound's middle to 5.5 above it. Each is two limbs
    // that share their middle point, where the rib comes farthest forward.
    const float y = wound.y - 5.6f + 3.7f * static_cast<float>(i);
    clay.Limb(bone, {wound.x - 5.6f * flip, y + 1.0f, wound.z - 0.6f}, {wound.x, y + 0.2f, wound.z + 0.6f},
              0.85f, 0.95f)
        .Once()
        .Blend(0.3f);
    clay.Limb(bone, {wound.x, y + 0.2f, wound.z + 0.6f}, {wound.x + 5.6f * flip, y - 1.2f, wound.z - 2.4f},
              0.95f, 0.85f)
        .Once()
        .Blend(0.3f);
  }
  clay.stains.push_back({wound, {8.5f, 12, 8}, {0.075f, 0.008f, 0.006f}, 0.85f, false});
}

}  // namespace

Clay Undead::Of(Kind kind) {
  const Rags& rags = RagsOf[static_cast<size_t>(kind)];
  const float flip = rags.flip;
  // The tilt of the upper body. The shoulders get all of it and the wound, lower down, half. A new
  // part on the torso needs its share too, or it floats off the shirt.
  const V lean{1.5f * flip, -1.5f, 7};
  Clay clay;
  clay.folds = 3;
  AddDeadHead(clay, rags);

  clay.OnBody(true);
  // Heads keeps the number of its skin to itself, so the body adds one of the same colour.
  const int shirt = clay.Add({Cloth, rags.shirt, 0.9f, 0.02f}),
            trousers = clay.Add({Cloth, rags.trousers, 0.9f, 0.02f}),
            skin = clay.Add({Skin, rags.skin, 0.5f, 0.03f});
  Anatomy::Add(clay, {shirt, trousers, lean, 0.97f, 14, 86});
  // Bites out of the shirt's lower edge, reaching up to between 88.5 and 92. They span z from 0 to
  // 18, so the back stays whole.
  for (const auto& [x, high] : {std::pair(-10.0f, 6.0f), {-4.0f, 3.5f}, {5.0f, 2.5f}, {11.0f, 5.0f}}) {
    clay.Ball(shirt, V(x * flip, 86, 9), {2.2f, high, 9}).Once().Carve(0.6f);  // torn
  }
  const V seam = rags.shirt * 0.45f;
  Anatomy::AddSeam(clay, seam, {{15.5f, 146}, {14.6f, 140}, {14.8f, 132}});
  if (kind == Kind::Teenager) {
    Anatomy::AddSeam(clay, seam, {{0, 145.5f}, {4, 146.2f}, {7, 149}}, 0.3f);
  } else if (kind == Kind::Clerk) {
    const int tie = clay.Add({Cloth, {0.10f, 0.012f, 0.014f}, 0.8f, 0.02f});
    Anatomy::AddSeam(clay, seam, {{2.1f, 145}, {2.1f, 130}, {2.1f, 112}, {2.1f, 90}});
    clay.Strip(tie, {{0, 146, 0.2f, 1.7f}, {1.6f, 132, 0.2f, 2.1f}, {-1.5f, 114, 0.2f, 2.7f}}, 0, false);
    clay.Strip(shirt, {{1.0f, 146.5f, 0.3f, 1.2f}, {5.4f, 148.5f, 0.3f, 1.3f}, {7.4f, 151, 0, 1.1f}}, 0.5f);
  } else {
    const int denim = clay.Add({Felt, rags.trousers, 0.8f, 0.02f}),
              brass = clay.Add({Metal, {0.5f, 0.35f, 0.14f}, 0.4f, 0.4f});
    Anatomy::AddPatch(clay, denim, {0, 112}, {10.5f, 11}, 0.7f).Once();  // a bib
    clay.Strip(denim, {{9, 148, -0.8f, 2.0f}, {9.5f, 134, -0.9f, 2.0f}, {8.4f, 120, -0.6f, 2.0f}}, 0.3f);
    Anatomy::AddPatch(clay, brass, {8.4f, 121}, {1.3f, 1.5f}, 0.4f);
  }
  // With flip at 1 this is (7.75, 117.25, 13.8).
  const V wound = V(7.0f * flip, 118, 10.3f) + lean * 0.5f;
  AddWound(clay, wound, flip);

  // Each shoulder is the start of its arm, and the arm's other places are offsets from it, so
  // moving a shoulder takes the whole arm along.
  const V better = V(16 * flip, 141.5f, 0) + lean, worse = V(-16 * flip, 141, 0) + lean;
  const Anatomy::Arm reaching{better,
                              better + V(7 * flip, -15, 18),
                              better + V(0, -7, 41),
                              {-0.25f * flip, 0.05f, 1},
                              1.1f,
                              0.6f,
                              0.75f,
                              0.92f};
  const Anatomy::Arm hanging{worse,
                             worse + V(-9 * flip, -22, 8),
                             worse + V(-4 * flip, -28, 31),
                             {0.15f * flip, -0.2f, 1},
                             1.2f,
                             0.8f,
                             kind == Kind::Clerk ? 1.7f : 0.6f,
                             0.92f};
  // The right arm is the one at positive x. With flip at 1 that is the reaching one, at -1 the
  // hanging one, so this choice must agree with the signs above.
  Anatomy::Add(clay, RightArm, shirt, skin, flip > 0 ? reaching : hanging);
  Anatomy::Add(clay, LeftArm, shirt, skin, flip > 0 ? hanging : reaching);

  const bool isBarefoot = kind == Kind::Farmer;
  // Bare feet are made as shoes of skin, somewhat darker than the rest.
  const int shoe = clay.Add(
      {isBarefoot ? Skin : Leather, isBarefoot ? rags.skin * 0.8f : V(0.03f, 0.02f, 0.014f), 0.6f, 0.03f});
  const bool isRightTorn = kind == Kind::Teenager;
  Anatomy::Add(
      clay, RightThigh, RightShin, trousers, skin, shoe,
      {{8.2f, 89, 0}, {9.4f, 50, 2.5f}, {9.6f, 10, -1}, isRightTorn ? 1.35f : 2.08f, 10, isRightTorn});
  // The left leg is torn for all kinds, the right one only for the teenager.
  Anatomy::Add(
      clay, LeftThigh, LeftShin, trousers, skin, shoe,
      {{-8.2f, 89, 0}, {-9.4f, 50, 2.5f}, {-10.4f, 10, -1}, kind == Kind::Clerk ? 1.4f : 1.65f, 26, true});

  clay.stains.push_back({{-11 * flip, 134, 12}, {5, 7, 8}, {0.09f, 0.010f, 0.007f}, 0.7f, false});
  clay.stains.push_back({{0, 68, 8}, {9, 10, 9}, {0.045f, 0.033f, 0.02f}, 0.6f, false});
  clay.stains.push_back({{10, 14, 4}, {12, 14, 14}, {0.05f, 0.036f, 0.022f}, 0.6f});
  clay.gaze = V(-0.1f * flip, 0.12f, 1);
  clay.Finish();
  return clay;
}
