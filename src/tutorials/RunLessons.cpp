/*
 * Fits a run to the tutorial in progress, explains the controls before and during it, and judges
 * it afterwards. RangeTutorial picks one lesson at most; its last speech or popup resumes the
 * start of the range. CheckTutorial tells its caller whether the tutorial takes over the ending.
 * TutorialFlags steer nearly every choice, SetTutCounting feeds the loop in WaitForInput, and
 * flashes_ joins the two halves of the reload lesson.
 */
#include "tutorials/RunLessons.h"

#include <array>

#include "catalogue/Ladder.h"
#include "catalogue/Ladders.h"
#include "engine/object/World.h"
#include "engine/platform/Device.h"
#include "engine/time/Time.h"
#include "profile/Player.h"
#include "range/RunStart.h"
#include "range/display/RangeDisplay.h"
#include "range/display/RunDisplay.h"
#include "range/modes/EventTuning.h"
#include "range/replays/Recording.h"
#include "range/weapon/Reloading.h"
#include "screens/guidance/TutorialPopups.h"
#include "screens/popups/DialoguePopups.h"
#include "screens/popups/LargePopup.h"
#include "screens/popups/SpeechBubbles.h"
#include "simulator/weapon/RangeGunState.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"
#include "state/ScreenEnums.h"
#include "state/TutorialFlags.h"
#include "tutorials/TutorialEndings.h"

namespace {

using T = TutorialFlags;

constexpr const char* Warned = "ShotWarnTut";  // of targets that shoot back

void Continue() { Menu<RunStart>()->ResumeStartRange(); }

// Closing the speech resumes the start of the range, so this has to be the last step of a lesson.
void Say(const char* text, const std::string& who, const char* image) {
  Menu<SpeechBubbles>()->CreateSpeechBubble(text, who, image, Continue);
}

// Where a thumb has a control; the box stands above it, and to the side that leaves the other controls free.
PointedSpot Beside(const char* place, bool isRight, const Ref<SceneObject>& control) {
  // Half the height lifts the spot to the upper edge: a control 80 high is pointed at 40 above its
  // middle. A place without a Control gives its own position, and one that isn't found gives zero.
  const auto spot = Find(place);
  const auto shown = spot ? spot->Get<Control>() : nullptr;
  const float upperEdge = shown ? shown->Size().y / 2 : 0;
  return {.place = spot ? spot->Position() + Up * upperEdge : Zero,
          .isUp = true,
          .isOffset = true,
          .isPointerRight = isRight,
          .thumbControl = control};
}

constexpr const char *LeftThumb = "RSUI_LEFT_INNER", *RightThumb = "RSUI_RIGHT_INNER";

// The competition that a beginner can't win yet.
bool IsUnbeatable(const Row<Ladder>& ladder) {
  return T::UNBEATABLETUT && ladder->ladderNameShort == "Competition";
}

// The setting alone isn't enough; without a motion sensor the player is treated as one who doesn't
// tilt.
bool AimsByTilt() { return PlayerSettings::TILTCONTROL && Device::hasMotionSensor; }

}  // namespace

void RunLessons::CalculateTutorialRequirements() {
  const bool isFirst = layout.listIndex == 0;
  switch (GameFlow::CURRENTGAMEMODE) {
    case GameMode::MultiTargetRange:
      if (!T::AIMINGTUTORIALON) return;
      // The sequence, both target counts and the hit points have to agree: with a health of 100
      // the three targets add up to 300.
      layout.currentRangeSequence = {0, 1, 2};
      layout.numberOfTargets = layout.totalHostileTargets = 3;
      layout.totalHitPoints = 3 * layout.targetHealth;
      return;
    case GameMode::Zombie:
      layout.zombieRunners = 0;
      return;
    case GameMode::ActionRange:
      if (currentLadder->ladderName == "Action") {
        // Only the first entry of the list is made easier; later ones keep their moving targets
        // and hostile count.
        if (isFirst) {
          layout.movingTargetPercent = 0;
          layout.numberOfHosTargets = 1;
        }
        As<EventTuning>()->GenerateDifficultySequences();
        As<RunDisplay>()->ShowDontShootUI(GameMode::ActionRange);
      } else if (isFirst && T::UNBEATABLETUT && !T::BEATABLETUT) {
        // Reached on ladders other than Action, for the first entry only, while the unbeatable
        // step is on and the beatable one is not.
        layout.rangeEndTime = 8;
      }
      return;
    default:
      return;
  }
}

// ---- Before the run

bool RunLessons::NeedsLesson() const {
  if (Recording::PLAYBACK_isPlayback) return false;
  // A broad answer: RangeTutorial may still find nothing to explain, for instance when the
  // marksman step is on but another mode is played, and then simply goes on.
  return T::AIMINGTUTORIALON || T::FIRSTPAIDRANGETUT || T::UNBEATABLETUT || T::PISTOLCOMPTUT ||
         T::MARKSMANCOMPTUT || (layout.useShootyTargets() && !Player::Instance()->extraData.Has(Warned));
}

void RunLessons::RangeTutorial() {
  const Row<Ladder> marksman = Ladders::ladder_Default_Marksman;
  const bool isWarned = Player::Instance()->extraData.Has(Warned);
  Log::Info(" Range tutorial with shootyTargets Set to {} and a warning status of {}",
            layout.useShootyTargets() ? "True" : "False", isWarned ? "True" : "False");
  Menu<RangeDisplay>()->ShowRangeGrenadeButton(false);
  As<RunDisplay>()->UpdateAmmoDisplayGUI(RangeGunState::ammo);
  RangeRunState::AllowAiming(false);
  if (T::AIMINGTUTORIALON && !T::SHOOTTUTORIALON) {
    // This lesson needs time to run while the player tries the controls, so it leaves before the
    // line that stops time.
    StartInRun(LetPlayerTry());
    return;
  }
  // The first that fits is given and the others are left out, so a run never opens with two
  // lessons.
  if (T::AIMINGTUTORIALON) {
    ExplainGauge();
  } else if (IsUnbeatable(currentLadder) && !T::BEATABLETUT) {
    Say("These targets will be tough. Knocking them down with that gun may take several shots.",
        Characters::TRAINERNAME, "training");
  } else if (T::MARKSMANCOMPTUT && GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange &&
             Ladders::LADDERPROGRESS[marksman->ladderPack][marksman->ladderNumber] <= 0) {
    // Given only until the default marksman ladder shows some progress.
    ExplainLongRange();
  } else if (layout.useShootyTargets() && !isWarned) {
    WarnOfHostileTargets();
  } else {
    // With nothing to explain there is no popup to wait for, so the run goes on at once and must
    // not reach the stop below.
    return Continue();
  }
  Time::scale = 0;
}

Routine RunLessons::LetPlayerTry() {
  const auto popups = Menu<TutorialPopups>();
  popups->ShowRangeTutorialPopup("Drag your finger near this area to look around. Try it now.",
                                 Beside(LeftThumb, false, Menu<RangeDisplay>()->lookPad->object), true);
  // Looking is allowed first and firing only with the second popup, so that the player can do just
  // what the text asks for.
  RangeRunState::AllowControls(true, false);
  co_await WaitForInput(false);
  popups->ShowRangeTutorialPopup("Hit this button to fire the weapon.\nTry shooting now.",
                                 Beside(RightThumb, true, Menu<RangeDisplay>()->normalFireButton->object),
                                 true);
  RangeRunState::AllowControls(true, true);
  co_await WaitForInput(true);
  RangeRunState::AllowControls(false, false);
  popups->HideTutorialPopups();
  Say("There are other control schemes in the options menu that you can try out at any time. For now, let's "
      "start with something easy. Shoot the 3 targets.",
      Characters::SHOPGIRLNAME, "shopgirl");
  // WaitForInput has left time running; it stops again while the speech is read.
  Time::scale = 0;
}

// Once the player has begun, there is a moment to go on. Rounds don't run out meanwhile.
Routine RunLessons::WaitForInput(bool isFiring) {
  constexpr float Moment = 1.5f;  // seconds
  // Both are set before counting begins, so that input left over from the previous try doesn't
  // count for this one.
  isTutCountFiring_ = isFiring;
  shootyCounting_ = false;
  // Only frames in which the wanted input is reported add up, and a pause keeps what was gathered.
  // At 0.02 seconds a frame it takes about 75 of them.
  for (float tried = 0; tried < Moment; tried += shootyCounting_ ? Time::frame : 0) {
    // Set anew in each round, so that the try goes on even if time has been stopped meanwhile.
    Time::scale = 1;
    co_await NextFrame();
    // Filled up every frame, so that a long burst can't empty the magazine.
    if (const auto weapon = RangeGun()) RangeGunState::Load(weapon->maxMagCapacity);
  }
}

void RunLessons::SetTutCounting(bool isCount, bool isFire) {
  // Reports of the other kind are ignored: while firing is awaited, looking around neither starts
  // nor stops the count.
  if (T::AIMINGTUTORIALON && isFire == isTutCountFiring_) shootyCounting_ = isCount;
}

void RunLessons::ExplainGauge() {
  const auto display = As<RunDisplay>();
  display->HideTutorialGUI(true, true);
  // The speech is made only when the popup is pressed, so the two never show together, and the run
  // resumes after the second.
  Menu<TutorialPopups>()->ShowRangeTutorialPopupThin(
      "This is your ammo gauge.", {.target = Menu<RangeDisplay>()->ammoBackground->object}, [] {
        Say("Keep an eye on your ammo gauge.\nRunning out of ammo in the middle of a range can cost you "
            "valuable seconds.",
            Characters::SHOPGIRLNAME, "shopgirl");
      });
}

void RunLessons::ExplainLongRange() {
  // Without tilting, the text about the accelerometer would be wrong, so the lesson begins at its
  // first control.
  if (!AimsByTilt()) return PointOutLongRange(0);
  Menu<LargePopup>()->ShowGenericLargePopup(
      "TUTORIAL",
      "All long range events (such as this one) use the accelerometer controls. Aim your weapon by tilting "
      "your device.",
      [] { Range<RunLessons>()->PointOutLongRange(0); });
}

void RunLessons::PointOutLongRange(size_t step) {
  struct Lesson {
    const char* text;
    PointedSpot spot;
  };
  const auto display = Menu<RangeDisplay>();
  // A hidden zoom button means that the weapon aims by its sights, and the first lesson points at
  // that button instead.
  const bool isSight = display->zoomScopeButton->IsHidden();
  const Ref<SceneObject> sights = (isSight ? display->sightButton : display->zoomScopeButton)->object,
                         slider = display->sniperOverlay;
  const std::array Lessons = {
      Lesson{"Aim down the sights at this distance.", Beside(LeftThumb, false, sights)},
      Lesson{"Slide down towards the trigger in one smooth motion to hold your breath.",
             {.target = slider, .thumbControl = slider}},
      Lesson{"Use calibration to set your default position. This can be disabled in options.",
             Beside("Button_SniperCalibrate", false, nullptr)}};  // only of use to those who tilt
  // With tilting all three lessons are shown and step 3 ends them. Without it step 2 does, which
  // leaves out calibration.
  if (step == Lessons.size() - (AimsByTilt() ? 0 : 1)) {
    return Say(
        "This rifle is powerful, but weaker weapons will suffer from bullet drop at long distances. Remember "
        "to compensate.",
        Characters::TRAINERNAME, "training");
  }
  const Lesson& lesson = Lessons[step];
  // Each popup opens the next step when pressed. The step is copied into the action, since the
  // local lessons are gone by then.
  Menu<TutorialPopups>()->ShowRangeTutorialPopup(
      lesson.text, lesson.spot, [step] { Range<RunLessons>()->PointOutLongRange(step + 1); });
}

void RunLessons::WarnOfHostileTargets() {
  // Noted and saved before the popup opens, so that the warning isn't repeated even if the player
  // quits while reading it.
  Player::Instance()->extraData.Set(Warned, true);
  Player::Save();
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::MECHANICNAME,
      .text = "I've added a new twist to the range: hostile targets! These bad boys will shoot back at you "
              "if you don't knock 'em over quick enough. Sounds like fun, eh? Don't worry though, they won't "
              "do you any permanent damage. I think...",
      .title = "HOSTILE TARGETS",
      .first = {"OKAY", "ResumeStartRange"},
      .image = "mechanic",
  });
}

// ---- Reloading, once the magazine is nearly empty

void RunLessons::StartReloadTutBit() {
  // The routine ends as soon as its popup is open, but the lesson lasts until the tap. The flashes
  // stand for that second part, so a new call in either part starts nothing.
  const bool goesOn = reloadLesson_.IsRunning() || !flashes_.empty();
  if (!goesOn) reloadLesson_ = StartInRun(ExplainReloading());
}

Routine RunLessons::ExplainReloading() {
  // Gives the shot that set off the lesson a frame to end the run.
  co_await NextFrame();
  if (run.rangeIsEnding) co_return;  // the shot has won it
  const Ref<Button> button = Menu<RangeDisplay>()->reloadButton;
  As<RunDisplay>()->HideTutorialGUI(true, false);
  Time::scale = 0;
  Menu<TutorialPopups>()->CreateFocusBlock(button);
  RangeRunState::AllowControls(false, false);
  Menu<TutorialPopups>()->ShowRangeTutorialPopup("You can tap here at any time to reload manually.",
                                                 Beside("Button_ReloadRing", true, button->object),
                                                 [] { Range<RunLessons>()->StartReloadBitTwo(); });
  // Kept so that StartReloadBitTwo can remove it, and as the sign that the lesson is still open.
  flashes_.push_back(button->object->Add<AutoButtonFlash>());
}

void RunLessons::StartReloadBitTwo() {
  Time::scale = 1;
  // The list is emptied as it is taken, which also lets StartReloadTutBit start the lesson again.
  for (const auto& flash : std::exchange(flashes_, {})) Destroy(flash);
  RangeRunState::AllowControls(true, true);
  // Time and controls are back by now; the popup's button then reloads just as a tap on the real
  // one does.
  RangeGun<Reloading>()->ReloadButtonTap();
}

// ---- After the run

bool RunLessons::CheckTutorial() {
  bool takesOver = false;
  // This skips only the two speeches; the first run is still judged below.
  if (T::TUTDIAGBYPASSER) {
    T::SetSpokenAfterRun(false);
  } else {
    if (IsUnbeatable(GameFlow::CURRENTACTIVELADDER)) {
      Menu<TutorialEndings>()->EndFirstPaidWithSpeech();
      takesOver = true;
    }
    if (T::SHOOTTUTORIALON) {
      Menu<TutorialEndings>()->EndReloadTutWithSpeech();
      takesOver = true;
    }
  }
  if (T::AIMINGTUTORIALON && !T::SHOOTTUTORIALON) {
    takesOver = true;
    // No hit at all counts as a failure, and a single hit is enough to pass. The flag is read only
    // after this judgement.
    T::JudgeFirstRun(RangeRunState::counters.RANGETARGETSHIT < 1);
    if (!T::FAILFIRSTTUT) {
      Menu<TutorialEndings>()->TutorialEndFromDialogue();
    } else {
      // SKIP leads to the same ending as a passed run, and OKAY asks for a restart.
      Menu<DialoguePopups>()->ShowDialoguePopup({
          .name = Characters::SHOPGIRLNAME,
          .text = "Not bad, but there's room for improvement. Do you want to try again?",
          .title = "TUTORIAL",
          .first = {"SKIP", "TutorialEndFromDialogue"},
          .second = {"OKAY", "EarlyRestartRange"},
          .image = "shopgirl",
      });
    }
  }
  // Counted whether or not the tutorial takes over.
  CountForWaitingStep();
  // ExplainReloading gives up while this is set, so it is cleared when the tutorial takes over the
  // ending.
  if (takesOver) run.rangeIsEnding = false;
  return takesOver;
}

void RunLessons::CountForWaitingStep() const {
  const struct {
    bool isWaiting;
    GameMode mode;
    const char* step;
  } Counters[] = {{T::ZOMBIECOMPTUT, GameMode::Zombie, "TutorialSurvival"},
                  {T::PISTOLCOMPTUT || T::HOSTAGETUT, GameMode::ActionRange, "TutorialPistolLadder"},
                  {T::MARKSMANCOMPTUT, GameMode::MarksmanRange, "TutorialActionRange"}};
  // The modes differ, so at most one row fits a run. It counts only while its step is waiting and
  // the step's object is in the scene.
  for (const auto& [isWaiting, mode, step] : Counters) {
    if (!isWaiting || GameFlow::CURRENTGAMEMODE != mode) continue;
    if (const auto counter = Find(step)) return void(counter->Send("CountRun"));
  }
}
