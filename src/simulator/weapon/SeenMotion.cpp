#include "simulator/weapon/SeenMotion.h"

Ref<SeenMotion> SeenMotion::Of(const Ref<SceneObject>& model) {
  const auto whole = model->Find("Z_Weapon");
  const auto present = whole->Get<SeenMotion>();
  return present ? present : whole->Add<SeenMotion>();
}

void SeenMotion::Add(Quaternion turn, Vector3 around, Vector3 way) {
  const Vector3 place = object->LocalPosition();
  const Quaternion turned = object->LocalRotation();
  if (!std::exchange(isAway_, true)) {
    place_ = place;
    turn_ = turned;
    Start(GoBackOnceDrawn());
  }
  object->SetLocalPosition(around + turn * (place - around) + way);
  object->SetLocalRotation(turn * turned);
}

Routine SeenMotion::GoBackOnceDrawn() {
  co_await EndOfFrame();
  GoBack();
}

void SeenMotion::GoBack() {
  if (!std::exchange(isAway_, false)) return;
  object->SetLocalPosition(place_);
  object->SetLocalRotation(turn_);
}
