#include "range/targets/TargetIndicator.h"

#include <algorithm>
#include <array>
#include <span>

#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/RangeEvent.h"
#include "range/display/RangeDisplay.h"
#include "range/replays/Recording.h"
#include "range/weapon/Sighting.h"
#include "screens/WorldToInterface.h"
#include "state/GameFlow.h"

namespace {

constexpr Colour Spared{0.78f, 0.16f, 0.1f, 0.9f};  // as on the card that says whom not to shoot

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
  if (targetType == TargetType::Civilian) {  // whom any hit fells
    indicator_->SetSize({0.26f, indicator_->Size().y});
    indicator_->SetText("CIVILIAN");
    ColourIndicator(Spared);
  } else {
    ShowDamageLeft();
    ColourIndicator(ColourOf(maxDamage));
  }
  Start(UpdateIndicator());
}

void TargetIndicator::HideIndicator() {
  if (indicator_) Destroy(indicator_->object);
}

void TargetIndicator::ShowDamageLeft() {
  if (indicator_ && targetType != TargetType::Civilian) {
    indicator_->SetText(fmt::format("{}", static_cast<float>(maxDamage) - damage));
  }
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

// It stays on the screen and below the run's figures. When the target is out of sight, it is at the edge
// where the target is, beside the controls.
void TargetIndicator::ShowIndicatorOverPosition(Vector3 point) {
  constexpr Vector2 Border{0.036f, 0.049f};
  constexpr float Controls = 0.3f, Depth = 0.5f;
  const auto camera = Camera::Main();
  if (!camera) return;
  const Vector2 edge = PlaceOnInterface(1.0f - Border),
                place = PlaceOnInterface(PlaceInPicture(point, *camera));
  const float highest = HighestPlace(edge.y);
  const bool isInSight = std::abs(place.x) <= edge.x && place.y >= -edge.y && place.y <= highest;
  const float aside = edge.x - Controls;
  Vector2 shown = isInSight ? place : glm::clamp(place, {-aside, -edge.y}, {aside, highest});
  if (!isInSight) shown.y = std::max(shown.y, LowestPlace(shown.x));
  indicator_->object->SetLocalScale(One * ScaleOf(!isInSight));
  indicator_->object->SetLocalPosition({BesideOthers(shown, highest), Depth});
}

float TargetIndicator::HighestPlace(float inPicture) const {
  const auto figures = Menu<RangeDisplay>()->statPlate;
  if (!figures->IsActive()) return inPicture;
  const float bottom =
      indicator_->object->Parent()->ToLocal(figures->Position()).y + figures->Get<Control>()->BottomLeft().y;
  return std::min(inPicture, bottom - indicator_->Size().y);
}

// Above the names of keys, if these are there.
float TargetIndicator::LowestPlace(float x) const {
  const auto keys = Menu<RangeDisplay>()->keyPlate;
  const Vector2 place(indicator_->object->Parent()->ToLocal(keys->object->Position())),
      half = indicator_->Size();
  const Vector2 low = place + keys->BottomLeft(), high = low + keys->Size();
  return keys->IsHidden() || x > high.x + half.x ? -1 : high.y + half.y;
}

// Those that were there first keep their places. The others stand over them, or under them near the top.
Vector2 TargetIndicator::BesideOthers(Vector2 place, float highest) const {
  const Vector2 size = indicator_->Size() * indicator_->object->LocalScale().x;
  const float step = place.y > highest - 3 * size.y ? -size.y : size.y;
  const auto covers = [&](const Ref<SceneObject>& other) {
    const Vector2 apart = glm::abs(Vector2(other->LocalPosition()) - place);
    const float others = other->Get<Button>()->Size().x * other->LocalScale().x;
    return apart.x < (size.x + others) / 2 && apart.y < size.y * 0.99f;
  };
  const std::vector<Ref<SceneObject>> all = indicator_->object->Parent()->Children();
  const std::span earlier(all.begin(), std::ranges::find(all, indicator_->object));
  for (auto other = std::ranges::find_if(earlier, covers); other != earlier.end();
       other = std::ranges::find_if(earlier, covers)) {
    place.y = (*other)->LocalPosition().y + step;
  }
  return place;
}
