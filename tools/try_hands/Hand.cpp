#include "try_hands/Hand.h"

#include <algorithm>
#include <cmath>

#include "engine/Loop.h"
#include "engine/input/InputSource.h"
#include "engine/math/Random.h"

using Trying::Hand;

Hand Hand::Of(int number) {
  SeededRandom luck(number + 1);
  const float side = number / 15 % 2 == 0 ? 0 : 180;
  return {.number = number,
          .speed = static_cast<float>(Speeds[static_cast<size_t>(number) % Speeds.size()]),
          .astray = luck.Range(-20.0f, 20.0f),
          .trembles = luck.Range(0.0f, 3.0f),
          .beyond = luck.Range(0.0f, 0.5f),
          .rate = Rates[static_cast<size_t>(number) / Speeds.size() % Rates.size()],
          .yaw = side + luck.Range(-25.0f, 25.0f),
          .tilt = luck.Range(-10.0f, 10.0f),
          .early = luck.Range(0.0f, 1.0f)};
}

void Trying::Frames(int count, int rate) {
  for (int i = 0; i < count; ++i) Loop::Frame(1.0 / rate);
}

void Trying::Touch(Vector2 from, Vector2 way, const Hand& hand) {
  constexpr float Report = 1.0f / 120, ShortestTouch = 0.07f;
  const float turn = glm::radians(hand.astray);
  const Vector2 gone = (1 + hand.beyond) * Vector2(way.x * std::cos(turn) - way.y * std::sin(turn),
                                                   way.x * std::sin(turn) + way.y * std::cos(turn));
  const float lasts = way == Vector2(0, 0) ? ShortestTouch : glm::length(gone) / hand.speed;
  SeededRandom luck(hand.number + 1);
  const auto tremble = [&] { return luck.Range(-hand.trembles, hand.trembles); };
  const float frame = 1 / static_cast<float>(hand.rate);
  float time = 0;
  bool isDown = false, isOver = false;
  for (float end = frame * hand.early; !isOver; end += frame) {
    for (; time <= end && !isOver; time += Report) {
      const Vector2 place = from + gone * std::min(1.0f, time / lasts) + Vector2(tremble(), tremble());
      isOver = time >= lasts;
      isOver   ? InputSource::FingerUp(1, place)
      : isDown ? InputSource::FingerMoved(1, place)
               : InputSource::FingerDown(1, place);
      isDown = true;
    }
    Frames(1, hand.rate);
  }
}
