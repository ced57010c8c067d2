// Bodies made of lumps that run into each other, as clay does: heads, hands, clothes. A table of lumps is a
// distance field: ClayPicture paints what it looks like, ClayMesh makes a mesh of it. Lengths are in
// centimetres, y is up, and what is shown looks towards +z.
#pragma once

#include <cstdint>
#include <vector>

#include "engine/math/Four.h"

enum class Feel { Skin, Hair, Locks, Cloth, Felt, Knit, Leather, Fur, Metal, Glass, Eye, Card, Plain };

// What a lump is made of. Colours are linear, as in the table of finishes.
struct Stuff {
  Feel feel = Feel::Plain;
  Vector3 colour{0.5f, 0.5f, 0.5f};
  float rough = 0.6f;
  float mirror = 0.04f;  // what it mirrors when looked at straight on
};

struct Lump {
  enum Form { Ball, Limb, Bow, Slab, Ring, Disc, Lid };

  // What tells whether it matters at a place comes first, and lies together.
  Vector3 middle{0, 0, 0};  // of the ball around it
  float reach = 0;          // of that ball
  float blend = 0;          // how far it runs into what was there before
  float shapes = 0;         // how far from it that may still be felt, once others run into it
  Form form = Ball;
  int group = 0;
  int row = 0;  // those of the same one run into the others together
  bool carves = false, mirrored = true, onHead = true;

  Vector3 at{0, 0, 0}, to{0, 0, 0};  // of limbs and bows the other end; of lids the way to their middle
  Vector3 via{0, 0, 0};              // what a bow bends towards
  Vector3 size{1, 1, 1};             // half of it; of limbs the radius at both ends, of bows also via
  float round = 0.2f;  // the edges of slabs and discs; of bows how far they are from their chord
  float bend = 0;      // how far its sides rise, for each square centimetre: brims
  int stuff = 0, part = 0;
  glm::mat3 turn{1.0f};
  Vector3 aside{1, 0, 0};  // of a bow, across it where it begins: so its strands lie

  Lump& Blend(float by) { return blend = by, *this; }
  Lump& Round(float by) { return round = by, *this; }
  Lump& Bend(float by) { return bend = by, *this; }
  Lump& Once() { return mirrored = false, *this; }  // not on both sides
  Lump& Carve(float by) { return carves = true, blend = by, *this; }
  Lump& Turn(Vector3 degrees);

  void Finish();  // before it is asked
  Four DistanceTo(const FourPlaces& places) const;
  bool IsBeyond(Four distance, const FourPlaces& places) const;  // surely, and all of them: told sooner
  Vector3 Half() const;  // of the box around it, once the table is finished

  // Of a bow: how far along it is nearest to a place, in 0..1, and where it is and leads there.
  Four Along(const FourPlaces& places) const;
  Four ThickAt(Four along) const {
    return size.x + along * (2 * (size.z - size.x) + along * (size.x - 2 * size.z + size.y));
  }
  FourPlaces PlaceAt(Four along) const {
    return (FourPlaces(2.0f * (via - at)) + FourPlaces(at - 2.0f * via + to) * along) * along + at;
  }
  FourPlaces WayAt(Four along) const { return FourPlaces(at - 2.0f * via + to) * along + (via - at); }
};

// A soft spot of colour: cheeks, stubble, dirt.
struct Tint {
  Vector3 at, size, colour;
  float strength = 1;
  bool mirrored = true;
};

// Colour on the skin along a row of lumps that aren't there: lips, brows, folds.
struct Stroke {
  Vector3 colour;
  float soft = 0.2f;    // how wide its edge is
  bool isHair = false;  // then skin is seen through it
  float rough = 0.36f;
  std::vector<Lump> lumps;
};

// Clothes crease around a place: to all sides of it or, with a way, across that.
struct Crease {
  Vector3 at;
  float reach, deep;
  float fine;  // how closely they follow each other
  Vector3 way{0, 0, 0};
};

class Clay {
 public:
  struct Met {
    Four distance = 1e9f;
    FourWhole lump = 0;  // the nearest one
  };
  using List = std::vector<std::uint16_t>;  // of lumps

  std::vector<Stuff> stuffs;
  std::vector<Lump> lumps;
  std::vector<Tint> tints;   // on the skin, which they multiply
  std::vector<Tint> stains;  // on the body, whatever it wears
  std::vector<Stroke> strokes;
  std::vector<Stroke> seams;  // on the clothes
  std::vector<Crease> creases;
  glm::mat3 headTurn{1.0f};
  Vector3 headAt{0, 0, 0};   // where its middle is
  Vector3 neck{0, -11, -2};  // what the head turns around
  Vector3 gaze{0, 0, 1};
  float lift = 0;   // of the body
  float folds = 1;  // how large those of the clothes are

  int Add(Stuff stuff) { return stuffs.push_back(stuff), static_cast<int>(stuffs.size()) - 1; }
  Lump& Ball(int stuff, Vector3 at, Vector3 radii) {
    return Put({.form = Lump::Ball, .at = at, .size = radii, .stuff = stuff});
  }
  Lump& Limb(int stuff, Vector3 from, Vector3 to, float radius, float atEnd) {
    return Put({.form = Lump::Limb, .at = from, .to = to, .size = {radius, atEnd, 0}, .stuff = stuff});
  }
  Lump& Slab(int stuff, Vector3 at, Vector3 half) {
    return Put({.form = Lump::Slab, .at = at, .size = half, .stuff = stuff});
  }
  // Lies flat. Its shape: the radius along x, along z, and how thick it is.
  Lump& Ring(int stuff, Vector3 at, Vector3 shape) {
    return Put({.form = Lump::Ring, .at = at, .size = shape, .stuff = stuff});
  }
  Lump& Disc(int stuff, Vector3 at, Vector3 half) {
    return Put({.form = Lump::Disc, .at = at, .size = half, .stuff = stuff});
  }
  // A part of a ball's skin, between two planes across the way.
  Lump& Lid(int stuff, Vector3 at, Vector3 way, float radius, float from, float to) {
    return Put({.form = Lump::Lid, .at = at, .to = way, .size = {radius, from, to}, .stuff = stuff});
  }
  // A row of bows that lies on the surface, wherever that is by now. Each knot has its place, how far its
  // middle stands out, and its radius.
  struct Knot {
    float x, y, off, radius;
  };
  void Strip(int stuff, const std::vector<Knot>& knots, float blend, bool isOnBothSides = true);
  void Paint(Stroke stroke, const std::vector<Knot>& knots);  // on the skin, or on the clothes of the body
  // Bows that follow these, of which there are at least three, wherever they lead: locks of hair.
  struct Bead {
    Vector3 at;
    float radius;
  };
  void Curl(int stuff, const std::vector<Bead>& beads, float blend, bool isOnBothSides = true);

  void OnBody(bool isBody) { onBody_ = isBody; }  // what follows doesn't turn with the head
  void Apart() { ++group_; }  // what follows neither runs into what was there before nor carves it
  void Begin(int part) { part_ = part, Apart(); }  // of what comes off by itself, as a mesh of its own

  void Finish();  // the table, before it is asked

  // How near the surface is, and what it is made of there; with or without folds and strands. The less far
  // away it matters, the sooner it is told.
  Met At(const FourPlaces& places, const List& near, bool isFine = true, float farthest = 1e9f) const;
  float DistanceAt(Vector3 place, const List& near) const { return At(place, near).distance[0]; }
  int StuffAt(Vector3 place, const List& near) const { return StuffOf(At(place, near).lump[0]); }
  int StuffOf(int lump) const { return lumps[static_cast<size_t>(lump)].stuff; }
  // The lumps that matter along a way: the balls around all others are farther than the margin from it.
  // Returns which stretch of it that is.
  struct Stretch {
    float from = 1e9f, to = 0;
  };
  static constexpr unsigned AllParts = ~0u;
  Stretch Near(Vector3 from, Vector3 way, float length, float margin, List& near,
               unsigned parts = AllParts) const;  // as bits
  Vector3 Normal(Vector3 place, const List& near, float step) const;
  float Front(float x, float y);  // the surface's z, of the head or of the body

  FourPlaces InHead(const FourPlaces& places) const { return (places - (headAt + neck)) * headTurn + neck; }
  Vector3 FromHead(Vector3 place) const { return headTurn * (place - neck) + neck + headAt; }
  Vector3 InHead(Vector3 place) const { return (place - headAt - neck) * headTurn + neck; }

  const Lump& NearestOf(int stuff, Vector3 head) const;
  // Where a strand of long hair runs, and a place that is the same all along it.
  struct Strand {
    FourPlaces way, across;
  };
  static Strand StrandAt(const Lump& lump, FourPlaces head);
  static glm::mat3 Turned(Vector3 degrees);

 private:
  Lump& Put(Lump lump);
  Four Creased(const FourPlaces& places) const;
  Four Relief(FourWhole of, const FourPlaces& inHead, const FourPlaces& places, FourWhole isWanted) const;

  bool onBody_ = false;
  int group_ = 0, part_ = 0, rows_ = 0;
};
