/*
 * Turns touches into motion of a mounted item's model: a clip played to one end, a hinge swung
 * round, or a clip sampled in steps. LinkToItem comes first, since the others reach the item
 * through baseLogic and its clips through myAnimation. The played motions hold the simulator's
 * input lock until they end, while StepBySwipes and PoseAt set the pose at once and take no lock.
 */
#include "attachments/items/AttachmentBehaviour.h"

#include "attachments/items/Attachment_BaseLogic.h"
#include "engine/object/World.h"
#include "simulator/SimManager.h"

// False has two meanings: without an item above, baseLogic is empty, but outside the simulator
// baseLogic and the model's animation are already set.
bool AttachmentBehaviour::LinkToItem() {
  baseLogic = object->GetAbove<Attachment_BaseLogic>();
  if (!baseLogic) return false;
  if (const auto model = Model()) myAnimation = model->Get<Animation>();
  if (baseLogic->useSimControls) LinkToControlObject();
  return baseLogic->useSimControls;
}

Ref<SceneObject> AttachmentBehaviour::Model() const {
  return baseLogic->object->Find(baseLogic->attachmentToLoad);
}

Ref<SceneObject> AttachmentBehaviour::PartOfItem(const std::string& name) const {
  const auto& item = baseLogic->object;
  const auto part = item->Find(name);
  return part ? part : Find(item->Name() + "/" + name);
}

void AttachmentBehaviour::RideOn(const Ref<SceneObject>& movingPart) {
  if (movingPart) object->SetParent(movingPart);
}

void AttachmentBehaviour::TakeName() { object->Rename("C_Attachment"); }

Routine AttachmentBehaviour::PlayWhileLocked(std::string clip, End towards, Shared<Sound> sound) {
  ClipState& state = myAnimation->State(clip);
  const bool isForward = towards == End::Finish;
  // A clip of 2 seconds played towards its start begins at 2 and runs at speed -1 down to 0.
  state.time = isForward ? 0 : state.Length();
  state.speed = isForward ? 1 : -1;
  simManager->LockInput(true, this);
  if (sound) simManager->PlaySound(sound);
  myAnimation->Play(clip);
  co_await simManager->AnimationWait(myAnimation->object);
  simManager->LockInput(false);
}

Routine AttachmentBehaviour::PlayWithinTouch(std::string clip, End towards, Shared<Sound> sound) {
  simManager->RecacheInitialHitPoint();
  co_await PlayWhileLocked(clip, towards, sound);
  baseLogic->OnPositionChange();
}

Routine AttachmentBehaviour::ToggleDeployment(std::string clip, Shared<Sound> sound) {
  // The flag flips before the clip's end is chosen, so a stowed item becomes deployed and plays
  // towards the finish.
  baseLogic->OnDeploy();
  return PlayWhileLocked(clip, FinishIf(baseLogic->isDeployed), sound);
}

Routine AttachmentBehaviour::SwingWhileLocked(Ref<SceneObject> hinge, Quaternion rotation, int perSecond) {
  const Quaternion from = hinge->LocalRotation();
  co_await GraduallyWhileLocked(static_cast<float>(perSecond), [=](float done) {
    hinge->SetLocalRotation(done < 1 ? Slerp(from, rotation, done) : rotation);
  });
}

void AttachmentBehaviour::PoseAt(const std::string& clip, End end) {
  myAnimation->Sample(clip, end == End::Start ? 0 : myAnimation->State(clip).Length());
}

void AttachmentBehaviour::StepBySwipes(const Steps& steps, int& present) {
  const auto swiped = [&](Direction way) { return simManager->TestForSwipe(steps.resistance, way); };
  const bool isOn = swiped(steps.on);
  if (!isOn && !swiped(steps.back)) return;
  const int next = present + (isOn ? 1 : -1);
  // The swipe is used up even at an end, so a swipe back is measured from where the finger is now.
  simManager->RecacheInitialHitPoint();
  if (next < 0 || next > steps.count) return;
  present = next;
  // With 4 steps, going from step 1 to 2 shows the clip at half its length, without a click; steps
  // 0, 1, 3 and 4 click.
  const float progress = static_cast<float>(present) / static_cast<float>(steps.count);
  myAnimation->Sample(steps.clip, myAnimation->State(steps.clip).Length() * progress);
  if (present % 2 == 1 || present == 0 || present == steps.count) simManager->PlaySound(steps.click);
}

Ref<SceneObject> AttachmentBehaviour::PartOfModel(const std::string& name) const {
  const auto model = Model(), stock = model->Find("Z_StockRoot");
  return (stock ? stock : model)->Find(name);
}
