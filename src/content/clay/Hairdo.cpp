#include "content/clay/Hairdo.h"

#include "content/clay/Noise.h"

int Hairdo::AddScalp(Clay& clay, Vector3 colour) {
  clay.Apart();
  const int hair = clay.Add({Feel::Locks, colour, 0.42f, 0.045f});
  clay.Ball(hair, {0, 3.9f, -2.4f}, {7.3f, 7.5f, 8.7f}).Once();
  clay.Ball(hair, {0, -5, -4.4f}, {7.4f, 10, 4.0f}).Once().Blend(3);
  clay.Ball(hair, {0, -1.5f, 8.0f}, {6.4f, 8.6f, 7.6f}).Once().Carve(0.6f);
  return hair;
}

namespace {

void AddLocks(Clay& clay, int hair, const Hairdo::Locks& locks) {
  const size_t beads = locks.guides.front().size(), last = locks.guides.size() - 1;
  for (int i = 0; i < locks.count; ++i) {
    const float at = static_cast<float>(i) / static_cast<float>(locks.count - 1) * static_cast<float>(last);
    const size_t from = std::min(static_cast<size_t>(at), last - 1);
    Hairdo::Lock lock;
    for (size_t k = 0; k < beads; ++k) {
      const Clay::Bead &a = locks.guides[from][k], &b = locks.guides[from + 1][k];
      const float t = at - static_cast<float>(from),
                  free = static_cast<float>(k) / static_cast<float>(beads - 1);
      const auto dice = [&](int which) { return Noise::Dice(i, static_cast<int>(k), which) - 0.5f; };
      const Vector3 off = Vector3(2 * dice(1), 4 * dice(2), 2 * dice(3)) * (locks.unruly * free);
      lock.push_back({glm::mix(a.at, b.at, t) + off, glm::mix(a.radius, b.radius, t)});
    }
    clay.Curl(hair, lock, 0.6f, locks.isOnBothSides);
  }
}

}  // namespace

void Hairdo::Add(Clay& clay, int hair, const std::vector<Locks>& parts) {
  for (const Locks& locks : parts) AddLocks(clay, hair, locks);
}

void Hairdo::AddCrop(Clay& clay, Vector3 colour) {
  const int hair = clay.Add({Feel::Hair, colour, 0.8f, 0.03f});
  clay.Apart();
  clay.Ball(hair, {0, 4.0f, -1.9f}, {7.5f, 9.4f, 9.2f}).Once();
  clay.Slab(hair, {0, 16.2f, 0}, {12, 4, 14}).Once().Carve(1);
  clay.Slab(hair, {0, -5, 0}, {12, 10.6f, 14}).Once().Carve(1.2f);
  clay.Ball(hair, {0, -1, 8.6f}, {7.4f, 8.6f, 7}).Once().Carve(0.5f);
  clay.tints.push_back({{7, 3.5f, -2.5f}, {2.4f, 4.6f, 6.5f}, {0.35f, 0.35f, 0.4f}, 0.8f});
  clay.Apart();
}

void Hairdo::AddMoustache(Clay& clay, Vector3 colour, float length, float drop, float thick) {
  clay.Apart();
  const int hair = clay.Add({Feel::Locks, colour, 0.5f, 0.04f});
  for (const float off : {0.0f, 0.5f, 1.0f}) {
    const float high = -5.0f - 0.55f * thick * off * 2, end = length * (1 - 0.22f * off);
    clay.Strip(hair,
               {{0.25f, high + 0.1f, 0.1f, thick * 0.8f},
                {end * 0.55f, high - 0.1f, 0.2f, thick},
                {end, high - 0.3f - drop, 0.15f, thick * 0.25f}},
               0.25f);
  }
}

void Hairdo::AddBeard(Clay& clay, Vector3 colour, float length) {
  clay.Apart();
  const int hair = clay.Add({Feel::Locks, colour, 0.55f, 0.04f});
  clay.Limb(hair, {6.4f, -1.0f, 0.9f}, {5.2f, -6.0f, 2.4f}, 0.6f, 1.3f).Blend(0.8f);
  clay.Limb(hair, {5.2f, -6.0f, 2.4f}, {1.6f, -9.6f, 5.6f}, 1.4f, 1.8f).Blend(1.5f);
  const float low = -11 - length;
  Add(clay, hair,
      {{{{{{6.7f, -1.0f, 1.4f}, 0.4f},
          {{6.9f, -5, 2.4f}, 0.9f},
          {{6.2f, -9, 3.8f}, 1.0f},
          {{4.6f, low * 0.4f - 7, 4.8f}, 0.2f}},
         {{{4.4f, -5.8f, 5.4f}, 0.4f},
          {{5.0f, -8.2f, 6.0f}, 1.0f},
          {{4.2f, -12, 6.6f}, 1.1f},
          {{2.4f, low * 0.7f - 3, 6.4f}, 0.2f}},
         {{{0.5f, -8.3f, 7.4f}, 0.5f},
          {{0.8f, -10, 8.4f}, 1.0f},
          {{0.7f, -13.5f, 8.2f}, 1.1f},
          {{0.3f, low, 7.0f}, 0.2f}}},
        8,
        0.5f,
        true}});
}
