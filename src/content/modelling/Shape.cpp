/*
 * Builds the triangles of solids that are cut from outlines, turned around an axis, led through
 * sections or drawn along a line. The tools work alike: they add rings with equally many vertices,
 * join each ring to the one before and close the ends. Vertices go to a list that all shapes of a
 * part share, so indices count from its start and not from the tool's call. AddTriangle() finds
 * the front by the normals, which therefore have to be in place before anything is joined.
 */
#include "content/modelling/Shape.h"

#include <algorithm>
#include <glm/gtc/constants.hpp>

#include "content/modelling/Triangulation.h"
#include "engine/math/Numbers.h"

namespace {

// One of the rings that an outline leaves on its way from end to end.
struct Level {
  float across, inside;   // where it lies, and how far inside the outline
  float outwards, along;  // how much its normals lean either way
  float worn;
};

// Goes a quarter of an ellipse from the side to the end. With end 10, in 1, back 2 and 2 steps it
// passes 8, 9.41 and 10, while it goes 0, 0.29 and 1 inside. The angle is divided by the steps, so
// there has to be at least one.
void AddEnd(std::vector<Level>& levels, float end, float sign, const Edge& edge) {
  // Small edges wear most: up to 1.2 fully, at 2 by 0.6, from 3.2 on not at all.
  const float worn = Clamp01(1.6f - edge.in * 0.5f);
  for (int i = 0; i <= edge.steps; ++i) {
    const float angle = glm::half_pi<float>() * static_cast<float>(i) / static_cast<float>(edge.steps);
    const float sine = std::sin(angle), cosine = std::cos(angle);
    // An ellipse's normal weighs each way by the other half axis; Extrude() brings it to length 1.
    levels.push_back({end - sign * edge.back * (1 - sine), edge.in * (1 - cosine), cosine * edge.back,
                      sign * sine * edge.in, i > 0 && i < edge.steps ? worn : 0});
  }
}

// Goes through the two middle values of four; the outer ones give the slopes.
float Curve(float before, float from, float to, float after, float slopeFrom, float slopeTo, float t) {
  const float out = (to - before) * slopeFrom, in = (after - from) * slopeTo, t2 = t * t, t3 = t2 * t;
  return (2 * t3 - 3 * t2 + 1) * from + (t3 - 2 * t2 + t) * out + (3 * t2 - 2 * t3) * to + (t3 - t2) * in;
}

std::vector<Shape::Section> Refined(const std::vector<Shape::Section>& sections) {
  using Section = Shape::Section;
  constexpr int Pieces = 4;
  std::vector<Section> fine;
  for (size_t i = 0; i + 1 < sections.size(); ++i) {
    const Section &from = sections[i], &to = sections[i + 1], &before = sections[i > 0 ? i - 1 : 0],
                  &after = sections[std::min(i + 2, sections.size() - 1)];
    const float length = to.at - from.at;
    // Sections have to go one way all along, or these distances could become 0. The factors fit
    // the slopes to this stretch, so that uneven distances cause no kinks.
    const float slopeFrom = length / (to.at - before.at), slopeTo = length / (after.at - from.at);
    for (int piece = 0; piece < Pieces; ++piece) {
      const float t = static_cast<float>(piece) / Pieces;
      const auto curve = [&](float Section::* of) {
        return Curve(before.*of, from.*of, to.*of, after.*of, slopeFrom, slopeTo, t);
      };
      fine.push_back({from.at + length * t, curve(&Section::high), curve(&Section::low),
                      curve(&Section::halfWidth), Lerp(from.fullness, to.fullness, t)});
    }
  }
  fine.push_back(sections.back());
  return fine;
}

// Rounds an end off: a few sections more, each a little smaller.
void RoundEnd(std::vector<Shape::Section>& sections, float round) {
  constexpr int Steps = 3;
  const Shape::Section end = sections.back();
  const float way = end.at > sections.front().at ? 1.0f : -1.0f;
  // Sections this near would lie among the new ones, out of order.
  std::erase_if(sections,
                [&](const Shape::Section& each) { return (end.at - each.at) * way < round * 1.5f; });
  for (int i = 0; i <= Steps; ++i) {
    const float angle = glm::half_pi<float>() * static_cast<float>(i) / Steps;
    const float inside = round * (1 - std::cos(angle));
    // With a round of 3 they lie 3, 1.5, 0.4 and 0 before the end, and 0, 0.4, 1.5 and 3 inside.
    // The end has to be higher than twice the round, and its half width larger than the round, or
    // it turns inside out.
    sections.push_back({end.at - way * round * (1 - std::sin(angle)), end.high - inside, end.low + inside,
                        end.halfWidth - inside, end.fullness});
  }
}

}  // namespace

void Shape::AddVertex(Vector3 position, Vector3 normal, float worn) {
  vertices_.push_back({position, normal, {worn, 0}, {}});
}

Vector3 Shape::Front(std::uint32_t a, std::uint32_t b, std::uint32_t c) const {
  const Vector3 first = vertices_[a].position;
  return glm::cross(vertices_[b].position - first, vertices_[c].position - first);
}

// Normals say which side is the front, so that no tool has to think about the order of corners.
bool Shape::IsFront(Vector3 front, std::uint32_t a, std::uint32_t b, std::uint32_t c) const {
  return glm::dot(front, vertices_[a].normal + vertices_[b].normal + vertices_[c].normal) >= 0;
}

void Shape::AddTriangle(std::uint32_t a, std::uint32_t b, std::uint32_t c) {
  constexpr float Nothing = 1e-10f;
  const Vector3 front = Front(a, b, c);
  // Rings that shrink to a point or a sharp corner leave triangles without area, which have no
  // front.
  if (glm::dot(front, front) < Nothing) return;
  if (!IsFront(front, a, b, c)) std::swap(b, c);
  triangles_.push_back(a);
  triangles_.push_back(b);
  triangles_.push_back(c);
}

// The first corner is enough to tell: the tools here join only vertices of the same call. So
// `fromVertex` has to lie between two calls.
void Shape::TurnTrianglesToFront(size_t fromVertex) {
  for (size_t i = 0; i < triangles_.size(); i += 3) {
    const std::uint32_t a = triangles_[i], b = triangles_[i + 1], c = triangles_[i + 2];
    if (a >= fromVertex && !IsFront(Front(a, b, c), a, b, c)) std::swap(triangles_[i + 1], triangles_[i + 2]);
  }
}

void Shape::JoinRings(std::uint32_t ring, std::uint32_t next, std::uint32_t count) {
  for (std::uint32_t i = 0; i < count; ++i) {
    // The last vertex joins the first, so rings don't repeat it.
    const std::uint32_t beside = i + 1 < count ? i + 1 : 0;
    AddTriangle(ring + i, ring + beside, next + i);
    AddTriangle(next + i, ring + beside, next + beside);
  }
}

Vector3 Shape::Placed(Seen seen, Vector2 at, float across) {
  switch (seen) {
    case Seen::FromFront:
      return {across, at.y, at.x};
    case Seen::FromAbove:
      return {at.x, across, at.y};
    default:
      return {at, across};
  }
}

void Shape::Plate(const Outline& outline, float from, float to, Edge edge, const Holes& holes,
                  Rounded rounded) {
  Extrude(Seen::FromSide, outline, from, to, edge, holes, rounded);
}

void Shape::Bar(const Outline& outline, float from, float to, Edge edge, const Holes& holes,
                Rounded rounded) {
  Extrude(Seen::FromFront, outline, from, to, edge, holes, rounded);
}

void Shape::Sheet(const Outline& outline, float from, float to, Edge edge, const Holes& holes,
                  Rounded rounded) {
  Extrude(Seen::FromAbove, outline, from, to, edge, holes, rounded);
}

void Shape::OnRight(const Outline& outline, float surface, float height, Edge edge, const Holes& holes) {
  // Reaches into the surface, so that no gap shows and the hidden end can stay flat: surface 10
  // and height 2 go from -12 to -9.
  constexpr float Rooted = 1;
  Plate(outline, -surface - height, -surface + Rooted, edge, holes, Rounded::From);
}

void Shape::OnLeft(const Outline& outline, float surface, float height, Edge edge, const Holes& holes) {
  constexpr float Rooted = 1;
  Plate(outline, surface - Rooted, surface + height, edge, holes, Rounded::To);
}

void Shape::OnSides(const Outline& outline, float surface, float height, Edge edge, const Holes& holes) {
  OnRight(outline, surface, height, edge, holes);
  OnLeft(outline, surface, height, edge, holes);
}

void Shape::Extrude(Seen seen, const Outline& outline, float from, float to, Edge edge, const Holes& holes,
                    Rounded rounded) {
  const bool roundsFrom = rounded != Rounded::To, roundsTo = rounded != Rounded::From;
  // Two rounded ends of a plate 3 thick get 1.5 each at most, or they would cross.
  edge.back = std::min(edge.back, (to - from) / (roundsFrom && roundsTo ? 2.0f : 1.0f));
  std::vector<Level> levels;
  const Level flatFrom{from, 0, 1, 0, 0}, flatTo{to, 0, 1, 0, 0};
  roundsFrom ? AddEnd(levels, from, -1, edge) : levels.push_back(flatFrom);
  // AddEnd() goes from the side to the end, but the levels have to run from `from` to `to`.
  std::ranges::reverse(levels);
  roundsTo ? AddEnd(levels, to, 1, edge) : levels.push_back(flatTo);

  std::vector<RoundedOutline> rings{RoundedOutline(outline)};
  for (const Outline& hole : holes) rings.emplace_back(hole, RoundedOutline::Kind::Hole);

  // The sides, ring by ring; the ends are filled with the same triangles.
  std::vector<Vector2> inner;
  std::vector<std::vector<std::uint32_t>> loops;
  std::vector<std::uint32_t> firstEnd, lastEnd;
  for (const RoundedOutline& ring : rings) {
    // A hole's edge goes in by another part of the width, and its normals lean by the same part to
    // fit.
    const float part = &ring == &rings.front() ? 1 : edge.ofHoles;
    const auto count = static_cast<std::uint32_t>(ring.Points().size());
    auto& loop = loops.emplace_back();
    for (std::uint32_t i = 0; i < count; ++i) {
      loop.push_back(static_cast<std::uint32_t>(inner.size()));
      // Keeps the order in which the end rings add their vertices, so that the filling's indices
      // fit both ends.
      inner.push_back(RoundedOutline::Place(ring.Points()[i], edge.in * part));
    }
    for (size_t i = 0; i < levels.size(); ++i) {
      const Level& level = levels[i];
      const auto first = static_cast<std::uint32_t>(vertices_.size());
      const bool isEnd = i == 0 || i + 1 == levels.size();
      for (const RoundedOutline::Point& point : ring.Points()) {
        AddVertex(Placed(seen, RoundedOutline::Place(point, level.inside * part), level.across),
                  glm::normalize(Placed(seen, point.normal * level.outwards, level.along * part)),
                  isEnd ? 0 : std::max(level.worn, point.worn));
      }
      // The level before lies directly ahead in the list, because an outline gets all its levels
      // before the next one starts.
      if (i > 0) JoinRings(first - count, first, count);
      for (std::uint32_t k = 0; i == 0 && k < count; ++k) firstEnd.push_back(first + k);
      for (std::uint32_t k = 0; i + 1 == levels.size() && k < count; ++k) lastEnd.push_back(first + k);
    }
  }
  const std::vector<std::uint32_t> filling = Triangulate(inner, loops);
  const auto fill = [&](std::vector<std::uint32_t> end, bool isRounded, float sign) {
    // A rounded end arrives with normals that already face along, so the filling can share its
    // vertices.
    if (isRounded) return AddFilling(filling, end);
    // A flat end isn't inset, so it needs triangles of its own from the outlines at full size.
    std::vector<Vector2> outer;
    for (const RoundedOutline& ring : rings) {
      for (const RoundedOutline::Point& point : ring.Points())
        outer.push_back(RoundedOutline::Place(point, 0));
    }
    for (std::uint32_t& vertex : end) {  // its sides end in normals of their own
      // The position is passed by value, so it survives when the list grows and moves.
      AddVertex(vertices_[vertex].position, Placed(seen, {0, 0}, sign));
      vertex = static_cast<std::uint32_t>(vertices_.size()) - 1;
    }
    AddFilling(Triangulate(outer, loops), end);
  };
  fill(std::move(firstEnd), roundsFrom, -1);
  fill(std::move(lastEnd), roundsTo, 1);
}

void Shape::AddFilling(const std::vector<std::uint32_t>& filling, const std::vector<std::uint32_t>& end) {
  for (size_t i = 0; i < filling.size(); i += 3) {
    AddTriangle(end[filling[i]], end[filling[i + 1]], end[filling[i + 2]]);
  }
}

void Shape::Turned(Outline profile, float height, float aside, int sides) {
  constexpr int Fewest = 10, Most = 48;
  constexpr float SamePlace = 0.05f;
  const Vector2 gap{profile.front().x - profile.back().x, profile.front().y - profile.back().y};
  // A profile that doesn't close is led to the axis at both ends: (0, 5) to (20, 5) gets (0, 0)
  // and (20, 0) and becomes a closed rod. One that closes stays a ring around the axis.
  if (glm::length(gap) > SamePlace) {
    if (profile.front().y > 0) profile.insert(profile.begin(), {profile.front().x, 0});
    if (profile.back().y > 0) profile.push_back({profile.back().x, 0});
  }
  std::ranges::reverse(profile);  // so that outside is to the right of the way
  const float widest = std::ranges::max_element(profile, {}, &Corner::y)->y;
  // Radius 8 gives 22 sides. A number that the caller names is taken as it is.
  if (sides == 0) sides = std::clamp(Truncate(glm::two_pi<float>() / ArcStep(widest)), Fewest, Most);

  std::vector<Vector2> around;
  for (int i = 0; i < sides; ++i) {
    const float angle = glm::two_pi<float>() * static_cast<float>(i) / static_cast<float>(sides);
    around.emplace_back(std::cos(angle), std::sin(angle));
  }
  const RoundedOutline outline(std::move(profile), RoundedOutline::Kind::Open);
  const auto count = static_cast<std::uint32_t>(sides);
  for (const RoundedOutline::Point& point : outline.Points()) {
    const Vector2 place = RoundedOutline::Place(point, 0);
    const auto first = static_cast<std::uint32_t>(vertices_.size());
    for (const Vector2& way : around) {
      AddVertex({place.x, height + place.y * way.x, aside + place.y * way.y},
                {point.normal.x, point.normal.y * way.x, point.normal.y * way.y}, point.worn);
    }
    // Where the profile meets the axis, a ring lies in one point, and AddTriangle() drops one
    // triangle of each pair.
    if (&point != &outline.Points().front()) JoinRings(first - count, first, count);
  }
}

void Shape::Body(const std::vector<Section>& sections, float round, int sides) {
  AddSections(sections, round, sides, false);
}

void Shape::Stand(const std::vector<Section>& sections, float round, int sides) {
  AddSections(sections, round, sides, true);
}

void Shape::AddSections(const std::vector<Section>& sections, float round, int sides, bool isUpright) {
  // Rounding follows refining, so that its small sections aren't curved again. RoundEnd() works on
  // the back of the list, hence the turn between the two calls.
  std::vector<Section> fine = Refined(sections);
  RoundEnd(fine, round);
  std::ranges::reverse(fine);
  RoundEnd(fine, round);

  const auto placed = [&](float at, float up, float aside) {
    // Upright, the sections follow y, and their high and low lie along x.
    return isUpright ? Vector3(up, at, aside) : Vector3(at, up, aside);
  };
  std::vector<Vector2> around;
  for (int i = 0; i < sides; ++i) {
    const float angle = glm::two_pi<float>() * static_cast<float>(i) / static_cast<float>(sides);
    around.emplace_back(std::cos(angle), std::sin(angle));
  }
  const auto first = static_cast<std::uint32_t>(vertices_.size()), count = static_cast<std::uint32_t>(sides);
  for (const Section& section : fine) {
    const float middle = (section.high + section.low) / 2, half = (section.high - section.low) / 2;
    const auto full = [&](float part) {
      // A fullness of 2 gives an ellipse; 4 takes the root, so 0.5 becomes 0.71 and the section
      // fills its corners.
      return std::copysign(std::pow(std::abs(part), 2 / section.fullness), part);
    };
    for (const Vector2& way : around) {
      // Normals wait until all rows are there, since they come from the neighbours.
      AddVertex(placed(section.at, middle + half * full(way.x), section.halfWidth * full(way.y)), Zero);
    }
  }

  const auto rows = static_cast<std::uint32_t>(fine.size());
  const auto at = [&](std::uint32_t row, std::uint32_t i) {
    return vertices_[first + row * count + i % count].position;
  };
  for (std::uint32_t row = 0; row < rows; ++row) {
    const Vector3 middle = placed(fine[row].at, (fine[row].high + fine[row].low) / 2, 0);
    for (std::uint32_t i = 0; i < count; ++i) {
      const Vector3 along = at(std::min(row + 1, rows - 1), i) - at(row > 0 ? row - 1 : 0, i);
      const Vector3 normal = glm::normalize(glm::cross(at(row, i + 1) - at(row, i + count - 1), along));
      // The section's middle decides which side is outside, whichever way the rows run.
      vertices_[first + row * count + i].normal =
          glm::dot(normal, at(row, i) - middle) < 0 ? -normal : normal;
    }
    // Both rows have their normals by now; with zeros AddTriangle() would take any order for the
    // front.
    if (row > 0) JoinRings(first + (row - 1) * count, first + row * count, count);
  }
  for (const std::uint32_t row : {0u, rows - 1}) {
    const auto end = static_cast<std::uint32_t>(vertices_.size());
    const float way = fine[row].at > fine[rows / 2].at ? 1.0f : -1.0f;
    // The flat end gets vertices of its own, because its normals differ from those of the side.
    for (std::uint32_t i = 0; i < count; ++i) AddVertex(at(row, i), placed(way, 0, 0));
    // A fan from one corner, which needs a section without hollows: a fullness of at least 1.
    for (std::uint32_t i = 1; i + 1 < count; ++i) AddTriangle(end, end + i, end + i + 1);
  }
}

void Shape::Hose(const std::vector<Knot>& knots, int sides) {
  constexpr int Pieces = 5, EndPieces = 4;
  struct Ring {
    Vector3 at, way;
    float radius, lean;  // of the normals, along the way
  };
  std::vector<Ring> rings;
  // Two knots in different places are the least, or there is no way to follow.
  const size_t last = knots.size() - 1;
  const auto bendAt = [&](size_t i, float t) {
    const Vector3 before = knots[i > 0 ? i - 1 : 0].at, from = knots[i].at,
                  to = knots[std::min(i + 1, last)].at, after = knots[std::min(i + 2, last)].at;
    // Passes through knot i at t = 0 and through the next at t = 1; at the ends the outermost knot
    // counts twice.
    return 0.5f *
           (2.0f * from + (to - before) * t + (2.0f * before - 5.0f * from + 4.0f * to - after) * t * t +
            (3.0f * from - before - 3.0f * to + after) * t * t * t);
  };
  for (size_t i = 0; i < last; ++i) {
    for (int piece = 0; piece < Pieces; ++piece) {
      const float t = static_cast<float>(piece) / Pieces;
      rings.push_back({bendAt(i, t), {}, Lerp(knots[i].radius, knots[i + 1].radius, t * t * (3 - 2 * t)), 0});
    }
  }
  rings.push_back({knots.back().at, {}, knots.back().radius, 0});
  for (size_t i = 0; i < rings.size(); ++i) {
    rings[i].way = glm::normalize(rings[std::min(i + 1, rings.size() - 1)].at - rings[i > 0 ? i - 1 : 0].at);
  }
  const Ring start = rings.front(), end = rings.back();
  // From the wide ring to the tip: the radius shrinks from 0.92 of the end's to 0, while `beyond`
  // grows from 0.38 to 1. Each ring goes outside the one before, so the order along the hose
  // holds.
  for (int piece = EndPieces - 1; piece >= 0; --piece) {  // half a ball at each end
    const float angle = glm::half_pi<float>() * static_cast<float>(piece) / EndPieces;
    const float beyond = std::cos(angle), radius = std::sin(angle);
    rings.insert(rings.begin(),
                 {start.at - start.way * start.radius * beyond, start.way, start.radius * radius, -beyond});
    rings.push_back({end.at + end.way * end.radius * beyond, end.way, end.radius * radius, beyond});
  }

  const auto count = static_cast<std::uint32_t>(sides);
  Vector3 side = std::abs(start.way.y) < 0.8f ? Up : Right;
  for (size_t i = 0; i < rings.size(); ++i) {
    const Ring& ring = rings[i];
    // Carries the side on from the ring before and only sets it square to the new way, so that the
    // hose doesn't twist between rings. This fails if the way turns by 90 degrees from one ring to
    // the next, as nothing of the side might be left.
    side = glm::normalize(side - ring.way * glm::dot(side, ring.way));
    const Vector3 other = glm::cross(ring.way, side);
    const auto first = static_cast<std::uint32_t>(vertices_.size());
    for (int k = 0; k < sides; ++k) {
      const float angle = glm::two_pi<float>() * static_cast<float>(k) / static_cast<float>(sides);
      const Vector3 out = side * std::cos(angle) + other * std::sin(angle);
      AddVertex(ring.at + out * ring.radius,
                out * std::sqrt(1 - ring.lean * ring.lean) + ring.way * ring.lean);
    }
    if (i > 0) JoinRings(first - count, first, count);
  }
}
