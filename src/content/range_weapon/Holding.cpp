#include "content/range_weapon/Holding.h"

#include <algorithm>

#include "content/armoury/Measures.h"

namespace {

constexpr float Centimetre = 0.1f;  // in game units

// Where the other hand lies: so far ahead of the trigger, below the barrel or around an upright grip, with
// the middle finger so much higher than the trigger.
struct Fore {
  std::string_view weapon;
  float ahead;
  std::optional<float> upright = {};
};
constexpr Fore Usual{"", 21},
    Fores[] = {
        {"FAMASG2", 11}, {"KSG", 18},       {"M1897", 29},          {"M1918A2", 26},   {"M249", 27},
        {"M3", 23},      {"M870", 30},      {"MP7A1", 9.5f, -1.4f}, {"P90", 8.5f},     {"PP2000", 11, -1.6f},
        {"PPSH41", 10},  {"STENMKIIS", 26}, {"Striker", 22, 2.5f},  {"TMP", 8, -1.6f}, {"Vector", 18},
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
  // Its lowest and highest place there.
  Vector2 Heights(float ahead) const {
    const auto reach = [&](Vector3 way) {
      return measures_.Reach(way, WithZ(Zero, trigger_.z - ahead * Centimetre), {});
    };
    return (Vector2(-reach(-Up), reach(Up)) - trigger_.y) / Centimetre;
  }
  Bounds Magazine() const {
    const Bounds magazine = measures_.Of("Magazine");
    return {Of(magazine.low), Of(magazine.high)};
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

// Around an upright grip, the middle finger so high.
bool TakeGrip(Grasp& hand, const Measured& weapon, float ahead, float height = -4.5f) {
  constexpr float Farthest = 11;
  const float lower = height - 2;
  const Vector2 high = weapon.Met({0, height, -ahead}, Forward, Farthest),
                low = weapon.Met({0, lower, -ahead}, Forward, Farthest);
  if (high.x == 0 || low.x == 0) return false;
  const float thick = std::min(Held(high), Held(low));
  const Vector3 up(0, height, high.x + thick / 2 - ahead), down(0, lower, low.x + thick / 2 - ahead);
  hand.along = glm::normalize(down - up);
  hand.at = up;
  hand.half = {thick / 2, weapon.Side(up)};
  return true;
}

// An arm doesn't go through a magazine that is right behind its hand.
void PassBeside(Grasp& hand, const Bounds& magazine) {
  constexpr float Arm = 2, Farthest = 8, Near = 14;
  const float behind = magazine.low.z - hand.at.z;
  if (magazine.IsEmpty() || magazine.low.y > hand.wrist.y || behind < 0 || behind > Near) return;
  const float aside = std::min(magazine.high.x + Arm, Farthest);
  hand.wrist.x = hand.isLeft ? std::max(hand.wrist.x, aside) : std::min(hand.wrist.x, -aside);
}

// From behind, or from the side if a magazine leaves no room for the palm.
bool TakeForegrip(Grasp& hand, const Measured& weapon, float ahead, float height) {
  constexpr float Before = 4, Palm = 4;
  if (!TakeGrip(hand, weapon, ahead + Before, height)) return false;
  const Bounds magazine = weapon.Magazine();
  const float room = magazine.low.z - hand.at.z;
  if (room > 0 && room < hand.half.x + Palm && magazine.low.y < hand.at.y) {
    hand.palm = {1, 0, 0.2f};
    hand.wrist = hand.at + Vector3(hand.half.y + 6, -2.5f, 3);
    std::swap(hand.half.x, hand.half.y);
  } else {
    hand.wrist = hand.at + Vector3(1.5f, -2.5f, hand.half.x + 6);
    PassBeside(hand, magazine);
  }
  return true;
}

// What lies in a hand, as wide as it is along all fingers.
struct Bar {
  float bottom, high, wide;

  Bar(const Measured& weapon, float ahead, float fingers = 3) {
    constexpr float Highest = 9;
    const Vector2 heights = weapon.Heights(ahead);
    bottom = heights.x, high = std::min(heights.y - heights.x, Highest), wide = 0;
    for (const float up : {1.0f, 2.0f, 3.5f, 5.0f}) {
      for (const float along : {-fingers, 0.0f, fingers}) {
        if (up < high) wide = std::max(wide, weapon.Side({0, bottom + up, along - ahead}));
      }
    }
  }
  Vector2 Half() const { return Vector2(high / 2, wide) + 0.1f; }
};

// From below, the thumb beside it.
void TakeFore(Grasp& hand, const Measured& weapon, float ahead) {
  const Bar bar(weapon, ahead);
  hand.at = {0, bar.bottom + bar.high / 2, -ahead};
  hand.along = Forward;
  hand.palm = {0.3f, -1, 0};
  hand.half = bar.Half();
  hand.fullness = 2.8f;
  hand.knuckles = 28;
  hand.wrist = {2.2f, bar.bottom - 2.4f, 7 - ahead};
  hand.thumb = {-55, 1.5f, -72, 6};
  const float usual = hand.wrist.x;
  PassBeside(hand, weapon.Magazine());
  hand.palm.x += 0.2f * (hand.wrist.x - usual);
}

// Around the neck of a stock, the thumb beside it.
void TakeNeck(Grasp& hand, const Measured& weapon) {
  constexpr float Fore = 6, Rear = 10;
  const auto middle = [&](float back) {
    const Bar bar(weapon, -back);
    return Vector3(0, bar.bottom + bar.high / 2, back);
  };
  const Vector3 fore = middle(Fore), rear = middle(Rear);
  hand.along = glm::normalize(rear - fore);
  hand.at = fore + hand.along * 1.5f;
  hand.palm = {-1, -0.1f, 0};
  hand.half = Bar(weapon, -hand.at.z, 1).Half();  // it widens towards both ends
  std::swap(hand.half.x, hand.half.y);
  hand.knuckles = 24;
  hand.wrist = hand.at + Vector3(-3.4f, -3.4f, 7);
  hand.thumb = {-8, 1, 16, 5};
}

float Top(const Grasp& hand) {
  float top = -1e9f;
  for (const Lump& lump : Hands::Of(hand).clay.lumps) top = std::max(top, lump.middle.y + lump.Half().y);
  return top;
}

// Below the line from the eye to the front sight: fingers reach less far around what they hold from below,
// and fists take it lower.
void Lower(Grasp& hand, Vector3 eye) {
  constexpr float Free = 0.03f, Least = 1;  // what is seen below the sights, the more the farther away
  constexpr float Flattest = -24, Step = 4;
  const float line = eye.y - Least - Free * (eye.z - hand.at.z);
  const bool isFist = std::abs(hand.along.y) > 0.5f;
  while (!isFist && hand.knuckles > Flattest && Top(hand) > line) {
    hand.knuckles -= Step;
    hand.thumb.around += Step / 2, hand.thumb.atTip += Step / 2;
  }
  const float down = std::max(0.0f, Top(hand) - line);
  hand.at.y -= down;
  hand.wrist.y -= down;
}

Model::Built With(Model::Built model, const Mounted::Pieces& pieces) {
  model.pieces.insert(model.pieces.end(), pieces.begin(), pieces.end());
  return model;
}

// As near to its usual place as a hand finds room on the fore-end, if it does.
std::optional<float> FreePlace(const Measured& weapon, const Mounted::Pieces& items, float usual) {
  constexpr float Farthest = 9, Half = 4.6f;  // of the hand
  constexpr float Even = 1.2f;
  const float low = weapon.Heights(usual).x;
  const auto isFree = [&](float ahead) {
    const auto isOnFore = [&](float end) { return std::abs(weapon.Heights(ahead + end).x - low) < Even; };
    const auto isInWay = [&](const Model::Built::Piece& item) {
      return weapon.Of(item.low).z < Half - ahead && weapon.Of(item.high).z > -Half - ahead;
    };
    return isOnFore(-Half) && isOnFore(0) && isOnFore(Half) && std::ranges::none_of(items, isInWay);
  };
  for (float away = 0; away < Farthest; ++away) {
    if (isFree(usual - away)) return usual - away;
    if (isFree(usual + away)) return usual + away;
  }
  return {};
}

// With the other hand, by what is mounted for it, or beside what isn't.
void Support(Grasp& hand, const Model::Built& built, const Mounted& mounted, const Fore& fore) {
  const Model::Built withMounts = With(built, mounted.mounts), withItems = With(withMounts, mounted.items);
  const Measured weapon(withMounts), whole(withItems);
  if (mounted.handhold) {
    const Vector3 at = whole.Of(mounted.handhold->at);
    if (!mounted.handhold->isUpright) return TakeFore(hand, whole, -at.z);
    if (TakeForegrip(hand, whole, -at.z, at.y)) return;
  }
  if (fore.upright && TakeForegrip(hand, weapon, fore.ahead, *fore.upright)) return;
  if (mounted.items.empty()) return TakeFore(hand, weapon, fore.ahead);
  const auto free = FreePlace(weapon, mounted.items, fore.ahead);
  TakeFore(hand, free ? weapon : whole, free.value_or(fore.ahead));
}

}  // namespace

Grasp Holding::Closed(const Grasp& hand) {
  return {.isLeft = hand.isLeft, .at = hand.at, .half = {1.2f, 1.2f}, .wrist = hand.wrist};
}

Grasp Holding::Filled(const Grasp& hand) {
  return {.isLeft = hand.isLeft,
          .at = hand.at,
          .along = {1, 0.4f, -0.3f},
          .palm = {0, -1, 0.7f},
          .half = {1.8f, 2.2f},
          .wrist = hand.wrist};
}

Holding Holding::Of(const Weapon& weapon, const Model::Built& built, const Mounted& mounted) {
  const Measured model(built);
  Holding holding;
  Grasp &right = holding.shooting, &left = holding.supporting;
  left.isLeft = true;
  if (TakeGrip(right, model, -1.2f)) {
    right.at -= right.along * 1.3f;
    right.wrist = right.at + Vector3(-0.8f, -0.6f, right.half.x + 6.2f);
    PassBeside(right, model.Magazine());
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
  if (isPistol) {  // both thumbs lie forward, and the left hand around the fingers of the other
    right.fullness = 3;
    right.web = 2.1f;
    right.thumb = {-50, 1.8f, -140, 4.3f};
    right.wrist += Vector3(-0.9f, -1.2f, 0);
    left = right;
    left.isLeft = true;
    left.isAtTrigger = false;
    left.web = 0.9f;
    left.at += Vector3(-0.3f, -2, -0.9f);
    left.half = {right.half.y + 1.6f, right.half.x + 0.8f};
    left.palm = {1, 0, 0.25f};
    left.knuckles = 60;
    left.wrist = left.at + Vector3(4.4f, -2.6f, 7.5f);
    left.thumb = {-20, 3.2f, 60, 4.8f};
  } else {
    Support(left, built, mounted, ForeOf(weapon.shortNameOfItem));
  }
  if (!built.eye) return holding;
  const Vector3 eye = model.Of(*built.eye);
  if (!isPistol) Lower(left, eye);
  if (right.along.y > -0.7f) Lower(right, eye);
  return holding;
}
