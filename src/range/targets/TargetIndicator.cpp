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

// Where the point would be if the player had turned to it.
Vector3 Ahead(Vector3 point, const SceneObject& eye) {
  const Vector3 way = point - eye.Position(), view = eye.ToWorld(Forward) - eye.Position();
  const Vector2 across(view.x, view.z);
  const Vector2 turned = across / std::max(glm::length(across), 0.01f) * std::hypot(way.x, way.z);
  return eye.Position() + Vector3(turned.x, way.y, turned.y);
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
  const bool isSpared = targetType == TargetType::Civilian;
  if (isSpared) indicator_->SetSize({0.26f, indicator_->Size().y});
  ColourIndicator(isSpared ? Spared : ColourOf(maxDamage));
  ShowDamageLeft();
  Start(UpdateIndicator());
}

void TargetIndicator::HideIndicator() {
  if (indicator_) Destroy(indicator_->object);
}

// Any hit fells a civilian.
void TargetIndicator::ShowDamageLeft() {
  if (!indicator_) return;
  const std::string text = targetType == TargetType::Civilian
                               ? "CIVILIAN"
                               : fmt::format("{}", static_cast<float>(maxDamage) - damage);
  indicator_->SetText(aside_ < 0 ? "< " + text : aside_ > 0 ? text + " >" : text);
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

// It stays on the screen and below the run's figures. When the target is out of sight, it is at the edge to
// which the player has to turn, beside the controls, and as high as the target will be then.
void TargetIndicator::ShowIndicatorOverPosition(Vector3 point) {
  constexpr Vector2 Border{0.036f, 0.049f};
  constexpr float Controls = 0.3f, Depth = 0.5f;
  const auto camera = Camera::Main();
  if (!camera) return;
  const Vector2 edge = PlaceOnInterface(1.0f - Border);
  Vector2 place = PlaceOnInterface(PlaceInPicture(point, *camera));
  const Vector3 seen = camera->object->ToLocal(point);
  const bool isAside = seen.z < 0 || std::abs(place.x) > edge.x;
  const int aside = !isAside ? 0 : seen.x < 0 ? -1 : 1;
  if (isAside) place.y = PlaceOnInterface(PlaceInPicture(Ahead(point, *camera->object), *camera)).y;
  if (std::exchange(aside_, aside) != aside) ShowDamageLeft();
  const float highest = HighestPlace(edge.y);
  const bool isInSight = !isAside && place.y >= -edge.y && place.y <= highest;
  const float outermost = edge.x - Controls;
  if (isAside) place.x = outermost * static_cast<float>(aside);
  Vector2 shown = isInSight ? place : glm::clamp(place, {-outermost, -edge.y}, {outermost, highest});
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
