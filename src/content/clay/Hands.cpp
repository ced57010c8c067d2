#include "content/clay/Hands.h"

#include <glm/gtc/constants.hpp>

namespace {

using Bones = std::array<float, 3>;  // from the knuckle to the tip
using Joints = std::array<Vector3, 4>;

struct Finger {
  Bones bones;
  float radius;
};
constexpr Finger Fingers[] = {{{4.5f, 2.7f, 2.1f}, 0.95f},
                              {{4.8f, 3.0f, 2.2f}, 0.97f},
                              {{4.5f, 2.8f, 2.1f}, 0.93f},
                              {{3.7f, 2.2f, 1.9f}, 0.84f}};
constexpr float Apart = 1.9f;  // of the fingers

class Hand {
 public:
  explicit Hand(const Grasp& grasp) : grasp_(grasp) {
    along_ = glm::normalize(grasp.along);
    palm_ = glm::normalize(grasp.palm - along_ * glm::dot(along_, grasp.palm));
    fingers_ = glm::cross(along_, palm_) * (grasp.isLeft ? -1.0f : 1.0f);
  }

  Hands::Modelled Model() && {
    clay_.OnBody(true);
    stuff_ = clay_.Add({});
    clay_.Begin(Hands::Body);
    AddBody();
    clay_.Begin(Hands::Digits);
    for (int i = 0; i < 4; ++i) AddFinger(i);
    AddThumb();
    clay_.Finish();
    return {std::move(clay_), digits_};
  }

 private:
  // Around the bar: so many degrees from the palm, so far below the middle finger, and so far off its
  // surface.
  Vector3 Around(float degrees, float down, float off) const {
    const auto full = [this](float way) {
      return std::copysign(std::pow(std::abs(way), 2 / grasp_.fullness), way);
    };
    const float turn = glm::radians(degrees);
    return grasp_.at + along_ * down + palm_ * ((grasp_.half.x + off) * full(std::cos(turn))) +
           fingers_ * ((grasp_.half.y + off) * full(std::sin(turn)));
  }
  Vector3 Knuckle(int finger) const {
    return Around(grasp_.knuckles, Apart * static_cast<float>(finger - 1), 1.3f);
  }
  // From where it leaves the palm, 0, to its tip, 1.
  Vector3 Thumb(float part) const {
    const Grasp::Thumb& thumb = grasp_.thumb;
    return Around(glm::mix(thumb.around, thumb.atTip, part), -glm::mix(thumb.up, thumb.tipUp, part), 1.15f);
  }

  void Limb(Vector3 from, Vector3 to, float radius, float atEnd, float blend) {
    clay_.Limb(stuff_, from, to, radius, atEnd).Once().Blend(blend);
  }

  // Where the bones of fingers and thumb begin, at the wrist.
  Vector3 Root(int finger) const {
    return grasp_.wrist + along_ * (0.75f * (static_cast<float>(finger) - 1.5f));
  }

  Vector3 ThumbRoot() const { return grasp_.wrist - along_ * 0.8f; }

  void AddBody() {
    const Vector3 wrist = grasp_.wrist, thumb = Thumb(0), root = ThumbRoot();
    clay_.Ball(stuff_, wrist, Vector3(2.1f)).Once();
    for (int i = 0; i < 4; ++i) Limb(Root(i), Knuckle(i), 1.15f, 0.7f, 0.9f);
    Limb(wrist + along_ * 0.8f, Around(-5, 4.0f, 1.0f), 1.4f, 1.3f, 1.5f);  // the heel
    Limb(root, glm::mix(root, thumb, 0.75f), 1.4f, 0.8f, 1.0f);             // the ball of the thumb
    // The web goes around the back of what is held.
    for (const float part : {0.3f, 0.42f, 0.54f, 0.66f, 0.78f, 0.9f}) {
      const Vector3 one = glm::mix(root, thumb, part), other = glm::mix(Root(0), Knuckle(0), part),
                    middle = glm::mix((one + other) / 2.0f, Around(5, -grasp_.web, 0.75f), part * part);
      Limb(one, middle, 0.9f, 0.7f, 0.9f);
      Limb(middle, other, 0.7f, 0.9f, 0.9f);
    }
  }

  // Where its back looks there, away from what is held.
  Vector3 Out(Vector3 place) const {
    const Vector3 off = place - grasp_.at;
    return off - along_ * glm::dot(off, along_);
  }

  void AddDigit(const std::array<Vector3, 5>& joints, float radius, Vector3 out) {
    for (size_t i = 0; i < 4; ++i)
      Limb(joints[i], joints[i + 1], i == 0 ? 0.75f * radius : radius, radius, 0);
    digits_[added_++] = {joints, radius, glm::normalize(glm::cross(joints[2] - joints[1], out))};
  }

  void AddFinger(int number) {
    const Finger& finger = Fingers[number];
    Joints joints{Knuckle(number)};
    if (number == 0 && grasp_.isAtTrigger) {
      joints = Reach(joints[0], grasp_.trigger, finger.bones);
    } else {
      // From joint to joint as far around the bar as the bone is long.
      constexpr float Step = 2, Sharpest = 150;
      const float down = Apart * static_cast<float>(number - 1);
      float turn = grasp_.knuckles;
      for (size_t i = 0; i < 3; ++i) {
        const float end = turn + Sharpest;
        do {
          turn += Step;
          joints[i + 1] = Around(turn, down, finger.radius);
        } while (turn < end && glm::distance(joints[i + 1], joints[i]) < finger.bones[i]);
      }
    }
    const Vector3 root = glm::mix(Root(number), joints[0], 0.55f);
    AddDigit({root, joints[0], joints[1], joints[2], joints[3]}, finger.radius, Out(joints[0]));
  }

  void AddThumb() {
    const Vector3 root = ThumbRoot(), knuckle = Thumb(0), joint = Thumb(0.52f);
    AddDigit({glm::mix(root, knuckle, 0.3f), glm::mix(root, knuckle, 0.6f), knuckle, joint, Thumb(1)}, 0.98f,
             glm::normalize(Out(joint)) + Up);
  }

  // Bent as evenly as it has to be to end there, away from the bar. Where that is near, its tip passes it.
  Joints Reach(Vector3 from, Vector3 to, const Bones& bones) const {
    constexpr float Stretched = 0.86f, Farthest = 1.8f;
    const float length = Stretched * (bones[0] + bones[1] + bones[2]);
    for (float past = 0; past < Farthest && glm::distance(from, to) < length; past += 0.2f) to.x += 0.2f;
    const Vector3 way = glm::normalize(to - from);
    const Vector3 middle = grasp_.at + along_ * glm::dot(from - grasp_.at, along_);
    Vector3 out = from - middle;
    out = glm::normalize(out - way * glm::dot(out, way));
    const auto chain = [&](float bend) {
      std::array<Vector2, 4> places{};
      float turn = 0;
      for (size_t i = 0; i < 3; ++i) {
        places[i + 1] = places[i] + Vector2(std::cos(turn), -std::sin(turn)) * bones[i];
        turn += bend;
      }
      return places;
    };
    float bend = 0;
    while (bend < 1.6f && glm::length(chain(bend)[3]) > glm::distance(from, to)) bend += 0.02f;
    const auto places = chain(bend);
    const Vector2 end = glm::normalize(places[3]);
    Joints joints;
    for (size_t i = 0; i < 4; ++i) {
      const Vector2 turned(glm::dot(places[i], end), places[i].y * end.x - places[i].x * end.y);
      joints[i] = from + way * turned.x + out * turned.y;
    }
    return joints;
  }

  const Grasp& grasp_;
  Vector3 along_, palm_, fingers_;
  int stuff_ = 0;
  Clay clay_;
  std::array<Hands::Digit, 5> digits_;
  size_t added_ = 0;
};

}  // namespace

Hands::Modelled Hands::Of(const Grasp& grasp) { return Hand(grasp).Model(); }
