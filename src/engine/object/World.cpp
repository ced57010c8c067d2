/*
 * Runs the life of objects and components, from joining the world through their callbacks until
 * their memory is freed. BringIn enters whole trees in the indexes and then settles them; Settle
 * wakes a component once and tells it when it starts or stops working. Destruction has separate
 * stages: a request marks and queues, RemoveDestroyed runs the last callbacks and buries, and
 * FreeMemory releases what is no longer held. Callbacks may create or destroy anything, so lists
 * are walked as copies or by index, and flags change before the callback that they guard.
 */
#include "engine/object/World.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/object/Labels.h"
#include "engine/object/Routines.h"
#include "engine/object/TreeCopier.h"
#include "engine/platform/Application.h"

namespace {

std::vector<SceneObject*> roots;
std::vector<Ref<Component>> newcomers;                       // awake, but without their first frame
// Bare pointers that may name ended components for a while; FreeMemory strikes those out before
// their memory goes.
std::vector<Component*> everyFrame, physicsStep, lateFrame;  // in order of waking
std::vector<Ref<SceneObject>> leavingObjects, moved;
std::vector<Ref<Component>> leavingComponents;
std::vector<Ref<SceneObject>> builtApart;  // templates, and what became parts of scenes since
// Gone, but their memory may still be in use further up the stack or by a routine.
std::vector<SceneObject*> buriedObjects;
std::vector<Component*> buriedComponents;

void Join(std::vector<SceneObject*>& holders, SceneObject& object, std::uint32_t& place) {
  place = static_cast<std::uint32_t>(holders.size());
  holders.push_back(&object);
}

SceneObject* CopyNamed(const Ref<SceneObject>& original) {
  if (!original) {
    Log::Error("nothing to make a copy of");
    return nullptr;
  }
  SceneObject* copy = TreeCopier::Copy(*original);
  copy->Rename(original->Name() + "(Clone)");
  return copy;
}

}  // namespace

void World::LogFailure(const Component& component) {
  Log::Failure(component.Describe(), std::current_exception());
}

// ---- Making and copying

Ref<SceneObject> World::New(std::string_view name, Ref<SceneObject> parent) {
  auto* object = new SceneObject(name);
  if (parent) object->Link(parent.Get());
  BringInIfItBelongs(*object);
  return object;
}

void World::BringInIfItBelongs(SceneObject& object) {
  const Ref<SceneObject> parent = object.Parent();
  // With a parent the object follows it, in the world or out of it. A root enters at once unless a
  // build is going on.
  if (parent ? parent->IsInWorld() : !building) return BringIn({&object});
  if (parent) return;
  builtApart.emplace_back(&object);
  building->made_.emplace_back(&object);
}

std::vector<Ref<SceneObject>> World::Building::Roots() const {
  std::vector<Ref<SceneObject>> roots;
  // An object made as a root may be gone or have been given a parent since; below another new tree
  // it would otherwise be brought in twice.
  std::ranges::copy_if(made_, std::back_inserter(roots),
                       [](const Ref<SceneObject>& object) { return object && !object->Parent(); });
  return roots;
}

void World::BuildAndBringIn(const std::function<void()>& build) {
  std::vector<Ref<SceneObject>> trees;
  {
    const Building scope;
    try {
      build();
    } catch (...) {
      Log::Failure("a scene", std::current_exception());
    }
    trees = scope.Roots();
  }
  BringIn(trees);
}

Ref<SceneObject> World::Copy(Ref<SceneObject> original, Ref<SceneObject> parent) {
  SceneObject* copy = CopyNamed(original);
  if (!copy) return nullptr;
  if (parent) {
    copy->Link(parent.Get());
  } else if (original->Parent()) {
    // A copy starts with the local pose of the original, which counted from a parent that the copy
    // doesn't have. As a root it takes the world pose instead: a child at 1 below a parent at 5,
    // neither turned nor scaled, is copied to 6.
    copy->SetLocalPosition(original->Position());
    copy->SetLocalRotation(original->Rotation());
    copy->SetLocalScale(original->Scale());
  }
  BringInIfItBelongs(*copy);
  return copy;
}

Ref<SceneObject> World::Copy(Ref<SceneObject> original, Vector3 position, Quaternion rotation) {
  SceneObject* copy = CopyNamed(original);
  if (!copy) return nullptr;
  if (original->Parent()) copy->SetLocalScale(original->Scale());
  copy->SetLocalPosition(position);
  copy->SetLocalRotation(rotation);
  BringInIfItBelongs(*copy);
  return copy;
}

// ---- In the world

void World::BringIn(const std::vector<Ref<SceneObject>>& trees) {
  // Two passes: every tree is in the indexes before the first callback runs, so a Wake in the
  // first tree can find objects of the last.
  for (const Ref<SceneObject>& tree : trees) {
    SceneObject* parent = tree->Parent().Get();
    if (!parent) JoinRoots(*tree);
    tree->UpdateActivity(!parent || parent->active_);
    tree->VisitTree([](SceneObject& object) {
      object.inWorld_ = true;
      EnterIndexes(object);
      for (Component* component : object.components_) EnterIndex(*component);
    });
  }
  for (const Ref<SceneObject>& tree : trees) {
    // An earlier tree's callbacks may have destroyed this one.
    if (tree) SettleTree(*tree);
  }
}

void World::JoinRoots(SceneObject& object) {
  object.sibling_ = roots.empty() ? 0 : roots.back()->sibling_ + 1;
  roots.push_back(&object);
}

void World::LeaveRoots(SceneObject& object) { std::erase(roots, &object); }

std::vector<Ref<SceneObject>> World::Roots() { return {roots.begin(), roots.end()}; }

void World::EnterIndexes(SceneObject& object) {
  Join(object.name_->holders, object, object.placeInName_);
  Join(object.tag_->holders, object, object.placeInTag_);
}

void World::LeaveIndexes(SceneObject& object) {
  // The last holder moves into the gap and learns its new place, which saves a search: removing B
  // from A, B, C, D leaves A, D, C with D at place 1. The lists therefore keep no lasting order,
  // and look-ups compare by Precedes.
  auto& names = object.name_->holders;
  names[object.placeInName_] = names.back();
  names[object.placeInName_]->placeInName_ = object.placeInName_;
  names.pop_back();
  auto& tags = object.tag_->holders;
  tags[object.placeInTag_] = tags.back();
  tags[object.placeInTag_]->placeInTag_ = object.placeInTag_;
  tags.pop_back();
}

void World::EnterIndex(Component& component) {
  auto& present = component.type_->present;
  component.placeInType_ = static_cast<std::uint32_t>(present.size());
  present.push_back(&component);
}

void World::LeaveIndex(Component& component) {
  auto& present = component.type_->present;
  present[component.placeInType_] = present.back();
  present[component.placeInType_]->placeInType_ = component.placeInType_;
  present.pop_back();
}

// Brings a component's callbacks up to date with whether it is enabled on an active object.
void World::Settle(Component& component) {
  using C = Component;
  if (component.state_ & C::Ended) return;
  // Departing keeps a component that never woke from waking on its way out.
  if (component.object->active_ && !(component.state_ & (C::Awake | C::Departing))) {
    // Set before Wake, so a Settle that Wake sets off doesn't wake it again.
    component.state_ |= C::Awake;
    newcomers.emplace_back(&component);
    if (component.type_->everyFrame) everyFrame.push_back(&component);
    if (component.type_->physicsStep) physicsStep.push_back(&component);
    if (component.type_->lateFrame) lateFrame.push_back(&component);
    Guard(component, [&] { component.Wake(); });
    // Wake may have destroyed the component; its memory is still there to be read.
    if (component.state_ & C::Ended) return;
  }
  const bool works = component.enabled_ && component.object->active_ && !(component.state_ & C::Departing);
  // Told records which of the two callbacks came last, so they alternate. If Wake switches its
  // object off, works is false and Told unset, and neither is called.
  if (works == ((component.state_ & C::Told) != 0)) return;
  component.state_ ^= C::Told;
  Guard(component, [&] { works ? component.Enabled() : component.Disabled(); });
}

void World::SettleTree(SceneObject& tree) {
  // References: callbacks may change the tree and destroy anything.
  for (const Ref<Component>& component : tree.GetAllBelow<Component>()) {
    if (!component) continue;
    if (!component->object->active_) Routines::StopAll(*component);
    if (component) Settle(*component);
  }
}

// ---- Finding

bool World::Precedes(const SceneObject& a, const SceneObject& b) {
  // Climbs until the two stand side by side. For /A/B and /C, the first goes from B up to A, and
  // then A and C, both roots, are compared by sibling_.
  const auto depth = [](const SceneObject* object) {
    int count = 0;
    for (; object->parent_; object = static_cast<const SceneObject*>(object->parent_)) ++count;
    return count;
  };
  const auto up = [](const SceneObject* object) { return static_cast<const SceneObject*>(object->parent_); };
  const int depthA = depth(&a), depthB = depth(&b);
  const SceneObject *first = &a, *second = &b;
  for (int i = depthA; i > depthB; --i) first = up(first);
  for (int i = depthB; i > depthA; --i) second = up(second);
  // One stands above the other, and the upper one comes first. An object doesn't precede itself,
  // which sorting needs.
  if (first == second) return depthA < depthB;
  while (up(first) != up(second)) first = up(first), second = up(second);
  return first->sibling_ < second->sibling_;
}

bool World::Precedes(const Component& a, const Component& b) {
  if (a.object != b.object) return Precedes(*a.object, *b.object);
  const auto& together = a.object->components_;
  return std::ranges::find(together, &a) < std::ranges::find(together, &b);
}

// The first that stays, in hierarchy order, or else the first that leaves.
template <typename Fits>
SceneObject* World::FirstOf(const std::vector<SceneObject*>& holders, const Fits& fits) {
  SceneObject* best = nullptr;
  for (SceneObject* object : holders) {
    if (!object->active_ || !fits(*object)) continue;
    if (!best) {
      best = object;
      continue;
    }
    const bool leaves = object->Leaves(), bestLeaves = best->Leaves();
    // Holders are in no order, so each is compared with the best so far. One that stays beats one
    // that leaves; between equals the hierarchy decides.
    if (leaves == bestLeaves ? Precedes(*object, *best) : bestLeaves) best = object;
  }
  return best;
}

Ref<SceneObject> World::FindByPath(std::string_view path) {
  // Looks up the last name and then checks those above it: "/A/B" takes the holders of B and
  // leaves "/A" for StandsBelow.
  const size_t slash = path.rfind('/');
  if (slash == path.npos)
    return FirstOf(Labels::OfName(path)->holders, [](const SceneObject&) { return true; });
  const std::string_view above = path.substr(0, slash);
  return FirstOf(Labels::OfName(path.substr(slash + 1))->holders,
                 [&](const SceneObject& object) { return StandsBelow(object, above); });
}

// Whether the names above the object, going up, are those of the path. An empty name ends at the root.
bool World::StandsBelow(const SceneObject& object, std::string_view path) {
  const SceneObject* above = object.Parent().Get();
  while (true) {
    const size_t slash = path.rfind('/');
    const std::string_view name = slash == path.npos ? path : path.substr(slash + 1);
    // Reached when the path began with a slash. "/A" first matches A and then leaves an empty
    // path, so A has to be a root; a plain "A" ends at the return below and may stand anywhere.
    if (name.empty() && slash == path.npos) return above == nullptr;
    if (!above || above->Name() != name) return false;
    if (slash == path.npos) return true;
    path = path.substr(0, slash);
    above = above->Parent().Get();
  }
}

Ref<SceneObject> World::FindByTag(std::string_view tag) {
  return FirstOf(Labels::OfTag(tag)->holders, [](const SceneObject&) { return true; });
}

std::vector<Ref<SceneObject>> World::FindAllByTag(std::string_view tag) {
  std::vector<SceneObject*> found;
  std::ranges::copy_if(Labels::OfTag(tag)->holders, std::back_inserter(found),
                       [](const SceneObject* object) { return object->IsActive(); });
  std::ranges::sort(found, [](const SceneObject* a, const SceneObject* b) { return Precedes(*a, *b); });
  return {found.begin(), found.end()};
}

void World::Moved(SceneObject& object) { moved.emplace_back(&object); }

std::vector<Ref<SceneObject>> World::TakeMoved() {
  std::erase(moved, nullptr);
  for (const Ref<SceneObject>& object : moved) object->toldOfMove_ = false;
  return std::exchange(moved, {});
}

// ---- The callbacks of a frame

void World::FirstFrames() {
  std::vector<Ref<Component>> waiting;
  for (size_t i = 0; i < newcomers.size(); ++i) {  // grows meanwhile
    // A copy, since a newcomer that joins during the callback may move the vector's storage.
    const Ref<Component> component = newcomers[i];
    if (!component) continue;
    if (!component->IsWorking()) {
      // Not working yet, so it keeps its place in line for a later pass.
      waiting.push_back(component);
      continue;
    }
    component->state_ |= Component::Started;
    Guard(*component, [&] { component->FirstFrame(); });
  }
  newcomers = std::move(waiting);
}

template <typename Callback>
void World::CallWorking(const std::vector<Component*>& list, const Callback& callback) {
  const size_t count = list.size();  // those that wake meanwhile have not had their first frame
  for (size_t i = 0; i < count; ++i) {
    // Read by index each time, as a callback may append to the list. A component destroyed
    // meanwhile is still in memory with its state_ reset to Ended, so the test below passes over
    // it.
    Component& component = *list[i];
    if ((component.state_ & Component::GetsFrames) != Component::GetsFrames) continue;
    Guard(component, [&] { callback(component); });
  }
}

void World::EveryFrames() {
  CallWorking(everyFrame, [](Component& component) { component.EveryFrame(); });
}
void World::PhysicsSteps() {
  CallWorking(physicsStep, [](Component& component) { component.PhysicsStep(); });
}
void World::LateFrames() {
  CallWorking(lateFrame, [](Component& component) { component.LateFrame(); });
}

void World::TellFocus(bool focused) {
  Application::hasFocus = focused;
  for (const Ref<Component>& component : FindAll<Component>()) {
    if (component && component->IsWorking()) Guard(*component, [&] { component->FocusChanged(focused); });
  }
}

void World::TellQuitting() {
  for (const Ref<Component>& component : FindAll<Component>()) {
    if (component && component->IsWorking()) Guard(*component, [&] { component->Quitting(); });
  }
}

// ---- Destroying

void World::DestroyLater(Ref<SceneObject> object) {
  if (!object || std::exchange(object->leaving_, true)) return;
  leavingObjects.push_back(object);
}

void World::DestroyLater(Ref<Component> component) {
  if (!component || component->state_ & Component::Leaving) return;
  component->state_ |= Component::Leaving;
  leavingComponents.push_back(component);
}

void World::DestroyAtOnce(Ref<SceneObject> object) {
  if (object) EndTree(*object);
}

void World::DestroyAtOnce(Ref<Component> component) {
  if (!component) return;
  SceneObject& object = *component->object;
  Component* ending = component.Get();  // the reference reads as none afterwards
  // The component is still in components_ during its last callbacks and is taken out when they are
  // over.
  End(*ending);
  std::erase(object.components_, ending);
}

void World::EndTree(SceneObject& tree) {
  // A callback below that destroys the same tree again ends here.
  if (std::exchange(tree.ended_, true)) return;
  tree.leaving_ = true;
  // If the tree was active in the world, this stops its routines and runs the Disabled callbacks
  // while it is still whole.
  tree.SetActive(false);
  for (const Ref<Component>& component : tree.GetAllBelow<Component>()) {
    if (component) TellDestroyed(*component);
  }
  if (!Lives::Continue(tree.life)) return;  // one of them has destroyed what stands above
  if (tree.parent_) {
    std::erase(static_cast<SceneObject*>(tree.parent_)->children_, &tree);
  } else if (tree.inWorld_) {
    LeaveRoots(tree);
  }
  // Everything below is marked and buried too; its memory stays until FreeMemory.
  tree.VisitTree([](SceneObject& object) {
    object.ended_ = true;
    for (Component* component : object.components_) BuryComponent(*component);
    if (object.inWorld_) LeaveIndexes(object);
    Lives::End(object.life);
    buriedObjects.push_back(&object);
  });
}

void World::End(Component& component) {
  Routines::StopAll(component);
  TellDestroyed(component);
  BuryComponent(component);
}

// Its last callbacks, each once, whatever the component destroys there.
void World::TellDestroyed(Component& component) {
  if (component.state_ & Component::Ended) return;
  // With Departing set, Settle counts it as not working, so one that was told Enabled gets
  // Disabled before Destroyed.
  component.state_ |= Component::Departing;
  if (component.object->inWorld_) Settle(component);
  // A component that never woke isn't told of its end. The bit is cleared before the callback, so
  // Destroyed comes once.
  if (!(component.state_ & Component::Awake)) return;
  component.state_ ^= Component::Awake;
  Guard(component, [&] { component.Destroyed(); });
}

void World::BuryComponent(Component& component) {
  if (component.state_ & Component::Ended) return;
  component.state_ = Component::Ended;
  if (component.object->inWorld_) LeaveIndex(component);
  Lives::End(component.life);
  buriedComponents.push_back(&component);
  // Once more, for routines that the last callbacks may have started.
  Routines::StopAll(component);
}

void World::RemoveDestroyed() {
  // Last callbacks may ask for more destruction, so this goes on until both queues are empty. The
  // exchange leaves the queues free to grow while their old content is walked.
  while (!leavingComponents.empty() || !leavingObjects.empty()) {
    for (const Ref<Component>& component : std::exchange(leavingComponents, {})) DestroyNow(component);
    for (const Ref<SceneObject>& object : std::exchange(leavingObjects, {})) DestroyNow(object);
  }
  FreeMemory();
}

// Only between callbacks, when nothing on the stack can stand in that memory.
void World::FreeMemory() {
  if (buriedComponents.empty() && buriedObjects.empty()) return;
  const auto ended = [](const Component* component) { return (component->state_ & Component::Ended) != 0; };
  for (auto* list : {&everyFrame, &physicsStep, &lateFrame}) std::erase_if(*list, ended);
  std::erase_if(buriedComponents, [](Component* component) {
    // Still in use by a holder or a routine: it stays buried and is tried again next time.
    if (component->holds_ || component->routines_) return false;
    // Read before the destructor, which ends the fields. The memory is released apart from it
    // because AddRaw and TreeCopier obtained it that way.
    void* memory = component->whole_;
    const auto alignment = std::align_val_t(component->type_->alignment);
    component->~Component();
    ::operator delete(memory, alignment);
    return true;
  });
  for (SceneObject* object : std::exchange(buriedObjects, {})) delete object;
}

void World::DestroyRoots(bool survivorsToo) {
  // Twice, for what the first ones have made on their way out.
  for (int round = 0; round < 2; ++round) {
    for (const Ref<SceneObject>& root : Roots()) {
      if (root && (survivorsToo || !root->survives_)) DestroyNow(root);
    }
  }
}

void World::DestroyForNextScene() { DestroyRoots(false); }

void World::Clear() {
  DestroyRoots(true);
  // Trees that became part of a scene and ended above read as none by now; templates still stand.
  for (const Ref<SceneObject>& root : std::exchange(builtApart, {})) DestroyNow(root);
  Routines::StopEverything();
  newcomers.clear();
  // Comes last, as FreeMemory keeps a component that still has routines_.
  RemoveDestroyed();
}
