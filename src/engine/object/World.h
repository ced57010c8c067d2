// All scene objects that are there: making, copying, finding and destroying them, and the callbacks of their
// components.
#pragma once

#include <algorithm>
#include <functional>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/object/Operations.h"
#include "engine/object/Ref.h"
#include "engine/object/SceneObject.h"

class World {
 public:
  // While one lives, new objects are parts of a template or of a scene still being built: they are not found
  // and don't wake.
  class Building {
   public:
    Building() : before_(std::exchange(building, this)) {}
    ~Building() { building = before_; }
    Building(const Building&) = delete;

    // Those made meanwhile that stand below nothing.
    std::vector<Ref<SceneObject>> Roots() const;

   private:
    friend class World;
    std::vector<Ref<SceneObject>> made_;
    Building* before_;
  };

  static Ref<SceneObject> New(std::string_view name, Ref<SceneObject> parent);
  static Ref<SceneObject> Copy(Ref<SceneObject> original, Ref<SceneObject> parent);
  static Ref<SceneObject> Copy(Ref<SceneObject> original, Vector3 position, Quaternion rotation);

  // Puts trees that were built apart into the world. All can be found before the first one wakes.
  static void BringIn(const std::vector<Ref<SceneObject>>& trees);

  // The same for all roots that a function makes.
  static void BuildAndBringIn(const std::function<void()>& build);

  static std::vector<Ref<SceneObject>> Roots();
  static void DestroyForNextScene();  // every root that doesn't survive scene loads
  static void Clear();                // everything at once, templates too, at the end of the program

  static void DestroyLater(Ref<SceneObject> object);
  static void DestroyLater(Ref<Component> component);
  static void DestroyAtOnce(Ref<SceneObject> object);
  static void DestroyAtOnce(Ref<Component> component);

  static Ref<SceneObject> FindByPath(std::string_view path);
  static Ref<SceneObject> FindByTag(std::string_view tag);
  static std::vector<Ref<SceneObject>> FindAllByTag(std::string_view tag);
  template <typename T>
  static Ref<T> FindByType();
  template <typename T>
  static std::vector<Ref<T>> FindAllOfType();

  // The callbacks of a frame, each step of the loop its own.
  static void FirstFrames();
  static void PhysicsSteps();
  static void EveryFrames();
  static void LateFrames();
  static void RemoveDestroyed();
  static void TellFocus(bool focused);
  static void TellQuitting();

  // Objects that may have moved since they were last asked for.
  static std::vector<Ref<SceneObject>> TakeMoved();

  // Runs a callback of the engine: an error in it is logged with the component's name and ends there.
  template <typename Callback>
  static void Guard(Component& component, const Callback& callback);

 private:
  friend class SceneObject;
  friend class Component;

  static void BringInIfItBelongs(SceneObject& object);
  static void JoinRoots(SceneObject& object);
  static void LeaveRoots(SceneObject& object);
  static void EnterIndexes(SceneObject& object);
  static void LeaveIndexes(SceneObject& object);
  static void EnterIndex(Component& component);
  static void LeaveIndex(Component& component);
  static void Moved(SceneObject& object);

  static void Settle(Component& component);
  static void SettleTree(SceneObject& tree);
  template <typename Callback>
  static void CallWorking(const std::vector<Component*>& list, const Callback& callback);
  static void LogFailure(const Component& component);

  static bool Precedes(const SceneObject& a, const SceneObject& b);  // in hierarchy order
  static bool Precedes(const Component& a, const Component& b);
  static bool StandsBelow(const SceneObject& object, std::string_view path);
  template <typename Fits>
  static SceneObject* FirstOf(const std::vector<SceneObject*>& holders, const Fits& fits);

  static void EndTree(SceneObject& tree);
  static void End(Component& component);
  static void TellDestroyed(Component& component);
  static void BuryComponent(Component& component);
  static void DestroyRoots(bool survivorsToo);
  static void FreeMemory();

  static inline Building* building = nullptr;
};

template <typename Callback>
void World::Guard(Component& component, const Callback& callback) {
  try {
    callback();
  } catch (...) {
    LogFailure(component);
  }
}

template <typename T>
std::vector<Ref<T>> World::FindAllOfType() {
  std::vector<T*> found;
  for (ComponentType* type : ComponentType::All()) {
    if (type->present.empty() || !type->present.front()->template As<T>()) continue;
    for (Component* component : type->present) {
      if (component->object->IsActive()) found.push_back(component->template As<T>());
    }
  }
  std::ranges::sort(found, [](const T* a, const T* b) { return Precedes(*a, *b); });
  return {found.begin(), found.end()};
}

template <typename T>
Ref<T> World::FindByType() {
  const std::vector<Ref<T>> all = FindAllOfType<T>();
  const auto staying =
      std::ranges::find_if(all, [](const Ref<T>& each) { return !SceneObject::Leaves(*each); });
  if (staying != all.end()) return *staying;
  return all.empty() ? nullptr : all.front();
}

// A new object with nothing on it, active, at its parent's place.
inline Ref<SceneObject> NewObject(std::string_view name = "", Ref<SceneObject> parent = nullptr) {
  return World::New(name, parent);
}

// A copy of a template or of an object in the scene, named after it plus "(Clone)", with every active
// component awake. References within the tree point into the copy. An absent original gives none, logged.
inline Ref<SceneObject> Instantiate(Ref<SceneObject> original, Ref<SceneObject> parent = nullptr) {
  return World::Copy(original, parent);
}
inline Ref<SceneObject> Instantiate(Ref<SceneObject> original, Vector3 position,
                                    Quaternion rotation = NoTurn) {
  return World::Copy(original, position, rotation);
}

// At the end of the frame; until then the object works. Destroying a none does nothing.
inline void Destroy(Ref<SceneObject> object) { World::DestroyLater(object); }
inline void Destroy(Ref<Component> component) { World::DestroyLater(component); }
// At once, for the rare caller that looks up in the same breath.
inline void DestroyNow(Ref<SceneObject> object) { World::DestroyAtOnce(object); }
inline void DestroyNow(Ref<Component> component) { World::DestroyAtOnce(component); }

// Active objects only, the first in hierarchy order. "/A" is a root object, "A/B" the first B directly below
// any A.
inline Ref<SceneObject> Find(std::string_view path) { return World::FindByPath(path); }
inline Ref<SceneObject> FindTagged(std::string_view tag) { return World::FindByTag(tag); }
inline std::vector<Ref<SceneObject>> FindAllTagged(std::string_view tag) { return World::FindAllByTag(tag); }
template <typename T>
std::vector<Ref<T>> FindAll() {
  return World::FindAllOfType<T>();
}

template <typename T>
Ref<T> FindFirst() {
  return World::FindByType<T>();
}
// The one that was found first, for as long as it lives.
template <typename T>
Ref<T> FindOnce() {
  static Ref<T> found;
  if (!found) found = FindFirst<T>();
  return found;
}
