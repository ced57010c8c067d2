/*
 * Gives components their identity, their operations by name and their routines, handing the timing
 * to Routines and the switching to World. Each constructor, the copying one included, takes life,
 * object, type and memory from the static birth record, which must be set beforehand. Operations
 * are looked up in a table that belongs to the type, not to the single component.
 */
#include "engine/object/Component.h"

#include <fmt/format.h>

#include <stdexcept>

#include "engine/object/Routines.h"
#include "engine/object/Value.h"
#include "engine/object/World.h"

std::vector<ComponentType*>& ComponentType::All() {
  static std::vector<ComponentType*> all;
  return all;
}

const Component::Birth& Component::PresentBirth() {
  if (!birth) throw std::logic_error("components are made by SceneObject::Add");
  return *birth;
}

Component::Component() : Component(PresentBirth()) {}
Component::Component(const Component& original) : Component(PresentBirth()) { enabled_ = original.enabled_; }
Component::Component(const Birth& birth)
    : Living(birth.life), object(birth.object), type_(birth.type), whole_(birth.whole) {}

// The flag is stored before World settles the component. Outside the world, or once the object is
// gone, only the flag changes.
void Component::SetEnabled(bool enabled) {
  enabled_ = enabled;
  if (object && object->IsInWorld()) World::Settle(*this);
}

Running Component::Start(Routine routine, std::string_view name) {
  return Routines::Start(*this, std::move(routine), name);
}
Running Component::Start(std::string_view operation) { return Start(operation, Value()); }
// An unknown name throws here, while Call reports it with false.
Running Component::Start(std::string_view operation, const Value& value) {
  const auto found = type_->operations.find(operation);
  if (found == type_->operations.end())
    throw std::invalid_argument(fmt::format("{} has no {}", Describe(), operation));
  return found->second(*this, value);
}

void Component::StopRoutines() { Routines::StopAll(*this); }
void Component::StopRoutines(std::string_view name) { Routines::StopNamed(*this, name); }

void Component::Invoke(std::string_view operation, float delay, float repeatEvery) {
  Routines::Invoke(*this, operation, delay, repeatEvery);
}
void Component::CancelInvokes() { Routines::CancelInvokes(*this); }
void Component::CancelInvokes(std::string_view operation) { Routines::CancelInvokes(*this, operation); }
bool Component::IsInvoking(std::string_view operation) const {
  return Routines::IsInvoking(*this, operation);
}

bool Component::Call(std::string_view operation) { return Call(operation, Value()); }
// The Running that the operation returns is dropped; a caller who needs it uses Start.
bool Component::Call(std::string_view operation, const Value& value) {
  const auto found = type_->operations.find(operation);
  if (found == type_->operations.end()) return false;
  found->second(*this, value);
  return true;
}

// The type keeps offsets, learnt from the first component of the kind. They count from whole_, not
// from this, as the Component part needn't lie at the start of the memory.
std::vector<void*> Component::BoundFields() {
  std::vector<void*> fields;
  for (const std::ptrdiff_t place : type_->boundFields) fields.push_back(static_cast<char*>(whole_) + place);
  return fields;
}

std::string Component::Describe() const {
  return fmt::format("{} on {}", type_->name, object ? object->PathName() : "a destroyed object");
}
