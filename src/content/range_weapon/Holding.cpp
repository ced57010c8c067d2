#include "content/range_weapon/Holding.h"

#include <algorithm>

#include "content/armoury/Measures.h"

namespace {

constexpr float Centimetre = 0.1f;  // in game units

// Where the other hand lies: so far ahead of the trigger, below the barrel or around an upright grip.
struct Fore {
  std::string_view weapon;
  float ahead;
  bool isUpright = false;
};
constexpr Fore Usual{"", 21},
    Fores[] = {
        {"FAMASG2", 11}, {"KSG", 18},       {"M1897", 29},         {"M1918A2", 26},      {"M249", 27},
        {"M3", 23},      {"M870", 30},      {"MP7A1", 9.5f, true}, {"P90", 10.5f, true}, {"PP2000", 11, true},
        {"PPSH41", 25},  {"STENMKIIS", 26}, {"Striker", 22, true}, {"TMP", 8, true},     {"Vector", 18},
};

const Fore& ForeOf(std::string_view weapon) {
  const auto found = std::ranges::find(Fores, weapon, &Fore::weapon);
  return found == std::end(Fores) ? Usual : *found;
}

// A model in centimetres from its trigger.
class Measured {
 public:
  explicit Measured(const Model::Built& built)
      : measures_(built), trigger_(WithX(measures_.Of("Trigger").Middle(), 0)) {}

  Vector3 Of(Vector3 place) const { return (place - trigger_) / Centimetre; }
  float Side(Vector3 place) const {
    return measures_.Reach(Right, trigger_ + place * Centimetre, {}) / Centimetre;
  }
  // The first that is met on a way: how far away it begins and ends. Both are 0 if nothing is.
  Vector2 Met(Vector3 from, Vector3 way, float farthest) const {
    constexpr float Step = 0.3f;
    Vector2 met(0, 0);
    for (float away = Step; away < farthest; away += Step) {
      const bool isSolid = Side(from + way * away) > 0;
      if (!isSolid && met.x > 0) break;
      if (isSolid && met.x == 0) met.x = away;
      if (isSolid) met.y = away;
    }
    return met;
  }

 private:
  Measures measures_;
  Vector3 trigger_;
};

// How thick a hand takes it, whatever more there is.
float Held(Vector2 met) { return std::min(met.y - met.x, 4.8f); }

// Around an upright grip.
bool TakeGrip(Grasp& hand, const Measured& weapon, float ahead) {
  constexpr float High = -4.5f, Low = -6.5f, Farthest = 11;
  const Vector2 high = weapon.Met({0, High, -ahead}, Forward, Farthest),
                low = weapon.Met({0, Low, -ahead}, Forward, Farthest);
  if (high.x == 0 || low.x == 0) return false;
  const float thick = std::min(Held(high), Held(low));
  const Vector3 up(0, High, high.x + thick / 2 - ahead), down(0, Low, low.x + thick / 2 - ahead);
  hand.along = glm::normalize(down - up);
  hand.at = up;
  hand.half = {thick / 2, weapon.Side(up)};
  return true;
}

// Around the neck of a stock, the thumb beside it.
void TakeNeck(Grasp& hand, const Measured& weapon) {
  constexpr float Fore = 6, Rear = 10, Farthest = 20;
  const auto middle = [&](float back) {
    const Vector2 met = weapon.Met({0, -15, back}, Up, Farthest);
    return Vector3(0, met.x - 15 + Held(met) / 2, back);
  };
  const Vector3 fore = middle(Fore), rear = middle(Rear);
  hand.along = glm::normalize(rear - fore);
  hand.at = fore + hand.along * 1.5f;
  hand.palm = {-0.8f, -0.6f, 0};
  hand.half = {2.0f, 2.0f};
  hand.wrist = hand.at + Vector3(-3.4f, -3.4f, 7);
  hand.thumb = {-30, 1, -45, 6};
}

// Below the line from the eye to the front sight.
void Lower(Grasp& hand, Vector3 eye) {
  constexpr float Free = 0.05f, Least = 3.5f;  // what is seen below the sights
  constexpr float Thumb = 1.3f;                // half as thick as it is
  const float over = std::abs(hand.along.y) > 0.5f ? hand.thumb.up + Thumb : hand.half.x + 2 * Thumb;
  const float line = eye.y - std::max(Least, Free * (eye.z - hand.at.z)),
              down = std::max(0.0f, hand.at.y + over - line);
  hand.at.y -= down;
  hand.wrist.y -= down;
}

}  // namespace

Holding Holding::Of(const Weapon& weapon, const Model::Built& built) {
  const Measured model(built);
  Holding holding;
  Grasp &right = holding.shooting, &left = holding.supporting;
  if (TakeGrip(right, model, -1.2f)) {
    right.at -= right.along * 1.3f;
    right.wrist = right.at + Vector3(-0.8f, -0.6f, right.half.x + 6.2f);
  } else if (weapon.shortNameOfItem == "STENMKIIS") {  // has nothing but wire
    right.at = {0, -2.5f, 7.5f};
    right.half = {1.3f, 1.1f};
    right.wrist = right.at + Vector3(-0.8f, -0.6f, 7.5f);
  } else {
    TakeNeck(right, model);
  }
  right.isAtTrigger = true;
  right.trigger = {0.4f, -0.2f, -0.9f};

  const bool isPistol = weapon.weaponType == WeaponType::Pistol && !built.Find("Handguard");
  if (isPistol) {  // around the fingers of the other
    left = right;
    left.isAtTrigger = false;
    left.at += Vector3(0, -1.4f, -0.9f);
    left.half += Vector2(0.8f, 1.3f);
    left.palm = {0.8f, 0, 0.6f};
    left.knuckles = 55;
    left.wrist = left.at + Vector3(4.2f, -3.5f, 7);
    left.thumb = {-5, 1.8f, 70, 2.2f};
  } else if (const Fore& fore = ForeOf(weapon.shortNameOfItem);
             fore.isUpright && TakeGrip(left, model, fore.ahead + 4)) {
    left.wrist = left.at + Vector3(1.5f, -2.5f, left.half.x + 6);
  } else {
    const Vector2 met = model.Met({0, -15, -fore.ahead}, Up, 25);
    const float thick = std::min(Held(met), 3.2f);
    left.at = {0, met.x - 15.4f + thick / 2, -fore.ahead};
    left.along = Forward;
    left.palm = {0.3f, -1, 0};
    left.half = {thick / 2 + 0.2f, model.Side(left.at) + 0.2f};
    left.knuckles = 28;
    left.wrist = left.at + Vector3(2.2f, -3.6f, 7);
    left.thumb = {-55, 1.5f, -72, 6};
  }
  left.isLeft = true;
  if (!built.eye) return holding;
  const Vector3 eye = model.Of(*built.eye);
  if (!isPistol) Lower(left, eye);
  if (right.along.y > -0.7f) Lower(right, eye);
  return holding;
}
