/*
 * Keeps a label on the interface over a target while it is up. Showing it makes the label once,
 * hidden, then starts a routine that moves it in each frame until isReady falls. A position goes
 * from the world to a place in the picture, is held inside a border, then turned into interface
 * units and shifted clear of the plates and earlier labels. Text and colour stay as they are until
 * a caller changes them, so whoever changes the damage must refresh the number.
 */
#include "range/targets/TargetIndicator.h"

#include <algorithm>
#include <array>

#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/RangeEvent.h"
#include "range/display/RangeDisplay.h"
#include "range/replays/Recording.h"
#include "range/weapon/Sighting.h"
#include "screens/WorldToInterface.h"
#include "state/GameFlow.h"

namespace {

// Takes the first level that isn't below the health, so the levels have to rise and can be no more
// than the three colours. Were they 10, 20 and 30, a health of 20 would get the second colour, 21
// the third and 31 the heaviest.
Colour ColourOf(int health) {
  constexpr std::array Colours = {Colour{0, 1, 0, 0.5f}, Colour{0, 0, 1, 0.5f}, Colour{1, 0.45f, 0, 1}};
  constexpr Colour Heaviest{1, 0, 0, 0.5f};
  const auto& levels = RangeEvent::rangeTarget_HealthLevels;
  const auto level = std::ranges::lower_bound(levels, health);
  return level == levels.end() ? Heaviest : Colours[static_cast<size_t>(level - levels.begin())];
}

float ScaleOf(bool isAtEdge) {
  constexpr float Large = 1.25f, Small = 0.65f;
  // Without magnification a marksman's labels are smaller throughout: 0.65 in the picture and 1 at
  // its edge, instead of 1 and 1.25.
  if (GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange && Sighting::magnificationLevel <= 1) {
    return isAtEdge ? 1 : Small;
  }
  return isAtEdge ? Large : 1;
}

}  // namespace

void TargetIndicator::ShowIndicator() {
  const auto display = Menu<RangeDisplay>();
  // The flag is set before the other checks, so a call that ends here for want of a display, or in
  // a playback, still uses up the only attempt.
  if (std::exchange(wasShown_, true) || !display || Recording::PLAYBACK_isPlayback) return;
  const auto label =
      Instantiate(Resources::LoadTemplate("RangeTargets/RangeWorldIndicator"), display->rangeWorldIndicators);
  if (!label) return;
  indicator_ = label->Get<Button>();
  ColourIndicator(ColourOf(maxDamage));
  ShowDamageLeft();
  // Hidden until the routine has its first turn, so that it isn't seen where the template happens
  // to put it.
  indicator_->object->SetActive(false);
  Start(UpdateIndicator());
}

void TargetIndicator::HideIndicator() {
  if (indicator_) Destroy(indicator_->object);
}

void TargetIndicator::ShowDamageLeft() {
  if (indicator_) indicator_->SetText(fmt::format("{}", static_cast<float>(maxDamage) - damage));
}

void TargetIndicator::ColourIndicator(Colour colour) {
  if (indicator_) indicator_->SetColour(colour);
}

// From the second frame on: in the first one, the target has yet to lie down to rise.
Routine TargetIndicator::UpdateIndicator() {
  const Ref<SceneObject> point = object->Find("TargetStrut/Target/Indicator_Transform");
  // The target has to be ready by the next frame, or the loop ends before the label was ever seen.
  // Once ended it doesn't resume, and the label stays until HideIndicator destroys it.
  for (co_await NextFrame(); isReady && indicator_ && point; co_await NextFrame()) {
    indicator_->object->SetActive(true);
    ShowIndicatorOverPosition(point->Position());
  }
}

// It stays on the screen. When the target is behind the player, it is at the edge to which he has to turn.
void TargetIndicator::ShowIndicatorOverPosition(Vector3 point) {
  constexpr Vector2 Border{0.036f, 0.049f};
  constexpr float Depth = 0.5f;
  const auto camera = Camera::Main();
  if (!camera) return;
  Vector2 place = PlaceInPicture(point, *camera);
  const Vector3 seen = camera->object->ToLocal(point);
  // The place in the picture says nothing useful about the side of a point behind the camera, so
  // the camera's own space decides: left gives 0, right gives 1.
  if (seen.z < 0) place.x = seen.x < 0 ? 0 : 1;
  const Vector2 shown = glm::clamp(place, Border, 1.0f - Border);
  // Clamping returns a place within the border unchanged, so this exact comparison is true only
  // for a label that was pushed to the edge. An x of 0 becomes 0.036 and counts as such.
  const float scale = ScaleOf(shown != place);
  // The offset from the label's origin to its middle. BesideOthers reckons with middles, so it is
  // added before that call and taken off again after it.
  const Vector2 half = indicator_->Size() * scale / 2.0f, middle = indicator_->BottomLeft() * scale + half;
  indicator_->object->SetLocalScale(One * scale);
  indicator_->object->SetLocalPosition(
      {BesideOthers(PlaceOnInterface(shown) + middle, half) - middle, Depth});
}

// Those that were there first keep their places, and so does the run's display. The others stand over them,
// or under what is near the top.
Vector2 TargetIndicator::BesideOthers(Vector2 place, Vector2 half) const {
  constexpr float NearTop = 0.4f;  // of half the picture's height
  const auto display = Menu<RangeDisplay>();
  const Ref<SceneObject> labels = indicator_->object->Parent();
  std::vector<Ref<Control>> others = {display->statPlate->Get<Control>(), Ref<Control>(display->ammoPlate),
                                      Ref<Control>(display->pauseButton), Ref<Control>(display->keyPlate)};
  for (const Ref<SceneObject>& label : labels->Children()) {
    // Only siblings before this one count. If two labels both gave way to each other, they would
    // change places from frame to frame.
    if (label == indicator_->object) break;
    others.push_back(label->Get<Control>());
  }
  const auto areaOf = [&](const Control& other) {
    const float scale = other.object->LocalScale().x;
    const Vector2 stands(labels->ToLocal(other.object->Position())), its = other.Size() * scale / 2.0f;
    // The middle of the other, and its half size plus that of this label. Two boxes overlap just
    // when their middles are nearer than that on both axes: with half heights of 0.05 and 0.03,
    // nearer than 0.08.
    return std::pair(stands + other.BottomLeft() * scale + its, its + half);
  };
  const auto isCovered = [&](const Ref<Control>& other) {
    // A label that was just moved touches the other exactly. Without this margin, rounding could
    // count it as covered again and the loop might not end.
    constexpr float Touching = 0.99f;
    const auto [middle, reach] = areaOf(*other);
    return other->object->IsActive() && !other->IsHidden() &&
           glm::all(glm::lessThan(glm::abs(place - middle), reach * Touching));
  };
  // The direction is chosen once, before anything moves. Each step then goes further the same way,
  // so the label can't be sent back and forth between two others.
  const float outermost = PlaceOnInterface({1, 1}).x - half.x, way = place.y > NearTop ? -1 : 1;
  place.x = std::clamp(place.x, -outermost, outermost);
  for (auto other = std::ranges::find_if(others, isCovered); other != others.end();
       other = std::ranges::find_if(others, isCovered)) {
    const auto [middle, reach] = areaOf(**other);
    place.y = middle.y + way * reach.y;
  }
  return place;
}
