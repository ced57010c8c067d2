// Every popup of the game. The switch between them, the back key and the wiring at the start all go by this
// table.
#pragma once

#include <optional>
#include <vector>

#include "game/MenuInterface.h"

// What few popups have.
struct PopupExtras {
  Ref<TwoStatePanel> background = nullptr;  // comes and goes with it
  bool sells = false;                       // a single tap pays
  bool stays = false;                       // below another one that comes
};

struct Popup {
  using Close = void (MenuInterface::*)();

  std::optional<PanelType> type;  // for HandlePopUp; none for those that are shown in another way
  Ref<SceneObject> object;
  Close close;  // by the back key, which otherwise goes on to what lies below
  PopupExtras extras = {};

  Popup(std::optional<PanelType> type, const Ref<SceneObject>& object, Close close = nullptr)
      : type(type), object(object), close(close) {}
  Popup(std::optional<PanelType> type, const Ref<TwoStatePanel>& panel, Close close = nullptr,
        PopupExtras extras = {})
      : type(type), object(panel ? panel->object : nullptr), close(close), extras(std::move(extras)) {}

  Ref<TwoStatePanel> Panel() const { return object ? object->Get<TwoStatePanel>() : nullptr; }
};

// In the order in which the back key closes them.
std::vector<Popup> AllPopups(const MenuInterface& menu);

std::optional<Popup> FindPopup(PanelType type, const MenuInterface& menu);  // some types have none
