// The portrait of something that can be bought for a weapon, on a control.
#pragma once

#include "content/pictures/ModelPicture.h"

class ItemPicture final : public ModelPicture {
 public:
  // The catalogue's short name; "Ammo_…" for a type of ammunition, "NativePlus_…" and a calibre for a
  // weapon's own magazine, "Native" for the weapon in hand.
  std::string item;
  bool isMount = false;
  Vector2 room{0.86f, 0.5f};  // the part of the picture that it may fill
  bool isCut = false;         // nothing behind it, in place of a card's plate

  // Whether there is a model to take it of.
  static bool IsModelled(const std::string& item, bool isMount);

 protected:
  std::string Subject() const override;
  Ref<SceneObject> Model(const Ref<SceneObject>& studio) const override;
  std::vector<std::string> Models() const override;
  Pose Posed() const override;
};
