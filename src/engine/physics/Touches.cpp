/*
 * Compares what touches now with what touched a step ago and tells the components on both sides
 * about the differences. Contacts come from Bullet's list of near pairs, trigger meetings from
 * overlap tests around the colliders that changed. Pairs are known by their two ids, the smaller
 * first, so it doesn't matter which side is found first.
 */
#include "engine/physics/Touches.h"

#include "engine/object/World.h"
#include "engine/physics/BodyMotion.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Simulation.h"

namespace {

Ref<Collider> ColliderAt(const btCollisionObject& thing, int part) {
  // A body may stand for several colliders, and the index in the contact point tells which one was
  // hit.
  if (btRigidBody::upcast(&thing)) return static_cast<BodyMotion*>(thing.getUserPointer())->Part(part);
  return static_cast<Collider*>(thing.getUserPointer());
}

// Calls the components on a collider's object, and on its body's when that is another.
template <typename Callback>
void TellComponents(const Ref<Collider>& collider, const Callback& callback) {
  std::vector<Ref<Component>> listeners = collider->object->GetAll<Component>();
  const Ref<RigidBody> body = collider->Body();
  if (body && body->object != collider->object) {
    std::ranges::copy(body->object->GetAll<Component>(), std::back_inserter(listeners));
  }
  for (const Ref<Component>& listener : listeners) {
    // Asked again for each listener, because an earlier callback may have destroyed it or switched
    // it off.
    if (listener && listener->IsWorking()) World::Guard(*listener, [&] { callback(*listener); });
  }
}

// Calls both sides, until one of the two is destroyed.
template <typename Callback>
void TellBoth(const Ref<Collider>& a, const Ref<Collider>& b, const Callback& callback) {
  const auto tell = [&](const Ref<Collider>& own, const Ref<Collider>& other) {
    if (!own) return;
    TellComponents(own, [&](Component& listener) {
      if (own && other) callback(listener, own, other);
    });
  };
  tell(a, b);
  tell(b, a);
}

}  // namespace

void Touches::Tell(Simulation& simulation) {
  const std::vector<Contact> contacts = FindContacts(simulation);
  // FindLeft has to run first: it reads changed_, which FindEntered empties. Callbacks may move or
  // destroy colliders, so none runs until all three lists are complete.
  const std::vector<Meeting> left = FindLeft(simulation), entered = FindEntered(simulation);
  for (const Contact& contact : contacts) {
    TellBoth(contact.own, contact.other, [&](Component& listener, Ref<Collider> own, Ref<Collider> other) {
      listener.ContactBegan({own, other, contact.point});
    });
  }
  for (const Meeting& meeting : left) {
    TellBoth(meeting.a, meeting.b,
             [](Component& listener, Ref<Collider>, Ref<Collider> other) { listener.TriggerLeft(other); });
  }
  for (const Meeting& meeting : entered) {
    TellBoth(meeting.a, meeting.b,
             [](Component& listener, Ref<Collider>, Ref<Collider> other) { listener.TriggerEntered(other); });
  }
}

std::vector<Contact> Touches::FindContacts(Simulation& simulation) {
  if (!simulation.HasBodies()) {  // Bullet's list still names the last one until it makes another step
    contacts_.clear();
    return {};
  }
  std::vector<Contact> began;
  std::set<Key> contacts;
  for (int i = 0; i < simulation.dispatcher_.getNumManifolds(); ++i) {
    const btPersistentManifold& near = *simulation.dispatcher_.getManifoldByIndexInternal(i);
    for (int j = 0; j < near.getNumContacts(); ++j) {
      const btManifoldPoint& point = near.getContactPoint(j);
      const Ref<Collider> a = ColliderAt(*near.getBody0(), point.m_index0);
      const Ref<Collider> b = ColliderAt(*near.getBody1(), point.m_index1);
      if (!a || !b) continue;
      const Key key = std::minmax(a->id, b->id);
      // Bodies that rest on each other come apart by a hair now and then, which is no new contact.
      const bool isNew = !contacts_.contains(key);
      // A new pair counts when it touches or when the solver pushed it apart in this step, even if
      // a gap is left by now.
      if (isNew && point.getDistance() > 0 && point.getAppliedImpulse() <= 0) continue;
      // Known pairs are put in as well, or they would count as new in the next step. A new pair
      // with four points is listed once.
      if (contacts.insert(key).second && isNew)
        began.push_back({a, b, FromBullet(point.getPositionWorldOnB())});
    }
  }
  contacts_ = std::move(contacts);
  return began;
}

std::vector<Touches::Meeting> Touches::FindLeft(Simulation& simulation) {
  std::vector<Meeting> left;
  std::erase_if(inTriggers_, [&](const auto& entry) {
    const auto& [key, meeting] = entry;
    // Nobody is told when one of the two is destroyed; the pair is just forgotten.
    if (!meeting.a || !meeting.b) return true;
    // When neither has changed they still overlap, which saves the test. A disabled one has no
    // thing_ and so has left.
    const bool areSame =
        !simulation.changed_.contains(key.first) && !simulation.changed_.contains(key.second);
    const bool areThere = meeting.a->thing_ && meeting.b->thing_;
    if (areThere && (areSame || simulation.Touch(*meeting.a->thing_, *meeting.b->thing_))) return false;
    left.push_back(meeting);
    return true;
  });
  return left;
}

std::vector<Touches::Meeting> Touches::FindEntered(Simulation& simulation) {
  std::vector<Meeting> entered;
  // Taking the list empties it for the next step. Disabled colliders are not in it, as Remove
  // strikes them out.
  for (const auto& [id, collider] : std::exchange(simulation.changed_, {})) {
    for (Collider* other : simulation.Around(*collider->thing_)) {
      if (other == collider || (!collider->isTrigger_ && !other->isTrigger_)) continue;
      if (collider->body_ && collider->body_ == other->body_) continue;
      const Key key = std::minmax(id, other->id);
      // When both sides have changed, the pair comes up twice; the second time it is already in
      // inTriggers_.
      if (inTriggers_.contains(key) || !simulation.Touch(*collider->thing_, *other->thing_)) continue;
      entered.push_back(inTriggers_[key] = {collider, other});
    }
  }
  return entered;
}
