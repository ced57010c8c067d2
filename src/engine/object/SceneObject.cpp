/*
 * Keeps an object's own state (labels, switch, place among its siblings, components) and tells
 * World when a change there matters to the rest. A change of activity runs in two steps: active_
 * is set throughout the subtree first, then World::SettleTree runs the callbacks, which may change
 * anything. An object outside the world enters no index and gets no callbacks until World::BringIn
 * takes in its tree.
 */
#include "engine/object/SceneObject.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/object/Labels.h"
#include "engine/object/World.h"

namespace {

// Poses in the tree are taken to be SceneObjects, and the cast doesn't check it. A null pose gives
// null, which is how Parent() of a root reads as none.
SceneObject* AsObject(const Pose* pose) {
  return const_cast<SceneObject*>(static_cast<const SceneObject*>(pose));
}

}  // namespace

SceneObject::SceneObject(std::string_view name)
    : Living(Lives::Begin()), name_(Labels::OfName(name)), tag_(Labels::OfTag("")) {}

const std::string& SceneObject::Name() const { return name_->text; }
const std::string& SceneObject::Tag() const { return tag_->text; }

void SceneObject::Rename(std::string_view name) {
  // LeaveIndexes finds the lists of holders through the labels, so it has to run while the old
  // name still stands.
  if (inWorld_) World::LeaveIndexes(*this);
  name_ = Labels::OfName(name);
  if (inWorld_) World::EnterIndexes(*this);
}

void SceneObject::Retag(std::string_view tag) {
  if (inWorld_) World::LeaveIndexes(*this);
  tag_ = Labels::OfTag(tag);
  if (inWorld_) World::EnterIndexes(*this);
}

void SceneObject::SetActive(bool on) {
  if (on && ended_) return;  // its destruction has begun
  switchedOn_ = on;
  // Under an inactive parent active_ stays false, so UpdateActivity reports no change and no
  // callback runs.
  if (inWorld_ && UpdateActivity(!parent_ || AsObject(parent_)->active_)) World::SettleTree(*this);
}

// True when the activity of this object, and so perhaps of those below it, has changed.
bool SceneObject::UpdateActivity(bool aboveIsActive) {
  const bool active = switchedOn_ && aboveIsActive;
  // What is below depends on this object only through active_, so when that stays the same the
  // whole subtree can be skipped.
  if (active == active_) return false;
  active_ = active;
  for (Pose* child : children_) AsObject(child)->UpdateActivity(active);
  return true;
}

Ref<SceneObject> SceneObject::Parent() const { return AsObject(parent_); }

void SceneObject::SetParent(Ref<SceneObject> parent, bool keepWorldPose) {
  // Walks up parent_ would never end in a loop, so one is refused before anything has changed.
  if (parent && (parent.Get() == this || parent->IsBelow(*this))) {
    throw std::invalid_argument(fmt::format("{} can't stand below itself", PathName()));
  }
  if (IsEnding() || (parent && parent->IsEnding()))
    return Log::Warning("{} stays where it is, since it or its new parent is being destroyed", PathName());
  // Has to come before Attach, while parent_ still tells that this was a root. A root that is
  // given no parent leaves and rejoins, and so becomes the last root.
  if (inWorld_ && !parent_) World::LeaveRoots(*this);
  Attach(parent.Get(), keepWorldPose);
  if (parent) NumberAsLastChild();
  // Without a parent, an object in the world stays there, and one outside enters unless a build is
  // going on.
  const bool belongsInWorld = parent ? parent->inWorld_ : inWorld_ || !World::building;
  if (!inWorld_ && belongsInWorld) return World::BringIn({this});
  if (inWorld_ && !parent) World::JoinRoots(*this);
  if (inWorld_ && UpdateActivity(!parent_ || AsObject(parent_)->active_)) World::SettleTree(*this);
}

// Under a parent from the start, its local pose unchanged.
void SceneObject::Link(SceneObject* parent) {
  Attach(parent, false);
  NumberAsLastChild();
}

void SceneObject::NumberAsLastChild() {
  const auto& siblings = AsObject(parent_)->children_;
  // The list already ends with this object, so its neighbour is the last but one. Numbers only
  // have to grow, and gaps may stay: when 0, 1, 2 loses its 1, the next child gets 3.
  sibling_ = siblings.size() < 2 ? 0 : AsObject(siblings[siblings.size() - 2])->sibling_ + 1;
}

Ref<SceneObject> SceneObject::Child(int index) const {
  if (index < 0 || index >= ChildCount()) throw IndexOutOfRange(index, ChildCount());
  return AsObject(children_[static_cast<size_t>(index)]);
}

std::vector<Ref<SceneObject>> SceneObject::Children() const {
  std::vector<Ref<SceneObject>> all;
  all.reserve(children_.size());
  for (Pose* child : children_) all.emplace_back(AsObject(child));
  return all;
}

std::vector<Ref<SceneObject>> SceneObject::AllBelow() const {
  std::vector<Ref<SceneObject>> all;
  VisitTree([&](SceneObject& object) {
    if (&object != this) all.emplace_back(&object);
  });
  return all;
}

bool SceneObject::IsBelow(const SceneObject& other) const {
  for (const Pose* pose = parent_; pose; pose = AsObject(pose)->parent_) {
    if (pose == &other) return true;
  }
  return false;
}

bool SceneObject::IsEnding() const {
  for (const Pose* pose = this; pose; pose = AsObject(pose)->parent_) {
    if (AsObject(pose)->ended_) return true;
  }
  return false;
}

bool SceneObject::Leaves() const {
  for (const Pose* pose = this; pose; pose = AsObject(pose)->parent_) {
    if (AsObject(pose)->leaving_) return true;
  }
  return false;
}

bool SceneObject::Leaves(const Component& component) {
  return component.state_ & Component::Leaving || component.object->Leaves();
}

// Takes one name at a time and tries each child that bears it: for "A/B" with two children A, the
// second is searched when the first has no B. A match that leaves is kept as a fallback while the
// search goes on for one that stays.
Ref<SceneObject> SceneObject::Find(std::string_view path) const {
  const size_t slash = path.find('/');
  const std::string_view first = path.substr(0, slash);
  SceneObject* leaving = nullptr;
  for (Pose* pose : children_) {
    SceneObject* child = AsObject(pose);
    if (child->Name() != first) continue;
    const Ref<SceneObject> found = slash == path.npos ? Ref(child) : child->Find(path.substr(slash + 1));
    if (!found) continue;
    if (!found->Leaves()) return found;
    if (!leaving) leaving = found.Get();
  }
  return leaving;
}

void SceneObject::Send(std::string_view operation) { Send(operation, Value()); }
void SceneObject::Send(std::string_view operation, const Value& value) {
  // A copy: receivers may add and remove components.
  for (const Ref<Component>& component : GetAll<Component>()) {
    // Tested at its turn, since an earlier receiver may have destroyed or disabled it.
    if (component && component->IsWorking()) component->Call(operation, value);
  }
}

void SceneObject::Broadcast(std::string_view operation) { Broadcast(operation, Value()); }
void SceneObject::Broadcast(std::string_view operation, const Value& value) {
  for (const Ref<Component>& component : GetAllBelow<Component>(false)) {
    if (component && component->IsWorking()) component->Call(operation, value);
  }
}

void SceneObject::SurviveSceneLoads() {
  SceneObject* root = this;
  while (root->parent_) root = AsObject(root->parent_);
  root->survives_ = true;
}

std::string SceneObject::PathName() const {
  return (parent_ ? AsObject(parent_)->PathName() : "") + "/" + Name();
}

Component* SceneObject::AddRaw(ComponentType& type, void (*construct)(void*, void*), void* arguments) {
  void* memory = ::operator new(type.size, std::align_val_t(type.alignment));
  Component::Birth birth{Lives::Begin(), this, &type, memory};
  // The earlier values are put back afterwards, so a constructor that adds another component finds
  // its own birth in place again when the inner one is done.
  Component::Birth* birthBefore = std::exchange(Component::birth, &birth);
  ComponentType* learningBefore = std::exchange(ComponentType::learning, type.known ? nullptr : &type);
  const void* learningFromBefore = std::exchange(ComponentType::learningFrom, memory);
  const auto restore = [&] {
    Component::birth = birthBefore;
    ComponentType::learning = learningBefore;
    ComponentType::learningFrom = learningFromBefore;
  };
  try {
    construct(memory, arguments);
  } catch (...) {
    restore();
    // The component is in no list yet, so ending its life and freeing the memory is all there is
    // to undo.
    Lives::End(birth.life);
    ::operator delete(memory, std::align_val_t(type.alignment));
    throw;
  }
  restore();
  type.known = true;
  Component* component = type.asComponent(memory);
  components_.push_back(component);
  if (inWorld_) {
    // Listed first, because Settle may call Wake, which can already look for this component.
    World::EnterIndex(*component);
    World::Settle(*component);
  }
  return component;
}

void SceneObject::Moved() {
  // Many moves between two calls of World::TakeMoved make one entry; TakeMoved clears the flag.
  if (std::exchange(toldOfMove_, true)) return;
  World::Moved(*this);
}
