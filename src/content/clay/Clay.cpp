#include "content/clay/Clay.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "content/clay/Noise.h"

using Noise::Between;

namespace {

float Least(float a, float b, float blend) {
  if (blend <= 0) return std::min(a, b);
  const float h = std::max(blend - std::abs(a - b), 0.0f) / blend;
  return std::min(a, b) - h * h * blend / 4;
}

// How far a surface stands out here and there.
float Uneven(Feel feel, Vector3 head, Vector3 body, float folds) {
  switch (feel) {
    case Feel::Hair:
      return 0.16f * (Noise::At(head * Vector3(2.6f, 0.3f, 3.4f)) - 0.5f);
    case Feel::Locks: {
      const float u = Clay::AcrossLocks(head), y = head.y * 0.06f;
      return (0.75f * (Noise::At({u * 0.8f, y, 0}) - 0.5f) +
              0.30f * (Noise::At({u * 2.3f, y * 2, 5}) - 0.5f)) *
             Between(12.5f, 7.0f, head.y);
    }
    case Feel::Fur:
      return 0.8f * (Noise::Clouds(head * 1.4f, 3) - 0.5f);
    case Feel::Cloth:
      return 0.42f * folds *
             (Noise::Clouds(body * Vector3(0.24f, 0.15f, 0.24f) / std::sqrt(folds) + 3.0f, 2) - 0.5f);
    case Feel::Leather:
      return 0.45f * (Noise::Clouds(body * Vector3(0.3f, 0.2f, 0.3f) + 9.0f, 3) - 0.5f);
    default:
      return 0;
  }
}

}  // namespace

glm::mat3 Clay::Turned(Vector3 degrees) {
  const Vector3 r = glm::radians(degrees);
  const glm::mat4 one(1.0f);
  return glm::mat3(glm::rotate(one, r.y, {0, 1, 0}) * glm::rotate(one, r.x, {1, 0, 0}) *
                   glm::rotate(one, r.z, {0, 0, 1}));
}

Lump& Lump::Turn(Vector3 degrees) { return turn = Clay::Turned(degrees), *this; }

float Lump::DistanceTo(Vector3 p) const {
  if (form == Limb) {  // a cone with round ends
    const Vector3 way = to - at, from = p - at;
    const float t = glm::clamp(glm::dot(from, way) / glm::dot(way, way), 0.0f, 1.0f);
    return glm::length(from - way * t) - glm::mix(size.x, size.y, t);
  }
  Vector3 q = (p - at) * turn;
  q.y -= bend * q.x * q.x;
  switch (form) {
    case Ball: {
      const Vector3 a = q / size, b = a / size;
      const float inside = glm::length(a), steep = glm::length(b);
      return steep < 1e-5f ? -std::min({size.x, size.y, size.z}) : inside * (inside - 1) / steep;
    }
    case Slab: {
      const Vector3 d = glm::abs(q) - size + round;
      return glm::length(glm::max(d, Vector3(0))) + std::min(std::max({d.x, d.y, d.z}), 0.0f) - round;
    }
    case Ring: {
      const float squeeze = size.x / size.y;
      const Vector2 around(q.x, q.z * squeeze);
      const float out = (glm::length(around) - size.x) / std::max(1.0f, squeeze);
      return glm::length(Vector2(out, q.y)) - size.z;
    }
    case Disc: {
      const Vector2 a(q.x / size.x, q.z / size.z);
      const float out = (glm::length(a) - 1) * std::min(size.x, size.z) + round;
      const float up = std::abs(q.y) - size.y + round;
      return glm::length(Vector2(std::max(out, 0.0f), std::max(up, 0.0f))) +
             std::min(std::max(out, up), 0.0f) - round;
    }
    default: {  // a part of a ball's skin, between two planes
      const float up = glm::dot(q, to);
      return std::max({glm::length(q) - size.x, size.y - up, up - size.z});
    }
  }
}

float Clay::AcrossLocks(Vector3 head) {
  const float out = std::abs(head.x - 1.2f), onTop = 11 * std::atan2(head.z + 2, out + 6),
              hanging = 1.3f * out - head.z - 8.7f;
  return glm::mix(hanging, onTop, Between(-3, 6, head.y)) + 0.35f * std::sin(head.y * 0.45f) +
         (head.x < 1.2f ? 40.0f : 0.0f);
}

Lump& Clay::Put(Lump lump) {
  lump.onHead = !onBody_;
  if (onBody_) {
    lump.at.y += lift;
    if (lump.form == Lump::Limb) lump.to.y += lift;
  }
  lump.group = group_;
  lump.part = part_;
  lumps.push_back(lump);
  return lumps.back();
}

void Clay::Finish() {
  for (Lump& lump : lumps) {
    lump.middle = lump.at;
    switch (lump.form) {
      case Lump::Limb:
        lump.middle = (lump.at + lump.to) / 2.0f;
        lump.reach = glm::length(lump.to - lump.at) / 2 + std::max(lump.size.x, lump.size.y);
        break;
      case Lump::Ball:
        lump.reach = std::max({lump.size.x, lump.size.y, lump.size.z});
        break;
      case Lump::Ring:
        lump.reach = std::max(lump.size.x, lump.size.y) + lump.size.z;
        break;
      case Lump::Lid:
        lump.reach = lump.size.x, lump.to = glm::normalize(lump.to);
        break;
      default:
        lump.reach = glm::length(lump.size);
    }
  }
}

float Clay::Front(float x, float y) {
  Finish();
  const glm::mat3 turn = headTurn;
  const Vector3 place = headAt;
  if (!onBody_) headTurn = glm::mat3(1.0f), headAt = Vector3(0);
  List all;
  for (size_t i = 0; i < lumps.size(); ++i) all.push_back(static_cast<std::uint16_t>(i));
  float z = 20;
  for (int i = 0; i < 60 && z > -12; ++i) z -= At({x, y + (onBody_ ? lift : 0), z}, all).distance * 0.8f;
  headTurn = turn, headAt = place;
  return z;
}

void Clay::Strip(int stuff, const std::vector<Knot>& knots, float blend, bool isOnBothSides) {
  constexpr int Pieces = 4;
  const int last = static_cast<int>(knots.size()) - 1;
  const auto knot = [&](int i) { return knots[static_cast<size_t>(glm::clamp(i, 0, last))]; };
  std::vector<std::pair<Vector3, float>> places;
  for (int i = 0; i <= last * Pieces; ++i) {
    const int k = std::min(i / Pieces, last - 1);
    const float t = static_cast<float>(i - k * Pieces) / Pieces;
    const auto curve = [&](float Knot::* of) {
      const float a = knot(k - 1).*of, b = knot(k).*of, c = knot(k + 1).*of, d = knot(k + 2).*of;
      return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t +
                     (3 * b - a - 3 * c + d) * t * t * t);
    };
    const float x = curve(&Knot::x), y = curve(&Knot::y);
    places.push_back(
        {{x, y, Front(x, y) + curve(&Knot::off)}, glm::mix(knot(k).radius, knot(k + 1).radius, t)});
  }
  for (size_t i = 0; i + 1 < places.size(); ++i) {
    Limb(stuff, places[i].first, places[i + 1].first, places[i].second, places[i + 1].second)
        .Blend(blend)
        .mirrored = isOnBothSides;
  }
}

// The lumps that matter along a way: the others' balls are too far from it.
void Clay::Near(Vector3 from, Vector3 way, float length, float margin, List& list, int part) const {
  list.clear();
  const Vector3 headFrom = InHead(from), headWay = way * headTurn;
  for (size_t i = 0; i < lumps.size(); ++i) {
    const Lump& lump = lumps[i];
    if (part >= 0 && lump.part != part) continue;
    const Vector3 start = lump.onHead ? headFrom : from, along = lump.onHead ? headWay : way;
    const float reach = lump.reach + lump.blend + margin;
    const auto meets = [&](Vector3 middle) {
      const float t = glm::clamp(glm::dot(middle - start, along), 0.0f, length);
      const Vector3 off = start + along * t - middle;
      return glm::dot(off, off) < reach * reach;
    };
    if (meets(lump.middle) || (lump.mirrored && meets(lump.middle * Vector3(-1, 1, 1)))) {
      list.push_back(static_cast<std::uint16_t>(i));
    }
  }
}

Clay::Met Clay::At(Vector3 place, const List& list, bool isFine) const {
  const Vector3 inHead = InHead(place);
  const auto fold = [](Vector3 p, float soft) { return Vector3(std::sqrt(p.x * p.x + soft), p.y, p.z); };
  const Vector3 folded[2] = {fold(place, 0), fold(inHead, 0)};
  const Vector3 softly[2] = {fold(place, 1.2f),
                             fold(inHead, 0.5f)};  // leaves no crease where both sides meet
  const Vector3 plain[2] = {place, inHead};
  Met whole, met;
  int group = -1;
  const auto join = [&] {
    if (isFine && met.distance < 0.7f)
      met.distance -= Uneven(stuffs[static_cast<size_t>(met.stuff)].feel, inHead, place, folds);
    if (met.distance < whole.distance) whole = met;
    met = {};
  };
  for (const std::uint16_t i : list) {
    const Lump& lump = lumps[i];
    if (lump.group != group) join(), group = lump.group;
    const float distance = lump.DistanceTo((!lump.mirrored   ? plain
                                            : lump.blend > 1 ? softly
                                                             : folded)[lump.onHead]);
    if (lump.carves) {
      met.distance = -Least(-met.distance, distance, lump.blend);
      continue;
    }
    if (distance < met.distance) met.stuff = lump.stuff;
    met.distance = Least(met.distance, distance, lump.blend);
  }
  join();
  return whole;
}

Vector3 Clay::Normal(Vector3 place, const List& near, float step) const {
  Vector3 normal(0);
  for (const Vector3& corner : {Vector3(1, -1, -1), {-1, -1, 1}, {-1, 1, -1}, {1, 1, 1}}) {
    normal += corner * At(place + corner * step, near).distance;
  }
  const float length = glm::length(normal);
  return length > 0 ? normal / length : Up;
}
