// What all families of the menu driver share: the component that they are parts of. Whoever needs one family
// includes that family alone and asks for it: Menu<TabBar>()->UpdateTabBar().
#pragma once

#include "engine/Log.h"
#include "engine/ui/Binding.h"

class MenuDriver : public Component {
 protected:
  static inline Ref<MenuDriver> present_;

 public:
  using enum InterfaceRoot;

  static inline const Ref<MenuDriver>& present = present_;  // set when the driver wakes

  Ref<SceneObject> popUpParent;  // the layer of popups
  bool debugDisplay = true;      // the driver's own debug lines

 protected:
  template <typename... Args>
  void DebugLog(fmt::format_string<Args...> format, Args&&... args) const {
    if (debugDisplay) Log::Info(format, std::forward<Args>(args)...);
  }
};

// The menu driver as one of its families; none while there is no interface.
template <typename Family>
Ref<Family> Menu() {
  MenuDriver* const driver = MenuDriver::present.Get();
  return driver ? driver->As<Family>() : nullptr;
}
