// The base of everything that gives a scene object behaviour. Constructors only set defaults; what needs the
// rest of the scene waits for a callback. Callbacks are public, since the engine looks which ones a kind has.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>

#include "engine/object/ComponentType.h"
#include "engine/object/Life.h"
#include "engine/object/Ref.h"
#include "engine/object/Routine.h"

class SceneObject;
struct Contact;
class Collider;

class Component : public Living {
 public:
  const Ref<SceneObject> object;

  virtual void Wake() {}         // once, when it first stands on an active object
  virtual void Enabled() {}      // right after waking and at every later switching-on
  virtual void FirstFrame() {}   // once, before the first every-frame call
  virtual void PhysicsStep() {}  // every 0.02 s of game time
  virtual void EveryFrame() {}
  virtual void LateFrame() {}  // after routines and clips
  virtual void Disabled() {}   // at every switching-off and before the end
  virtual void Destroyed() {}  // last

  virtual void ContactBegan(const Contact&) {}
  virtual void TriggerEntered(Ref<Collider>) {}
  virtual void TriggerLeft(Ref<Collider>) {}
  virtual void FocusChanged(bool /*focused*/) {}
  virtual void Quitting() {}

  // A disabled component gets no frames and no messages, but wakes, can be called, and its routines go on.
  void SetEnabled(bool enabled);
  bool IsEnabled() const { return enabled_; }
  bool IsWorking() const { return (state_ & (Awake | Told)) == (Awake | Told); }

  // Runs a routine on this component up to its first wait. One that was called by name, be it here, by a
  // message or by an invoke, can be stopped by name.
  Running Start(Routine routine, std::string_view name = "");
  Running Start(std::string_view operation, const Value& value);
  Running Start(std::string_view operation);
  void StopRoutines();
  void StopRoutines(std::string_view name);

  // Calls an operation by name after a delay in seconds of game time, again and again when a repetition is
  // given, until cancelled. A delay of 0 comes later in this frame or in the next, never at once.
  void Invoke(std::string_view operation, float delay, float repeatEvery = 0);
  void CancelInvokes();
  void CancelInvokes(std::string_view operation);
  bool IsInvoking(std::string_view operation) const;

  // Calls an operation listed in OPERATIONS. False when this component has none of that name.
  bool Call(std::string_view operation, const Value& value);
  bool Call(std::string_view operation);

  // This component as another type, or null.
  template <typename T>
  T* As();

  const ComponentType& Type() const { return *type_; }
  std::vector<void*> BoundFields();  // see engine/ui/Binding.h
  std::string Describe() const;      // "TargetHandler on Target_3", for the log

  virtual ~Component() = default;

 protected:
  Component();
  Component(const Component& original);  // a copy starts afresh: not awake, no routines, no invokes
  Component& operator=(const Component&) = delete;

 private:
  friend class World;
  friend class SceneObject;
  friend class Routines;
  friend class TreeCopier;
  friend class RoutinePromise;

  enum State : std::uint8_t {
    Awake = 1,
    Told = 2,        // that it is enabled
    Started = 4,     // has had its first frame
    Leaving = 8,     // waits for its destruction
    Departing = 16,  // hears of its destruction, and can't be enabled any more
    Ended = 32
  };
  static constexpr std::uint8_t GetsFrames = Awake | Told | Started;

  struct Birth {
    Life life;
    SceneObject* object;
    ComponentType* type;
    void* whole;
  };
  static inline Birth* birth = nullptr;
  explicit Component(const Birth& birth);
  static const Birth& PresentBirth();

  ComponentType* type_;
  void* whole_;  // the start of its memory
  std::uint32_t placeInType_ = 0;
  std::uint32_t routines_ = 0;  // running on it
  std::uint32_t holds_ = 0;     // routines of its own operations; its memory outlives them
  std::uint8_t state_ = 0;
  bool enabled_ = true;
};

template <typename T>
T* Component::As() {
  if (type_->mark == &component_type::mark<T>) return static_cast<T*>(whole_);
  if constexpr (std::is_final_v<T>) {
    return nullptr;
  } else {
    return dynamic_cast<T*>(this);
  }
}
