#include "content/clay/Hands.h"

#include <glm/gtc/constants.hpp>

using enum Feel;

namespace {

const Stuff Hide{Leather, {0.165f, 0.130f, 0.088f}}, Suede{Leather, {0.072f, 0.069f, 0.064f}};

using Bones = std::array<float, 3>;  // from the knuckle to the tip
using Joints = std::array<Vector3, 4>;

struct Finger {
  Bones bones;
  float radius;
};
constexpr Finger Fingers[] = {{{4.5f, 2.7f, 2.1f}, 1.02f},
                              {{4.8f, 3.0f, 2.2f}, 1.04f},
                              {{4.5f, 2.8f, 2.1f}, 1.0f},
                              {{3.7f, 2.2f, 1.9f}, 0.9f}};
constexpr float Apart = 1.95f;  // of the fingers
constexpr float WristRadius = 2.4f;

class Hand {
 public:
  explicit Hand(const Grasp& grasp) : grasp_(grasp) {
    along_ = glm::normalize(grasp.along);
    palm_ = glm::normalize(grasp.palm - along_ * glm::dot(along_, grasp.palm));
    fingers_ = glm::cross(along_, palm_) * (grasp.isLeft ? -1.0f : 1.0f);
  }

  Clay Model() && {
    clay_.OnBody(true);
    clay_.folds = 0.8f;
    clay_.Begin(Hands::Outside);
    AddLayer(Hide, 0);
    AddThumb();
    // The leather of the palm lies on the rest, up to seams over the web and behind the fingertips.
    constexpr float Thick = 0.14f;
    clay_.Begin(Hands::Inside);
    AddLayer(Suede, Thick);
    CutOff(fingers_, 1.5f);
    CutOff(palm_, grasp_.half.x + 1.7f);
    AddBallOfThumb();
    clay_.Finish();
    return std::move(clay_);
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

  void AddLayer(const Stuff& stuff, float thicker) {
    stuff_ = clay_.Add(stuff);
    thicker_ = thicker;
    Ball(grasp_.wrist, WristRadius, 0);
    AddPalm();
    for (int i = 0; i < 4; ++i) AddFinger(i);
  }
  void Limb(Vector3 from, Vector3 to, float radius, float atEnd, float blend) {
    clay_.Limb(stuff_, from, to, radius + thicker_, atEnd + thicker_).Once().Blend(blend);
  }
  void Ball(Vector3 at, float radius, float blend) {
    clay_.Ball(stuff_, at, Vector3(radius + thicker_)).Once().Blend(blend);
  }

  // What is farther than that from the bar's middle.
  void CutOff(Vector3 way, float from) {
    constexpr float Far = 20;
    clay_.Slab(stuff_, grasp_.at + way * (from + Far), Vector3(Far)).Once().Carve(0.3f).turn = {
        fingers_, along_, palm_};
  }

  void AddPalm() {
    const Vector3 wrist = grasp_.wrist, thumb = Thumb(0);
    for (int i = 0; i < 4; ++i) {
      const float down = 1.1f * (static_cast<float>(i) - 1.5f);
      Limb(wrist + along_ * down, Knuckle(i), 1.25f, 0.85f, 0.25f);
    }
    Limb(wrist + along_ * 1.3f, Around(-5, 4.0f, 1.1f), 1.7f, 1.5f, 1.5f);  // the heel
    Limb(thumb, Around(30, -grasp_.web, 1.0f), 1.0f, 0.9f, 1.8f);           // the web
    Limb((wrist + thumb) / 2.0f + along_ * 1.2f, Knuckle(0), 1.2f, 1.1f, 0.5f);
    Ball(Around(-5, -1.9f, 0.3f), 1.2f, 0.2f);  // or there would be a hole below the web
  }

  void AddBones(const Joints& joints, float radius) {
    for (size_t i = 0; i < 3; ++i) {
      const float thick = radius * (1 - 0.07f * static_cast<float>(i));
      Limb(joints[i], joints[i + 1], thick, thick * 0.93f, i == 0 ? 0.4f : 0.3f);
      if (i > 0) Ball(joints[i], thick * 1.06f, 0.3f);
    }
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
    AddBones(joints, finger.radius);
    Ball(joints[0], finger.radius * 1.22f, 0.4f);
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

  void AddThumb() {
    const Vector3 knuckle = Thumb(0), joint = Thumb(0.52f);
    Limb(grasp_.wrist - along_ * 0.8f, knuckle, 1.4f, 1.1f, 0.7f);
    Ball(knuckle, 1.22f, 0.2f);
    Limb(knuckle, joint, 1.08f, 0.98f, 0.2f);
    Ball(joint, 1.1f, 0.2f);
    Limb(joint, Thumb(1), 1.0f, 0.88f, 0.2f);
  }

  // Dark, it sets off hands that lie side by side.
  void AddBallOfThumb() {
    const Vector3 inwards = (along_ - fingers_) * 0.5f, knuckle = Thumb(0) + inwards;
    Limb(glm::mix(grasp_.wrist, knuckle, 0.2f) - along_ * 0.4f, knuckle, 1.35f, 1.0f, 0);
  }

  const Grasp& grasp_;
  Vector3 along_, palm_, fingers_;
  int stuff_ = 0;
  float thicker_ = 0;
  Clay clay_;
};

}  // namespace

Clay Hands::Of(const Grasp& grasp) { return Hand(grasp).Model(); }

Clay Hands::Forearm() {
  Clay clay;
  clay.OnBody(true);
  clay.folds = 0.8f;
  const int glove = clay.Add(Hide), strap = clay.Add({Plain, {0.034f, 0.034f, 0.036f}}),
            cloth = clay.Add({Cloth, {1, 1, 1}});
  const auto ring = [&](int stuff, float from, float to, float radius) {
    clay.Disc(stuff, {0, 0, (from + to) / 2}, {radius, (to - from) / 2, radius})
        .Once()
        .Round(0.35f)
        .Turn({90, 0, 0});
  };
  clay.Begin(Cuff);
  clay.Limb(glove, {0, 0, 0}, {0, 0, 3.2f}, WristRadius, 2.5f).Once();
  clay.Limb(glove, {0, 0, 3.4f}, {0, 0, 6.5f}, 2.75f, 3.1f).Once().Blend(0.5f);
  clay.Begin(Strap);
  ring(strap, 1.7f, 3.8f, 2.85f);
  clay.Begin(Sleeve);
  clay.Limb(cloth, {0, 0, 6.5f}, {0, 0, 45}, 3.5f, 5.4f).Once();
  ring(cloth, 5.0f, 6.8f, 3.8f);
  clay.Finish();
  return clay;
}
