/*
 * Assembles a whole range as a tree of objects: light, yard, air, lamps and a view from outside.
 * The alley is built elsewhere; the two open ranges share this code and differ in pavement, height
 * of the land and position of the sign. Ground is made of nets whose corners get height and colour
 * from functions of x and z, and what stands on it darkens it nearby. The pavement's colours are
 * kept after building, so that marks painted on it later can match them.
 */
#include "content/ranges/Scenery.h"

#include "content/ranges/AlleyRange.h"
#include "content/ranges/Furniture.h"
#include "content/ranges/Grounds.h"
#include "content/ranges/Lamps.h"
#include "content/ranges/Outdoors.h"
#include "content/ranges/Surroundings.h"
#include "content/ranges/Things.h"
#include "content/ranges/Valley.h"
#include "content/ranges/YardMarks.h"
#include "engine/math/Numbers.h"
#include "engine/math/Scatter.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "range/TorchSwapper.h"
#include "state/RangePack.h"

using namespace Outdoors;

namespace {

// Half as bright right beside a thing, about 0.82 at a distance of 0.45, and nearly 1 from 2
// onwards.
float ShadeBeside(const Ground& ground, float x, float z) {
  return 1 - 0.5f * std::exp(-ground.NearestTo(x, z) / 0.45f);
}

// ---- The ground of both ranges in the open

constexpr float Kerb = 0.01f;  // between pavement and turf, which lies a little under it
constexpr float Wide = 22.2f, Start = -5.8f, End = 49;  // of what is paved, from its middle and along z

float YardAt(float x, float z) {
  // Flat up to 24 aside and 50.5 away, then a bank that is fully risen at 30 and 57.5. The larger
  // of the two counts, so they do not add up to a peak in the corners.
  const float bank = std::max(SmoothStep(0, 1, (std::abs(x) - 24) / 6), SmoothStep(0, 1, (z - 50.5f) / 7));
  return bank * (4.2f + 2 * (Terrain::Patches(x, z, 0.12f, 0.12f) - 0.5f));
}

float FieldsAt(float x, float z) {
  // Zero within the flat part. Beyond it the land rises with the square of the distance: 0.4 at
  // 10, and the limit of 5 from about 35 on, before patches vary it.
  const float away = std::max({std::abs(x) - 24, z - 54, 0.0f});
  return std::min(5.0f, away * away * 0.004f) * (0.6f + 0.8f * Terrain::Patches(x, z, 0.06f, 0.06f));
}

// The colours of pavement at the corners of its net, and what is seen between them.
class Stains {
 public:
  Stains(const Terrain::TintAt& tintAt, const std::vector<float>& across, const std::vector<float>& away)
      : across_(across), away_(away) {
    // Row by row, the order in which At finds them again.
    for (const float z : away) {
      for (const float x : across) tints_.push_back(tintAt(x, z));
    }
  }

  Colour At(float x, float z) const {
    const auto [column, right] = Between(across_, x);
    const auto [row, up] = Between(away_, z);
    // The lower left corner of the cell. The colour is blended across on both of its rows and then
    // between them, so at a corner it is exactly the one that was stored.
    const size_t at = row * across_.size() + column, above = at + across_.size();
    return Lerp(Lerp(tints_[at], tints_[at + 1], right), Lerp(tints_[above], tints_[above + 1], right), up);
  }

 private:
  // The last line before it, and how far it is from there to the next one.
  static std::pair<size_t, float> Between(const std::vector<float>& lines, float at) {
    const auto next = std::upper_bound(lines.begin() + 1, lines.end() - 1, at);
    return {static_cast<size_t>(next - lines.begin()) - 1, (at - next[-1]) / (next[0] - next[-1])};
  }

  std::vector<float> across_, away_;
  std::vector<Colour> tints_;
};

float StainsAt(float x, float z) { return 0.5f + 0.62f * Terrain::Patches(x, z, 0.3f, 0.2f); }

// Slabs were cast one after the other: each has a tone of its own up to its joints, where dirt gathers.
Colour TintOfSlabs(const Ground& ground, float x, float z) {
  constexpr float Slab = YardMarks::Slab, FirstAcross = YardMarks::FirstAcross,
                  FirstAway = YardMarks::FirstAway;
  const auto column = static_cast<unsigned>(Floor((x - FirstAcross) / Slab)),
             row = static_cast<unsigned>(Floor((z - FirstAway) / Slab));
  // Seeded by column and row, so all corners within one slab draw the same tone, warmth and age,
  // in this order.
  Dice dice(Scatter::Mixed(column * Scatter::AlongX + row * Scatter::AlongY));
  const float tone = 0.84f + 0.3f * dice.Next(), warm = 0.05f * (dice.Next() - 0.3f), old = dice.Next();
  const float fromJoint = std::min(std::abs(x - YardMarks::NextJoint(x, FirstAcross)),
                                   std::abs(z - YardMarks::NextJoint(z, FirstAway))),
              fromThing = ground.NearestTo(x, z);
  // Grows with age and close to joints and things, from 0.3 up to 0.78 at most. The colour's
  // fourth part is what is left of 1.
  const float grime =
      0.3f + 0.14f * old + 0.14f * std::exp(-fromJoint / 0.3f) + 0.2f * std::exp(-fromThing / 0.7f);
  const float shade = tone * ShadeBeside(ground, x, z) * StainsAt(x, z);
  return {shade * (1 + warm), shade, shade * (1 - warm), 1 - grime};
}

// Close to each other beside joints.
std::vector<float> LinesOfSlabs(float from, float to, float first) {
  std::vector<float> lines{from};
  // Starts two slabs early so that the part before the first joint gets lines too. Lines just
  // before and after a joint let the tone change there at once rather than fade across a slab. The
  // distances are fixed: with slabs of 4.98 or less the lines would no longer rise.
  for (float joint = first - 2 * YardMarks::Slab; joint < to; joint += YardMarks::Slab) {
    for (const float at : {0.01f, 0.5f, 1.75f, 3.25f, 4.5f, 4.99f}) {
      // Leaves out lines that would fall on either end, where a cell without width would follow.
      if (joint + at > from && joint + at < to) lines.push_back(joint + at);
    }
  }
  lines.push_back(to);
  return lines;
}

Terrain::TintAt AddPavement(Joinery& setting, Finish finish, const std::vector<float>& across,
                            const std::vector<float>& away, const Terrain::TintAt& tintAt) {
  // Asks tintAt during this call and then keeps only the colours, so the result may outlive
  // whatever tintAt refers to.
  const Terrain::TintAt tint = [stains = Stains(tintAt, across, away)](float x, float z) {
    return stains.At(x, z);
  };
  Terrain::Add(
      setting.Of(finish), across, away, [](float, float) { return Kerb; }, tint);
  return tint;
}

// Around the pavement, which leaves it out.
void AddTurf(Joinery& setting, const Ground& ground, const Terrain::HeightAt& heightAt, float paved) {
  const auto tint = [&](float x, float z) {
    const float patch = Terrain::Patches(x, z, 0.16f, 0.07f), beside = std::abs(x) - paved;
    const float trodden = SmoothStep(1, 0, beside / 3.5f) * SmoothStep(0, 1, (patch - 0.25f) * 5);
    // A band worn by shots behind the pavement's end, within 20 of the middle: it grows from z 51
    // to 53, is strongest up to 55 and is gone at 57.
    const float shot =
        SmoothStep(0, 1, (z - 51) / 2) * SmoothStep(1, 0, (z - 55) / 2) * (std::abs(x) < 20 ? 0.8f : 0);
    const float worn = SmoothStep(0, 1, (patch - 0.55f) * 7) * 0.7f;
    return Times(Terrain::TintOf(patch, std::max({trodden, shot, worn})), ShadeBeside(ground, x, z));
  };
  Mesh& mesh = setting.Of(Finish::Turf);
  for (const float side : {-1.0f, 1.0f}) {
    // Begins 0.3 under the pavement, so that no gap shows at its edge. Lines are close together
    // near the range and far apart in the distance.
    std::vector<float> across = Lines(paved - 0.3f, 34, 1.1f);
    for (const float x : {40.0f, 52.0f, 70.0f, 95.0f, 125.0f}) across.push_back(x);
    for (float& x : across) x *= side;
    // Mirrored lines would fall; reversed, they rise as on the other side.
    if (side < 0) std::ranges::reverse(across);
    std::vector<float> away = Lines(Start, End, 1.8f);
    away.insert(away.begin(), {-90, -60, -40, -26, -16, -10});
    away.push_back(End);
    Terrain::Add(mesh, across, away, heightAt, tint);
  }
  // The strip beyond the far end spans both sides, and overlaps them and the pavement by 0.3.
  std::vector<float> across = Lines(-33, 33, 1.1f), away = Lines(End - 0.3f, 60, 1);
  // Each further line goes to both ends of the list, which keeps it in order.
  for (const float x : {44.0f, 64.0f, 90.0f, 125.0f}) across.push_back(x), across.insert(across.begin(), -x);
  for (const float z : {66.0f, 76.0f, 92.0f, 115.0f, 145.0f}) away.push_back(z);
  Terrain::Add(mesh, across, away, heightAt, tint);
}

void AddTufts(Joinery& setting, const Ground& ground, const Terrain::HeightAt& heightAt, float paved,
              int count) {
  Dice dice(5);
  for (int i = 0; i < count; ++i) {
    const float side = dice.Next() < 0.5f ? -1.0f : 1.0f,
                x = side * (paved + 0.1f + 14 * dice.Next() * dice.Next());
    const float z = Start + dice.Next() * (End - Start + 8), tall = 0.09f + 0.16f * dice.Next();
    if (ground.NearestTo(x, z) > 0.1f)
      Terrain::AddTuft(setting.Of(Finish::Grass), dice, {x, heightAt(x, z), z}, tall);
  }
}

// In the joints of a pavement: low, so that they hide nothing.
void AddWeeds(Joinery& setting, const Ground& ground) {
  constexpr int Places = 55, AtOnce = 2;
  Dice dice(29);
  for (int i = 0; i < Places; ++i) {
    float x = Lerp(-Wide, Wide, dice.Next()), z = Lerp(0, End, dice.Next() * dice.Next());
    const bool runsAway = i % 2;
    // Refers to the coordinate that is moved onto a joint: x for joints that run away from the
    // player, z for those that run across. Tufts then spread by up to 0.25 along the joint.
    float& across = runsAway ? x : z;
    across = YardMarks::NextJoint(across, runsAway ? YardMarks::FirstAcross : YardMarks::FirstAway);
    for (int tuft = 0; tuft < AtOnce; ++tuft) {
      const float tall = 0.04f + 0.08f * dice.Next(), along = 0.5f * (dice.Next() - 0.5f);
      const Vector3 foot(runsAway ? x : x + along, Kerb, runsAway ? z + along : z);
      if (ground.NearestTo(foot.x, foot.z) > 0.05f)
        Terrain::AddTuft(setting.Of(Finish::Grass), dice, foot, tall);
    }
  }
}

void AddYard(const Ref<SceneObject>& place, int pack) {
  const Grounds::Range& range = Grounds::Of(pack);
  const float paved = pack == RangePack::Allied ? 3.4f : Wide;
  const Terrain::HeightAt heightAt = pack == RangePack::Allied ? FieldsAt : YardAt;
  Joinery things(100);
  Things::Draw(things, range.ground);
  for (const Vector2& post : range.posts) {
    things.Ammunition(Vector3(post.x, 0, post.y) + Furniture::AmmunitionAt, 0);
  }
  things.Show(place);
  // Ground has a Joinery of its own, apart from the things, because it is shown flat.
  Joinery earth;
  if (pack == RangePack::Allied) {
    constexpr float Apart = 0.75f;
    AddPavement(
        earth, Finish::Cobbles, Lines(-paved, paved, Apart), Lines(Start, End, Apart),
        [&](float x, float z) { return Times({}, ShadeBeside(range.ground, x, z) * StainsAt(x, z)); });
  } else {
    // Height and colour of the ground are set before the first painting.
    const auto marks = NewObject("Marks", place)->Add<YardMarks>();
    marks->height = Kerb;
    marks->tintOfGround =
        AddPavement(earth, Finish::Concrete, LinesOfSlabs(-paved, paved, YardMarks::FirstAcross),
                    LinesOfSlabs(Start, End, YardMarks::FirstAway),
                    [&](float x, float z) { return TintOfSlabs(range.ground, x, z); });
    marks->PaintFor(Zero);
    AddWeeds(earth, range.ground);
  }
  AddTurf(earth, range.ground, heightAt, paved);
  // The turf alone goes into this collider: tufts belong to another finish, and so stop no shots.
  AddGroundCollider(place, earth.Of(Finish::Turf));
  AddTufts(earth, range.ground, heightAt, paved, pack == RangePack::Allied ? 700 : 520);
  ShowFlat(earth, place);
  Things::AddLitRooms(place, range.ground);
  Things::AddFlags(place, range.ground);
  Things::AddColliders(place, range.ground);
  // Trees stand on raised land outside the range itself.
  AddTrees(place, heightAt, Zero, {-75, 0, -8}, {75, 0, 105}, 150,
           [&](float x, float z) { return heightAt(x, z) > 1 && (std::abs(x) > 29 || z > 57); });

  const auto floor = NewObject("Floor", place);
  floor->Retag("Impact_Concrete");
  // A box 1 high, half of it below its middle, so its top is at 0. It closes the hole that the
  // turf's collider leaves under the pavement.
  floor->SetLocalPosition({0, -0.5f, (Start + End) / 2});
  floor->Add<BoxCollider>()->SetSize({2 * paved, 1, End - Start});
}

// ---- Lamps and light

void AddLight(const Ref<SceneObject>& root) {
  const auto sun = Daylight::AddSun(root, "Directional light", {0, 0, 22});
  sun->shadowReach = 30;
  sun->shadowPixels = 1280;
  sun->object->Add<TorchSwapper>()->directionLight = true;
  Daylight::AddSky(root)->object->Retag("Exclude_NightMode");
  Lamps::AddNight(root, {0.03f, 0.045f, 0.08f, 1}, {0.14f, 0.18f, 0.28f, 1}, 1.35f);
}

}  // namespace

Ref<SceneObject> Scenery::Build(int pack) {
  if (pack == RangePack::Alley) return AlleyRange::Build();
  const auto root = NewObject();
  AddLight(root);
  // Ranges looks for this name.
  const auto yard = NewObject("Yard", root);
  AddYard(yard, pack);
  AddLandscape(yard, {0, 1, 25}, 118);
  const auto air = NewObject("Air", root);
  air->Add<Wind>()->way = Breeze::Way;
  air->Add<Breeze>();
  const Grounds::Range& range = Grounds::Of(pack);
  for (const Vector3& lamp : range.lamps) Lamps::Add(yard, "light", lamp, Finish::Board);  // not lit by day
  Lamps::Add(yard, "alarm", range.alarm, Finish::RedBoard);

  const auto exterior = NewObject("RangeExterior", root);
  // Hidden until something switches it on.
  exterior->SetActive(false);
  Valley::AddTo(exterior);
  const bool isDefault = pack == RangePack::Default;
  // The default range's sign has a parent outside the exterior and is switched off by itself; the
  // other one is hidden along with the exterior.
  const auto sign = NewObject("Sign", isDefault ? NewObject("Mesh_DefaultRange", root) : exterior);
  Valley::AddSign(sign);
  if (isDefault) sign->SetActive(false);
  AddLandscape(exterior, Grounds::Lookout - Up * 22.0f, 430);  // its woods hide behind those of the valley
  return root;
}
