// What a finger does to a mounted item. It stands on a touch box of the item's carrier, and the box rides on
// the part that it moves.
#pragma once

#include "engine/animation/Animation.h"
#include "engine/audio/Sound.h"
#include "simulator/parts/WeaponPart.h"

class Attachment_BaseLogic;

class AttachmentBehaviour : public WeaponPart {
 public:
  Ref<Attachment_BaseLogic> baseLogic;
  Ref<Animation> myAnimation;  // of the item's model

 protected:
  enum class End { Start, Finish };  // of a clip
  static constexpr End FinishIf(bool condition) { return condition ? End::Finish : End::Start; }

  // Finds the item, and the simulator where it is worked by touch. False elsewhere.
  bool LinkToItem();
  Ref<SceneObject> Model() const;
  Ref<SceneObject> PartOfItem(const std::string& name) const;  // beside the model, or the model itself
  void RideOn(const Ref<SceneObject>& movingPart);             // without one it stays where it is
  void TakeName();                                             // by which touches find it

  // Moves the model there from the clip's other end, with a sound, and waits for it. Meanwhile no other touch
  // is served.
  Routine PlayWhileLocked(std::string clip, End towards, Shared<Sound> sound = nullptr);
  // The same in the middle of a touch, which may go on with another swipe from where the finger is then.
  Routine PlayWithinTouch(std::string clip, End towards, Shared<Sound> sound = nullptr);
  // Deploys the item or stows it, which is the clip's start.
  Routine ToggleDeployment(std::string clip, Shared<Sound> sound);
  // Waits for a part that swings to another rotation below its parent, and takes 1 / perSecond.
  Routine SwingWhileLocked(Ref<SceneObject> hinge, Quaternion rotation, int perSecond);
  void PoseAt(const std::string& clip, End end);
  // Each swipe moves the model one step through a clip, on or back, unless it is at the end; a long one moves
  // it several times. Every second step clicks, and those at both ends.
  struct Steps {
    const std::string& clip;
    int count;
    Direction on, back;
    float resistance;
    const Shared<Sound>& click;
  };
  void StepBySwipes(const Steps& steps, int& present);

  Ref<SceneObject> PartOfModel(const std::string& name) const;  // a stock's parts stand below their root
};
