/*
 * Writes the figures of a run into the widgets of RangeDisplay and decides which controls are on
 * screen. ToggleGUI picks the controls from the game mode, the scope and the way of aiming, and
 * HideGUI takes them away again. InitialGUIUpdate sets the start time from which
 * UpdateTimeDisplayGUI counts. The figures come from run and layout, which are shared through
 * RangeState, and both time methods also store their result in run.runningTime. The sign for what
 * to shoot and the nominated indicator are instances kept here between calls.
 */
#include "range/display/RunDisplay.h"

#include <cmath>

#include "catalogue/EventRules.h"
#include "catalogue/Ladder.h"
#include "catalogue/RangePacks.h"
#include "device/AudioHandler.h"
#include "engine/Text.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "range/RangeStage.h"
#include "range/RunLifecycle.h"
#include "range/display/RangeDisplay.h"
#include "range/display/ReloadGame.h"
#include "range/display/ScoreFeed.h"
#include "range/display/SimpleRangePanel.h"
#include "range/replays/Recording.h"
#include "range/targets/TargetHandler.h"
#include "range/weapon/Launchers.h"
#include "screens/TabBar.h"
#include "screens/UtilsHandler.h"
#include "screens/guidance/TutorialLink.h"
#include "simulator/weapon/RangeGunState.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/TutorialFlags.h"

namespace {

constexpr int MostRounds = 60, RoundsInRow = 30;  // that the gauge shows

// One sign for each round, in rows.
std::string Gauge(int rounds, char sign) {
  // The clamp turns a negative count into an empty gauge and stops at 60, so one line break is
  // enough. 35 rounds give a row of 30 and a row of 5, while exactly 30 stay in one row without a
  // break.
  std::string gauge(static_cast<size_t>(std::clamp(rounds, 0, MostRounds)), sign);
  if (gauge.size() > RoundsInRow) gauge.insert(RoundsInRow, "\n");
  return gauge;
}

// One for each hostage, or for each that was hit.
std::string Marks(int number) {
  // The clamp keeps the index inside the four rows, so five hostages show the same three marks as
  // three do.
  constexpr std::array Rows = {"", "X", "X  X", "X  X  X"};
  return Rows.at(static_cast<size_t>(std::clamp(number, 0, 3)));
}

bool IsAimedByStick() { return PlayerSettings::CONTROLSTYLE != 0; }

}  // namespace

// ---- Controls

void RunDisplay::LinkGUI() {
  Menu<RangeDisplay>()->ToggleStatDisplay(true);
  // An empty background tells UpdateAmmoDisplayGUI to draw it anew, for the number of rounds it is
  // given next.
  Menu<RangeDisplay>()->ammoBackground->SetText("");
  Menu<ScoreFeed>()->HideFeedText();
  ShowInfoGUI(true);
}

void RunDisplay::ToggleGUI() {
  const auto display = Menu<RangeDisplay>();
  const ControlType aiming = RangeStage::CURRENTCONTROLTYPE;
  const bool isMarksman = GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange;
  const bool zooms = isMarksman && ActiveEquipment::ACTIVESCOPE;  // else the button only raises the weapon
  const bool isTilt = aiming == ControlType::Tilt;
  const bool hasBreathSlider =
      aiming == ControlType::ThumbstickSlide || (isTilt && PlayerSettings::SNIPESLIDE);

  display->zoomScopeButton->Hide(!zooms);
  display->zoomText->Hide(!zooms);
  display->sightButton->Hide(zooms);
  display->lookPad->Hide(isTilt || !IsAimedByStick());
  display->leftJoystick->Hide(isTilt || !IsAimedByStick());
  display->sniperCalibrateButton->Hide(!isTilt);
  display->normalFireButton->Hide(hasBreathSlider);
  display->reloadButton->Hide(false);
  // With the breath slider the normal fire button is gone, and the reload button moves to the
  // place of the grenade button. Otherwise it goes back to reloadTransform, so a change of aiming
  // between calls leaves it in the right place.
  const Ref<SceneObject> reloadPlace =
      hasBreathSlider ? display->rangeGrenadeButton->object : Ref<SceneObject>(display->reloadTransform);
  display->reloadButton->object->SetPosition(reloadPlace->Position());

  Menu<ReloadGame>()->ShowReloadGame(false);
  const auto launchers = RangeGun<Launchers>();
  display->ShowRangeGrenadeButton(!Recording::PLAYBACK_isPlayback && !isMarksman && launchers &&
                                  launchers->CheckIfLauncher());
  const bool isAlley = GameFlow::CURRENTGAMEMODE == GameMode::ShootingAlley;
  display->statPlate->SetActive(!isAlley);
  // What follows is for the alley alone: its own panel comes in instead of the figures, and the 0
  // clears the hostage marks.
  if (!isAlley) return;
  Menu<SimpleRangePanel>()->simpleRangeUI->BringIn();
  Menu<SimpleRangePanel>()->ToggleTargetRecieve(true);
  display->ToggleStatDisplay(false);
  InitHandleHostageHits(0);
}

void RunDisplay::HideGUI() {
  const auto display = Menu<RangeDisplay>();
  for (const Ref<Button>& button :
       {Ref<Button>(display->zoomScopeButton), Ref<Button>(display->sightButton),
        Ref<Button>(display->lookPad), Ref<Button>(display->leftJoystick),
        Ref<Button>(display->sniperCalibrateButton), Ref<Button>(display->normalFireButton),
        Ref<Button>(display->reloadButton)}) {
    button->Hide(true);
  }
  display->zoomText->Hide(true);
  display->sniperOverlay->SetActive(false);
  display->sniperBreathBar->SetActive(false);
  Menu<ReloadGame>()->ShowReloadGame(false);
}

void RunDisplay::InitialGUIUpdate() {
  // Has to be set before the time is shown, because UpdateTimeDisplayGUI subtracts it.
  run.rangeStartTime = Time::now;
  UpdateTimeDisplayGUI();
  RunLifecycle::SetControlState(true);
  UpdateScoreGUI();
  Menu<TabBar>()->CloseTabBar();
  DestroyDontShootUI();
  // A playback gets its clock and score here, but neither hostage marks nor rounds from the live
  // layout and weapon.
  if (Recording::PLAYBACK_isPlayback) return;
  InitHandleHostageHits(layout.totalHostages);
  UpdateAmmoDisplayGUI(RangeGunState::ammo);
}

void RunDisplay::ShowInfoGUI(bool showGUI) {
  const auto display = Menu<RangeDisplay>();
  if (!showGUI) {
    display->scoreTitle->SetActive(false);  // which stands beside the panel
    return display->rangeUIPanel->Dismiss();
  }
  display->rangeUIPanel->BringIn();
  UpdateScoreGUI();
}

void RunDisplay::HideTutorialGUI(bool setState, bool isHidingReload) {
  Menu<RangeDisplay>()->ToggleStatDisplay(!setState);
  Menu<RangeDisplay>()->reloadButton->Hide(isHidingReload);
  // The first lessons do without sights.
  if (Menu<TutorialLink>()->GetTutorialHandler()->tutorialEventIndex <= TutorialIndex::Buying)
    Menu<RangeDisplay>()->sightButton->Hide(true);
}

// ---- Figures

void RunDisplay::UpdateScoreGUI() {
  const auto display = Menu<RangeDisplay>();
  if (!display) return;
  display->scoreCountGUI->SetText(WithCommas(run.runningScore));
  display->longestStreakCountGUI->SetText(std::to_string(run.longestStreak));
  display->fastestTakeDownCountGUI->SetText(fmt::format("{:.1f}", run.fastestTakeDown));
  display->totalTargetsCountGUI->SetText(std::to_string(run.shotsOnTargetFired));
  // Rounded before formatting because the two treat halves differently: std::round makes 62.5 into
  // 63, while the format alone would round to even and print 62.
  display->accuracyCountGUI->SetText(fmt::format("{:.0f}%", std::round(run.Accuracy())));
}

void RunDisplay::UpdateTimeDisplayGUI() {
  // The time of the opening animation doesn't count: with a start at 10, an animation of 2 and a
  // clock at 15, the run has lasted 3 seconds.
  run.runningTime = Time::now - run.actionRangeAnimationTime - run.rangeStartTime;
  Menu<RangeDisplay>()->timeCountGUI->SetText(
      UtilsHandler::ReturnTimeFloatAsFormattedString(run.runningTime));
}

void RunDisplay::UpdateNegativeTimeDisplayGUI(float endTime) {
  constexpr int FirstBeep = 6;  // seconds before the end
  run.runningTime = endTime - Time::now;
  // Rearms the beeps for as long as more than 6 seconds are left, so they also start afresh for a
  // later endTime.
  if (run.runningTime > FirstBeep) run.lastTimerBeep = FirstBeep;
  // Beeps once for each whole second passed. From 6, the first beep comes below 5 seconds: at 4.98
  // the rounding stores 5, so the next waits until the time is below 4. A long frame that lands on
  // 4.4 stores 4, and the next beep then comes below 3.
  if (run.runningTime < FirstBeep && run.lastTimerBeep >= 1 &&
      run.runningTime < static_cast<float>(run.lastTimerBeep - 1)) {
    AudioHandler::PlayUISound(AudioHandler::aUIShortBeep);
    run.lastTimerBeep = RoundHalfEven(run.runningTime);
  }
  Menu<RangeDisplay>()->timeCountGUI->SetText(
      UtilsHandler::ReturnTimeFloatAsFormattedString(run.runningTime));
}

void RunDisplay::UpdateAmmoDisplayGUI(int newAmmo) {
  const auto display = Menu<RangeDisplay>();
  if (!display) return;
  // Drawn only while empty, so it keeps the count of the first update as an outline. After updates
  // with 12 and then 11 rounds, 11 signs stand before a background of 12.
  if (display->ammoBackground->Text().empty()) display->ammoBackground->SetText(Gauge(newAmmo, '}'));
  display->ammoCountGUI->SetText(std::to_string(newAmmo));
  // More than 60 rounds would not fit the two rows, so then both gauges disappear and only the
  // number is left.
  const bool fits = newAmmo <= MostRounds;
  display->ammoBackground->Hide(!fits);
  display->ammoIndicatorGUI->SetText(fits ? Gauge(newAmmo, '{') : "");
  // The reload lesson is due as soon as one round or none is left, and this is asked again at each
  // update until RELOADTUTSHOT is set.
  if (TutorialFlags::SHOOTTUTORIALON && !TutorialFlags::RELOADTUTSHOT && newAmmo <= 1) {
    StartReloadTutBit();
  }
}

// ---- Hostages, and what not to shoot

void RunDisplay::InitHandleHostageHits(int number) {
  const auto display = Menu<RangeDisplay>();
  // The title depends on the innocents in the layout and not on number, so it can be shown even
  // when no marks are.
  display->casualtiesTitle->SetActive(layout.Innocents() > 0);
  display->hostageHitIndicator->SetText("");
  display->hostageEmptyIndicator->SetText(Marks(number));
}

void RunDisplay::HandleHostageHits(int hits) {
  Menu<RangeDisplay>()->hostageHitIndicator->SetText(Marks(hits));
}

void RunDisplay::ShowDontShootUI(GameMode gameMode) {
  if (EventRules::isCompetitionRange()) return;
  // The old sign goes before the tests below, so a mode that needs none doesn't keep the one from
  // an earlier run.
  DestroyDontShootUI();
  std::string toShoot = "Range_ShootThis/", toLeave = "Range_DontShootThis/";
  if (gameMode == GameMode::SideshowRange) {
    if (layout.sideShow_TargetMode == sideshowTargetMode::standard) return;
    // The standard icon changes sides: with yes_no it is the one to shoot, and in the remaining
    // modes it is the one to leave, with green to shoot.
    const bool isYesNo = layout.sideShow_TargetMode == sideshowTargetMode::yes_no;
    toShoot += isYesNo ? "Icon_SideShow_Standard" : "Icon_SideShow_Green";
    toLeave += isYesNo ? "Icon_SideShow_DontHit" : "Icon_SideShow_Standard";
  } else {
    if (!layout.useHostageTargets() && !layout.useCivTargets()) return;
    toShoot += "Icon_Simple_Terrorist";
    toLeave += "Icon_Simple_Hostage";
  }
  const auto pack = static_cast<size_t>(currentLadder->ladderPack);
  dontShootUI_ = Instantiate(Resources::LoadTemplate("UI-Prefabs/Range/Range_DoAndDont_ShootThis_" +
                                                     RangePacks::rangePrefix.at(pack)));
  if (!dontShootUI_) return;
  // Both are paths below the instance just made, so each template for a pack needs children with
  // these names.
  for (const std::string& icon : {toShoot, toLeave}) dontShootUI_->Find(icon)->SetActive(true);
}

// ---- The suit of the one target that counts

void RunDisplay::CreateNominatedIndicator(Vector3 spawnPos) {
  // A second instance would overwrite the only reference to the first, which could then no longer
  // be hidden or destroyed from here.
  if (nominatedIndicator_) {
    return Log::Warning(
        "Attempted to create nominated indicator, but it is already created. Destroy it first!");
  }
  nominatedIndicator_ =
      Instantiate(Resources::LoadTemplate("UI-Prefabs/Range/Range_Nominated_Indicator"), spawnPos);
  // The icons stay hidden until SetNominatedIndicator chooses one.
  HideNominatedIndicator();
}

void RunDisplay::SetNominatedIndicator(NominatedIconType showIcon) {
  // In the order of NominatedIconType, whose value is the index: HEART is 2 and finds RNI_Heart. A
  // change to one needs the same change to the other.
  constexpr std::array Icons = {"RNI_Spade", "RNI_Club", "RNI_Heart", "RNI_Diamond"};
  if (!nominatedIndicator_) {
    return Log::Warning("Attempted to set a nominated icon, but the indicator has not been made yet.");
  }
  // Clears the previous suit first, so that one icon at most is visible.
  HideNominatedIndicator();
  nominatedIndicator_->Find(Icons.at(static_cast<size_t>(showIcon)))->SetActive(true);
}

void RunDisplay::HideNominatedIndicator() {
  if (!nominatedIndicator_) return;
  for (const auto& icon : nominatedIndicator_->Children()) icon->SetActive(false);
}

void RunDisplay::ShowTargetDistance(int targetID) const {
  if (!DebugMode::debugDisplay || !mainCam) return;
  // targetID is a position in liveTargets, and one outside the list makes the lookup throw.
  const auto& target = layout.liveTargets.at(static_cast<size_t>(targetID));
  DebugLog("ShowTargetDistance() : Target distance was {}",
           glm::distance(mainCam->object->Position(), target->object->Position()));
}
