/*
 * Builds the plans that tell a hand which movement to make on a weapon, each plan being a callable
 * that yields one Movement at a time, or nullopt when it has none to give. Lesson follows the
 * weapon's tutorial steps and takes its paths from marks placed in the scene, through Shown.
 * Levers works from a fixed table of boxes instead, and measures each path from the middle of the
 * box's collider, through On. Both closures are mutable and keep their progress between calls.
 */
#include "engine/physics/BoxCollider.h"
#include "simulator/parts/M3Parts.h"
#include "try_hands/Plan.h"

using namespace Trying;

namespace {

// A mark found under its bare name means a tap, so from and to are equal; otherwise both the A and
// B marks are needed, as with TSlidePosA to TSlidePosB. A missing box or an incomplete pair gives
// nullopt.
std::optional<Movement> Shown(std::string kind, std::string_view touched, const std::string& mark) {
  const auto start = Find(mark + "A"), end = Find(mark + "B"), tapped = Find(mark), box = Find(touched);
  if (!box || (!tapped && (!start || !end))) return std::nullopt;
  const Vector3 from = (tapped ? tapped : start)->Position();
  return Movement{.kind = std::move(kind),
                  .held = box->Name(),
                  .heldAt = box->Position(),
                  .from = from,
                  .to = tapped ? from : end->Position(),
                  .isShown = true};
}

}  // namespace

Vector3 Trying::MiddleOf(const Ref<SceneObject>& box) {
  return box->ToWorld(box->Get<BoxCollider>()->Centre());
}

// The box is held by its position, but the path starts at its collider's middle. A zero way ends
// where it starts, which makes a tap.
Movement Trying::On(std::string kind, const Ref<SceneObject>& box, Vector3 way) {
  const Vector3 middle = MiddleOf(box);
  return {std::move(kind), box->Name(), box->Position(), middle, middle + way};
}

Plan Plan::Lesson() {
  int least = 0;
  bool isOver = false;
  return {[=](const Bench& bench, int) mutable -> std::optional<Movement> {
    constexpr const char* Drawn = "C_Slide";
    const auto cover = FindFirst<M3_EjectionCover>();
    if (cover && !cover->CheckIfCoverIsUp()) {
      auto movement = Shown("open the M3's cover", "C_Attachment", "TSafetyPos");
      movement->heldAt = cover->object->Position();
      return movement;
    }
    // After isOver is set, -1 stands in for a step, so the loop is no longer asked.
    const int step = isOver ? -1 : bench.loop->GetTutorialStep(least);
    if (step < 0) return std::nullopt;
    const bool hasLid = Find("C_Lid") != nullptr;
    switch (bench.weapon->tutorialSteps[static_cast<size_t>(step)].stepType) {
      using enum TutorialStepType;
      case Slide:
      case SlideBack: {
        const auto crank = FindFirst<M3_CockingLever>();
        auto movement = Shown("draw the slide", crank ? "C_Attachment" : Drawn, "TSlidePos");
        if (crank) movement->heldAt = crank->object->Position();
        return movement;
      }
      case SlideForward:
        return Shown("push it forward", Drawn, "TPushPos");
      case HandleUp:
        return hasLid ? Shown("open the lid", "C_Lid", "TLiftPos")
                      : Shown("lift the bolt's handle", Drawn, "TLiftPos");
      case HandleDown:
        return hasLid ? Shown("close the lid", "C_Lid", "TLowerPos")
                      : Shown("lower the bolt's handle", Drawn, "TLowerPos");
      case Fire:
        // Firing ends the lesson only after a reload or slide release has raised least above 0.
        // With a reload at step 2, an earlier Fire leaves isOver false and a later one sets it.
        isOver = least > 0;
        return Shown("tap the trigger", Find("C_Trigger") ? "C_Trigger" : "C_TriggerAttachment",
                     "TTriggerPos");
      case Reload:
        least = step;
        return Shown("magazine, clip or shell", "C_Magazine", "TReloadPos");
      case SlideRelease:
        least = step;
        return Shown("tap the slide's release",
                     Find("C_CylinderLatch") ? "C_CylinderLatch" : "C_SlideRelease", "TReleasePos");
      case ShotgunReload:
        break;
    }
    return std::nullopt;
  }};
}

Plan Plan::Levers() {
  struct Lever {
    const char *box, *kind;
    Vector3 way;
  };
  static constexpr Lever Levers[] = {{"C_Hammer", "cock the hammer", {0, -0.8f, 0}},
                                     {"C_Slide/C_Slide", "draw the bolt in its port", {0, 0, 2}},
                                     {"C_Safety", "tap the safety", {0, 0, 0}},
                                     {"C_FMSwitch", "tap the selector", {0, 0, 0}},
                                     {"C_VerticalIronSights", "tap the sights", {0, 0, 0}}};
  // Filled when done is 0, then indexed by done, so calls must start at 0. Taps go in twice and
  // pulls once: with only C_Hammer and C_Safety found, it holds three entries and done 3 gives
  // nullopt.
  std::vector<Lever> present;
  return {[=](const Bench&, int done) mutable -> std::optional<Movement> {
    if (done == 0) {
      for (const Lever& lever : Levers)
        for (int times = lever.way == Zero ? 2 : 1; times > 0 && Find(lever.box); --times)
          present.push_back(lever);
    }
    if (done >= std::ssize(present)) return std::nullopt;
    const Lever& lever = present[static_cast<size_t>(done)];
    return On(lever.kind, Find(lever.box), lever.way);
  }};
}
