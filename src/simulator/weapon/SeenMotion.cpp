/*
 * Shifts the Z_Weapon node late in a frame and puts it back once the frame is drawn, so that
 * shifts never add up from frame to frame.
 */
#include "simulator/weapon/SeenMotion.h"

Ref<SeenMotion> SeenMotion::Of(const Ref<SceneObject>& model) {
  const auto whole = model->Find("Z_Weapon");
  if (const auto present = whole->Get<SeenMotion>()) return present;
  const auto motion = whole->Add<SeenMotion>();
  if (const auto start = model->Find("Z_WeaponStart")) motion->butt = start->LocalPosition();
  return motion;
}

void SeenMotion::Add(Quaternion turn, Vector3 way) {
  const Vector3 place = object->LocalPosition();
  const Quaternion turned = object->LocalRotation();
  // The first Add of a frame stores the pose and starts the way back; later ones build on the
  // shifted pose, and one GoBack undoes them all.
  if (!std::exchange(isAway_, true)) {
    place_ = place;
    turn_ = turned;
    Start(GoBackOnceDrawn());
  }
  // The turn leaves butt where it is: a place equal to butt moves by way alone.
  object->SetLocalPosition(butt + turn * (place - butt) + way);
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
