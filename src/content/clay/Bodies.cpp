#include "content/clay/Bodies.h"

#include <algorithm>

#include "content/clay/Heads.h"

using enum Feel;
using V = Vector3;

namespace {

using namespace Bodies;

constexpr V Danger{0.42f, 0.016f, 0.010f};  // the red of whoever is to be shot

// A hand with four fingers that bend a little, and a thumb at its inner side.
void AddHand(Clay& clay, int skin, V wrist, V way, float side, float spread, float curl) {
  way = glm::normalize(way);
  const V hanging = V(0, -1, 0) - way * glm::dot(V(0, -1, 0), way);
  const V down = glm::length(hanging) > 0.2f ? glm::normalize(hanging) : V(0, 0, 1);
  const V across = glm::cross(down, way) * side, palm = wrist + way * 4.6f;
  clay.Limb(skin, wrist, palm + way * 2.2f, 2.4f, 3.1f).Once().Blend(2);
  for (int i = 0; i < 4; ++i) {
    const float at = static_cast<float>(i) - 1.5f;
    const V root = palm + way * 4.0f + across * at * 1.7f;
    const V joint = root + glm::normalize(way + across * at * spread * 0.25f + down * curl * 0.4f) * 3.7f;
    const V tip = joint + glm::normalize(way + across * at * spread * 0.3f + down * curl * 1.6f) *
                              (i == 0 || i == 3 ? 2.6f : 3.3f);
    clay.Limb(skin, root, joint, 1.05f, 0.95f).Once().Blend(0.8f);
    clay.Limb(skin, joint, tip, 0.95f, 0.7f).Once().Blend(0.4f);
  }
  clay.Limb(skin, palm - across * 2.4f, palm + way * 3.0f - across * (3.8f + spread) + down * 1.1f, 1.25f,
            0.95f)
      .Once()
      .Blend(1);
}

struct Arm {
  V shoulder, elbow, wrist;
  V fingers;           // which way they point
  float spread, curl;  // of the fingers
  float sleeve;        // how much of the arm it covers: 1 to the elbow, 2 to the wrist
  float thick = 1;
};

void AddArm(Clay& clay, Part part, int cloth, int skin, const Arm& arm) {
  clay.Begin(part);
  const float thick = arm.thick;
  clay.Limb(skin, arm.shoulder, arm.elbow, 4.8f * thick, 3.9f * thick).Once();
  const V belly = glm::mix(arm.elbow, arm.wrist, 0.28f);
  clay.Limb(skin, arm.elbow, belly, 3.8f * thick, 4.1f * thick).Once().Blend(1.5f);
  clay.Limb(skin, belly, arm.wrist, 4.1f * thick, 2.5f * thick).Once().Blend(1.5f);
  const V cuff = glm::mix(arm.shoulder, arm.elbow, std::min(arm.sleeve, 1.0f));
  clay.Limb(cloth, arm.shoulder, cuff, 5.9f * thick, 5.6f * thick).Once().Blend(0.5f);
  if (arm.sleeve > 1) {
    const V end = glm::mix(arm.elbow, arm.wrist, arm.sleeve - 1);
    clay.Limb(cloth, arm.elbow, end, 5.5f * thick, 4.2f * thick).Once().Blend(2);
  }
  clay.Begin(part == RightArm ? RightHand : LeftHand);
  AddHand(clay, skin, arm.wrist, arm.fingers, part == RightArm ? 1.0f : -1.0f, arm.spread, arm.curl);
}

struct Leg {
  V hip, knee, ankle;
  float trousers = 2;  // 1 to the knee, 2 to the foot
  float turn = 0;      // of the foot, degrees outwards
};

// Both halves end in the same ball at the knee, so that it bends without a gap.
void AddLeg(Clay& clay, Part thigh, Part shin, int cloth, int skin, int shoe, const Leg& leg) {
  constexpr float Knee = 6.3f;
  clay.Begin(thigh);
  clay.Limb(cloth, leg.hip, leg.knee, 9.0f, Knee).Once();
  if (shin != thigh) clay.Begin(shin);
  const bool isTorn = leg.trousers < 1.8f;
  const V calf = glm::mix(leg.knee, leg.ankle, 0.3f) - V(0, 0, 1.2f);
  if (isTorn) {
    clay.Limb(skin, leg.knee, calf, 4.8f, 5.0f).Once();
    clay.Limb(skin, calf, leg.ankle, 5.0f, 3.2f).Once().Blend(2);
  }
  const V hem = glm::mix(leg.knee, leg.ankle, leg.trousers - 1);
  clay.Limb(cloth, leg.knee, hem, Knee - 0.15f, isTorn ? 6.4f : 6.0f).Once().Blend(0.5f);
  const float out = glm::radians(leg.turn) * (leg.hip.x > 0 ? 1.0f : -1.0f);
  const V toes(std::sin(out), 0, std::cos(out)), heel(leg.ankle.x, 4, leg.ankle.z);
  clay.Limb(shoe, leg.ankle, heel, 3.9f, 4.1f).Once().Blend(1.5f);
  clay.Limb(shoe, heel - toes * 1.5f, heel + toes * 12.5f - V(0, 0.7f, 0), 4.0f, 3.3f).Once().Blend(3);
  clay.Slab(shoe, heel + toes * 5.3f - V(0, 2.9f, 0), {4.0f, 1.1f, 10.6f})
      .Once()
      .Turn({0, glm::degrees(out), 0})
      .Round(1)
      .Blend(1);
}

// A shirt or jacket that hangs over the hips, and the seat of the trousers.
void AddTrunk(Clay& clay, int shirt, int trousers, V lean, float broad = 1) {
  clay.Begin(Trunk);
  clay.Ball(trousers, {0, 92.5f, -1.6f}, {14.8f, 10.5f, 8.2f}).Once();
  clay.Apart();
  clay.Limb(shirt, V(5.6f * broad, 101, -0.3f) + lean * 0.05f, V(5.4f * broad, 112, 0) + lean * 0.3f, 10.9f,
            10.4f)
      .Blend(3);
  clay.Limb(shirt, V(5.4f * broad, 112, 0) + lean * 0.3f, V(5.6f * broad, 126, 0.5f) + lean * 0.6f, 10.4f,
            10.9f)
      .Blend(4);
  clay.Ball(shirt, V(0, 132, 0.6f) + lean * 0.75f, {17.6f * broad, 13, 11.6f}).Once().Blend(6);
  clay.Limb(shirt, V(3.5f, 147.5f, -1.5f) + lean, V(15.0f * broad, 142.4f, -0.3f) + lean, 4.4f, 6.0f)
      .Blend(5);
  clay.Ball(shirt, {0, 84, -0.5f}, {30, 9.5f, 30}).Once().Carve(0.8f);  // its hem
}

void PutHead(Clay& clay, V at, V turn) {
  clay.headAt = at;
  clay.headTurn = Clay::Turned(turn);
}

// ---- The undead

struct Rags {
  V skin, shirt, trousers, hair;
  float flip;  // which side is worse
};

constexpr Rags RagsOf[] = {
    {{0.15f, 0.20f, 0.095f}, {0.072f, 0.042f, 0.098f}, {0.035f, 0.045f, 0.075f}, {0.02f, 0.016f, 0.013f}, 1},
    {{0.13f, 0.19f, 0.125f}, {0.105f, 0.050f, 0.024f}, {0.05f, 0.042f, 0.035f}, {0.09f, 0.05f, 0.02f}, -1},
    {{0.20f, 0.22f, 0.095f}, {0.25f, 0.235f, 0.195f}, {0.028f, 0.030f, 0.036f}, {0.05f, 0.045f, 0.04f}, 1}};

// Sunken, its mouth torn open.
void AddDeadHead(Clay& clay, const Rags& rags) {
  clay.Begin(Head);
  Heads::Add(clay, {.skin = rags.skin,
                    .eyes = {0.75f, 0.62f, 0.08f},
                    .hair = rags.hair,
                    .jaw = 0.95f,
                    .brow = 1.3f,
                    .lids = 1.05f});
  clay.lift = 0;
  const int gum = clay.Add({Skin, {0.13f, 0.012f, 0.010f}, 0.3f, 0.04f}),
            tooth = clay.Add({Plain, {0.55f, 0.48f, 0.28f}, 0.4f, 0.04f}),
            scalp = clay.Add({Fur, rags.hair, 0.9f, 0.02f});
  clay.Ball(gum, {0, -6.9f, 5.6f}, {2.9f, 2.8f, 2.4f}).Once();
  clay.Ball(gum, {0, -7.0f, 9.2f}, {2.7f, 2.5f, 3.2f}).Once().Carve(0.6f);
  for (int i = -2; i <= 2; ++i) {
    const float x = static_cast<float>(i) * 0.85f, z = 8.0f - 0.22f * x * x;
    clay.Limb(tooth, {x, -5.0f, z}, {x, -5.9f, z}, 0.40f, 0.25f).Once();
    if (i % 2 == 0)
      clay.Limb(tooth, {x * 0.9f, -9.0f, z - 0.3f}, {x * 0.9f, -8.1f, z - 0.2f}, 0.40f, 0.25f).Once();
  }
  clay.Slab(gum, {0, -21.5f, -4}, {9, 5.8f, 9}).Once().Carve(0.5f);  // the neck ends below the collar
  clay.Ball(scalp, {-1.2f * rags.flip, 6.4f, -2.8f}, {7.3f, 5.9f, 8.0f}).Once();
  clay.tints = {{{3.15f, 0.3f, 7}, {2.9f, 2.3f, 3}, {0.22f, 0.16f, 0.20f}, 0.9f},
                {{0, -7, 8}, {4.0f, 3.6f, 3}, {0.75f, 0.16f, 0.13f}, 0.85f, false},
                {{4.6f, -3.6f, 5}, {1.6f, 2.6f, 3}, {0.4f, 0.32f, 0.34f}, 0.8f},
                {{-4.0f * rags.flip, 7, 5}, {2.4f, 2.0f, 4}, {0.9f, 0.12f, 0.10f}, 0.9f, false}};
  PutHead(clay, V(0.6f * rags.flip, 161.5f, 10), {12, -8 * rags.flip, 8 * rags.flip});
}

// A hole in the shirt, and what it hides.
void AddWound(Clay& clay, V wound, float flip) {
  const int flesh = clay.Add({Skin, {0.10f, 0.010f, 0.008f}, 0.25f, 0.05f}),
            bone = clay.Add({Plain, {0.50f, 0.44f, 0.30f}, 0.5f, 0.03f});
  clay.Ball(flesh, wound, {6.0f, 8.4f, 5}).Once().Carve(1.5f);
  clay.Apart();
  clay.Ball(flesh, wound - V(0, 0, 5.0f), {7.0f, 9.4f, 5}).Once();
  for (int i = 0; i < 4; ++i) {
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

Clay Undead(Kind kind) {
  const Rags& rags = RagsOf[static_cast<size_t>(kind)];
  const float flip = rags.flip;
  const V lean{1.5f * flip, -1.5f, 7};
  Clay clay;
  clay.folds = 3;
  AddDeadHead(clay, rags);

  clay.OnBody(true);
  const int shirt = clay.Add({Cloth, rags.shirt, 0.9f, 0.02f}),
            trousers = clay.Add({Cloth, rags.trousers, 0.9f, 0.02f}),
            skin = clay.Add({Skin, rags.skin, 0.5f, 0.03f});
  AddTrunk(clay, shirt, trousers, lean);
  clay.Ball(shirt, V(-9.0f * flip, 93, 10), {4, 7, 9}).Once().Carve(1);  // torn
  const V wound = V(7.0f * flip, 118, 10.3f) + lean * 0.5f;
  AddWound(clay, wound, flip);
  if (kind == Kind::Clerk) {
    const int tie = clay.Add({Cloth, {0.10f, 0.012f, 0.014f}, 0.8f, 0.02f});
    clay.Strip(tie, {{0, 146, 0.2f, 1.7f}, {1.6f, 132, 0.2f, 2.1f}, {-1.5f, 114, 0.2f, 2.7f}}, 0, false);
    clay.Strip(shirt, {{1.5f, 147.5f, 0.3f, 1.2f}, {5.0f, 149.5f, 0.3f, 1.2f}}, 0.5f);
  } else if (kind == Kind::Farmer) {
    const int strap = clay.Add({Cloth, {0.030f, 0.045f, 0.08f}, 0.8f, 0.02f});
    clay.Strip(strap, {{9, 146, -0.8f, 2.1f}, {9.5f, 132, -0.9f, 2.1f}, {8.5f, 98, -0.9f, 2.1f}}, 0.5f);
  }

  const V better = V(16 * flip, 141.5f, 0) + lean, worse = V(-16 * flip, 141, 0) + lean;
  const Arm reaching{better,
                     better + V(7 * flip, -15, 18),
                     better + V(0, -7, 41),
                     {-0.25f * flip, 0.05f, 1},
                     1.1f,
                     0.7f,
                     0.75f,
                     0.92f};
  const Arm hanging{worse,
                    worse + V(-9 * flip, -22, 8),
                    worse + V(-4 * flip, -28, 31),
                    {0.15f * flip, -0.2f, 1},
                    1.2f,
                    0.9f,
                    kind == Kind::Clerk ? 1.7f : 0.6f,
                    0.92f};
  AddArm(clay, RightArm, shirt, skin, flip > 0 ? reaching : hanging);
  AddArm(clay, LeftArm, shirt, skin, flip > 0 ? hanging : reaching);

  const bool isBarefoot = kind == Kind::Farmer;
  const int shoe = clay.Add(
      {isBarefoot ? Skin : Leather, isBarefoot ? rags.skin * 0.8f : V(0.03f, 0.02f, 0.014f), 0.6f, 0.03f});
  AddLeg(clay, RightThigh, RightShin, trousers, skin, shoe,
         {{8.2f, 89, 0}, {9.4f, 50, 2.5f}, {9.6f, 10, -1}, kind == Kind::Teenager ? 1.35f : 1.9f, 10});
  AddLeg(clay, LeftThigh, LeftShin, trousers, skin, shoe,
         {{-8.2f, 89, 0}, {-9.4f, 50, 2.5f}, {-10.4f, 10, -1}, kind == Kind::Clerk ? 1.4f : 1.65f, 26});

  clay.stains.push_back({{-11 * flip, 134, 12}, {5, 7, 8}, {0.09f, 0.010f, 0.007f}, 0.7f, false});
  clay.stains.push_back({{0, 68, 8}, {9, 10, 9}, {0.045f, 0.033f, 0.02f}, 0.6f, false});
  clay.stains.push_back({{10, 14, 4}, {12, 14, 14}, {0.05f, 0.036f, 0.022f}, 0.6f});
  clay.gaze = V(-0.1f * flip, 0.12f, 1);
  clay.Finish();
  return clay;
}

// ---- Whoever is to be shot

void AddHelmet(Clay& clay) {
  const int steel = clay.Add({Plain, {0.050f, 0.060f, 0.055f}, 0.5f, 0.04f}),
            strap = clay.Add({Leather, {0.05f, 0.025f, 0.012f}, 0.6f, 0.03f}),
            band = clay.Add({Plain, Danger, 0.6f, 0.03f});
  clay.Ball(steel, {0, 5.8f, -1}, {9.4f, 8.0f, 10.8f}).Once();
  clay.Ball(steel, {0, -3.5f, 7.5f}, {14, 7.4f, 9.5f}).Once().Carve(0.4f);
  clay.Ring(steel, {0, 4.2f, -1.0f}, {9.9f, 11.5f, 0.6f}).Once().Turn({-3, 0, 0}).Blend(1.5f);
  clay.Ring(band, {0, 6.6f, -1.0f}, {9.2f, 10.6f, 0.9f}).Once().Turn({-3, 0, 0});
  clay.Apart();
  clay.Limb(strap, {8.0f, 2, 1}, {0, -11.4f, 5.4f}, 0.5f, 0.5f);
}

void AddHood(Clay& clay) {
  const int wool = clay.Add({Knit, {0.020f, 0.020f, 0.023f}, 0.95f, 0.02f});
  clay.Ball(wool, {0, 3.5f, -1.6f}, {7.9f, 8.3f, 9.4f}).Once();
  clay.Ball(wool, {0, -3.8f, 2.6f}, {7.2f, 8.4f, 7.6f}).Once().Blend(3);
  clay.Ball(wool, {0, -2.5f, -3.6f}, {7.2f, 7.6f, 7.6f}).Once().Blend(2);  // the nape
  clay.Ball(wool, {7.2f, 0, -1.4f}, {1.9f, 3.8f, 2.8f}).Blend(1);
  clay.Ball(wool, {5.4f, -1.5f, 2.2f}, {2.2f, 5.5f, 3.2f}).Blend(1.5f);    // the cheeks
  clay.Ball(wool, {0, -10.2f, 4.6f}, {4.2f, 2.8f, 3.8f}).Once().Blend(2);  // the chin
  clay.Limb(wool, {0, -8, -2}, {0, -18, -4}, 5.8f, 6.6f).Once().Blend(3);
  clay.Ball(wool, {0, 1.0f, 10.5f}, {5.9f, 2.3f, 5.0f}).Once().Carve(0.6f);
  clay.Ball(wool, {0, -3.0f, 8.3f}, {2.1f, 2.2f, 2.2f}).Once().Blend(1.5f);
}

Clay Armed(bool isSoldier) {
  const V jacket = isSoldier ? V(0.085f, 0.105f, 0.095f) : V(0.026f, 0.028f, 0.034f),
          trousers = isSoldier ? jacket * 0.85f : V(0.060f, 0.056f, 0.046f);
  Clay clay;
  clay.folds = 2.5f;
  clay.Begin(Head);
  Heads::Add(clay, {.skin = isSoldier ? Heads::Fair : Heads::Tanned,
                    .eyes = Heads::BrownEyes,
                    .hair = Heads::Dark,
                    .jaw = 1.05f,
                    .brow = 1.3f,
                    .lids = 0.84f});
  clay.lift = 0;
  clay.Apart();
  isSoldier ? AddHelmet(clay) : AddHood(clay);
  PutHead(clay, V(0, 165, 3), {2, 8, 0});

  clay.OnBody(true);
  const int coat = clay.Add({Cloth, jacket, 0.9f, 0.02f}), pants = clay.Add({Cloth, trousers, 0.9f, 0.02f}),
            skin = clay.Add(
                {isSoldier ? Skin : Leather, isSoldier ? Heads::Fair : V(0.02f, 0.02f, 0.021f), 0.6f, 0.03f}),
            web = clay.Add(
                {Cloth, isSoldier ? V(0.05f, 0.026f, 0.012f) : V(0.075f, 0.068f, 0.045f), 0.85f, 0.02f}),
            red = clay.Add({Cloth, Danger, 0.8f, 0.03f}),
            metal = clay.Add({Metal, {0.10f, 0.10f, 0.11f}, 0.35f, 0.4f}),
            wood = clay.Add({Leather, {0.16f, 0.06f, 0.022f}, 0.45f, 0.04f});
  AddTrunk(clay, coat, pants, {0, 0, 1}, 1.02f);
  clay.Apart();
  if (!isSoldier) clay.Slab(web, {0, 124, 1.2f}, {15.0f, 14.0f, 12.6f}).Once().Round(7);  // a vest
  for (const float x : {-9.5f, 0.0f, 9.5f}) {
    clay.Slab(web, {x, 107, 11.6f - 0.02f * x * x}, {4.0f, 5.0f, 2.8f}).Once().Round(1.2f);
  }
  clay.Ring(web, {0, 100.5f, 0}, {16.2f, 12.0f, 2.2f}).Once();
  clay.Apart();
  clay.Disc(red, {0, 134, 9.5f}, {7.0f, 4.5f, 7.0f}).Once().Turn({90, 0, 0}).Round(0.6f);
  const int boot = clay.Add({Leather, {0.018f, 0.014f, 0.012f}, 0.4f, 0.04f});
  AddLeg(clay, Trunk, Trunk, pants, skin, boot, {{8.4f, 89, 0}, {12, 50, 4}, {14, 11, -1}, 1.8f, 20});
  AddLeg(clay, Trunk, Trunk, pants, skin, boot, {{-8.4f, 89, 0}, {-11, 50, 5}, {-12, 11, 2}, 1.8f, 14});

  // The arms hold a rifle across the chest, below the disc.
  const V grip{12, 107, 20}, muzzle{-30, 124, 26}, way = glm::normalize(muzzle - grip),
                                                   up = glm::normalize(V(way.y, -way.x, 0));
  const auto along = [&](float at, float off) { return grip + way * at + up * off; };
  const Arm shooting{
      {18.2f, 142, 0.5f}, {27, 117, 6}, along(-3, -4) + V(6, 0, -1), V(-1, 0.1f, 0.2f), 0.2f, 1.6f, 1.95f};
  const Arm supporting{{-18.2f, 142, 0.5f},
                       {-29, 119, 10},
                       along(26, -3) + V(-3, -5, -2),
                       V(0.5f, 0.9f, 0.2f),
                       0.2f,
                       1.4f,
                       1.95f};
  for (const Part part : {RightArm, LeftArm}) {
    const Arm& arm = part == RightArm ? shooting : supporting;
    AddArm(clay, part, coat, skin, arm);
    clay.Limb(red, glm::mix(arm.shoulder, arm.elbow, 0.42f), glm::mix(arm.shoulder, arm.elbow, 0.62f), 6.6f,
              6.5f)
        .Once();
  }
  clay.Apart();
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

Clay Harmless(bool isVillager) {
  const V hair = isVillager ? Heads::Dark : V(0.10f, 0.045f, 0.018f),
          tone = isVillager ? Heads::Brown * 1.2f : Heads::Fair;
  Clay clay;
  clay.folds = 2.5f;
  clay.Begin(Head);
  Heads::Add(clay, {.skin = tone,
                    .eyes = isVillager ? Heads::BrownEyes : Heads::BlueEyes,
                    .hair = hair,
                    .smile = -0.35f,
                    .jaw = 0.95f,
                    .brow = 0.8f,
                    .lids = 1.12f});
  clay.lift = 0;
  Heads::AddShortHair(clay, hair, 0.7f);
  PutHead(clay, V(0, 165, 2), {-3, -6, 3});

  clay.OnBody(true);
  const int shirt = clay.Add(
                {Cloth, isVillager ? V(0.62f, 0.36f, 0.05f) : V(0.055f, 0.20f, 0.46f), 0.85f, 0.02f}),
            jeans = clay.Add({Cloth, {0.045f, 0.075f, 0.15f}, 0.9f, 0.02f}),
            skin = clay.Add({Skin, tone, 0.55f, 0.03f}),
            white = clay.Add({Cloth, {0.66f, 0.64f, 0.60f}, 0.8f, 0.02f});
  AddTrunk(clay, shirt, jeans, {0, 0, 0}, 0.96f);
  clay.Apart();
  clay.Ring(white, {0, 148.5f, -1.0f}, {6.6f, 6.4f, 1.3f}).Once().Turn({16, 0, 0});
  const int shoe = clay.Add({Leather, {0.12f, 0.05f, 0.02f}, 0.5f, 0.04f});
  AddLeg(clay, Trunk, Trunk, jeans, skin, shoe, {{8, 89, 0}, {9.5f, 50, 3}, {9.5f, 10, -1}, 1.95f, 12});
  AddLeg(clay, Trunk, Trunk, jeans, skin, shoe, {{-8, 89, 0}, {-9.5f, 50, 2}, {-9.5f, 10, 0}, 1.95f, 12});
  AddArm(clay, RightArm, shirt, skin,
         {{17.2f, 142, 0}, {33, 135, 6}, {31, 159, 10}, {0.05f, 1, 0.1f}, 1.5f, 0.1f, 0.7f, 0.94f});
  AddArm(clay, LeftArm, shirt, skin,
         {{-17.2f, 142, 0}, {-33, 134, 6}, {-30, 158, 10}, {-0.05f, 1, 0.1f}, 1.5f, 0.1f, 0.7f, 0.94f});
  clay.gaze = V(0.08f, 0.03f, 1);
  clay.Finish();
  return clay;
}

}  // namespace

Clay Bodies::Of(Kind kind) {
  switch (kind) {
    case Kind::Gunman:
    case Kind::Soldier:
      return Armed(kind == Kind::Soldier);
    case Kind::Walker:
    case Kind::Villager:
      return Harmless(kind == Kind::Villager);
    default:
      return Undead(kind);
  }
}

Clay Bodies::SteelPlate() {
  Clay clay;
  clay.OnBody(true);
  const int steel = clay.Add({Plain, {0.070f, 0.078f, 0.088f}, 0.4f, 0.1f}),
            rim = clay.Add({Plain, {0.20f, 0.21f, 0.225f}, 0.35f, 0.1f});  // where it is worn
  // Bent around the belly, so that the disc above it is seen.
  clay.Slab(steel, {0, 111, 11.6f}, {10.5f, 14.5f, 4.2f}).Once().Round(1);
  clay.Slab(steel, {13.5f, 111, 9.4f}, {6.4f, 14.5f, 4.2f}).Turn({0, 34, 0}).Round(1).Blend(0.8f);
  for (const float y : {97.6f, 124.4f}) clay.Limb(rim, {9.6f, y, 15.2f}, {0, y, 15.4f}, 1.0f, 1.0f);
  for (const float y : {102.0f, 120.0f}) clay.Ball(rim, {7.6f, y, 15.8f}, {1.7f, 1.7f, 1.0f});
  clay.stains = {{{-5, 108, 15}, {6, 9, 5}, {0.10f, 0.055f, 0.03f}, 0.5f, false},
                 {{6, 116, 15}, {4, 5, 5}, {0.035f, 0.037f, 0.04f}, 0.7f, false}};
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
  clay.Ball(dark, {1.9f, 10.9f, 0.2f}, {1.1f, 2.2f, 1.2f}).Once().Carve(0.3f);
  clay.Finish();
  return clay;
}

Clay Bodies::ChristmasHat() {
  Clay clay;
  const int red = clay.Add({Cloth, {0.50f, 0.012f, 0.010f}, 0.85f, 0.03f}),
            white = clay.Add({Fur, {0.80f, 0.78f, 0.74f}, 0.95f, 0.02f});
  clay.Ball(red, {0, 8.5f, -1.5f}, {10, 7, 11}).Once();
  clay.Limb(red, {0.5f, 13, -2}, {4.5f, 22, -4}, 6.0f, 3.4f).Once().Blend(4);
  clay.Limb(red, {4.5f, 22, -4}, {12.5f, 19, -4}, 3.4f, 1.5f).Once().Blend(2);
  clay.Ring(white, {0, 7.0f, -1.5f}, {10, 11.2f, 2.3f}).Once().Turn({-4, 0, 0});
  clay.Ball(white, {14.0f, 17, -4}, {3.2f, 3.2f, 3.2f}).Once();
  clay.Finish();
  return clay;
}
