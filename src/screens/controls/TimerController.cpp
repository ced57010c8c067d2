#include "screens/controls/TimerController.h"

#include "economy/ShopNews.h"
#include "economy/TimegateController.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Button.h"

namespace {

constexpr struct {
  TimerController::Place place;
  std::string_view plate;
} Plates[] = {{TimerController::Place::Attachment, "TOSim_AttachmentGroup"},
              {TimerController::Place::DealersCase, "TODealer_Group"},
              {TimerController::Place::Weapon, "TOMyGuns_Group"},
              {TimerController::Place::Upgrade, "TOSimple_Group"}};

}  // namespace

std::string TimerController::TimeText(int seconds) {
  constexpr int Minute = 60, Hour = 60 * Minute;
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
  shown_ = -1;
  for (const auto& [kind, plate] : Plates) object->Find(plate)->SetActive(kind == place);
  const auto hurry = object->Find("Fast_Delivery");
  hurry->SetActive(place == Place::Attachment || place == Place::Weapon);
  hurry->Get<Button>()->changed.Set({this, &TimerController::FastDeliver});
}

void TimerController::FastDeliver() { Menu<ShopNews>()->BringInTimeGate(item_, false); }

void TimerController::EveryFrame() {
  if (!item_) return;
  const auto queue = TimegateController::present;
  const int left = std::max(0, Truncate(queue->ReturnTimeRemaining(item_)));
  if (left != std::exchange(shown_, left))
    object->Find("DeliverTime")->Get<SpriteText>()->SetText(TimeText(left));
  if (left > 0) return;
  const Row<StoreItem> item = std::exchange(item_, nullptr);
  queue->ForceProductUnlock(item);
  Menu<ShopNews>()->ShowDelivered(item, place_ == Place::Popup);
  Destroy(object);
}
