// A field of a component that stands for an object of the interface scene or for a component on it:
//   Bound<SpriteText> tabBarCoins{InterfaceRoot::PopUps, "TabBar/TB_Coins_Label"};
// That one line declares the field, lets BindFields find what it names, and lets the stand-in scene build it.
// It is used like a Ref, and a copy of the component has its own.
#pragma once

#include <string_view>
#include <vector>

#include "engine/object/SceneObject.h"

// What a path begins at: the object that holds the screens, or the layer of popups above it.
enum class InterfaceRoot { Screens, PopUps };

class Binding {
 public:
  const InterfaceRoot root;
  const std::string_view path;  // from child to child

  // To the object that stands there. False when it lacks the component.
  virtual bool Bind(const Ref<SceneObject>& found) = 0;
  // Gives an object what the field asks for.
  virtual void Furnish(const Ref<SceneObject>& place) const = 0;

  // Those of a component, in the order of their declaration.
  static std::vector<Binding*> Of(Component& component);

 protected:
  Binding(InterfaceRoot root, std::string_view path) : root(root), path(path) {
    if (ComponentType::learning) ComponentType::learning->LearnBound(this);
  }
  Binding(const Binding&) = default;
  ~Binding() = default;
};

// Finds what every bound field of the component stands for. What is missing is logged, and its field stays
// none.
void BindFields(Component& component, const Ref<SceneObject>& screens, const Ref<SceneObject>& popUps);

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
