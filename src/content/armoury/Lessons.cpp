#include "content/armoury/Lessons.h"

namespace {

using enum ChamberState;
using enum SlidePosition;
using enum TutorialStepType;

TutorialStep Reloading(MagazineType magazine) {
  TutorialStep step{.stepType = Reload, .requiresAmmo = false, .requiresAntiAmmo = true};
  switch (magazine) {
    case MagazineType::Side:
      step.stepText = "Pull the magazine out sideways\nto reload.";
      break;
    case MagazineType::Top:
      step.stepText = "Pull the magazine up\nto reload.";
      break;
    case MagazineType::Stripper:
      step.stepText = "Push the cartridges down\ninto the weapon.";
      break;
    case MagazineType::Shotgun:
      step.stepText = "Push shells up into the tube\nuntil it is full.";
      step.stepType = ShotgunReload;
      break;
    default:
      step.stepText = "Pull the magazine down\nto reload.";
  }
  return step;
}

TutorialStep Firing() {
  return {.stepText = "Tap the trigger to fire.",
          .stepType = Fire,
          .requiresAmmo = false,
          .requiresChamberState = true,
          .requiredChamberStates = {Loaded},
          .requiresSlideState = true,
          .requiredSlideStates = {Returned}};
}

TutorialStep Drawing(const char* text) {
  return {.stepText = text,
          .stepType = SlideBack,
          .requiresChamberState = true,
          .requiredChamberStates = {Empty, Fired},
          .requiresSlideState = true,
          .requiredSlideStates = {Returned, Moving, Void}};
}

}  // namespace

std::vector<TutorialStep> Lessons::Of(ReceiverType type, const Mechanics& mechanics) {
  const TutorialStep reload = Reloading(mechanics.magazine);
  switch (type) {
    case ReceiverType::Revolver:
      return {{.stepText =
                   "Tap the trigger to fire.\nTap the latch to swing the cylinder out,\nand shake to reload.",
               .stepType = Fire,
               .requiresAmmo = false}};
    case ReceiverType::OpenBolt:
      return {{.stepText = "Tap the trigger to fire.",
               .stepType = Fire,
               .requiresSlideState = true,
               .requiredSlideStates = {Extended}},
              {.stepText = "Pull the bolt all the way back.",
               .stepType = SlideBack,
               .requiresSlideState = true,
               .requiredSlideStates = {Returned, Moving}},
              reload};
    case ReceiverType::BoltActionRifle:
      return {Firing(),
              {.stepText = "Push the bolt forward,\nand turn its handle down.",
               .stepType = SlideForward,
               .requiresAmmo = false,
               .requiresSlideState = true,
               .requiredSlideStates = {Extended}},
              Drawing("Turn the bolt's handle up,\nand pull it back."),
              reload};
    default:
      return {Firing(),
              {.stepText = "Tap the lever to let the slide go.",
               .stepType = SlideRelease,
               .requiresSlideState = true,
               .requiredSlideStates = {Extended},
               .requireRelease = true},
              {.stepText = "Let it go forward.",
               .stepType = SlideForward,
               .requiresSlideState = true,
               .requiredSlideStates = {Extended},
               .requireAntiRelease = true},
              Drawing("Pull back all the way,\nand let go."),
              reload};
  }
}
