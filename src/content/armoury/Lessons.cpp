/*
 * Puts together the ordered steps that teach a weapon, chosen by its receiver, its magazine and
 * whether it has a lid. Small builders each give the steps of one phase: firing, closing a bolt,
 * reloading and drawing. Each step carries the state in which it fits, written as a When and
 * turned by Step into the record's flags and lists. The order of the list is its priority, so
 * moving a step changes what is taught in states that several steps fit.
 */
#include "content/armoury/Lessons.h"

#include <utility>

namespace {

using Lever = HingeState;
using enum ChamberState;
using enum SlidePosition;
using enum TutorialStepType;

// When a step is the right next thing to do. Empty lists ask for nothing.
struct When {
  // A list names alternatives: {Extended, Moving} fits either position. Different fields add up,
  // so a step with a chamber and a lever list needs both to fit.
  std::vector<ChamberState> chamber = {};
  std::vector<SlidePosition> slide = {};
  std::vector<Lever> lever = {};
  bool hasRounds = false, isEmpty = false;  // the magazine
  bool isOpen = false, isShut = false;
  bool isHeldOpen = false;  // by its slide release
  bool isNotFired = false;
};

// Each flag is taken from its list before that list is moved into the step, as a moved list may no
// longer tell whether it had entries.
TutorialStep Step(TutorialStepType type, const char* text, When when) {
  TutorialStep step{.stepText = text, .stepType = type};
  step.requiresAmmo = when.hasRounds;
  step.requiresAntiAmmo = when.isEmpty;
  step.requiresChamberState = !when.chamber.empty();
  step.requiredChamberStates = std::move(when.chamber);
  step.requiresSlideState = !when.slide.empty();
  step.requiredSlideStates = std::move(when.slide);
  step.requiresLeverState = !when.lever.empty();
  step.requiredLeverStates = std::move(when.lever);
  step.requireOpen = when.isOpen;
  step.requireShut = when.isShut;
  step.requireRelease = when.isHeldOpen;
  step.requireNotFireTap = when.isNotFired;
  return step;
}

using Steps = std::vector<TutorialStep>;

constexpr const char* FireAll = "Tap the trigger to fire,\nuntil no round is left.";

// Shut with a cartridge loaded, the first step fits; shut without one, the first falls away and
// the latch comes next; open, what remains is the reload.
Steps OfRevolver() {
  return {Step(Fire, FireAll, {.chamber = {Loaded}, .isShut = true}),
          Step(SlideRelease, "Tap the latch\nto swing the cylinder out.", {.isShut = true}),
          Step(Reload, "Shake to reload.", {.isOpen = true})};
}

// An open bolt fires from its rear position and takes the round from the magazine on its way, so
// that case asks for rounds there and not for a loaded chamber. The bolt action adds the handle,
// which has to be down.
TutorialStep Firing(ReceiverType type) {
  switch (type) {
    case ReceiverType::OpenBolt:
      return Step(Fire, FireAll, {.slide = {Extended}, .hasRounds = true, .isShut = true});
    case ReceiverType::BoltActionRifle:
      return Step(Fire, FireAll, {.chamber = {Loaded}, .slide = {Returned}, .lever = {Lever::Down}});
    default:
      return Step(Fire, FireAll, {.chamber = {Loaded}, .slide = {Returned}, .isShut = true});
  }
}

// What has been drawn with a cartridge in front of it. No bolt can be pushed while a clip stands in its way.
Steps ClosingBolt() {
  // With the bolt back and its handle down, the handle comes first, because the push stands below
  // it. Once the chamber is loaded, a handle that is up or on its way gets the last step.
  return {Step(HandleUp, "Turn the bolt's handle up.",
               {.slide = {Extended, Moving}, .lever = {Lever::Down, Lever::Moving}, .isShut = true}),
          Step(SlideForward, "Push the bolt forward.", {.slide = {Extended, Moving, Void}, .isShut = true}),
          Step(HandleDown, "Turn the bolt's handle down.",
               {.chamber = {Loaded}, .lever = {Lever::Up, Lever::Moving}})};
}

// What fills itself is decided before the type, so a row with a shotgun's magazine and fillsItself
// gets the one step about the drum. The lid matters just to magazines that are pulled down; the
// other cases return before it is looked at.
Steps Reloading(MagazineType type, bool hasLid, bool fillsItself) {
  if (fillsItself) return {Step(Reload, "The drum fills up by itself.", {.isEmpty = true})};
  const auto change = [](const char* text) { return Step(Reload, text, {.isEmpty = true}); };
  switch (type) {
    case MagazineType::Stripper:
      return {Step(Reload, "Push the cartridges down\ninto the weapon.", {.isOpen = true})};
    case MagazineType::Shotgun:
      return {Step(Reload, "Push a shell up into the tube,\nand hold on until it is full.", {.isOpen = true}),
              Step(SlideForward, "Push it forward.", {.slide = {Extended}})};
    case MagazineType::Side:
      return {change("Look at it from the front,\nand pull the magazine out to reload.")};
    case MagazineType::Top:
      return {change("Pull the magazine up\nto reload.")};
    default:
      break;
  }
  const TutorialStep pull = change("Pull the magazine down\nto reload.");
  if (!hasLid) return {pull};
  // With the lid shut on an empty magazine the first step fits. Once it is open the pull fits, and
  // it stands above the closing, which also fits then. A filled magazine rules out the pull and
  // leaves the closing.
  return {Step(HandleUp, "Lift the lid.", {.isEmpty = true, .isShut = true}), pull,
          Step(HandleDown, "Close the lid.", {.isOpen = true})};
}

Steps Drawing(ReceiverType type) {
  switch (type) {
    case ReceiverType::OpenBolt:
      return {Step(SlideBack, "Pull the bolt all the way back.", {.slide = {Returned, Moving}})};
    case ReceiverType::BoltActionRifle:
      return {Step(HandleUp, "Turn the bolt's handle up.",
                   {.chamber = {Empty, Fired}, .lever = {Lever::Down, Lever::Moving}}),
              Step(SlideBack, "Pull the bolt all the way back.",
                   {.chamber = {Empty, Fired}, .slide = {Returned, Moving, Void}})};
    default:
      // A slide that is held open may also have an empty chamber, which would fit the pull below.
      // Standing first, the lever wins.
      return {Step(SlideRelease, "Tap the lever to let the slide go.", {.isHeldOpen = true}),
              Step(SlideBack, "Pull back all the way,\nand let go.", {.chamber = {Empty, Fired}})};
  }
}

void Add(Steps& steps, const Steps& more) { steps.insert(steps.end(), more.begin(), more.end()); }

}  // namespace

// The first step that fits is taught. From the reload on a lesson only goes forwards, so what may have to
// follow on that stands below it, and a shot ends it.
Steps Lessons::Of(ReceiverType type, const Mechanics& mechanics, bool hasLid) {
  const bool isBoltAction = type == ReceiverType::BoltActionRifle;
  Steps steps;
  if (type == ReceiverType::Revolver) {
    steps = OfRevolver();
  } else {
    steps = {Firing(type)};
    // Ahead of the reload, so that a drawn bolt with a cartridge to close on is dealt with before
    // the magazine.
    if (isBoltAction) Add(steps, ClosingBolt());
    Add(steps, Reloading(mechanics.magazine, hasLid, mechanics.fillsItself));
    Add(steps, Drawing(type));
    if (isBoltAction) Add(steps, ClosingBolt());
  }
  // It asks for nothing but that no shot has been fired, so it catches the states that no step
  // above fits. Placed any higher, it would hide the steps below it.
  steps.push_back(Step(Fire, "Tap the trigger to fire.", {.isNotFired = true}));
  return steps;
}
