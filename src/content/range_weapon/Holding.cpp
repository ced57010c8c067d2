#include "content/range_weapon/Holding.h"

#include "content/armoury/Measures.h"

namespace {

constexpr float Centimetre = 0.1f;  // in game units

class Measured {
 public:
  explicit Measured(const Model::Built& built)
      : measures_(built), trigger_(WithX(measures_.Of("Trigger").Middle(), 0)) {}

  // What there is at some height behind the trigger, from its front to its back. Empty if there is nothing.
  Vector2 Behind(float up) const {
    constexpr float Start = 1.2f, Step = 0.3f, End = 13;
    Vector2 found(0, 0);
    for (float back = Start; back < End; back += Step) {
      const bool isSolid = Side(up, back) > 0;
      if (isSolid && found.x == 0) found.x = back;
      if (isSolid) found.y = back;
      if (!isSolid && found.x != 0) break;
    }
    return found;
  }
  float Side(float up, float back) const {
    return measures_.Reach(Right, trigger_ + Vector3(0, up, back) * Centimetre, {}) / Centimetre;
  }

 private:
  Measures measures_;
  Vector3 trigger_;
};

}  // namespace

Holding Holding::Of(const Model::Built& built) {
  constexpr float High = -3, Low = -7;
  const Measured weapon(built);
  const Vector2 high = weapon.Behind(High), low = weapon.Behind(Low);
  const Vector3 up(0, High, (high.x + high.y) / 2), down(0, Low, (low.x + low.y) / 2);

  Holding holding;
  Grasp& right = holding.shooting;
  right.along = glm::normalize(down - up);
  right.at = up + right.along * 0.2f;
  right.half = {(high.y - high.x) / 2, weapon.Side(-5, (up.z + down.z) / 2)};
  right.wrist = right.at + Vector3(-0.8f, -0.6f, right.half.x + 6.2f);
  right.isAtTrigger = true;
  right.trigger = {0.4f, -0.2f, -0.9f};

  Grasp& left = holding.supporting;
  left = right;
  left.isLeft = true;
  left.isAtTrigger = false;
  left.at += Vector3(0, -1.4f, -0.9f);
  left.half += Vector2(0.8f, 1.3f);
  left.palm = {0.8f, 0, 0.6f};
  left.knuckles = 55;
  left.wrist = left.at + Vector3(4.2f, -3.5f, 7);
  left.thumb = {-5, 1.8f, 70, 2.2f};
  return holding;
}
