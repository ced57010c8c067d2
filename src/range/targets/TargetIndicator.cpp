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

Colour ColourOf(int health) {
  constexpr std::array Colours = {Colour{0, 1, 0, 0.5f}, Colour{0, 0, 1, 0.5f}, Colour{1, 0.45f, 0, 1}};
  constexpr Colour Heaviest{1, 0, 0, 0.5f};
  const auto& levels = RangeEvent::rangeTarget_HealthLevels;
  const auto level = std::ranges::lower_bound(levels, health);
  return level == levels.end() ? Heaviest : Colours[static_cast<size_t>(level - levels.begin())];
}

float ScaleOf(bool isAtEdge) {
  constexpr float Large = 1.25f, Small = 0.65f;
  if (GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange && Sighting::magnificationLevel <= 1) {
    return isAtEdge ? 1 : Small;
  }
  return isAtEdge ? Large : 1;
}

}  // namespace

void TargetIndicator::ShowIndicator() {
  const auto display = Menu<RangeDisplay>();
  if (std::exchange(wasShown_, true) || !display || Recording::PLAYBACK_isPlayback) return;
  const auto label =
      Instantiate(Resources::LoadTemplate("RangeTargets/RangeWorldIndicator"), display->rangeWorldIndicators);
  if (!label) return;
  indicator_ = label->Get<Button>();
  ColourIndicator(ColourOf(maxDamage));
  ShowDamageLeft();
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

Routine TargetIndicator::UpdateIndicator() {
  const Ref<SceneObject> point = object->Find("TargetStrut/Target/Indicator_Transform");
  while (isReady && indicator_ && point) {
    ShowIndicatorOverPosition(point->Position());
    co_await NextFrame();
  }
}

// It stays on the screen. What is behind the player has none.
void TargetIndicator::ShowIndicatorOverPosition(Vector3 point) {
  constexpr Vector2 Border{0.036f, 0.049f};
  constexpr float Depth = 0.5f;
  const auto camera = Camera::Main();
  if (!camera) return;
  const Vector2 place = PlaceInPicture(point, *camera), shown = glm::clamp(place, Border, 1.0f - Border);
  const bool isAtEdge = shown != place;
  Vector2 onInterface = PlaceOnInterface(shown);
  if (isAtEdge) onInterface.y = std::max(onInterface.y, LowestPlace(onInterface.x));
  indicator_->Hide(camera->object->ToLocal(point).z < 0);
  indicator_->object->SetLocalScale(One * ScaleOf(isAtEdge));
  indicator_->object->SetLocalPosition({onInterface, Depth});
}

// Above the names of keys, if these are there.
float TargetIndicator::LowestPlace(float x) const {
  const auto keys = Menu<RangeDisplay>()->keyPlate;
  const Vector2 place(indicator_->object->Parent()->ToLocal(keys->object->Position())),
      half = indicator_->Size();
  const Vector2 low = place + keys->BottomLeft(), high = low + keys->Size();
  return keys->IsHidden() || x > high.x + half.x ? -1 : high.y + half.y;
}
