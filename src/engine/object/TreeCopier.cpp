/*
 * Copies in two passes that share planned_ and the Copying table. CopyObjects makes the objects
 * and sets aside memory for the components, entering for each original its new life and the
 * distance in bytes to the copy. CopyComponents then runs the copy functions, when the table
 * already covers the whole tree. The result is inactive and gets no callbacks until World brings
 * it in.
 */
#include "engine/object/TreeCopier.h"

#include "engine/Log.h"

namespace {

std::ptrdiff_t Distance(const void* from, const void* to) {
  return reinterpret_cast<const char*>(to) - reinterpret_cast<const char*>(from);
}

}  // namespace

SceneObject* TreeCopier::Copy(const SceneObject& original) {
  TreeCopier copier;
  SceneObject* copy = copier.CopyObjects(original, nullptr);
  copier.CopyComponents();
  return copy;
}

SceneObject* TreeCopier::CopyObjects(const SceneObject& original, SceneObject* parent) {
  auto* copy = new SceneObject(original.Name());
  copy->CopyPose(original);
  copy->tag_ = original.tag_;
  copy->layer = original.layer;
  copy->switchedOn_ = original.switchedOn_;
  if (parent) copy->Link(parent);
  Copying::Add({original.life, copy->life, Distance(&original, copy)});
  for (const Component* component : original.components_) Plan(*component, *copy);
  copy->children_.reserve(original.children_.size());
  for (const Pose* child : original.children_) CopyObjects(static_cast<const SceneObject&>(*child), copy);
  return copy;
}

void TreeCopier::Plan(const Component& original, SceneObject& object) {
  ComponentType& type = *original.type_;
  if (!type.copy) {
    Copying::Add({original.life, Life(), 0});  // references to it read as none in the copy
    return Log::Error("{} can't be copied", original.Describe());
  }
  void* memory = ::operator new(type.size, std::align_val_t(type.alignment));
  // The life begins before the component exists, so that the table can already name it.
  planned_.push_back({&object, &original, {Lives::Begin(), &object, &type, memory}});
  Copying::Add({original.life, planned_.back().birth.life, Distance(original.whole_, memory)});
}

void TreeCopier::CopyComponents() {
  Component::Birth* before = Component::birth;
  Copying::inProgress = true;
  for (Planned& next : planned_) {
    ComponentType& type = *next.birth.type;
    // planned_ no longer grows here, so the pointer into it holds.
    Component::birth = &next.birth;
    try {
      type.copy(next.birth.whole, next.original->whole_);
      next.object->components_.push_back(type.asComponent(next.birth.whole));
    } catch (...) {
      Log::Failure(next.original->Describe(), std::current_exception());
      // The copy goes on without this component; with its life ended, references turned to it read
      // as none.
      Lives::End(next.birth.life);
      ::operator delete(next.birth.whole, std::align_val_t(type.alignment));
    }
  }
  Component::birth = before;
  Copying::Finish();
}
