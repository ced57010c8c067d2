/*
 * Counts down to the moment when a store item is unlocked. PutOn makes the widget from a template
 * and calls StartCountDown, which keeps the item and arranges the widget for its place. From then
 * on each frame asks the time gate how long is left, so no time is stored here except the last one
 * shown. At zero the item is unlocked and reported, and the widget destroys its own object.
 */
#include "screens/controls/TimerController.h"

#include "economy/ShopNews.h"
#include "economy/TimegateController.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"

namespace {

// What it lies on, and how far from the middle of the picture.
constexpr struct {
  TimerController::Place place;
  std::string_view plate;
  Vector2 away{0, 0};
} Plates[] = {{TimerController::Place::Popup, "", {0.11f, -0.1773461f}},
              {TimerController::Place::Attachment, "TOSim_AttachmentGroup"},
              {TimerController::Place::DealersCase, "TODealer_Group", {0, 0.07f}},
              {TimerController::Place::Weapon, "TOMyGuns_Group", {0, -0.165f}},
              {TimerController::Place::Upgrade, "TOSimple_Group", {0, -0.46f}}};

}  // namespace

std::string TimerController::TimeText(int seconds) {
  constexpr int Minute = 60, Hour = 60 * Minute;
  // Whole units are cut off, not rounded: 7199 seconds read "1:00 HRS" and 659 read "10 MINS",
  // while 600 and less count by the second, as "10:00".
  if (seconds > Hour) return fmt::format("{}:00 HRS", seconds / Hour);
  if (seconds > 10 * Minute && seconds < Hour) return fmt::format("{} MINS", seconds / Minute);
  return fmt::format("{}:{:02}", seconds / Minute, seconds % Minute);
}

Ref<TimerController> TimerController::PutOn(const Ref<SceneObject>& picture, Vector3 place,
                                            Row<StoreItem> item, Place kind) {
  const auto widget = Instantiate(Resources::LoadTemplate("UI-Prefabs/TimerOverlay"), picture);
  if (!widget) return nullptr;
  widget->SetLocalPosition(place);
  const auto timer = widget->Get<TimerController>();
  timer->StartCountDown(item, kind);
  return timer;
}

void TimerController::StartCountDown(Row<StoreItem> item, Place place) {
  item_ = item;
  place_ = place;
  // The time left is never below 0, so -1 differs from it and the next frame is sure to write the
  // label.
  shown_ = -1;
  const auto face = object->Find("Face");
  // All places are walked, not only the chosen one, so that the plates of the others are switched
  // off.
  for (const auto& [kind, plate, away] : Plates) {
    if (kind == place) face->SetLocalPosition({away, 0});
    if (!plate.empty()) face->Find(plate)->SetActive(kind == place);
  }
  const auto hurry = face->Find("Fast_Delivery");
  hurry->SetActive(place == Place::Attachment || place == Place::Weapon);
  hurry->Get<Button>()->changed.Set({this, &TimerController::FastDeliver});
}

void TimerController::FastDeliver() { Menu<ShopNews>()->BringInTimeGate(item_, false); }

void TimerController::EveryFrame() {
  if (!item_) return;
  const auto queue = TimegateController::present;
  const int left = std::max(0, Truncate(queue->ReturnTimeRemaining(item_)));
  if (left != std::exchange(shown_, left))
    object->Find("Face/DeliverTime")->Get<SpriteText>()->SetText(TimeText(left));
  if (left > 0) return;
  // Emptying item_ first makes a further call of EveryFrame return at once, so the item can't be
  // handed over twice.
  const Row<StoreItem> item = std::exchange(item_, nullptr);
  queue->ForceProductUnlock(item);
  Menu<ShopNews>()->ShowDelivered(item, place_ == Place::Popup);
  Destroy(object);
}
