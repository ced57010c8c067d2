/*
 * Paints the marks on the yard's pavement: lines, joints, stains, tyre tracks, mended strips and
 * cracks. LateFrame watches the camera and has the whole set built anew once it has moved more
 * than a metre, since joints and cracks are only laid near the player. PaintFor remembers the
 * place it painted for, and the next frames measure from there.
 */
#include "content/ranges/YardMarks.h"

#include <array>

#include "content/places/Dice.h"
#include "content/places/Joinery.h"
#include "content/ranges/Markings.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"

namespace {

// From joint to joint, through slabs that were too weak for lorries.
std::vector<std::vector<Vector2>> Cracks(Vector2 low, Vector2 high) {
  constexpr float Slab = YardMarks::Slab;
  constexpr int Steps = 20;
  std::vector<std::vector<Vector2>> cracks;
  Dice dice(81);
  for (float z = YardMarks::FirstAway; z < 46; z += Slab) {
    for (float x = YardMarks::FirstAcross; x < 19; x += Slab) {
      // Every slab takes all its rolls, even if it is whole or out of sight. Leaving early would
      // shift the rolls of later slabs, and cracks would change as the player walks.
      const bool isBroken = dice.Next() < 0.4f, runsAway = dice.Next() < 0.5f;
      const float from = Lerp(0.2f, 0.8f, dice.Next()), to = Lerp(0.1f, 0.9f, dice.Next());
      std::vector<Vector2> way;
      float aside = 0;
      for (int i = 0; i <= Steps; ++i) {
        const float done = static_cast<float>(i) / Steps;
        const Vector2 inSlab(done, Clamp01(Lerp(from, to, done) + aside));
        way.push_back(Vector2(x, z) + Slab * (runsAway ? Vector2(inSlab.y, inSlab.x) : inSlab));
        // Each step keeps three quarters of the last offset, so the crack wanders but strays less
        // than 0.09 of a slab from its line, given rolls from 0 to 1.
        aside = 0.75f * aside + 0.045f * (dice.Next() - 0.5f);
      }
      // Judged by the slab's low corner, so a crack appears or goes as a whole.
      const bool isSeen = x > low.x && x < high.x && z > low.y && z < high.y;
      if (isBroken && isSeen) cracks.push_back(std::move(way));
    }
  }
  return cracks;
}

void Add(Markings marks, Vector2 player) {
  constexpr Colour Yellow{3.4f, 2.2f, 0.22f}, Joint{0.3f, 0.29f, 0.28f}, Tar{0.42f, 0.42f, 0.44f},
      Oil{0.62f, 0.6f, 0.58f, 0.8f};
  for (const float x : {-7.6f, 7.6f}) marks.Paint({x, -3}, {x, 47}, 0.12f, Yellow);
  for (const float z : {4.5f, 14.5f, 24.5f, 34.5f}) marks.Paint({-21.6f, z}, {21.6f, z}, 0.12f, Yellow);
  for (float x = -5; x < 5.5f; x += 1.25f) marks.Paint({x, 5}, {x + 1.6f, 7}, 0.16f, Yellow);  // keep clear
  // Nobody sees joints from afar.
  constexpr float Seen = 25, Near = 16;
  // The window around the player, cut to the pavement: at x = 10 it goes from -15 to 22.2.
  const Vector2 low = glm::max(player - Seen, Vector2(-22.2f, -5.8f)),
                high = glm::min(player + Seen, Vector2(22.2f, 48));
  for (float x = YardMarks::FirstAcross; x < 21; x += YardMarks::Slab) {
    if (x > low.x && x < high.x) marks.Joint({x, low.y}, {x, high.y}, 0.035f, Joint);
  }
  for (float z = YardMarks::FirstAway; z < 48; z += YardMarks::Slab) {
    if (z > low.y && z < high.y) marks.Joint({low.x, z}, {high.x, z}, 0.035f, Joint);
  }
  // Where no target ever stands: it would seem to have left its shadow there.
  for (const Vector2& leak : {Vector2(-0.9f, 3.6f), {9.1f, 3.8f}}) {
    marks.Stain(leak, 0.3f, Oil);
    marks.Stain(leak + Vector2(0.34f, 0.12f), 0.12f, Oil);
    marks.Stain(leak + Vector2(-0.1f, -0.42f), 0.16f, Oil);
    marks.Stain(leak + Vector2(0.13f, 0.5f), 0.07f, Oil);
  }
  marks.Tyres(std::array<Vector2, 5>{{{-21, 10}, {-12, 10.8f}, {-4, 12.5f}, {2.5f, 19}, {2.2f, 31}}});
  marks.Tyres(std::array<Vector2, 5>{{{5.5f, -5}, {4.6f, 4}, {6.5f, 11}, {13, 13.2f}, {22, 13}}});
  marks.Tyres(std::array<Vector2, 4>{{{-9, -5}, {-9.8f, 5}, {-6, 15}, {-5, 26}}});
  marks.Line({-2.5f, 8.4f}, {3.4f, 8.9f}, 1.5f, Tar);  // mended
  marks.Line({10.5f, 6}, {11.2f, 12}, 1.2f, Tar);
  // Cracks keep to a smaller window within that of the joints.
  marks.Cracks(Cracks(glm::max(player - Near, low), glm::min(player + Near, high)), 0.02f, Joint);
}

}  // namespace

void YardMarks::PaintFor(Vector3 player) {
  player_ = player;
  // Nothing is shown before the first painting. Later the old marks must go first, or two sets
  // would lie on each other.
  if (shown_) DestroyNow(shown_);
  Joinery setting;
  const Vector2 feet(player.x, player.z);
  Add({setting.Of(Finish::Concrete), height, tintOfGround, feet}, feet);
  shown_ = NewObject("Shown", object);
  setting.Show(shown_);
  // What throws a shadow, if only an empty one, is drawn before the pavement, which then isn't drawn below
  // it.
  static const auto empty = Shared<Mesh>::Make();
  for (const auto& renderer : shown_->GetAllBelow<MeshRenderer>()) renderer->shadow = empty;
}

void YardMarks::LateFrame() {
  constexpr float Step = 1;  // metres
  const auto camera = Camera::Main();
  if (!camera) return;
  // In the object's own coordinates, as the marks are, and without height, so that rising or
  // ducking causes no repainting.
  const Vector3 player = WithY(object->ToLocal(camera->object->Position()), 0);
  if (glm::distance(player, player_) > Step) PaintFor(player);
}
