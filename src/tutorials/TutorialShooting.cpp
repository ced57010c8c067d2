/*
 * Takes the player from the first practice run to the tutorial range. A poll notes whether that
 * run is still open, and Init locks the controls and chooses how to speak by it. Run then fades
 * out, ends the open run and loads the range, in a routine that lasts until the aiming lesson is
 * on.
 */
#include "tutorials/TutorialShooting.h"

#include "events/RangeLaunch.h"
#include "range/RunLifecycle.h"
#include "screens/Fades.h"
#include "screens/ScreenRequests.h"
#include "screens/popups/DialoguePopups.h"
#include "screens/popups/SpeechBubbles.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/RangeRunState.h"
#include "state/TutorialFlags.h"
#include "tutorials/TutorialEndings.h"

using T = TutorialFlags;

bool TutorialShooting::CheckForActivation() {
  GameFlow::SelectPack(RangePack::Default);
  // Once the change is under way or the aiming lesson is on, a poll must not speak and lock the
  // controls again.
  if (T::AIMINGTUTORIALON || changing_.IsRunning()) return false;
  isFirstRunOpen_ = GameFlow::CURRENTGAMEMODE == GameMode::MultiTargetRange;
  Init();
  return true;
}

void TutorialShooting::Init() {
  T::Begin(&Taught::shooting);
  RangeRunState::LockControls();
  if (isFirstRunOpen_) Menu<ScreenRequests>()->RequestUI("EmptyUI");
  // Comes first, so a player who failed goes straight on without another speech, whether the run
  // is open or not.
  if (T::FAILFIRSTTUT) {  // the player has been spoken to already
    Menu<TutorialEndings>()->TutorialStartFromDialogue();
  } else if (isFirstRunOpen_) {
    const char* const praise = Range()->run.hasPassed ? "Nice work. " : "";
    Menu<SpeechBubbles>()->CreateSpeechBubble(
        fmt::format("{}Now let's try something a little more advanced.", praise), Characters::SHOPGIRLNAME,
        "shopgirl", [] { Menu<TutorialEndings>()->TutorialStartFromDialogue(); });
  } else {
    Menu<DialoguePopups>()->ShowDialoguePopup({
        .name = Characters::SHOPGIRLNAME,
        .text = "Now let's try out an automatic weapon",
        .title = "TUTORIAL",
        .instruction = "You will be loaned a G36-K for the next event.",
        .first = {"OKAY", "TutorialStartFromDialogue"},
        .image = "shopgirl",
    });
  }
}

void TutorialShooting::Run() {
  // A second start during the fade would end the run and load the range twice.
  if (!changing_.IsRunning()) changing_ = Start(RunUp());
}

Routine TutorialShooting::RunUp() {
  const auto screen = Menu<Fades>();
  screen->FadeOut();
  co_await Seconds(screen->GetFadeTime());
  const auto range = Range<RunLifecycle>();
  // Ended only after the fade has had its time, and before the next range is loaded.
  if (isFirstRunOpen_ && range) range->EndRunEarly();
  co_await NextFrame();
  co_await NextFrame();
  Menu<RangeLaunch>()->LoadTutorialRange();
  co_await Until([] { return T::AIMINGTUTORIALON; });  // until then another poll would begin it again
}

void TutorialShooting::Complete() {
  // Init begins only the shooting lesson, but the other two are ended here as well, so none
  // outlasts the step.
  for (const auto lesson : {&Taught::aiming, &Taught::shooting, &Taught::reloading}) T::End(lesson);
}
