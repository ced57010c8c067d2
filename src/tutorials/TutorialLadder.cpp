/*
 * Runs the steps that ask for events on a ladder, all from one table whose row is found by the
 * name of the step's object. The first successful poll begins the subject and speaks. Later polls
 * go to Run, which compares the events done with the row's objectives, then either shows the next
 * objective or ends the step. CountRun feeds that count from outside, and one step may read the
 * runs of another.
 */
#include "tutorials/TutorialLadder.h"

#include <algorithm>
#include <span>

#include "catalogue/Ladder.h"
#include "catalogue/Ladders.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "screens/Fades.h"
#include "screens/popups/DialoguePopups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"
#include "tutorials/Guidance.h"

// One row holds all that differs between these steps, so a new step needs a row here and an object
// of the same name. The ladder and the speaker are references and the objectives a view, so what
// they refer to has to outlive the table.
struct LadderLesson {
  std::string_view step;
  bool Taught::* subject;                   // the range counts runs for it
  const Row<Ladder>& ladder;                //
  std::string_view counter;                 // the step that counts its runs
  std::span<const char* const> objectives;  // by the events done; with as many of them it ends
  const char* firstObjective;               // while the dialogue is up
  bool beginsInShowcase, speaksOnMapOnly, endsWithRun;
  bool leadsOnWhenDone = false;  // the next step has yet to speak
  const std::string& speaker;
  const char *title, *text, *instruction, *image;
};

namespace {

constexpr const char* ActionObjectives[] = {"COMPLETE 1 ACTION EVENT"};
// The index is the number of events done: 0 shows three to go, 2 shows one to go, and 3, the size,
// ends the step.
constexpr const char* HostageObjectives[] = {"COMPLETE 3 ACTION EVENTS", "COMPLETE 2 ACTION EVENTS",
                                             "COMPLETE 1 ACTION EVENT"};
constexpr const char* MarksmanObjectives[] = {"COMPLETE 1 MARKSMAN EVENT"};
constexpr const char* ZombieObjectives[] = {"COMPLETE 1 ZOMBIE EVENT"};

// The hostage row reads the same ladder and counter as the pistol row, so earlier runs count there
// too: with one run done it opens at "COMPLETE 2 ACTION EVENTS".
const LadderLesson Lessons[] = {
    {.step = "TutorialPistolLadder",
     .subject = &Taught::action,
     .ladder = Ladders::ladder_Default_Action,
     .counter = "TutorialPistolLadder",
     .objectives = ActionObjectives,
     .firstObjective = "COMPLETE 1 ACTION RANGE",
     .beginsInShowcase = true,
     .speaksOnMapOnly = false,
     .endsWithRun = false,
     .speaker = Characters::TRAINERNAME,
     .title = "ACTION EVENTS",
     .text = "Action events are now open. In them you'll move from point to point and encounter a variety of "
             "targets, including hostages.\n\nStay focused, use transition points to reload, and whatever "
             "you do, DON'T SHOOT THE HOSTAGES.\n\nThink you can handle that? Grab your sidearm and get to "
             "it.",
     .instruction = "Events are a great way to earn cash!",
     .image = "training"},
    {.step = "TutorialHostages",
     .subject = &Taught::hostages,
     .ladder = Ladders::ladder_Default_Action,
     .counter = "TutorialPistolLadder",
     .objectives = HostageObjectives,
     .firstObjective = "",
     .beginsInShowcase = true,
     .speaksOnMapOnly = true,
     .endsWithRun = false,
     .leadsOnWhenDone = true,
     .speaker = Characters::TRAINERNAME,
     .title = "POP QUIZ",
     .text = "OK listen up, this is important.\n\nSome of these events feature hostage targets.\nI "
             "shouldn't have to say this, but just in case you're as thick as you look, let me spell it out "
             "for you.\n\nDON'T SHOOT THE HOSTAGES.\n\nAll clear? Good.",
     .instruction = "Events are a great way to earn cash!",
     .image = "training"},
    {.step = "TutorialActionRange",
     .subject = &Taught::marksman,
     .ladder = Ladders::ladder_Default_Marksman,
     .counter = "TutorialActionRange",
     .objectives = MarksmanObjectives,
     .firstObjective = "COMPLETE 1 MARKSMAN EVENT",
     .beginsInShowcase = false,
     .speaksOnMapOnly = false,
     .endsWithRun = false,
     .speaker = Characters::TRAINERNAME,
     .title = "MARKSMAN RANGE",
     .text = "An elite sniper can turn the tide of a battle, but at these distances there is no room for "
             "error.\n\nThink you can handle the pressure?\n\nTake this rifle and hit the marksman range.",
     .instruction = "You will be loaned a scoped sniper rifle for this event.",
     .image = "training"},
    {.step = "TutorialSurvival",
     .subject = &Taught::zombie,
     .ladder = Ladders::ladder_Default_Zombie,
     .counter = "TutorialSurvival",
     .objectives = ZombieObjectives,
     .firstObjective = "COMPLETE 1 ZOMBIE EVENT",
     .beginsInShowcase = false,
     .speaksOnMapOnly = false,
     .endsWithRun = true,
     .speaker = Characters::MECHANICNAME,
     .title = "ZOMBIE MODE",
     .text = "Psst. Don't tell the Sarge, but I've rigged up a little course of my own that you may find... "
             "interesting.\n\nDon't be afraid to bring extra fire-power for this one, you're probably going "
             "to need it.\n\nOh and if the big guy asks, blame {rival}!",
     .instruction = "",
     .image = "mechanic"}};

}  // namespace

// Looks the row up anew at each call. An object whose name has no row throws here, at the first
// poll that gets as far as the showcase or the map.
const LadderLesson& TutorialLadder::Lesson() const {
  const auto* const found = std::ranges::find(Lessons, object->Name(), &LadderLesson::step);
  if (found == std::end(Lessons)) throw std::out_of_range("no lesson is called " + object->Name());
  return *found;
}

bool TutorialLadder::CheckForActivation() {
  GameFlow::SelectPack(RangePack::Default);
  if (!Guidance::IsOnMap() && !Guidance::IsAtShowcase()) return false;
  const bool beginsInShowcase = Lesson().beginsInShowcase;
  // A step that begins on the map only points the way from the showcase. If it has not started,
  // the poll still answers false below, and Init waits for the map.
  if (Guidance::IsAtShowcase() && !beginsInShowcase)
    Start(Guidance::FindBtnDelay(Menu<Fades>()->GetFadeTime()));
  // After the first time the poll only looks at the progress, so the opening speech isn't given
  // again.
  if (hasStarted_) {
    Run();
    return true;
  }
  if (!Guidance::IsOnMap() && !beginsInShowcase) return false;
  Init();
  return true;
}

void TutorialLadder::Init() {
  const LadderLesson& lesson = Lesson();
  hasStarted_ = true;
  TutorialFlags::Begin(lesson.subject);
  // Such a step may begin in the showcase, where it must stay silent. Run speaks once the player
  // is on the map.
  if (lesson.speaksOnMapOnly) return Run();
  Guidance::UpdateMapText(lesson.firstObjective);
  Speak();
}

// Safe to call repeatedly: it works out the state from the events done each time, and hasSpoken_
// keeps the speech to one.
void TutorialLadder::Run() {
  const LadderLesson& lesson = Lesson();
  const auto done = static_cast<size_t>(EventsDone());
  const bool isDone = done >= lesson.objectives.size();
  // A step that begins in the showcase looks for the spark only while events are left to do. The
  // others look for it even when done.
  if (!isDone || !lesson.beginsInShowcase) Start(Guidance::FindStartSpark(lesson.speaksOnMapOnly));
  // Only a row with leadsOnWhenDone still points onward after its last event, and it waits for the
  // fade instead of the fixed 0.501 seconds.
  if (lesson.beginsInShowcase && Guidance::IsAtShowcase() && (!isDone || lesson.leadsOnWhenDone)) {
    Start(Guidance::PointAtNextSoon(lesson.leadsOnWhenDone ? Menu<Fades>()->GetFadeTime() : 0.501f));
  }
  // Has to return before the objectives are read below, as done may be equal to their number or
  // beyond it.
  if (isDone) {
    Guidance::UpdateMapText("");
    return Guidance::EndStep();
  }
  if (lesson.speaksOnMapOnly && Guidance::IsOnMap() && !hasSpoken_) Speak();
  Guidance::UpdateMapText(lesson.objectives[done]);
}

// Takes the larger of the ladder's progress and the runs counted since the start of the game, not
// their sum, so a passed run isn't counted twice. Progress 0 with 2 failed runs gives 2, and
// progress 5 with no runs gives 5. A counter that can't be found adds nothing.
int TutorialLadder::EventsDone() const {
  const LadderLesson& lesson = Lesson();
  const int progress = Ladders::LADDERPROGRESS[lesson.ladder->ladderPack][lesson.ladder->ladderNumber];
  const auto counter = Find(lesson.counter);
  return std::max(progress, counter ? counter->Get<TutorialLadder>()->runs_ : 0);
}

void TutorialLadder::Speak() {
  const LadderLesson& lesson = Lesson();
  hasSpoken_ = true;
  // The text is a format string read at run time: {rival} is the only name supplied, and a brace
  // meant literally has to be doubled, or fmt throws.
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = lesson.speaker,
      .text = fmt::format(fmt::runtime(lesson.text), fmt::arg("rival", Characters::RIVALFIRSTNAME)),
      .title = lesson.title,
      .instruction = lesson.instruction,
      .first = {"OKAY", lesson.speaksOnMapOnly ? "" : "TutorialStartFromDialogue"},
      .image = lesson.image,
  });
}

void TutorialLadder::CountRun() {
  ++runs_;
  // Only a row with endsWithRun ends right here, and only while its subject is taught. For the
  // others the run just counts, and the next Run draws the conclusion.
  if (Lesson().endsWithRun && TutorialFlags::IsTaught(Lesson().subject)) Guidance::EndStep();
}

void TutorialLadder::Complete() { TutorialFlags::End(Lesson().subject); }

OPERATIONS(TutorialLadder, CountRun)
