/*
 * Draws half-transparent black quads around the lit areas, which stay free of them. Late in each
 * frame the lit extents are gathered again, and only a change leads to a new mesh. They must be
 * stored before Rebuild, because Build reads them from lit_.
 */
#include "screens/guidance/Shade.h"

#include <algorithm>

#include "engine/render/Opacity.h"
#include "engine/ui/Control.h"
#include "screens/guidance/TutorialPopups.h"

namespace {

// With a mouse, the thumbs' controls are there and not seen.
bool IsSeen(const SceneObject& object) {
  const auto control = object.Get<Control>();
  return object.IsActive() && !(control && control->IsHidden()) && Opacity::Of(object) > 0;
}

}  // namespace

void Shade::LateFrame() {
  if (std::vector<Extent> lit = PresentlyLit(); lit != lit_) {
    lit_ = std::move(lit);
    Rebuild();
  }
}

std::vector<Extent> Shade::PresentlyLit() const {
  std::vector<Extent> lit;
  if (freeControl && IsSeen(*freeControl)) lit.push_back(Extent::Of(*freeControl));
  const auto popups = Menu<TutorialPopups>();
  const auto lesson = popups ? popups->PresentPointerPopup() : nullptr;
  if (lesson && lesson->Shown()) lit.push_back(Extent::Of(*lesson->Shown()));
  // Build sweeps each row from left to right and relies on this order.
  std::ranges::sort(lit, {}, [](const Extent& each) { return each.low.x; });
  return lit;
}

// Row by row: one begins wherever something lit begins or ends.
void Shade::Build(Mesh& mesh) {
  constexpr float Far = 10;  // beyond every edge of the picture
  const Vector2 middle(object->Position());
  std::vector<float> heights{middle.y - Far, middle.y + Far};
  for (const Extent& each : lit_) heights.insert(heights.end(), {each.low.y, each.high.y});
  std::ranges::sort(heights);
  // Extents that share an edge height give rows of no height, which darkenTo leaves out.
  for (size_t row = 1; row < heights.size(); ++row) {
    const float bottom = heights[row - 1], top = heights[row];
    float left = middle.x - Far;
    const auto darkenTo = [&](float right) {
      if (right > left && top > bottom) {
        // Extents are places in the picture but the mesh is relative to this object, so its
        // position is taken off.
        mesh.AddQuad(Vector2(left, bottom) - middle, Vector2(right, top) - middle, {0, 0, 0, 0.5f});
      }
    };
    for (const Extent& each : lit_) {
      if (each.low.y >= top || each.high.y <= bottom) continue;
      darkenTo(each.low.x);
      // The maximum matters where extents overlap: after one from 0 to 5, another from 1 to 2 must
      // leave the edge at 5, or the first would be darkened from 2 on.
      left = std::max(left, each.high.x);
    }
    darkenTo(middle.x + Far);
  }
}

Shared<Material> Shade::DefaultMaterial() const { return Shared<Material>::Make("Sprite"); }
