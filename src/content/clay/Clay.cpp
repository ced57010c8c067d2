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
float Uneven(Feel feel, const Lump& lump, Vector3 head, Vector3 body, float folds) {
  switch (feel) {
    case Feel::Hair:
      return 0.16f * (Noise::At(head * Vector3(2.6f, 0.3f, 3.4f)) - 0.5f);
    case Feel::Locks: {
      const Vector3 across = Clay::StrandAt(lump, head).across;
      return 0.24f * (Noise::At(across * 1.1f) - 0.5f) + 0.10f * (Noise::At(across * 2.6f + 5.0f) - 0.5f);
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

// How far along the straight way between a lump's ends is nearest to a place, in 0..1.
static float AlongChord(const Lump& lump, Vector3 p) {
  const Vector3 chord = lump.to - lump.at;
  return glm::clamp(glm::dot(p - lump.at, chord) / glm::dot(chord, chord), 0.0f, 1.0f);
}

float Lump::Along(Vector3 p) const {
  float along = AlongChord(*this, p);
  for (int i = 0; i < 2; ++i) {  // nearer each time
    const Vector3 way = 2.0f * WayAt(along);
    along = glm::clamp(along + glm::dot(p - PlaceAt(along), way) / glm::dot(way, way), 0.0f, 1.0f);
  }
  return along;
}

bool Lump::IsBeyond(float distance, Vector3 p) const {
  const Vector3 off = p - middle;
  if (distance < -reach || glm::dot(off, off) > (distance + reach) * (distance + reach)) return true;
  return form == Bow && glm::length(p - glm::mix(at, to, AlongChord(*this, p))) - round > distance;
}

float Lump::DistanceTo(Vector3 p) const {
  if (form == Limb) {  // a cone with round ends
    const float along = AlongChord(*this, p);
    return glm::length(p - glm::mix(at, to, along)) - glm::mix(size.x, size.y, along);
  }
  if (form == Bow) {
    const float along = Along(p);
    return glm::length(p - PlaceAt(along)) - ThickAt(along);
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

Vector3 Lump::Half() const {
  if (form == Limb) return glm::abs(to - at) / 2.0f + std::max(size.x, size.y);
  if (form == Lid || form == Bow) return Vector3(reach);
  const Vector3 own = form == Ring ? Vector3(size.x + size.z, size.z, size.y + size.z) : size;
  return glm::abs(turn[0]) * own.x + glm::abs(turn[1]) * own.y + glm::abs(turn[2]) * own.z;
}

Clay::Strand Clay::StrandAt(const Lump& lump, Vector3 head) {
  if (lump.form != Lump::Bow) {  // from the crown to all sides
    const Vector3 from = head - lump.at;
    return {glm::normalize(Vector3(from.x, -2 * std::abs(from.y), from.z)),
            {4 * std::atan2(from.x, from.z), 0, 0}};
  }
  const bool isOther = lump.mirrored && head.x < 0;
  if (isOther) head.x = -head.x;
  const float along = lump.Along(head);
  const Vector3 way = glm::normalize(lump.WayAt(along)), off = head - lump.PlaceAt(along);
  const Vector3 aside = glm::normalize(lump.aside - way * glm::dot(lump.aside, way));
  const float scale = 1.4f / (lump.ThickAt(along) + 0.2f);
  return {isOther ? Vector3(-way.x, way.y, way.z) : way,
          {scale * glm::dot(off, aside), 7.3f * static_cast<float>(lump.row),
           scale * glm::dot(off, glm::cross(aside, way))}};
}

const Lump& Clay::NearestOf(int stuff, Vector3 head) const {
  const Lump* nearest = &lumps.front();
  float least = 1e9f;
  for (const Lump& lump : lumps) {
    if (lump.stuff != stuff || lump.carves) continue;
    const float distance = lump.DistanceTo({lump.mirrored ? std::abs(head.x) : head.x, head.y, head.z});
    if (distance < least) least = distance, nearest = &lump;
  }
  return *nearest;
}

Lump& Clay::Put(Lump lump) {
  lump.onHead = !onBody_;
  if (onBody_) {
    lump.at.y += lift;
    if (lump.form == Lump::Limb || lump.form == Lump::Bow) lump.to.y += lift, lump.via.y += lift;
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
      case Lump::Bow:
        lump.middle = (lump.at + lump.to) / 2.0f;
        lump.reach = glm::length(lump.to - lump.at) / 2 + lump.round;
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
  constexpr int Steps = 2;  // from each knot to the next, on a curve through all of them
  const int last = static_cast<int>(knots.size()) - 1;
  std::vector<Bead> beads;
  for (int i = 0; i <= last * Steps; ++i) {
    const int from = std::min(i / Steps, last - 1);
    const float t = static_cast<float>(i - from * Steps) / Steps;
    const auto curve = [&](float Knot::* of) {
      const auto at = [&](int k) { return knots[static_cast<size_t>(glm::clamp(from + k, 0, last))].*of; };
      const float a = at(-1), b = at(0), c = at(1), d = at(2);
      return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t +
                     (3 * b - a - 3 * c + d) * t * t * t);
    };
    const float x = curve(&Knot::x), y = curve(&Knot::y);
    beads.push_back({{x, y, Front(x, y) + curve(&Knot::off)}, std::max(0.01f, curve(&Knot::radius))});
  }
  Curl(stuff, beads, blend, isOnBothSides);
}

void Clay::Paint(Stroke stroke, const std::vector<Knot>& knots) {
  const auto before = static_cast<std::ptrdiff_t>(lumps.size());
  Strip(0, knots, 0);
  stroke.lumps.assign(lumps.begin() + before, lumps.end());
  lumps.resize(static_cast<size_t>(before));
  strokes.push_back(std::move(stroke));
}

// From the middle between two of them to the next such middle, so that no joint is seen.
void Clay::Curl(int stuff, const std::vector<Bead>& beads, float blend, bool isOnBothSides) {
  ++rows_;
  const auto between = [&](size_t i) {
    return Bead{(beads[i].at + beads[i + 1].at) / 2.0f, (beads[i].radius + beads[i + 1].radius) / 2};
  };
  Vector3 aside{0.6f, 0, 0.8f};
  Bead from = beads.front();
  for (size_t i = 1; i + 1 < beads.size(); ++i) {
    const Bead via = beads[i], to = i + 2 < beads.size() ? between(i) : beads.back();
    Lump& bow = Put({.blend = blend,
                     .form = Lump::Bow,
                     .row = rows_,
                     .mirrored = isOnBothSides,
                     .at = from.at,
                     .to = to.at,
                     .via = via.at,
                     .size = {from.radius, to.radius, via.radius},
                     .stuff = stuff});
    const Vector3 middle = (from.at + to.at) / 2.0f;
    bow.round = glm::length(via.at - middle) / 2 + std::max({from.radius, via.radius, to.radius});
    const Vector3 way = glm::normalize(bow.WayAt(0)), end = glm::normalize(bow.WayAt(1));
    bow.aside = glm::normalize(aside - way * glm::dot(aside, way));
    aside = glm::normalize(bow.aside - end * glm::dot(bow.aside, end));
    from = to;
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
  constexpr float Fine = 0.9f;
  Met whole, met, row;  // all groups, the present one, and a row in it
  int group = -1;
  const auto endRow = [&] {
    if (!row.lump) return;
    const float distance = Least(met.distance, row.distance, row.lump->blend);
    if (row.distance < met.distance) met = row;
    met.distance = distance;
    row = {};
  };
  const auto endGroup = [&] {
    endRow();
    if (isFine && met.distance < Fine) {  // fading, or shadows would show where it sets in
      met.distance -= Uneven(stuffs[static_cast<size_t>(met.stuff)].feel, *met.lump, inHead, place, folds) *
                      Between(Fine, Fine / 3, met.distance);
    }
    if (met.distance < whole.distance) whole = met;
    met = {};
  };
  for (const std::uint16_t i : list) {
    const Lump& lump = lumps[i];
    if (lump.group != group) endGroup(), group = lump.group;
    const Vector3 from = (!lump.mirrored ? plain : lump.blend > 1 ? softly : folded)[lump.onHead];
    const float nearest = std::min(met.distance, row.distance);
    const float matters = lump.blend + (lump.carves ? -nearest : std::min(nearest, whole.distance + 1));
    if (lump.IsBeyond(matters, from)) continue;
    const float distance = lump.DistanceTo(from);
    if (lump.carves) {
      endRow();
      met.distance = -Least(-met.distance, distance, lump.blend);
      continue;
    }
    if (!row.lump || lump.row == 0 || lump.row != row.lump->row) endRow();
    if (distance < row.distance) row = {distance, lump.stuff, &lump};
  }
  endGroup();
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
