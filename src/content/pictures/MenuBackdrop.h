// What the player sees behind the menu: a workbench with weapons. Nothing moves on it, so that a picture of
// it is enough, which is finer than what could be drawn in every frame, and costs next to nothing. The
// backdrop's camera is off while another place, such as a range, has a main camera, and behind the event map.
#pragma once

#include "engine/object/Component.h"
#include "engine/object/Scenes.h"
#include "engine/object/Shared.h"

class Material;

class MenuBackdrop final : public Component {
 public:
  static void BuildWeaponsAhead();             // on other processors
  static std::vector<Scenes::Step> Prepare();  // one weapon after the other
  static void Build();

  void Wake() override;
  void LateFrame() override;

 private:
  void TakePicture();
  bool IsOutdated();

  Shared<Material> board_;  // that shows it
  int quality_ = 0;         // that the player had chosen when it was taken
  int lines_ = 0;           // of the screen, lately
  double resizedAt_ = 0;
};
