/*
 * Puts hair, moustaches and beards on the clay. Each function that adds one makes a single stuff
 * for it and gives its index to the shapes that follow. Hair of the head starts with large bodies,
 * from which a further one carves the face free; locks, where there are some, come after that.
 * AddLocks makes these from two rows of knots, the outermost locks of a tress, by filling in the
 * ones between and handing each to Clay::Curl.
 */
#include "content/clay/Hairdo.h"

#include <span>

#include "content/clay/Noise.h"

namespace {

// Of a lock: where it leads from its root on, and how thick it is there.
using Knots = std::span<const Vector4>;

}  // namespace

// Plain numbers without a constructor, so that the styles can be constexpr tables. The tables fill
// the fields of a tress by their order, and Hairdo::Add takes them apart in the same order, so a
// new field has to be added there too.
struct Hairdo::Style {
  // Locks side by side, from the first of these to the last one.
  struct Tress {
    // Knots of the same place in both rows belong together. Fill in all eight: one left out would
    // be zero and lead the lock to the origin.
    Vector4 first[8], last[8];
    // Either none or at least two, as AddLocks divides by one less than this.
    int locks = 0;
    float unruly = 0.4f;  // how far their ends stray, in centimetres
    bool isOnBothSides = false;
  };

  // Those that a style leaves out have no locks and add nothing: Rolled fills two, CombedBack one.
  Tress tresses[4];
};

// clang-format off
constexpr Hairdo::Style Hairdo::Waves = {{
    // Loose ones.
    {{{2.7f, 8.2f, 5.4f, 0.2f}, {-1.0f, 7.8f, 6.9f, 0.25f}, {-4.6f, 4.6f, 6.8f, 0.25f}, {-6.6f, 0.4f, 5.2f, 0.22f},
       {-6.6f, -4.0f, 4.9f, 0.2f}, {-4.9f, -7.6f, 5.2f, 0.2f}, {-5.8f, -11.0f, 5.8f, 0.16f}, {-5.0f, -14.5f, 6.6f, 0.04f}},
      {{2.7f, 9.2f, 4.6f, 0.2f}, {5.4f, 7.8f, 5.0f, 0.25f}, {7.2f, 4.0f, 4.2f, 0.25f}, {7.4f, -0.4f, 3.8f, 0.22f},
       {6.6f, -4.6f, 4.4f, 0.2f}, {5.3f, -8.2f, 4.6f, 0.2f}, {6.4f, -11.4f, 4.6f, 0.16f}, {5.6f, -14.6f, 5.0f, 0.04f}},
      2, 0.2f},
    // From the parting over the forehead to the right cheek, and down to the chest.
    {{{2.6f, 7.6f, 5.2f, 0.6f}, {-0.6f, 7.6f, 6.3f, 0.95f}, {-4.4f, 5.2f, 5.7f, 1.0f}, {-7.3f, 0.2f, 3.8f, 1.0f},
       {-7.4f, -4.6f, 3.6f, 0.9f}, {-5.4f, -9.0f, 4.6f, 1.0f}, {-8.2f, -15.0f, 6.8f, 1.0f}, {-4.2f, -25.0f, 7.8f, 0.1f}},
      {{2.6f, 10.6f, 2.2f, 0.6f}, {-2.6f, 11.6f, 2.4f, 1.2f}, {-7.2f, 8.0f, 1.4f, 1.2f}, {-8.6f, 2.4f, 0.8f, 1.2f},
       {-10.4f, -2.6f, 1.4f, 1.3f}, {-8.4f, -8.0f, 2.4f, 1.4f}, {-12.2f, -13.5f, 3.6f, 1.3f}, {-9.8f, -24.5f, 6.6f, 0.2f}},
      6, 0.8f},
    // To the left one, and behind the shoulder.
    {{{2.8f, 7.6f, 5.2f, 0.6f}, {4.6f, 7.1f, 5.0f, 0.9f}, {6.3f, 4.2f, 3.9f, 0.95f}, {7.3f, 0.2f, 2.8f, 1.0f},
       {7.6f, -4.4f, 3.0f, 0.9f}, {5.9f, -8.8f, 2.6f, 1.0f}, {7.6f, -12.9f, 1.2f, 1.0f}, {6.6f, -18.0f, -2.0f, 0.8f}},
      {{2.8f, 10.6f, 2.2f, 0.6f}, {5.6f, 10.4f, 2.2f, 1.1f}, {8.0f, 6.6f, 1.2f, 1.2f}, {8.6f, 1.8f, 0.8f, 1.2f},
       {10.2f, -2.8f, 1.0f, 1.3f}, {8.4f, -8.2f, 0.8f, 1.4f}, {10.4f, -13.0f, -0.4f, 1.3f}, {8.6f, -19.0f, -3.0f, 0.8f}},
      5, 0.6f},
    // Behind the ears and the shoulders.
    {{{2.4f, 10.6f, 1.5f, 0.8f}, {5.6f, 10.2f, 0.6f, 1.3f}, {8.0f, 6.0f, -0.6f, 1.3f}, {8.3f, 1.0f, -1.0f, 1.3f},
       {9.2f, -4.0f, -0.6f, 1.4f}, {8.6f, -9.0f, -0.6f, 1.5f}, {9.4f, -14.0f, -2.0f, 1.4f}, {8.6f, -20.0f, -4.0f, 1.0f}},
      {{0.4f, 10.9f, -2.5f, 0.8f}, {3.9f, 11.0f, -3.0f, 1.3f}, {7.6f, 6.8f, -4.0f, 1.4f}, {7.0f, 0.0f, -4.2f, 1.4f},
       {6.4f, -5.0f, -3.6f, 1.8f}, {5.6f, -10.0f, -3.4f, 2.0f}, {6.2f, -15.0f, -4.0f, 2.0f}, {6.0f, -20.0f, -5.0f, 1.6f}},
      3, 0.4f, true},
}};
// The parting lies at x = 1.4 to 2, off the middle, so each side has its own tress. The last knots
// turn inwards, as from x = -8.8 to -5 in the first row, which rolls the ends under.
constexpr Hairdo::Style Hairdo::Rolled = {{
    {{{1.8f, 7.7f, 5.2f, 0.6f}, {-1.4f, 8.2f, 6.1f, 1.0f}, {-5.2f, 6.2f, 5.1f, 1.0f}, {-7.4f, 1.6f, 3.4f, 1.0f},
       {-8.6f, -3.2f, 3.4f, 1.2f}, {-8.8f, -7.8f, 3.8f, 1.3f}, {-7.4f, -11.6f, 4.4f, 1.2f}, {-5.0f, -11.9f, 4.2f, 0.5f}},
      {{1.4f, 10.9f, 0.5f, 0.5f}, {-3.6f, 11.4f, 0.3f, 1.0f}, {-8.0f, 7.4f, -0.8f, 1.1f}, {-8.2f, 1.0f, -1.4f, 1.2f},
       {-9.6f, -4.0f, -1.0f, 1.4f}, {-9.8f, -8.5f, -1.2f, 1.5f}, {-8.0f, -12.4f, -1.2f, 1.4f}, {-5.4f, -12.6f, -1.2f, 0.8f}},
      6, 0.4f},
    {{{2.0f, 7.7f, 5.2f, 0.6f}, {4.6f, 7.7f, 5.0f, 1.0f}, {7.0f, 4.8f, 3.6f, 1.0f}, {7.6f, 0.6f, 2.4f, 1.0f},
       {8.6f, -3.6f, 2.8f, 1.2f}, {8.8f, -8.0f, 3.2f, 1.3f}, {7.4f, -11.6f, 3.8f, 1.2f}, {5.0f, -11.9f, 3.8f, 0.5f}},
      {{1.6f, 10.9f, 0.5f, 0.5f}, {4.9f, 11.0f, 0.3f, 1.0f}, {8.0f, 6.8f, -0.8f, 1.1f}, {8.2f, 1.0f, -1.6f, 1.2f},
       {9.6f, -4.0f, -1.0f, 1.4f}, {9.8f, -8.5f, -1.4f, 1.5f}, {8.0f, -12.4f, -1.4f, 1.4f}, {5.4f, -12.6f, -1.4f, 0.8f}},
      6, 0.4f},
}};
// One tress does for the whole head: its knots stay at x of 0 or more, and the flag asks for both
// sides.
constexpr Hairdo::Style Hairdo::CombedBack = {{
    {{{0.0f, 7.2f, 6.0f, 0.5f}, {0.8f, 11.0f, 5.7f, 1.1f}, {4.6f, 11.6f, 2.0f, 1.2f}, {8.6f, 6.5f, -0.5f, 1.2f},
       {9.0f, 0.0f, -1.0f, 1.2f}, {10.2f, -6.0f, 0.4f, 1.3f}, {8.8f, -12.5f, 1.4f, 1.4f}, {10.0f, -23.0f, 4.0f, 0.6f}},
      {{5.4f, 5.2f, 3.8f, 0.5f}, {7.4f, 7.0f, 2.4f, 0.9f}, {8.2f, 4.0f, 0.4f, 1.0f}, {8.4f, 0.5f, -0.8f, 1.0f},
       {8.8f, -3.4f, 0.4f, 1.0f}, {7.4f, -8.0f, 2.0f, 1.1f}, {8.0f, -13.5f, 4.0f, 1.1f}, {6.4f, -23.0f, 7.0f, 0.2f}},
      7, 0.4f, true},
}};
// clang-format on

namespace {

// Lock i lies i / (count - 1) of the way from first to last, thickness included: five locks stand
// at 0, 0.25, 0.5, 0.75 and 1. Both rows need the same number of knots, since the length of first
// is used for both.
void AddLocks(Clay& clay, int hair, Knots first, Knots last, int count, float unruly, bool isOnBothSides) {
  for (int i = 0; i < count; ++i) {
    std::vector<Clay::Bead> lock;
    for (size_t k = 0; k < first.size(); ++k) {
      const Vector4 knot = glm::mix(first[k], last[k], static_cast<float>(i) / static_cast<float>(count - 1));
      const float free = static_cast<float>(k) / static_cast<float>(first.size() - 1);
      const auto dice = [&](int which) { return Noise::Dice(i, static_cast<int>(k), which) - 0.5f; };
      // Roots stay put, as free is 0 there, and tips stray in full. With unruly 0.4, a dice of 0.5
      // moves a tip by 0.4 in x and z but by 0.8 in height.
      const Vector3 off = Vector3(2 * dice(1), 4 * dice(2), 2 * dice(3)) * (unruly * free);
      lock.push_back({Vector3(knot) + off, knot.w});
    }
    clay.Curl(hair, lock, 0.6f, isOnBothSides);
  }
}

}  // namespace

void Hairdo::Add(Clay& clay, const Style& style, Vector3 colour) {
  clay.Apart();
  // Bodies and locks share this index because PaintLocks takes its strands from the nearest lump
  // of the stuff.
  const int hair = clay.Add({Feel::Locks, colour, 0.42f, 0.045f});
  // What is seen between the locks.
  clay.Ball(hair, {0, 3.9f, -2.4f}, {7.3f, 7.5f, 8.7f}).Once();
  clay.Ball(hair, {0, -5, -4.4f}, {7.4f, 10, 4.0f}).Once().Blend(3);
  clay.Ball(hair, {0, -1.5f, 8.0f}, {6.4f, 8.6f, 7.6f}).Once().Carve(0.6f);
  for (const auto& [first, last, locks, unruly, isOnBothSides] : style.tresses) {
    AddLocks(clay, hair, first, last, locks, unruly, isOnBothSides);
  }
}

// Its rows have four knots where a Tress holds eight, so they go to AddLocks directly. Over leads
// across the head from the parting near x = 2.8, Down to the nearer side.
void Hairdo::AddParted(Clay& clay, Vector3 colour) {
  clay.Apart();
  const int hair = clay.Add({Feel::Locks, colour, 0.5f, 0.04f});
  clay.Ball(hair, {0, 4.7f, -2.6f}, {7.7f, 7.6f, 8.8f}).Once();
  clay.Ball(hair, {0, -1.5f, -6.3f}, {6.4f, 6, 4.9f}).Once().Blend(2);
  // Stands beside the middle and goes without Once, unlike the bodies at x = 0.
  clay.Limb(hair, {6.9f, 3.5f, 1.4f}, {7.0f, -0.6f, 0.5f}, 0.7f, 0.3f).Blend(1);
  clay.Ball(hair, {0, -0.6f, 9.0f}, {6.6f, 8.2f, 6.0f}).Once().Carve(0.6f);
  // clang-format off
  constexpr Vector4 Over[] = {{2.8f, 9.0f, 4.6f, 0.6f}, {-0.8f, 10.4f, 5.2f, 1.3f}, {-4.9f, 8.8f, 3.9f, 1.1f}, {-7.4f, 4.4f, 1.4f, 0.5f}},
                    OverBack[] = {{2.6f, 11.6f, -4.0f, 0.8f}, {-1.5f, 12.3f, -4.4f, 1.2f}, {-6.2f, 9.8f, -4.2f, 1.2f}, {-8.0f, 4.0f, -3.6f, 0.8f}},
                    Down[] = {{3.0f, 9.0f, 4.5f, 0.5f}, {4.9f, 8.6f, 3.9f, 0.8f}, {6.9f, 6.2f, 2.4f, 0.7f}, {7.4f, 2.6f, 1.4f, 0.4f}},
                    DownBack[] = {{2.8f, 11.5f, -4.0f, 0.7f}, {5.4f, 10.9f, -4.2f, 1.0f}, {7.8f, 7.2f, -4.0f, 0.9f}, {8.1f, 3.0f, -3.6f, 0.6f}};
  // clang-format on
  AddLocks(clay, hair, Over, OverBack, 5, 0.4f, false);
  AddLocks(clay, hair, Down, DownBack, 4, 0.3f, false);
}

// There are no locks here: the curls come from the clouds that Feel::Fur puts into colour and
// bump.
void Hairdo::AddCurls(Clay& clay, Vector3 colour) {
  clay.Apart();
  const int hair = clay.Add({Feel::Fur, colour, 0.8f, 0.03f});
  clay.Ball(hair, {0, 5.2f, -2.4f}, {7.9f, 8.0f, 9.0f}).Once();
  clay.Ball(hair, {0, -1, -6.3f}, {6.4f, 6, 4.8f}).Once().Blend(2);
  clay.Limb(hair, {6.9f, 3.5f, 1.2f}, {7.0f, -1.4f, 0.6f}, 0.8f, 0.4f).Blend(1);
  clay.Ball(hair, {0, -0.8f, 9.2f}, {6.5f, 8.4f, 6.4f}).Once().Carve(0.5f);
}

void Hairdo::AddCrop(Clay& clay, Vector3 colour) {
  const int hair = clay.Add({Feel::Hair, colour, 0.8f, 0.03f});
  clay.Apart();
  clay.Ball(hair, {0, 4.0f, -1.9f}, {7.5f, 9.4f, 9.2f}).Once();
  clay.Slab(hair, {0, 16.2f, 0}, {12, 4, 14}).Once().Carve(1);
  clay.Slab(hair, {0, -5, 0}, {12, 10.6f, 14}).Once().Carve(1.2f);
  clay.Ball(hair, {0, -1, 8.6f}, {7.4f, 8.6f, 7}).Once().Carve(0.5f);
  // PaintSkin applies tints, so this darkens the skin beside the crop, not the hair. Where it is
  // full, red is multiplied by 0.2 + 0.8 * 0.35 = 0.48.
  clay.tints.push_back({{7, 3.5f, -2.5f}, {2.4f, 4.6f, 6.5f}, {0.35f, 0.35f, 0.4f}, 0.8f});
  clay.Apart();
}

void Hairdo::AddMoustache(Clay& clay, Vector3 colour, float length, float drop, float thick) {
  clay.Apart();
  const int hair = clay.Add({Feel::Locks, colour, 0.5f, 0.04f});
  for (const float below : {0.0f, 0.5f, 1.0f}) {  // three locks on each side
    // Lower locks are shorter, and thick spaces them as well as filling them. With length 5 and
    // thick 1 the lowest lies at -6.1 and ends at 3.9; drop lowers just that outer end.
    const float high = -5.0f - 1.1f * thick * below, end = length * (1 - 0.22f * below);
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
  // Height of the tips at the chin; those of side and cheek follow it by 0.7 and 0.4. A length of
  // 5 gives -16, -14.2 and -13.4. Below 2.5 the chin's tips end above their knot at -13.5 and so
  // turn up again.
  const float low = -11 - length;
  // clang-format off
  const Vector4 cheek[] = {{6.7f, -1.0f, 1.4f, 0.4f}, {6.9f, -5.0f, 2.4f, 0.9f}, {6.2f, -9.0f, 3.8f, 1.0f}, {4.6f, low * 0.4f - 7, 4.8f, 0.2f}},
                side[] = {{4.4f, -5.8f, 5.4f, 0.4f}, {5.0f, -8.2f, 6.0f, 1.0f}, {4.2f, -12.0f, 6.6f, 1.1f}, {2.4f, low * 0.7f - 3, 6.4f, 0.2f}},
                chin[] = {{0.5f, -8.3f, 7.4f, 0.5f}, {0.8f, -10.0f, 8.4f, 1.0f}, {0.7f, -13.5f, 8.2f, 1.1f}, {0.3f, low, 7.0f, 0.2f}};
  // clang-format on
  AddLocks(clay, hair, cheek, side, 4, 0.5f, true);
  // Starts from the row that the locks before ended with, so no gap is left between cheek and
  // chin.
  AddLocks(clay, hair, side, chin, 5, 0.5f, true);
}
