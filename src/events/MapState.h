// What all families of the event map share: the ladder and the event that it shows. Whoever needs one family
// includes that family alone and asks for it: Map<EventPanel>()->GenerateEventData().
#pragma once

#include <array>
#include <string>

#include "catalogue/EventRules.h"
#include "engine/object/Row.h"
#include "engine/ui/Control.h"

class MapState : public Component {
 protected:
  static inline Ref<MapState> present_;

 public:
  static inline const Ref<MapState>& present = present_;  // once it shows something

  Row<Ladder> currentLadder;
  Row<LadderEvent> currentEvent;
  int currentEventIndex = 0;
  std::array<Row<LadderEvent>, EventRules::dailyLadderEvents> dailyEvent;  // today's
  bool isTutorialFinished = true;                                       // when the map was opened

 protected:
  // What stands there below the map. Raises an error when there is no such thing.
  template <typename T = SceneObject>
  Ref<T> Part(std::string_view path) const {
    const Ref<SceneObject> found = object->Find(path);
    if (!found) throw std::runtime_error(fmt::format("the event map has no {}", path));
    if constexpr (std::same_as<T, SceneObject>) {
      return found;
    } else {
      return found->template Get<T>();
    }
  }
  void Show(std::string_view path, bool isShown) const { Part(path)->SetActive(isShown); }
  void Write(std::string_view path, const std::string& text) const {
    if (const auto control = Part<Control>(path)) return control->SetText(text);
    Part<SpriteText>(path)->SetText(text);
  }
};

// The open event map as one of its families; none while it is closed.
template <typename Family = MapState>
Ref<Family> Map() {
  MapState* const map = MapState::present.Get();
  return map ? map->As<Family>() : nullptr;
}
