// A field of the menu driver that stands for an object of the interface scene or for a component on it:
//   Bound<SpriteText> tabBarCoins{PopUps, "TabBar/TB_Coins_Label"};
// That one line declares the field, lets the driver find it when the game starts, and lets the stand-in scene
// build what it names. It is used like a Ref.
#pragma once

#include <string_view>
#include <vector>

#include "engine/object/SceneObject.h"

// What a path begins at: the driver's own object, which holds the screens, or the layer of popups above it.
enum class InterfaceRoot { Screens, PopUps };

class Binding {
 public:
  const InterfaceRoot root;
  const std::string_view path;  // from child to child

  // To the object that stands there. False when it lacks the component.
  virtual bool Bind(const Ref<SceneObject>& found) = 0;
  // Gives an object what the field asks for.
  virtual void Furnish(const Ref<SceneObject>& place) const = 0;

  Binding(const Binding&) = delete;

 protected:
  Binding(InterfaceRoot root, std::string_view path) : root(root), path(path) {
    if (collecting) collecting->push_back(this);
  }
  ~Binding() = default;

 private:
  friend class MenuDriver;
  static inline std::vector<Binding*>* collecting = nullptr;  // of the driver being built
};

template <typename T>
class Bound final : public Binding, public Ref<T> {
 public:
  Bound(InterfaceRoot root, std::string_view path) : Binding(root, path) {}

  using Ref<T>::operator=;

  bool Bind(const Ref<SceneObject>& found) override {
    if constexpr (std::same_as<T, SceneObject>) {
      Ref<T>::operator=(found);
    } else {
      Ref<T>::operator=(found->Get<T>());
    }
    return bool(*this);
  }

  void Furnish(const Ref<SceneObject>& place) const override {
    if constexpr (!std::same_as<T, SceneObject>) {
      if (!place->Get<T>()) place->Add<T>();
    }
  }
};
