// A thing in the scene: a name, a tag, a place in the tree, and components that give it behaviour.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Component.h"
#include "engine/object/Pose.h"
#include "engine/object/Ref.h"

struct Label;  // a name or tag with all objects of the world that bear it

class SceneObject final : public Living, public Pose {
 public:
  int layer = 0;  // 0 to 31; cameras and rays choose by it

  const std::string& Name() const;
  const std::string& Tag() const;
  void Rename(std::string_view name);
  void Retag(std::string_view tag);

  // An object is active when it and everything above it is switched on. Switching one off ends the routines
  // that it hosts.
  bool IsActive() const { return active_; }
  bool IsSwitchedOn() const { return switchedOn_; }
  void SetActive(bool on);

  Ref<SceneObject> Parent() const;
  void SetParent(Ref<SceneObject> parent, bool keepWorldPose = true);
  int ChildCount() const { return static_cast<int>(children_.size()); }
  Ref<SceneObject> Child(int index) const;
  std::vector<Ref<SceneObject>> Children() const;
  std::vector<Ref<SceneObject>> AllBelow() const;  // depth first, itself left out
  bool IsBelow(const SceneObject& other) const;
  // "A/B" goes from child to child, inactive ones included.
  Ref<SceneObject> Find(std::string_view path) const;

  template <typename T, typename... Arguments>
  Ref<T> Add(Arguments&&... arguments);
  template <typename T>
  Ref<T> Get() const;
  template <typename T>
  std::vector<Ref<T>> GetAll() const;
  // On this object or the first below it, depth first.
  template <typename T>
  Ref<T> GetBelow(bool inactiveToo = true) const;
  template <typename T>
  std::vector<Ref<T>> GetAllBelow(bool inactiveToo = true) const;
  template <typename T>
  Ref<T> GetAbove() const;  // on this object or the nearest above it

  // Calls an operation of every working component here, or also on all active objects below. No receiver is
  // fine. An error in a receiver reaches the caller.
  void Send(std::string_view operation, const Value& value);
  void Send(std::string_view operation);
  void Broadcast(std::string_view operation, const Value& value);
  void Broadcast(std::string_view operation);

  // It and all below it stay when another scene is loaded. Works on root objects; others go to the root.
  void SurviveSceneLoads();

  // From now on the object is among World::TakeMoved() whenever it may have moved.
  using Pose::Watch;

  bool IsInWorld() const { return inWorld_; }
  std::string PathName() const;  // "/Pop-Ups/TabBar", for the log

 private:
  friend class World;
  friend class TreeCopier;

  explicit SceneObject(std::string_view name);

  // Whether it, or something above it, waits for its destruction. Look-ups prefer what stays.
  bool Leaves() const;
  static bool Leaves(const Component& component);

  // Whether its destruction, or that of something above it, has begun.
  bool IsEnding() const;

  void Moved() override;
  void Link(SceneObject* parent);
  void NumberAsLastChild();
  bool UpdateActivity(bool aboveIsActive);
  Component* AddRaw(ComponentType& type, void (*construct)(void* memory, void* arguments), void* arguments);

  template <typename Visit>
  void VisitTree(const Visit& visit) const {
    visit(const_cast<SceneObject&>(*this));
    for (Pose* child : children_) static_cast<SceneObject*>(child)->VisitTree(visit);
  }

  std::vector<Component*> components_;
  Label* name_;
  Label* tag_;
  std::uint32_t placeInName_ = 0, placeInTag_ = 0;
  std::uint32_t sibling_ = 0;  // grows from each child of a parent to the next
  bool switchedOn_ = true;
  bool active_ = false;
  bool inWorld_ = false;  // false for templates, which are never woken or found
  bool survives_ = false;
  bool leaving_ = false;  // waits for its destruction
  bool ended_ = false;
  bool toldOfMove_ = false;
};

template <typename T, typename... Arguments>
Ref<T> SceneObject::Add(Arguments&&... arguments) {
  auto construct = [&](void* memory) { new (memory) T(std::forward<Arguments>(arguments)...); };
  using Construct = decltype(construct);
  Component* component = AddRaw(
      TypeOf<T>(), [](void* memory, void* call) { (*static_cast<Construct*>(call))(memory); }, &construct);
  return component->As<T>();
}

template <typename T>
Ref<T> SceneObject::Get() const {
  T* leaving = nullptr;
  for (Component* component : components_) {
    T* found = component->As<T>();
    if (found && !(component->state_ & Component::Leaving)) return found;
    if (!leaving) leaving = found;
  }
  return leaving;
}

template <typename T>
std::vector<Ref<T>> SceneObject::GetAll() const {
  std::vector<Ref<T>> all;
  for (Component* component : components_) {
    if (T* found = component->As<T>()) all.push_back(found);
  }
  return all;
}

template <typename T>
Ref<T> SceneObject::GetBelow(bool inactiveToo) const {
  if (!inactiveToo && !active_) return nullptr;
  Ref<T> first = Get<T>();
  if (first && !Leaves(*first)) return first;
  for (Pose* child : children_) {
    const Ref<T> found = static_cast<SceneObject*>(child)->GetBelow<T>(inactiveToo);
    if (found && !Leaves(*found)) return found;
    if (!first) first = found;
  }
  return first;
}

template <typename T>
std::vector<Ref<T>> SceneObject::GetAllBelow(bool inactiveToo) const {
  std::vector<Ref<T>> all;
  VisitTree([&](SceneObject& object) {
    if (!inactiveToo && !object.active_) return;
    for (const Ref<T>& found : object.GetAll<T>()) all.push_back(found);
  });
  return all;
}

template <typename T>
Ref<T> SceneObject::GetAbove() const {
  for (const Pose* pose = this; pose; pose = static_cast<const SceneObject*>(pose)->parent_) {
    if (const Ref<T> found = static_cast<const SceneObject*>(pose)->Get<T>()) return found;
  }
  return nullptr;
}
