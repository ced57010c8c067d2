/*
 * Forms trunk, arms and legs out of simple lumps, and lays patches, bands and seams on them. Limbs
 * are put a little longer than needed and then cut, which gives clothes a sharp hem instead of a
 * round end. A cut takes what was put since the last Apart(), so the order of lumps, cuts and
 * Apart() decides what is lost. The trunk has to be there before its patches, which ask the clay
 * where its front is.
 */
#include "content/clay/Anatomy.h"

#include <algorithm>

using Bodies::Part;
using V = Vector3;

namespace {

// Turns what is flat so that it lies across a way.
glm::mat3 Across(V way) {
  // The y axis of the result follows the way, which must not be zero. A way close to z takes Right
  // as its helper, since the cross product with Forward would nearly vanish.
  const V up = glm::normalize(way),
          aside = glm::normalize(glm::cross(up, std::abs(up.z) < 0.9f ? Forward : Right));
  return {aside, up, glm::cross(aside, up)};
}

// Cuts off all that was put since the last Apart() and lies beyond a place.
void EndAt(Clay& clay, int stuff, V place, V way, float wide) {
  const V out = glm::normalize(way);
  // The slab's middle is 6 beyond the place and it is 6 thick to either side, so its near face
  // goes through the place itself. Cloth that reached more than 12 beyond would come out again
  // behind it.
  clay.Slab(stuff, place + out * 6.0f, {wide, 6, wide}).Once().Carve(0.4f).turn = Across(out);
}

// Four fingers and a thumb at its inner side.
void AddHand(Clay& clay, int skin, V wrist, V way, float side, float spread, float curl) {
  way = glm::normalize(way);
  // What is left of straight down once the share along the hand is taken away. For raised fingers
  // such as (0.05, 1, 0.1) its length is about 0.11, too little to give a direction, so the palm
  // looks forward.
  const V hanging = V(0, -1, 0) - way * glm::dot(V(0, -1, 0), way);
  const V down = glm::length(hanging) > 0.2f ? glm::normalize(hanging) : V(0, 0, 1);  // where the palm looks
  const V across = glm::cross(down, way) * side;
  const auto at = [&](float along, float aside, float below) {
    return wrist + way * along + across * aside + down * below;
  };
  clay.Limb(skin, at(-1, 0, 0), at(3, 0, 0), 2.6f, 2.4f).Once();
  clay.Slab(skin, at(5.2f, -0.1f, 0), {4.0f, 1.55f, 4.4f}).Once().Round(1.5f).Blend(2).turn = {across, down,
                                                                                               way};
  constexpr float Lengths[] = {6.9f, 7.8f, 7.2f, 5.6f};
  for (int i = 0; i < 4; ++i) {
    // Runs 1.5, 0.5, -0.5, -1.5, beginning beside the thumb. The square below sets the outer
    // knuckles back to about 8.0 along the hand, while the inner two are at 8.7.
    const float aside = 1.5f - static_cast<float>(i), half = Lengths[i] / 2;
    const V root = at(8.8f - 0.35f * aside * aside, aside * 2.0f, 0);
    // The second half of a finger bends four times as strongly as the first. Without spread, a
    // curl of 1.6 tilts the first by about 33 degrees and the second by about 69. Both directions
    // are normalised, so bending doesn't change the finger's length.
    const V joint = root + glm::normalize(way + across * aside * spread * 0.12f + down * curl * 0.4f) * half;
    const V tip = joint + glm::normalize(way + across * aside * spread * 0.12f + down * curl * 1.6f) * half;
    clay.Limb(skin, root, joint, 1.08f, 0.95f).Once().Blend(0.6f);
    clay.Limb(skin, joint, tip, 0.95f, 0.75f).Once().Blend(0.3f);
  }
  const V ball = at(2.4f, 2.0f, 0.8f), joint = at(5.6f, 4.4f + 0.5f * spread, 1.5f);
  clay.Limb(skin, ball, joint, 1.7f, 1.2f).Once().Blend(1.5f);
  clay.Limb(skin, joint, joint + way * 3.2f + across * 0.5f * spread + down * curl * 0.8f, 1.15f, 0.85f)
      .Once()
      .Blend(0.4f);
}

}  // namespace

void Anatomy::Add(Clay& clay, const Torso& torso) {
  const auto& [shirt, trousers, lean, broad, waist, hem] = torso;
  clay.Begin(Part::Trunk);
  clay.Ball(trousers, {0, 91, -1.2f}, {15.4f, 12.5f, 9.8f}).Once();
  // Keeps the seat of the trousers out of the cut that makes the shirt's hem.
  clay.Apart();
  // The share of the lean grows with height, from 0.05 here to all of it at the shoulders, so the
  // trunk bends over hips that stay in place.
  clay.Ball(shirt, V(0, 90, -0.4f) + lean * 0.05f, {16.9f * broad, 21, 11.8f}).Once();
  clay.Ball(shirt, V(0, 111, 0) + lean * 0.3f, {waist * broad, 15, 9.9f}).Once().Blend(9);
  clay.Ball(shirt, V(0, 129, 0.2f) + lean * 0.65f, {16.6f * broad, 17, 10.9f}).Once().Blend(8);
  clay.Ball(shirt, V(7.4f * broad, 134, 5.2f) + lean * 0.75f, {7.4f, 6.6f, 6.0f}).Blend(5);
  clay.Limb(shirt, V(3.0f, 149.2f, -1.8f) + lean, V(15.2f * broad, 142.4f, -0.3f) + lean, 3.9f, 5.9f)
      .Blend(5);
  // Its upper face is at the hem: for 85 the middle is at 75 and the slab reaches 10 up. The
  // slight turn keeps the hem from being level.
  clay.Slab(shirt, {0, hem - 10, 0}, {30, 10, 30}).Once().Turn({-3, 0, 2}).Carve(0.5f);
  for (const float side : {-1.0f, 1.0f}) {
    clay.creases.push_back({V(17.5f * side * broad, 137, 2) + lean * 0.85f, 27, 0.8f, 3.0f});
    clay.creases.push_back({V(9 * side, 88, 6), 15, 0.5f, 0.17f, {1, 0.25f * side, 0}});
  }
  clay.creases.push_back({V(3, 106, 5) + lean * 0.25f, 19, 0.6f, 0.15f, {0.25f, 1, 0}});
}

void Anatomy::Add(Clay& clay, Part part, int cloth, int skin, const Arm& arm) {
  const auto& [shoulder, elbow, wrist, fingers, spread, curl, sleeve, thick] = arm;
  const V upper = glm::normalize(elbow - shoulder), fore = glm::normalize(wrist - elbow);
  clay.Begin(part);
  clay.Limb(skin, shoulder, elbow, 4.8f * thick, 3.7f * thick).Once();
  const V belly = glm::mix(elbow, wrist, 0.3f);
  clay.Limb(skin, elbow, belly, 3.6f * thick, 4.0f * thick).Once().Blend(1);
  clay.Limb(skin, belly, wrist, 4.0f * thick, 2.6f * thick).Once().Blend(1);
  // The arm is whole under the sleeve, and the sleeve's cut must not reach it.
  clay.Apart();
  if (sleeve > 1) {
    // Above 1 the rest is a share of the forearm, so 1.95 ends 95 percent of the way from elbow to
    // wrist. Up to 1 it is a share of the upper arm.
    const V end = glm::mix(elbow, wrist, sleeve - 1);
    clay.Limb(cloth, shoulder, elbow, 6.1f * thick, 5.3f * thick).Once();
    clay.Limb(cloth, elbow, end + fore * 2.0f, 5.2f * thick, 4.3f * thick).Once().Blend(2);
    clay.Limb(cloth, end - fore * 4.0f, end + fore, 4.6f * thick, 4.5f * thick)
        .Once()
        .Blend(0.2f);  // its cuff
    EndAt(clay, cloth, end, fore, 7);
    clay.creases.push_back({elbow, 15, 1.0f, 0.2f, glm::normalize(upper + fore)});
  } else {
    const V end = glm::mix(shoulder, elbow, sleeve);
    clay.Limb(cloth, shoulder, end + upper * 3.0f, 6.1f * thick, 6.2f * thick).Once();
    clay.Limb(cloth, end - upper * 1.6f, end + upper * 3.0f, 6.35f * thick, 6.4f * thick).Once().Blend(0.2f);
    EndAt(clay, cloth, end, upper, 10);
  }
  clay.Begin(part == Part::RightArm ? Part::RightHand : Part::LeftHand);
  AddHand(clay, skin, wrist, fingers, part == Part::RightArm ? 1.0f : -1.0f, spread, curl);
}

// Both halves end in the same ball at the knee, so that it bends without a gap.
void Anatomy::Add(Clay& clay, Part thigh, Part shin, int cloth, int skin, int shoe, const Leg& leg) {
  constexpr float Knee = 6.6f;
  const auto& [hip, knee, ankle, trousers, turn, isTorn, isBooted] = leg;
  clay.Begin(thigh);
  clay.Limb(cloth, hip - V(0, 5, 0.8f), knee, 8.9f, Knee).Once();
  // A caller that passes the same part twice gets the leg in one piece.
  if (shin != thigh) clay.Begin(shin);
  const V hem = glm::mix(knee, ankle, trousers - 1);
  if (isBooted) {
    // Needs no cut, as the boot hides the end: its shaft begins 64 percent down the shin, and
    // trousers of 1.7 reach 70 percent.
    clay.Limb(cloth, knee, hem, Knee - 0.15f, 7.0f).Once().Blend(0.5f);
  } else {
    clay.Limb(cloth, knee, hem - V(0, 5, 0), Knee - 0.15f, 6.4f).Once().Blend(0.5f);
    clay.Slab(cloth, hem - V(0, 8, 0), {9, 8, 11}).Once().Turn({-9, 0, isTorn ? 16.0f : 0.0f}).Carve(0.4f);
  }
  // Has to come before Apart(), so that the holes are cut into the cloth and not into the calf
  // behind them.
  if (isTorn) {
    clay.Ball(cloth, hem + V(-3, 0, 6), {2.4f, 7, 4}).Once().Carve(0.5f);
    clay.Ball(cloth, hem + V(4, 1, 5), {1.6f, 5, 4}).Once().Carve(0.5f);
  }
  clay.Apart();
  if (isTorn) {
    const V calf = glm::mix(knee, ankle, 0.3f) - V(0, 0, 1.2f);
    clay.Limb(skin, knee, calf, 4.8f, 5.0f).Once();
    clay.Limb(skin, calf, ankle, 5.0f, 3.2f).Once().Blend(2);
    clay.Apart();
  }
  // Outwards is towards positive x for a hip at positive x, and towards negative x for the other.
  const float out = glm::radians(turn) * (hip.x > 0 ? 1.0f : -1.0f);
  const V toes(std::sin(out), 0, std::cos(out)), heel(ankle.x, 4, ankle.z);
  if (isBooted) clay.Limb(shoe, glm::mix(ankle, knee, 0.36f), ankle, 5.6f, 4.5f).Once();
  clay.Limb(shoe, ankle, heel, 3.9f, 4.1f).Once().Blend(1.5f);
  clay.Limb(shoe, heel - toes * 1.5f, heel + toes * 12.5f - V(0, 0.7f, 0), 4.0f, 3.3f).Once().Blend(3);
  // The sole's middle is at 4 - 2.9 = 1.1 and it is 1.1 thick to either side, so it stands on the
  // ground at 0.
  clay.Slab(shoe, heel + toes * 5.3f - V(0, 2.9f, 0), {4.4f, 1.1f, 11.0f})
      .Once()
      .Turn({0, glm::degrees(out), 0})
      .Round(1)
      .Blend(0.3f);
  clay.creases.push_back({hip + V(hip.x > 0 ? -6 : 6, -6, 2), 26, 0.7f, 2.6f});
  clay.creases.push_back({knee + V(hip.x > 0 ? 8 : -8, 3, -3), 24, 0.6f, 2.6f});
  clay.creases.push_back({hem + V(0, 3, 3), 17, 0.8f, 0.18f, {0.15f, 1, 0}});
}

void Anatomy::PutHead(Clay& clay, V at, V turn) {
  clay.headAt = at;
  clay.headTurn = Clay::Turned(turn);
}

Lump& Anatomy::AddPatch(Clay& clay, int stuff, Vector2 at, Vector2 half, float thick) {
  constexpr float Off = 3;  // or creases would tilt it
  const float here = clay.Front(at.x, at.y), right = clay.Front(at.x + Off, at.y),
              left = clay.Front(at.x - Off, at.y), above = clay.Front(at.x, at.y + Off),
              below = clay.Front(at.x, at.y - Off);
  const V aside = glm::normalize(V(2 * Off, 0, right - left)),
          up = glm::normalize(V(0, 2 * Off, above - below)), out = glm::normalize(glm::cross(aside, up));
  // In a hollow the mean of the four places around is farther out than the middle, and the patch
  // lies there instead of sinking in.
  Lump& patch =
      clay.Slab(stuff, {at, std::max(here, (right + left + above + below) / 4)}, {half.x, thick, half.y});
  patch.turn = {aside, out, glm::cross(aside, out)};
  patch.mirrored = at.x != 0;
  return patch.Round(std::min(thick, 0.8f));
}

Lump& Anatomy::AddBand(Clay& clay, int stuff, V at, V way, float radius, float wide) {
  Lump& band = clay.Disc(stuff, at, {radius, wide, radius}).Once().Round(0.5f);
  band.turn = Across(way);
  return band;
}

void Anatomy::AddSeam(Clay& clay, V colour, const std::vector<Vector2>& through, float thick) {
  std::vector<Clay::Knot> knots;
  for (const Vector2& at : through) knots.push_back({at.x, at.y, 0, thick});
  clay.Paint({.colour = colour, .soft = 0.4f}, knots);
}
