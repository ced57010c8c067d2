// A competitor's card in the bracket of a tournament. It has three layouts, of which one is seen, and the
// portrait stands in that one.
#pragma once

#include <string>

#include "engine/ui/Panel.h"
#include "engine/ui/SpriteText.h"

// One layout of a card.
struct TournamentPersonHolder {
  Ref<SceneObject> whole;
  Ref<SceneObject> spawn;  // where the portrait stands
  Ref<SpriteText> eventText, nameText, heatText, statusText;
};

class TournamentPerson final : public Component {
 public:
  TournamentPersonHolder standard, finale, selected;
  Ref<SceneObject> lockedOverlay;
  Ref<TwoStatePanel> defeatedOverlay;  // comes in as a stamp

  void SetData(const std::string& event, const std::string& name, const std::string& heat);
  void SetStatus(const std::string& status);
  void SpawnPerson(Ref<SceneObject> portrait);  // a copy of it, in the former one's place

  void SetFinal(bool final);
  void SetSelected(bool selected);  // not while it is locked
  void SetLocked(bool locked);
  void SetDefeated(bool defeated);
  void PlayDefeated();

 private:
  void ShowLayout();

  Ref<SceneObject> spawnedPerson_;
  bool isFinal_ = false, isSelected_ = false, isLocked_ = false;
};
