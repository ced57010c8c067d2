#include "content/TutorialSteps.h"

#include "engine/object/World.h"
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

template <typename Kind>
Ref<TutorialEvent> Put(Ref<SceneObject> object) {
  return object->Add<Kind>();
}

// The game knows many of them by their places: map, range, results and simulator open up step by step.
// Their objects are found by their names.
constexpr struct {
  std::string_view name;
  Ref<TutorialEvent> (*put)(Ref<SceneObject> object);
} Steps[] = {
    {"TutorialAiming", Put<TutorialAiming>},              // 0
    {"TutorialShooting", Put<TutorialShooting>},          // 1
    {"TutorialBuying", Put<TutorialBuying>},              // 2
    {"TutorialFirstPaid", Put<TutorialFirstPaid>},        // 3
    {"TutorialUnbeatable", Put<TutorialUnbeatable>},      // 4
    {"TutorialUpgrades", Put<TutorialWorkshop>},          // 5
    {"TutorialUpgraded", Put<TutorialUpgraded>},          // 6
    {"TutorialCapacity", Put<TutorialWorkshop>},          // 7
    {"TutorialPistolLadder", Put<TutorialLadder>},        // 8
    {"TutorialHostages", Put<TutorialLadder>},            // 9
    {"TutorialLevelUp", Put<TutorialLevelUp>},            // 10
    {"TutorialDailyPartTwo", Put<TutorialDailyPartTwo>},  // 11
    {"TutorialEnd", Put<TutorialEnd>},                    // 12, of the daily trials
    {"TutorialAccuracy", Put<TutorialAccuracy>},          // 13
    {"TutorialTrainEnd", Put<TutorialTrainEnd>},          // 14
    {"TutorialActionRange", Put<TutorialLadder>},         // 15
    {"TutorialSkipStep", Put<TutorialSkipStep>},          // 16
    {"TutorialSkipStep", Put<TutorialSkipStep>},          // 17
    {"TutorialSurvival", Put<TutorialLadder>},            // 18
    {"TutorialSimulator", Put<TutorialSimulator>},        // 19
    {"TutorialSkipStep", Put<TutorialSkipStep>},          // 20
    {"TutorialChallenge", Put<TutorialChallenge>},        // 21
    {"TutorialAlliedWeapon", Put<TutorialAlliedWeapon>},  // 22
    {"TutorialExtraWeapons", Put<TutorialExtraWeapons>},  // 23
    {"TutorialNewRange", Put<TutorialNewRange>},          // 24
    {"TutorialComplete", Put<TutorialComplete>},          // 25
};

}  // namespace

Ref<SceneObject> TutorialSteps::BuildHandler(std::string_view name, Ref<SceneObject> parent) {
  const auto object = NewObject(name, parent);
  const auto handler = object->Add<TutorialHandler>();
  handler->debugSkipAtStartup = areSkipped;
  for (const auto& [step, put] : Steps) handler->tutorialEvents.push_back(put(NewObject(step, object)));
  return object;
}
