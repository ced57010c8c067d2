// How long the pilot still needs for something, shown over its picture or in the popup that tells of it. It
// is handed over when the time has come.
#pragma once

#include "catalogue/StoreItem.h"
#include "engine/object/Component.h"
#include "engine/object/Row.h"

class TimerController final : public Component {
 public:
  enum class Place { Popup, Attachment, DealersCase, Weapon, Upgrade };

  static Ref<TimerController> PutOn(const Ref<SceneObject>& picture, Vector3 place, Row<StoreItem> item,
                                    Place kind);
  static std::string TimeText(int seconds);

  void StartCountDown(Row<StoreItem> item, Place place);
  void FastDeliver();  // offers to hurry the pilot

  void EveryFrame() override;

 private:
  Row<StoreItem> item_;
  Place place_ = Place::Popup;
  int shown_ = -1;  // seconds
};
