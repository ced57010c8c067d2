#include "content/armoury/Lessons.h"

namespace {

using enum ChamberState;
using enum SlidePosition;
using enum TutorialStepType;

TutorialStep Reloading(MagazineType magazine, bool hasLid) {
  TutorialStep step{.stepType = Reload, .requiresAmmo = false, .requiresAntiAmmo = true};
  switch (magazine) {
    case MagazineType::Side:
      step.stepText = "Look at it from the front,\nand pull the magazine out to reload.";
      break;
    case MagazineType::Top:
      step.stepText = "Pull the magazine up\nto reload.";
      break;
    case MagazineType::Stripper:
      step.stepText = "Push the cartridges down\ninto the weapon.";
      break;
    case MagazineType::Shotgun:
      step.stepText = "Push a shell up into the tube,\nand hold on until it is full.";
      break;
    default:
      step.stepText = hasLid ? "Lift the lid, pull the magazine down\nto reload, and close the lid."
                             : "Pull the magazine down\nto reload.";
  }
  return step;
}

constexpr const char* FireAll = "Tap the trigger to fire,\nuntil no round is left.";

TutorialStep Firing() {
  return {.stepText = FireAll,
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

// Shells and clips go in only once the empty weapon has been opened.
TutorialStep Opening(const char* text, std::vector<ChamberState> chamber) {
  TutorialStep step = Drawing(text);
  step.requiresAmmo = false;
  step.requiresAntiAmmo = true;
  step.requiredChamberStates = std::move(chamber);
  return step;
}

}  // namespace

// The first step that fits is taught. A lesson that comes to an end does so behind the reload, so what may
// have to follow on that stands below it.
std::vector<TutorialStep> Lessons::Of(ReceiverType type, const Mechanics& mechanics, bool hasLid) {
  constexpr const char *Turn = "Turn the bolt's handle up,\nand pull it back.",
                       *Pull = "Pull back all the way,\nand let go.";
  std::vector<TutorialStep> steps = {Firing(), Reloading(mechanics.magazine, hasLid)};
  const auto add = [&steps](std::initializer_list<TutorialStep> more) { steps.insert(steps.end(), more); };
  switch (type) {
    case ReceiverType::Revolver:
      return {{.stepText =
                   "Tap the trigger to fire.\nTap the latch to swing the cylinder out,\nand shake to reload.",
               .stepType = Fire,
               .requiresAmmo = false}};
    case ReceiverType::OpenBolt:
      steps[0] = {.stepText = FireAll,
                  .stepType = Fire,
                  .requiresSlideState = true,
                  .requiredSlideStates = {Extended}};
      add({{.stepText = "Pull the bolt all the way back.",
            .stepType = SlideBack,
            .requiresSlideState = true,
            .requiredSlideStates = {Returned, Moving}}});
      return steps;
    case ReceiverType::BoltActionRifle:
      if (mechanics.magazine == MagazineType::Stripper) {
        steps[1].stepText = "If a clip stands in the weapon, push it down.\nThen push the bolt forward.";
        steps.insert(steps.begin() + 1, Opening(Turn, {Empty, Fired}));
      }
      add({{.stepText = "Push the bolt forward,\nand turn its handle down.",
            .stepType = SlideForward,
            .requiresSlideState = true,
            .requiredSlideStates = {Extended}},
           Drawing(Turn)});
      return steps;
    default:
      if (mechanics.magazine == MagazineType::Shotgun) {
        steps.insert(steps.begin() + 1, Opening(Pull, {Fired}));
      }
      add({{.stepText = "Tap the lever to let the slide go.",
            .stepType = SlideRelease,
            .requiresSlideState = true,
            .requiredSlideStates = {Extended},
            .requireRelease = true},
           {.stepText = "Let it go forward.",
            .stepType = SlideForward,
            .requiresSlideState = true,
            .requiredSlideStates = {Extended},
            .requireAntiRelease = true},
           Drawing(Pull)});
      return steps;
  }
}
