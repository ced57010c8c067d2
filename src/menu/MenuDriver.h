// What all families of the menu driver share: the component that they are parts of, and the fields that stand
// for objects of the interface scene.
#pragma once

#include <span>

#include "engine/Log.h"
#include "engine/object/Operations.h"
#include "menu/Binding.h"

class MenuDriver : public Component {
 public:
  using enum InterfaceRoot;

  Ref<SceneObject> popUpParent;  // the layer of popups
  bool debugDisplay = true;      // the driver's own debug lines

  MenuDriver() { Binding::collecting = &bindings_; }
  MenuDriver(const MenuDriver&) = delete;

  std::span<Binding* const> Bindings() const { return bindings_; }

 protected:
  // Finds what every field stands for. What is missing is logged, and its field stays none.
  void Bind();

  template <typename... Args>
  void DebugLog(fmt::format_string<Args...> format, Args&&... args) const {
    if (debugDisplay) Log::Info(format, std::forward<Args>(args)...);
  }

 private:
  std::vector<Binding*> bindings_;
};
