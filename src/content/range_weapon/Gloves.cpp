/*
 * Sews a glove around a modelled hand, and a forearm to go with it. Hand gets the clay from the
 * grasp, casts palm and back from it, then adds the fingers as panels around their bones and the
 * patches that lie on the clay. Leather gathers in a mesh of its own and is appended last, as a
 * part has to be one run of triangles; the forearm's sleeve is joined the same way. Places are in
 * centimetres until AddVertex scales them.
 */
#include "content/range_weapon/Gloves.h"

#include <algorithm>
#include <array>
#include <glm/gtc/constants.hpp>
#include <map>
#include <span>

#include "content/clay/ClayMesh.h"
#include "content/modelling/Coarse.h"
#include "engine/math/Numbers.h"

namespace {

constexpr float Centimetre = 0.1f;  // in game units
constexpr Vector3 Fabric{0.108f, 0.092f, 0.056f}, Hide{0.080f, 0.058f, 0.042f}, Pad{0.050f, 0.049f, 0.048f},
    Thread{0.300f, 0.240f, 0.160f},
    Palm = 0.5f * Hide;  // cast in one with the back, it has the fabric's finish

void AddVertex(Mesh& mesh, Vector3 place, Vector3 normal, Vector3 tint) {
  mesh.vertices.push_back({place * Centimetre, normal, {}, {tint.x, tint.y, tint.z, 1}});
}

// Rows of places, each from left to right as seen from outside, from the lowest one up.
class Piece {
 public:
  explicit Piece(int wide, bool isRound = false) : wide_(wide), isRound_(isRound) {}

  // Rows are told apart by the count alone, so each has to get exactly wide_ places.
  void Add(Vector3 place, Vector3 colour) { places_.push_back(place), colours_.push_back(colour); }

  // Darkened where something of the hand is near.
  void Sew(Mesh& mesh, const Clay& hand) const {
    const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
    const int high = static_cast<int>(places_.size()) / wide_;
    Clay::List around;
    for (int row = 0; row < high; ++row) {
      for (int column = 0; column < wide_; ++column) {
        const Vector3 place = At(row, column), normal = Normal(row, column);
        AddVertex(mesh, place, normal,
                  colours_[Index(row, column)] * ClayMesh::OpenAt(hand, place, normal, around));
      }
    }
    for (int row = 0; row + 1 < high; ++row) {
      for (int column = 0; column + 1 < wide_; ++column) {
        const auto low = first + static_cast<std::uint32_t>(row * wide_ + column),
                   up = low + static_cast<std::uint32_t>(wide_);
        // Wound to face where Normal points: the step to the next column crossed with the step to
        // the next row. Columns added in the opposite order would turn both inwards.
        mesh.triangles.insert(mesh.triangles.end(), {low, low + 1, up + 1, low, up + 1, up});
      }
    }
  }

 private:
  size_t Index(int row, int column) const {
    const int last = static_cast<int>(places_.size()) / wide_ - 1;
    // With 21 places in a round row, column -1 reads 19, 20 reads 0 and 21 reads 1, so the normals
    // on both sides of the join are the same. Open rows stop at their ends, where the slope is
    // taken from one side.
    column = isRound_ ? (column + wide_ - 1) % (wide_ - 1) : std::clamp(column, 0, wide_ - 1);
    return static_cast<size_t>(std::clamp(row, 0, last) * wide_ + column);
  }
  Vector3 At(int row, int column) const { return places_[Index(row, column)]; }
  Vector3 Normal(int row, int column) const {
    const Vector3 out =
        glm::cross(At(row, column + 1) - At(row, column - 1), At(row + 1, column) - At(row - 1, column));
    const float length = glm::length(out);
    if (length > 1e-6f) return out / length;
    // A row drawn together into one point has no step from column to column. Its normal then leads
    // from the middle between the ends of the row below to that point.
    return glm::normalize(At(row, column) - (At(row - 1, 0) + At(row - 1, wide_ - 1)) / 2.0f);  // a tip
  }

  int wide_;
  bool isRound_;  // then its last column lies on the first one
  std::vector<Vector3> places_, colours_;
};

// The palm and the back of the hand, without what fingers cover. A seam runs where it turns towards what is
// held.
class Body {
 public:
  Body(const Clay& hand, const Grasp& grasp) : casting_(ClayMesh::Cast(hand, Hands::Body, 0.42f)) {
    constexpr float Deep = 0.04f, Turned = 0.3f;
    const Vector3 along = glm::normalize(grasp.along);
    Clay::List near;
    for (const Vertex& vertex : casting_.vertices) {
      hand.Near(vertex.place, Forward, 0, 1, near);
      // Deeper than 0.04 in the clay of the whole hand means that something else lies over it; the
      // margin keeps what is at the surface but slightly off it.
      areCovered_.push_back(hand.DistanceAt(vertex.place, near) < -Deep);
      const Vector3 off = grasp.at - vertex.place;
      // The cosine between the normal and the shortest way to the line that is held, less 0.3:
      // looking straight at it gives 0.7, looking square to it -0.3. The seam, at zero, lies about
      // 73 degrees off.
      inwards_.push_back(glm::dot(glm::normalize(off - along * glm::dot(off, along)), vertex.normal) -
                         Turned);
    }
  }

  Shared<Mesh> Sewn() && {
    // The mesh is in game units by now, so the tolerance is scaled like its places, to 0.002.
    constexpr float Unseen = 0.02f * Centimetre;  // that the surface may be off
    for (size_t i = 0; i < casting_.triangles.size(); i += 3) {
      const std::span corners(&casting_.triangles[i], 3);
      // One open corner is enough to keep a triangle, so the surface runs on a little way under
      // the fingers and leaves no gap around them.
      if (!std::ranges::all_of(corners, [&](std::uint32_t corner) { return areCovered_[corner]; }))
        AddTriangle(corners);
    }
    return Coarse::Within(*mesh_, Unseen);
  }

 private:
  using Vertex = ClayMesh::Casting::Vertex;

  bool IsPalm(std::uint32_t corner) const { return inwards_[corner] > 0; }

  // In two parts if the seam crosses it, which leaves one corner alone.
  void AddTriangle(std::span<const std::uint32_t> corners) {
    const auto palm = std::ranges::count_if(corners, [&](std::uint32_t corner) { return IsPalm(corner); });
    if (palm == 0 || palm == 3) {
      for (const std::uint32_t corner : corners) Add(corner, corner, palm == 3);
      return;
    }
    const bool isPalm = palm == 1;
    size_t alone = 0;
    while (IsPalm(corners[alone]) != isPalm) ++alone;
    // Taken in turn from the corner that is alone, which keeps the winding. Its tip becomes a, ab,
    // ac; the rest, with the corners ab, b, c, ac, is cut into two triangles of the other colour.
    const std::uint32_t a = corners[alone], b = corners[(alone + 1) % 3], c = corners[(alone + 2) % 3];
    Add(a, a, isPalm), Add(a, b, isPalm), Add(a, c, isPalm);
    Add(a, b, !isPalm), Add(b, b, !isPalm), Add(c, c, !isPalm);
    Add(a, b, !isPalm), Add(c, c, !isPalm), Add(a, c, !isPalm);
  }

  // A corner, or where the seam crosses the edge between two.
  void Add(std::uint32_t one, std::uint32_t other, bool isPalm) {
    const auto next = static_cast<std::uint32_t>(mesh_->vertices.size());
    // Neighbours share a vertex, whichever way round they name the edge. Where the seam crosses,
    // there are two at one place, one for each side, so that the colour changes at once instead of
    // fading across the triangle.
    const auto [found, isNew] =
        added_.try_emplace({std::min(one, other), std::max(one, other), isPalm}, next);
    mesh_->triangles.push_back(found->second);
    if (!isNew) return;
    const Vertex &from = casting_.vertices[one], &to = casting_.vertices[other];
    // Where inwards_ passes zero: 0.2 and -0.1 give two thirds of the way. The ends of such an
    // edge lie on different sides of the seam, so the divisor is not zero.
    const float part = one == other ? 0 : inwards_[one] / (inwards_[one] - inwards_[other]);
    AddVertex(*mesh_, glm::mix(from.place, to.place, part),
              glm::normalize(glm::mix(from.normal, to.normal, part)),
              (isPalm ? Palm : Fabric) * glm::mix(from.open, to.open, part));
  }

  ClayMesh::Casting casting_;
  std::vector<bool> areCovered_;
  std::vector<float> inwards_;  // how much they look at what is held, beyond the seam
  std::map<std::array<std::uint32_t, 3>, std::uint32_t> added_;
  Shared<Mesh> mesh_ = Shared<Mesh>::Make();
};

// Rings around its bones, close to each other where its joints fold the back.
class Finger {
 public:
  explicit Finger(const Hands::Digit& digit) : digit_(digit) {
    for (size_t i = 0; i < 4; ++i) {
      ends_[i + 1] = ends_[i] + glm::distance(digit.joints[i], digit.joints[i + 1]);
    }
    AddRings();
  }

  void Sew(Mesh& fabric, Mesh& leather, const Clay& hand) const {
    constexpr float Seam = 84;  // degrees from the middle of the back
    // Strips of 21 degrees on the back and of 32 below. 360 - 84 is the same line as -84, and both
    // panels sink it equally, so they meet without a gap.
    Panel(-Seam, Seam, 8, Fabric).Sew(fabric, hand);
    Panel(Seam, 360 - Seam, 6, Hide).Sew(leather, hand);
  }

 private:
  struct Ring {
    Vector3 middle, way;
    float radius, fold;
  };
  static constexpr float Folded = 0.62f;  // before and behind a joint

  // On the way from joint to joint, and straight on behind both ends.
  Vector3 OnBones(float at) const {
    size_t bone = 0;
    while (bone < 3 && at > ends_[bone + 1]) ++bone;
    const float part = (at - ends_[bone]) / (ends_[bone + 1] - ends_[bone]);
    return glm::mix(digit_.joints[bone], digit_.joints[bone + 1], part);
  }
  // Past the nearest joint that folds.
  float Past(float at) const {
    const float one = at - ends_[2], other = at - ends_[3];
    return std::abs(one) < std::abs(other) ? one : other;
  }

  void AddRings() {
    constexpr float Soft = 0.7f, Fine = 0.11f, Wide = 0.5f, Least = 0.02f;
    const float end = ends_.back();
    Ring ring{digit_.joints[0]};
    for (float at = 0, step = 0; at < end; at += step, ring.middle += ring.way * step) {
      const float past = Past(at), away = std::abs(past);
      // The mean direction over 1.4 around this point. Middles are summed up from it rather than
      // read from the bones, so the finger rounds its joints; in a bend it is shorter than 1,
      // which cuts the corner.
      ring.way = (OnBones(at + Soft) - OnBones(at - Soft)) / (2 * Soft);
      // Three waves before the joint and three behind it, about 0.21 apart. They are zero at the
      // joint and at 0.62 from it, so the folds run out without a step.
      ring.fold = away < Folded ? 0.5f - 0.5f * std::cos(past / Folded * 3 * glm::two_pi<float>()) : 0;
      ring.radius = digit_.radius * (1 - 0.12f * at / end + 0.05f * std::exp(-2 * past * past)) *
                    std::min(1.0f, 0.75f + 0.25f * at / ends_[1]);
      rings_.push_back(ring);
      // From 1.0 before a joint, a step of 0.38 leads to where the folds begin. The last one ends
      // where the bones do; at least 0.02 keeps a tiny rest from stalling the loop.
      step = std::max(Least, std::min(away < Folded + Fine ? Fine : std::min(Wide, away - Folded), end - at));
    }
    AddTip(ring);
  }

  void AddTip(Ring ring) {
    const Vector3 from = ring.middle;
    // What the taper leaves at the end, 1 - 0.12, so the tip joins on. AddRings stops short of the
    // end, and part 0 adds the ring there.
    const float radius = 0.88f * digit_.radius;
    for (const float part : {0.0f, 0.35f, 0.62f, 0.82f, 0.94f, 1.0f}) {
      ring.middle = from + glm::normalize(ring.way) * (part * radius);
      ring.radius = radius * std::sqrt(1 - std::pow(part, 2.3f));
      ring.fold = 0;
      rings_.push_back(ring);
    }
  }

  // Between two seams: degrees around the finger.
  Piece Panel(float from, float to, int columns, Vector3 colour) const {
    Piece piece(columns + 1);
    for (const Ring& ring : rings_) {
      const Vector3 way = glm::normalize(ring.way),
                    across = glm::normalize(digit_.across - way * glm::dot(digit_.across, way)),
                    back = glm::cross(across, way);
      for (int i = 0; i <= columns; ++i) {
        const float turn =
            glm::radians(glm::mix(from, to, static_cast<float>(i) / static_cast<float>(columns)));
        const bool isSeam = i == 0 || i == columns;
        // The cosine is 1 in the middle of the back and below 0 underneath, so the folds fade
        // towards the sides and spare the leather. Seams sink by a twentieth of the radius
        // instead.
        const float fold = ring.fold * std::max(0.0f, std::cos(turn)),
                    deep = isSeam ? 0.05f * ring.radius : 0.07f * fold;
        piece.Add(ring.middle +
                      (back * std::cos(turn) + across * std::sin(turn)) * std::max(0.0f, ring.radius - deep),
                  colour * (isSeam ? 0.6f : 1 - 0.45f * fold));
      }
    }
    return piece;
  }

  const Hands::Digit& digit_;
  std::array<float, 5> ends_{};  // of its bones
  std::vector<Ring> rings_;
};

// On the back of the hand.
class Patches {
 public:
  explicit Patches(const Hands::Modelled& hand) : hand_(hand) {
    const auto& [joints, radius, across] = hand.digits[1];
    const Vector3 way = joints[1] - joints[0], toLittle = Bone(3, 1) - Bone(0, 1);
    // Panel takes across, crossed with the finger's way, as the side of the back. If the step from
    // the first finger to the little one points against that when crossed alike, the fingers are
    // counted from the other side.
    isTurned_ = glm::dot(glm::cross(toLittle, way), glm::cross(across, way)) < 0;
  }

  // With round corners and a stitched hem. It lies between two fingers, -1 for the thumb and 3 for the little
  // one, and so far along their bones to the knuckles.
  void Sew(Vector2 fingers, Vector2 along, float thick, Vector3 colour, Mesh& mesh) const {
    // The outermost lines come twice: once pushed into the hand, once at full height in the same
    // place, which makes an upright rim. The thread is found by comparing with 0.89 exactly, so
    // that number has to be the same here and below.
    constexpr float Lines[] = {-1,    -1,    -0.91f, -0.89f, -0.87f, -0.65f, -0.43f, -0.21f, 0,
                               0.21f, 0.43f, 0.65f,  0.87f,  0.89f,  0.91f,  1,      1};
    constexpr int Last = static_cast<int>(std::size(Lines)) - 1;
    // The columns have to run the same way round on either hand, or the patch would face inwards.
    if (isTurned_) std::swap(fingers.x, fingers.y);
    Piece piece(Last + 1);
    for (int row = 0; row <= Last; ++row) {
      for (int column = 0; column <= Last; ++column) {
        const Vector2 at(Lines[column], Lines[row]), part = Rounded(at) * 0.5f + 0.5f;
        const float edge = std::max(std::abs(at.x), std::abs(at.y));
        const bool isThread = edge == 0.89f,
                   isDown = row == 0 || row == Last || column == 0 || column == Last;  // into the hand
        const float high = isDown ? -0.2f : isThread ? 0.7f * thick : thick;
        piece.Add(On(glm::mix(fingers.x, fingers.y, part.x), glm::mix(along.x, along.y, part.y), high),
                  isThread ? Thread : colour * (isDown ? 0.5f : 1.0f));
      }
    }
    piece.Sew(mesh, hand_.clay);
  }

 private:
  // From a square to one with round corners.
  static Vector2 Rounded(Vector2 at) {
    // Cubes keep (1, 0) where it is and draw (1, 1) in to 0.79 each. The middle would divide zero
    // by zero and is left alone.
    const Vector2 size = glm::abs(at), cubes = size * size * size;
    return cubes.x + cubes.y > 0 ? at * (std::max(size.x, size.y) / std::cbrt(cubes.x + cubes.y)) : at;
  }

  Vector3 Bone(int finger, float along) const {
    const auto& thumb = hand_.digits[4].joints;
    // The thumb counts over two bones, the fingers over one. Along may leave 0 to 1: -1.1 lies
    // behind the first joint by a bit more than the bone's length.
    if (finger < 0) return glm::mix(thumb[0], thumb[2], along);
    const auto& joints = hand_.digits[static_cast<size_t>(finger)].joints;
    return glm::mix(joints[0], joints[1], along);
  }
  // Where the back of the hand looks there.
  Vector3 Out(int finger) const {
    constexpr float Middle = 0.7f;
    const Vector3 aside = Bone(std::min(finger + 1, 3), Middle) - Bone(std::max(finger - 1, -1), Middle);
    return glm::normalize(glm::cross(aside, Bone(finger, 1) - Bone(finger, 0))) * (isTurned_ ? -1.0f : 1.0f);
  }

  // So high above the surface.
  Vector3 On(float finger, float along, float high) const {
    constexpr float Outside = 1.3f, Farthest = 5;  // from the bones, and from the surface
    // Finger 2.9 lies between 2 and 3 at 0.9; 3 itself is held at 2 with part 1, as no finger
    // follows it.
    const int low = std::clamp(Floor(finger), -1, 2);
    const float part = finger - static_cast<float>(low);
    Vector3 place = glm::mix(Bone(low, along), Bone(low + 1, along), part) +
                    glm::normalize(glm::mix(Out(low), Out(low + 1), part)) * Outside;
    Vector3 normal;
    Clay::List near;
    for (int i = 0; i < 4; ++i) {  // nearer each time
      hand_.clay.Near(place, Forward, 0, Farthest, near);
      normal = hand_.clay.Normal(place, near, 0.3f);
      place -= normal * hand_.clay.DistanceAt(place, near);
    }
    return place + normal * high;
  }

  const Hands::Modelled& hand_;
  bool isTurned_;  // seen from outside, the thumb is on the right
};

// Gets the next material.
void AddPart(const Mesh& part, Mesh& mesh) {
  const auto first = static_cast<std::uint32_t>(mesh.vertices.size());
  // A part begins at the count of triangle corners so far, so this is noted before its own are
  // added.
  mesh.furtherParts.push_back(static_cast<std::uint32_t>(mesh.triangles.size()));
  mesh.vertices.insert(mesh.vertices.end(), part.vertices.begin(), part.vertices.end());
  for (const std::uint32_t corner : part.triangles) mesh.triangles.push_back(first + corner);
}

// Around the arm.
struct Ring {
  float at, radius;
  Vector3 colour;
};

void SewRings(std::span<const Ring> rings, float folds, Mesh& mesh) {
  constexpr int Columns = 20;
  Piece piece(Columns + 1, true);
  for (const Ring& ring : rings) {
    for (int i = 0; i <= Columns; ++i) {
      const float turn = static_cast<float>(i) / Columns * glm::two_pi<float>();
      // Turn goes only into sines of whole multiples, so the fold is the same at 0 and at a full
      // turn, and the ring closes.
      const float fold = std::sin(1.5f * ring.at + 1.4f * std::sin(turn) + 0.9f * std::sin(2 * turn + 1));
      const float radius = ring.radius * (1 + folds * fold);
      piece.Add({-radius * std::sin(turn), radius * std::cos(turn), ring.at},
                ring.colour * (1 + 2.5f * folds * (fold - 1)));
    }
  }
  piece.Sew(mesh, {});
}

}  // namespace

Shared<Mesh> Gloves::Hand(const Grasp& grasp) {
  const Hands::Modelled hand = Hands::Of(grasp);
  const auto mesh = Body(hand.clay, grasp).Sewn();
  Mesh leather;
  for (const Hands::Digit& digit : hand.digits) Finger(digit).Sew(*mesh, leather, hand.clay);
  const Patches patches(hand);
  const bool isFlat = grasp.knuckles < 0;  // then its back looks down
  if (!isFlat) patches.Sew({-0.3f, 2.9f}, {-1.1f, 0.65f}, 0.22f, Pad, leather);
  // Where weapons kick.
  if (!grasp.isLeft) patches.Sew({-0.85f, -0.05f}, {0.4f, 1.15f}, 0.07f, Hide, leather);
  AddPart(leather, *mesh);
  return mesh;
}

Shared<Mesh> Gloves::Forearm() {
  constexpr Vector3 Drill{1, 1, 1}, Shaded = Drill * 0.6f;
  constexpr Ring Cuff[] = {{0.7f, 1.8f, Fabric},
                           {1.5f, 2.15f, Fabric},
                           {3.5f, 2.4f, Fabric},
                           {5.4f, 2.75f, Fabric}},
                 Strap[] = {{0.7f, 2, Pad},     {0.7f, 2.42f, Pad},  {0.85f, 2.52f, Pad},
                            {2.9f, 2.56f, Pad}, {3.05f, 2.48f, Pad}, {3.1f, 2.2f, Pad}};
  const auto mesh = Shared<Mesh>::Make();
  SewRings(Cuff, 0.01f, *mesh);
  SewRings(Strap, 0, *mesh);
  // Starts inside the cuff, 2.6 against about 2.71 at 5.2, comes back towards the hand as a lining
  // and turns outwards at the hem, so that no opening is left between the two.
  std::vector<Ring> sleeve{{5.2f, 2.6f, Shaded},  {4.8f, 2.9f, Shaded}, {4.75f, 3.15f, Drill},
                           {4.95f, 3.25f, Drill}, {6.2f, 3.3f, Drill},  {6.3f, 3.22f, Shaded},
                           {6.4f, 3.3f, Drill}};
  for (float at = 7; at < 46; at += at < 20 ? 0.7f : 3) {
    sleeve.push_back({at, 3.3f + 0.05f * (at - 6.4f), Drill});
  }
  Mesh cloth;
  SewRings(sleeve, 0.02f, cloth);
  AddPart(cloth, *mesh);
  return mesh;
}
