#include "content/clay/Clay.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "content/clay/Noise.h"

using Noise::Between;

namespace {

Four Blended(Four a, Four b, float blend) {
  if (blend <= 0) return Least(a, b);
  const Four h = Most(blend - Size(a - b), 0.0f) / blend;
  return Least(a, b) - h * h * blend / 4.0f;
}

// How far a surface stands out here and there.
Four Uneven(Feel feel, const Lump& lump, const FourPlaces& head, const FourPlaces& body, float folds) {
  switch (feel) {
    case Feel::Hair:
      return 0.16f * (Noise::At(head * Vector3(2.6f, 0.3f, 3.4f)) - 0.5f);
    case Feel::Locks: {
      const FourPlaces across = Clay::StrandAt(lump, head).across;
      return 0.14f * (Noise::At(across * Four(1.1f)) - 0.5f) +
             0.07f * (Noise::At(across * Four(2.6f) + Vector3(5)) - 0.5f);
    }
    case Feel::Fur:
      return 0.8f * (Noise::Clouds(head * Four(1.4f), 3) - 0.5f);
    case Feel::Cloth:
      return 0.42f * folds *
             (Noise::Clouds(body * (Vector3(0.24f, 0.15f, 0.24f) / std::sqrt(folds)) + Vector3(3), 2) - 0.5f);
    case Feel::Leather:
      return 0.45f * (Noise::Clouds(body * Vector3(0.3f, 0.2f, 0.3f) + Vector3(9), 3) - 0.5f);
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
static Four AlongChord(const Lump& lump, const FourPlaces& p) {
  const Vector3 chord = lump.to - lump.at;
  return Between01(Dot(p - lump.at, chord) / glm::dot(chord, chord));
}

static FourPlaces OnChord(const Lump& lump, Four along) {
  return FourPlaces(lump.to - lump.at) * along + lump.at;
}

Four Lump::Along(const FourPlaces& p) const {
  Four along = AlongChord(*this, p);
  for (int i = 0; i < 2; ++i) {  // nearer each time
    const FourPlaces way = WayAt(along) * Four(2);
    along = Between01(along + Dot(p - PlaceAt(along), way) / Dot(way, way));
  }
  return along;
}

bool Lump::IsBeyond(Four distance, const FourPlaces& p) const {
  const FourPlaces off = p - middle;
  const Four farthest = distance + reach;
  const FourWhole isNear = (farthest >= 0.0f) & (Dot(off, off) <= farthest * farthest);
  if (!Any(isNear)) return true;
  return form == Bow && !Any(isNear & (Length(p - OnChord(*this, AlongChord(*this, p))) - round <= distance));
}

Four Lump::DistanceTo(const FourPlaces& p) const {
  if (form == Limb) {  // a cone with round ends
    const Four along = AlongChord(*this, p);
    return Length(p - OnChord(*this, along)) - (size.x + (size.y - size.x) * along);
  }
  if (form == Bow) {
    const Four along = Along(p);
    return Length(p - PlaceAt(along)) - ThickAt(along);
  }
  FourPlaces q = (p - at) * turn;
  q.y -= bend * q.x * q.x;
  switch (form) {
    case Ball: {
      const FourPlaces a = q * (1.0f / size), b = a * (1.0f / size);
      const Four inside = Length(a), steep = Length(b);
      const Four about =
          steep < 1e-5f ? Four(-std::min({size.x, size.y, size.z})) : inside * (inside - 1.0f) / steep;
      return Most(about, Length(p - middle) - reach);
    }
    case Slab: {
      const FourPlaces d(Size(q.x) - (size.x - round), Size(q.y) - (size.y - round),
                         Size(q.z) - (size.z - round));
      return Length(FourPlaces(Most(d.x, 0.0f), Most(d.y, 0.0f), Most(d.z, 0.0f))) +
             Least(Most(Most(d.x, d.y), d.z), 0.0f) - round;
    }
    case Ring: {
      const float squeeze = size.x / size.y;
      const Four z = q.z * squeeze;
      const Four out = (Root(q.x * q.x + z * z) - size.x) / std::max(1.0f, squeeze);
      return Root(out * out + q.y * q.y) - size.z;
    }
    case Disc: {
      const Four x = q.x / size.x, z = q.z / size.z;
      const Four out = (Root(x * x + z * z) - 1.0f) * std::min(size.x, size.z) + round;
      const Four up = Size(q.y) - size.y + round;
      const Four outside = Most(out, 0.0f), above = Most(up, 0.0f);
      return Root(outside * outside + above * above) + Least(Most(out, up), 0.0f) - round;
    }
    default: {  // a part of a ball's skin, between two planes
      const Four up = Dot(q, to);
      return Most(Length(q) - size.x, Most(size.y - up, up - size.z));
    }
  }
}

Vector3 Lump::Half() const {
  if (form == Limb) return glm::abs(to - at) / 2.0f + std::max(size.x, size.y);
  if (form == Lid || form == Bow) return Vector3(reach);
  const Vector3 own = form == Ring ? Vector3(size.x + size.z, size.z, size.y + size.z) : size;
  return glm::abs(turn[0]) * own.x + glm::abs(turn[1]) * own.y + glm::abs(turn[2]) * own.z;
}

Clay::Strand Clay::StrandAt(const Lump& lump, FourPlaces head) {
  if (lump.form != Lump::Bow) {  // from the crown to all sides
    const FourPlaces from = head - lump.at, way(from.x, -2.0f * Size(from.y), from.z);
    Four around;
    for (int i = 0; i < 4; ++i) around[i] = 4 * std::atan2(from.x[i], from.z[i]);
    return {way * (1.0f / Length(way)), {around, 0, 0}};
  }
  const FourWhole isOther = lump.mirrored ? head.x < 0.0f : FourWhole(0);
  if (lump.mirrored) head.x = Size(head.x);
  const Four along = lump.Along(head);
  const auto normalised = [](const FourPlaces& way) { return way * (1.0f / Length(way)); };
  FourPlaces way = normalised(lump.WayAt(along));
  const FourPlaces off = head - lump.PlaceAt(along),
                   aside = normalised(FourPlaces(lump.aside) - way * Dot(way, lump.aside));
  const Four scale = 1.4f / (lump.ThickAt(along) + 0.2f);
  const FourPlaces across(scale * Dot(off, aside), 7.3f * static_cast<float>(lump.row),
                          scale * Dot(off, Cross(aside, way)));
  way.x = isOther ? -way.x : way.x;
  return {way, across};
}

const Lump& Clay::NearestOf(int stuff, Vector3 head) const {
  const Lump* nearest = &lumps.front();
  float least = 1e9f;
  for (const Lump& lump : lumps) {
    if (lump.stuff != stuff || lump.carves) continue;
    const Vector3 folded(lump.mirrored ? std::abs(head.x) : head.x, head.y, head.z);
    if (lump.IsBeyond(least, folded)) continue;
    const float distance = lump.DistanceTo(folded)[0];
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

void Lump::Finish() {
  middle = at;
  switch (form) {
    case Limb:
      middle = (at + to) / 2.0f;
      reach = glm::length(to - at) / 2 + std::max(size.x, size.y);
      break;
    case Bow:
      middle = (at + to) / 2.0f;
      reach = glm::length(to - at) / 2 + round;
      break;
    case Ball:
      reach = std::max({size.x, size.y, size.z});
      break;
    case Ring:
      reach = std::max(size.x, size.y) + size.z * std::max(size.x / size.y, size.y / size.x);
      break;
    case Lid:
      reach = size.x, to = glm::normalize(to);
      break;
    default:
      reach = glm::length(size);
  }
  if (bend != 0) reach = glm::length(Vector2(reach, std::abs(bend) * size.x * size.x + size.y));
}

void Clay::Finish() {
  float widest = 0;
  for (size_t i = lumps.size(); i-- > 0;) {
    lumps[i].Finish();
    const bool isLast = i + 1 == lumps.size() || lumps[i + 1].group != lumps[i].group;
    lumps[i].shapes = widest = isLast ? lumps[i].blend : std::max(widest, lumps[i].blend);
  }
  for (auto* const painted : {&strokes, &seams}) {
    for (Stroke& stroke : *painted) {
      for (Lump& lump : stroke.lumps) lump.Finish();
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
  for (int i = 0; i < 60 && z > -12; ++i) {
    z -= DistanceAt({x, y + (onBody_ ? lift : 0), z}, all) * 0.8f;
  }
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
  (onBody_ ? seams : strokes).push_back(std::move(stroke));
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
    const Vector3 way = glm::normalize(bow.WayAt(0)[0]), end = glm::normalize(bow.WayAt(1)[0]);
    bow.aside = glm::normalize(aside - way * glm::dot(aside, way));
    aside = glm::normalize(bow.aside - end * glm::dot(bow.aside, end));
    from = to;
  }
}

// The lumps that matter along a way: the others' balls are too far from it.
Clay::Stretch Clay::Near(Vector3 from, Vector3 way, float length, float margin, List& list,
                         unsigned parts) const {
  list.clear();
  Stretch stretch;
  const Vector3 headFrom = InHead(from), headWay = way * headTurn;
  for (size_t i = 0; i < lumps.size(); ++i) {
    const Lump& lump = lumps[i];
    if ((parts >> lump.part & 1) == 0) continue;
    const Vector3 start = lump.onHead ? headFrom : from, along = lump.onHead ? headWay : way;
    const float reach = lump.reach + lump.shapes + margin;
    const auto meets = [&](Vector3 middle) {
      const float t = glm::clamp(glm::dot(middle - start, along), 0.0f, length);
      const Vector3 off = start + along * t - middle;
      if (glm::dot(off, off) >= reach * reach) return false;
      stretch = {std::min(stretch.from, t - reach), std::max(stretch.to, t + reach)};
      return true;
    };
    const bool here = meets(lump.middle), there = lump.mirrored && meets(lump.middle * Vector3(-1, 1, 1));
    if (here || there) list.push_back(static_cast<std::uint16_t>(i));
  }
  return stretch;
}

Clay::Met Clay::At(const FourPlaces& places, const List& list, bool isFine, float farthest) const {
  const FourPlaces inHead = InHead(places);
  const auto fold = [](const FourPlaces& p, float soft) {
    return FourPlaces(Root(p.x * p.x + soft), p.y, p.z);
  };
  const FourPlaces folded[2] = {fold(places, 0), fold(inHead, 0)};
  const FourPlaces softly[2] = {fold(places, 1.2f),
                                fold(inHead, 0.5f)};  // leaves no crease where both sides meet
  const FourPlaces plain[2] = {places, inHead};
  constexpr float Fine = 0.9f;
  Met whole{.distance = farthest}, met, row;  // all groups, the present one, and a row in it
  const Lump* last = nullptr;                 // of that row
  int group = -1;
  const auto endRow = [&] {
    if (!last) return;
    const Four distance = Blended(met.distance, row.distance, last->blend);
    met.lump = row.distance < met.distance ? row.lump : met.lump;
    met.distance = distance;
    row = {}, last = nullptr;
  };
  const auto endGroup = [&] {
    endRow();
    if (isFine && Any(met.distance < Fine)) {  // fading, or shadows would show where it sets in
      const Four from = Between01((Fine - met.distance) / (Fine - Fine / 3));
      met.distance -=
          Relief(met.lump, inHead, places, met.distance < Fine) * from * from * (3.0f - 2.0f * from);
    }
    const FourWhole isNearer = met.distance < whole.distance;
    whole.distance = isNearer ? met.distance : whole.distance;
    whole.lump = isNearer ? met.lump : whole.lump;
    met = {};
  };
  for (const std::uint16_t i : list) {
    const Lump& lump = lumps[i];
    if (lump.group != group) endGroup(), group = lump.group;
    const FourPlaces& from = (!lump.mirrored ? plain : lump.blend > 1 ? softly : folded)[lump.onHead];
    const Four nearest = Least(met.distance, row.distance);
    const Four matters =
        lump.carves ? lump.blend - nearest : Least(lump.blend + nearest, lump.shapes + whole.distance + 1.0f);
    if (lump.IsBeyond(matters, from)) continue;
    const Four distance = lump.DistanceTo(from);
    if (lump.carves) {
      endRow();
      met.distance = -Blended(-met.distance, distance, lump.blend);
      continue;
    }
    if (!last || lump.row == 0 || lump.row != last->row) endRow();
    row.lump = distance < row.distance ? FourWhole(i) : row.lump;
    row.distance = Least(distance, row.distance);
    last = &lump;
  }
  endGroup();
  return whole;
}

// How deep the clothes are creased: narrow valleys between wide ridges.
Four Clay::Creased(const FourPlaces& places) const {
  Four deep = 0;
  for (const Crease& crease : creases) {
    const FourPlaces off = places - crease.at;
    const Four away = Length(off), far = away / crease.reach;
    if (!Any(far < 1.0f)) continue;
    const bool isAcross = glm::dot(crease.way, crease.way) > 0;
    const FourPlaces where =
        isAcross ? off * Four(0.075f) + FourPlaces(crease.way) * (Dot(off, crease.way) * crease.fine)
                 : off * (crease.fine / (away + 1.0f));
    const Four valley = Between01(1.0f - 2.4f * Size(2.0f * Noise::At(where + crease.at) - 1.0f));
    // Where all of them meet, none is seen.
    const Four strength = Between01(1.5f - 1.5f * far) * (isAcross ? Four(1) : Between01(away / 8.0f - 0.4f));
    deep += crease.deep * strength * valley * valley * (3.0f - 2.0f * valley);
  }
  return deep;
}

// How far the surface of these lumps stands out, where it is asked for. Neighbours mostly share theirs.
Four Clay::Relief(FourWhole of, const FourPlaces& inHead, const FourPlaces& places,
                  FourWhole isWanted) const {
  Four relief = 0;
  for (int i = 0; i < 4; ++i) {
    if (!isWanted[i]) continue;
    const Lump& lump = lumps[static_cast<size_t>(of[i])];
    const Feel feel = stuffs[static_cast<size_t>(lump.stuff)].feel;
    FourWhole isLike = of == of[i];
    if (feel != Feel::Locks) {
      for (int k = i + 1; k < 4; ++k)
        isLike[k] = lumps[static_cast<size_t>(of[k])].stuff == lump.stuff ? -1 : 0;
    }
    isLike &= isWanted;
    Four own = Uneven(feel, lump, inHead, places, folds);
    if (feel == Feel::Cloth) own -= Creased(places);
    relief = isLike ? own : relief;
    isWanted &= ~isLike;
  }
  return relief;
}

Vector3 Clay::Normal(Vector3 place, const List& near, float step) const {
  constexpr Vector3 Corners[] = {{1, -1, -1}, {-1, -1, 1}, {-1, 1, -1}, {1, 1, 1}};
  const FourPlaces corners(Corners[0], Corners[1], Corners[2], Corners[3]);
  const Four distance = At(corners * Four(step) + place, near).distance;
  Vector3 normal(0);
  for (int i = 0; i < 4; ++i) normal += Corners[i] * distance[i];
  const float length = glm::length(normal);
  return length > 0 ? normal / length : Up;
}
