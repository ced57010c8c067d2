/*
 * Builds the tutorial: one handler object with a child object for each step, in the order of the
 * Steps table. Each row joins an index to an object name and to a function that adds the step's
 * component. BuildHandler walks the table once and collects the components in the handler's
 * tutorialEvents, so a step's place in that list follows from its row. A check at compile time
 * guards the order of the rows.
 */
#include "content/TutorialSteps.h"

#include <algorithm>

#include "engine/object/World.h"
#include "state/TutorialIndex.h"
#include "tutorials/TutorialAccuracy.h"
#include "tutorials/TutorialAiming.h"
#include "tutorials/TutorialBuying.h"
#include "tutorials/TutorialDaily.h"
#include "tutorials/TutorialExtraWeapons.h"
#include "tutorials/TutorialFirstPaid.h"
#include "tutorials/TutorialHandler.h"
#include "tutorials/TutorialLadder.h"
#include "tutorials/TutorialNewRange.h"
#include "tutorials/TutorialShooting.h"
#include "tutorials/TutorialSimulator.h"
#include "tutorials/TutorialSkipStep.h"
#include "tutorials/TutorialSpeech.h"
#include "tutorials/TutorialTrainEnd.h"
#include "tutorials/TutorialUnbeatable.h"
#include "tutorials/TutorialUpgraded.h"
#include "tutorials/TutorialWorkshop.h"

namespace {

// Gives every kind of step the same signature, so that plain function pointers to them fit into
// one table.
template <typename Kind>
Ref<TutorialEvent> Put(Ref<SceneObject> object) {
  return object->Add<Kind>();
}

// In their order. Their objects are found by their names.
constexpr struct Step {
  // Serves the check below; BuildHandler itself goes by the order of the rows.
  int index;
  // Tells apart steps that share a class, such as TutorialUpgrades and TutorialCapacity, which are
  // both a TutorialWorkshop. The free steps all have the same name, so a search by name can't tell
  // these from each other.
  std::string_view name;
  Ref<TutorialEvent> (*put)(Ref<SceneObject> object);
} Steps[] = {
    {TutorialIndex::Aiming, "TutorialAiming", Put<TutorialAiming>},
    {TutorialIndex::Shooting, "TutorialShooting", Put<TutorialShooting>},
    {TutorialIndex::Buying, "TutorialBuying", Put<TutorialBuying>},
    {TutorialIndex::FirstEvent, "TutorialFirstPaid", Put<TutorialFirstPaid>},
    {TutorialIndex::Qualifier, "TutorialUnbeatable", Put<TutorialUnbeatable>},
    {TutorialIndex::Upgrading, "TutorialUpgrades", Put<TutorialWorkshop>},
    {TutorialIndex::QualifierAgain, "TutorialUpgraded", Put<TutorialUpgraded>},
    {TutorialIndex::FirstTraining, "TutorialCapacity", Put<TutorialWorkshop>},
    {TutorialIndex::ActionEvent, "TutorialPistolLadder", Put<TutorialLadder>},
    {TutorialIndex::Hostages, "TutorialHostages", Put<TutorialLadder>},
    {TutorialIndex::DailyEvent, "TutorialLevelUp", Put<TutorialLevelUp>},
    {TutorialIndex::SecondDailyEvent, "TutorialDailyPartTwo", Put<TutorialDailyPartTwo>},
    {TutorialIndex::EndOfDailyEvents, "TutorialEnd", Put<TutorialEnd>},
    {TutorialIndex::SecondUpgrade, "TutorialAccuracy", Put<TutorialAccuracy>},
    {TutorialIndex::EndOfTraining, "TutorialTrainEnd", Put<TutorialTrainEnd>},
    {TutorialIndex::MarksmanEvent, "TutorialActionRange", Put<TutorialLadder>},
    {TutorialIndex::Free16, "TutorialSkipStep", Put<TutorialSkipStep>},
    {TutorialIndex::Free17, "TutorialSkipStep", Put<TutorialSkipStep>},
    {TutorialIndex::ZombieEvent, "TutorialSurvival", Put<TutorialLadder>},
    {TutorialIndex::Simulator, "TutorialSimulator", Put<TutorialSimulator>},
    {TutorialIndex::Free20, "TutorialSkipStep", Put<TutorialSkipStep>},
    {TutorialIndex::Challenge, "TutorialChallenge", Put<TutorialChallenge>},
    {TutorialIndex::AlliedWeapon, "TutorialAlliedWeapon", Put<TutorialAlliedWeapon>},
    {TutorialIndex::MoreWeapons, "TutorialExtraWeapons", Put<TutorialExtraWeapons>},
    {TutorialIndex::AlliedRange, "TutorialNewRange", Put<TutorialNewRange>},
    {TutorialIndex::Complete, "TutorialComplete", Put<TutorialComplete>},
};
// The search looks for a neighbour that isn't greater than the one before it, so 16, 16 or 17, 16
// stops the build. As long as the indices run from 0 to Complete, strictly rising ones in Complete
// + 1 rows leave no gap, and each row stands at its own index. A new step therefore needs both an
// index and a row.
static_assert(std::size(Steps) == TutorialIndex::Complete + 1 &&
              std::ranges::adjacent_find(Steps, std::ranges::greater_equal(), &Step::index) ==
                  std::end(Steps));

}  // namespace

Ref<SceneObject> TutorialSteps::BuildHandler(std::string_view name, Ref<SceneObject> parent) {
  const auto object = NewObject(name, parent);
  const auto handler = object->Add<TutorialHandler>();
  // Copied once, so areSkipped must be set before the handler is built; a later change doesn't
  // reach it.
  handler->debugSkipAtStartup = areSkipped;
  // Each step gets an object of its own below the handler, even where several share a class.
  for (const auto& [_, step, put] : Steps) handler->tutorialEvents.push_back(put(NewObject(step, object)));
  return object;
}
