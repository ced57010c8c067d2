/*
 * Decides what one step back means, for the back button on screen and for Android's back key.
 * TabBarBack first refuses while something blocks the way, then deals with the store, popups and
 * ribbon, and at last leaves the screen according to the game mode. AndroidBackTap instead closes
 * the topmost layer that is up, of which the on-screen back button is the last, and on the bare
 * menu it asks whether to quit. The state lives mostly in MenuInterface and GameFlow, so the order
 * of the checks decides which of several open things goes first.
 */
#include "game/BackNavigation.h"

#include "attachments/SimGUIFunctions.h"
#include "catalogue/WeaponData.h"
#include "device/AudioHandler.h"
#include "economy/OfferManager.h"
#include "engine/object/EnumeratorName.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/platform/Application.h"
#include "engine/render/Opening.h"
#include "engine/time/Time.h"
#include "game/MenuInterface.h"
#include "game/MenuSceneHandler.h"
#include "game/PopupTable.h"
#include "profile/StorageManager.h"
#include "screens/popups/Popups.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/ActiveEquipment.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"

namespace {

constexpr float BackButtonReach = 4;  // from the place where back buttons stand

// Accepts a null reference and answers false, so callers needn't test for objects that haven't
// been created.
bool IsActive(const Ref<SceneObject>& object) { return object && object->IsActive(); }
bool IsActive(const Ref<Component>& component) { return component && IsActive(component->object); }

// A popup on its way out takes no key, as it takes no tap, or its button would be pressed twice.
bool IsPopupLeaving(const MenuInterface& menu) {
  return std::ranges::any_of(menu.popUpParent->Children(), [](const Ref<SceneObject>& popup) {
    const Ref<Panel> panel = popup->Get<Panel>();
    return panel && panel->IsLeaving();
  });
}

// The last argument is the name of the operation behind EXIT, for example ExitAndroidBack.
Dialogue Question(std::string text, std::string title, std::string instruction, std::string exit) {
  return {.name = Characters::SHOPGIRLNAME,
          .text = std::move(text),
          .title = std::move(title),
          .instruction = std::move(instruction),
          .first = {"CANCEL", ""},
          .second = {"EXIT", std::move(exit)},
          .image = "shopgirl"};
}

// There is no way out of the practice runs.
bool IsTooEarly() {
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  // These modes can be left at any point of the tutorial; the others need it to have reached
  // Buying.
  const bool isOpenToAll = mode == GameMode::Menu || mode == GameMode::Options ||
                           mode == GameMode::LeaderBoards || mode == GameMode::Profile ||
                           mode == GameMode::Statistics;
  return !isOpenToAll &&
         Menu<TutorialLink>()->GetTutorialHandler()->tutorialEventIndex < TutorialIndex::Buying;
}

}  // namespace

// Tests the same two conditions as TabBarBack, without its other refusals, so a true answer
// doesn't promise that a tap will act.
bool BackNavigation::IsWayBackOpen() const {
  return !MenuInterface::selfReference->startingRangeLock && !IsTooEarly();
}

void BackNavigation::TabBarBack() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  // A fade or the panel for merging progress swallows the tap without a word.
  if (IsActive(menu->mainFade) || IsActive(menu->progMergePanel)) return;
  if (menu->startingRangeLock) return DebugLog("Range locked!");
  Destroy(tempListener);
  if (menu->serverTest) return menu->GetUserData();
  if (IsTooEarly()) return DebugLog("Too early in tutorial, {}", EnumeratorName(GameFlow::CURRENTGAMEMODE));
  if (menu->GetFadedOut()) return;
  // A dialogue must be answered by its own buttons.
  if (menu->IsDialogueActive() || menu->IsGLPActive()) return DebugLog("DialogueInput Only");
  // The warning takes the whole step: it closes, and the screen behind it stays.
  if (IsActive(menu->ammoBoxPanel)) return menu->CloseAmmoBoxWarning();

  // Played from here on because the step is now accepted; refused taps stay silent.
  AudioHandler::PlayUISound(AudioHandler::aUICancel);
  // The store lies over the current mode, so it is left first and the mode below isn't touched.
  if (menu->storeWindow || GameFlow::STOREMODE != StoreMode::NoStore) {
    DebugLog("exiting the store!");
    return menu->StoreBack();
  }
  if (Popups::popUpActive) {
    DebugLog("Dismissing pop-up : {}", EnumeratorName(menu->activePopUp));
    // There is no return here: the same tap dismisses the popup and goes on to leave the ribbon or
    // the screen.
    menu->HandlePopUp(menu->activePopUp, false);
  }
  menu->ResetTabBarBack();
  if (menu->currentSelectionRibbon && LeaveRibbon()) return;
  LeaveScreen();
}

// False when the way back goes on from the screen behind the ribbon.
bool BackNavigation::LeaveRibbon() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  const bool isTraining = IsActive(menu->trainingPopup);
  // While the training popup is up the ribbon is kept, as that popup is what the step may close.
  if (!isTraining) menu->DestroyRibbon();
  switch (GameFlow::CURRENTGAMEMODE) {
    case GameMode::Menu:
      menu->activeSimModMode = ModMode::Gun;
      break;
    case GameMode::Simulator:
      if (isTraining) {
        // Just the popup goes; the ribbon and the simulator's interface remain for the next step
        // back.
        menu->DismissTrainingPopUp();
        return true;
      }
      ActiveEquipment::ForgetRequiredItem();
      break;
    default:
      // The ribbon is gone by now unless training was up, and LeaveScreen follows in the same tap:
      // on the map one tap removes the ribbon and closes the map.
      return false;
  }
  // Reached from Menu and Simulator without a training popup. The mode stays, and just its
  // simulator interface is put away.
  menu->HandleSimInterface(ModMode::None);
  menu->SetSimTabBarState(ModMode::None);
  return true;
}

void BackNavigation::LeaveScreen() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  // Asked before the switch because several modes may count as a range, and all of them share one
  // way out.
  if (IsRange(GameFlow::CURRENTGAMEMODE)) return menu->ExitToGuns();
  switch (GameFlow::CURRENTGAMEMODE) {
    case GameMode::Menu:
      return LeaveShowcase();
    case GameMode::GunSelection:
      return menu->LoadMenu();
    case GameMode::MapView:
      return menu->CloseMapView();
    case GameMode::Upgrades:
      // The first tap closes the training popup and the next one leaves the upgrades.
      if (IsActive(menu->trainingPopup)) return menu->HideTrainingPopup();
      ResetUpgradesView();
      return ReturnToPreviousMode();
    case GameMode::Simulator:
      return ReturnToPreviousMode();
    case GameMode::Dealer:
      return LeaveDealer();
    case GameMode::Profile:
      menu->RemoveScrollList();
      return menu->OpenLandingUI();
    case GameMode::Options:
      return menu->OpenLandingUI();
    case GameMode::Statistics:
      Start(menu->CloseStatsUIWithFadeOut());
      return;
    default:
      return;
  }
}

void BackNavigation::LeaveShowcase() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  switch (GameFlow::SHOWCASEMODE) {
    case ShowcaseMode::Photo:
      // One level at a time: from the photo view to the lobby, and from the lobby to the landing
      // screen.
      return menu->showcaseHandler->ChangeShowcaseMode(ShowcaseMode::Lobby);
    case ShowcaseMode::Lobby:
      if (menu->showcaseHandler) menu->showcaseHandler->SetTimeTracker(false);  // no flight begins any more
      GameFlow::LeaveShowcase();
      Start(menu->OpenLandingUIFade());
      return;
    default:
      // Any other showcase mode leaves the choice to the handler, which knows where it came from.
      if (menu->showcaseHandler) menu->showcaseHandler->ReturnToPreviousMode();
  }
}

void BackNavigation::ResetUpgradesView() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  DebugLog("Resetting upgrades view");
  // The showcase has to drop its upgrade view before ReturnToPreviousMode sends it to the lobby.
  if (menu->showcaseHandler) menu->showcaseHandler->SetShowcaseForUpgrades(false);
  menu->RemoveUpgradeIcon();
  menu->HideTrainingPopup();
  menu->EndTabBarBackSparkle();
}

void BackNavigation::ReturnToPreviousMode() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  // With the simulator's options up, the step closes those alone and the mode is kept.
  if (menu->simOptionsUp) return menu->ExitSimulatorMenu();
  menu->EndSimTutorial();
  Start(menu->CheckTutorialActivationAfterFrame());
  ActiveEquipment::ForgetRequiredItem();
  menu->HandleSimInterface(ModMode::None);
  menu->SetSimTabBarState(ModMode::None);
  menu->HideSuperIndicator();
  PlayerSettings::SIMULATOR_NORMALMOTION.Choose(true);
  // The simulator can run at another speed, and the menu mustn't inherit it.
  Time::scale = 1;
  menu->OpenMenuUI();
  GameFlow::SetGameMode(GameMode::Menu);
  if (menu->storeWindow) {
    DebugLog("There is a store, get rid of it!");
    menu->ExitStore();
  }
  if (menu->showcaseHandler) {
    // Set before the save, so the stored configuration carries the current version reference.
    StorageManager::weaponConfig->versionReference = WeaponData::VERSIONREFERENCE;
    menu->SaveSimulatedWeapon();
    // The simulator's object may be absent, for instance when coming from elsewhere than the
    // simulator; then there is nothing to hide.
    if (const auto simulator = FindTagged("LocalControl")) {
      simulator->Get<SimWeaponManager>()->HideShells();
      simulator->Get<SimGUIFunctions>()->SetIndicatorDisplay(false);
    }
    // Comes after the save, so the weapon is stored before the showcase changes its mode.
    menu->showcaseHandler->ChangeShowcaseMode(ShowcaseMode::Lobby);
  } else if (debugDisplay) {
    Log::Error("There is no showcase, so the weapon's configuration isn't saved");
  }
  menu->OpenTabBar();
}

void BackNavigation::LeaveDealer() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  if (!menu->dealerManager) return;
  // While a weapon is on sale the step asks first and leaves nothing yet; ExitDealerFromDialogue
  // is what EXIT calls.
  if (OfferManager::SALEWEAPON) {
    return menu->ShowDialoguePopup(
        Question("Are you sure you want to leave? If you do you'll miss out on the offer.", "SPECIAL OFFER",
                 "Tapping EXIT below will take you back to the showcase.", "ExitDealerFromDialogue"));
  }
  // An unfinished tutorial may have its own popup up, which would otherwise stay over the next
  // screen.
  if (!menu->tutorialHandler->IsTutorialEnded()) menu->HandlePopUp(PanelType::RangeTutorial, false);
  Start(menu->ExitDealer());
}

void BackNavigation::AndroidBackTap() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  // The key can arrive before the interface is built, so that is tested ahead of anything that
  // relies on it.
  if (!MenuSceneHandler::spriteUIInit || !androidBackPosition || IsActive(menu->progMergePanel) ||
      IsActive(menu->mainFade) || androidBackTapDelay) {
    return;
  }
  // Started before the tap is handled, so a second tap in the same frame is dropped, even if this
  // one finds nothing to do.
  Start(DelayAndroidBackTap());
  if (IsPopupLeaving(*menu)) return;
  // Quitting is offered only when no layer took the key.
  if (!CloseTopmost()) LeaveByKey();
}

// The popups lie on top, and below them the run's results and its pause.
bool BackNavigation::CloseTopmost() {
  using M = MenuInterface;
  // Pairs a test with the call that closes the layer. The tests are all made before a call runs,
  // so one tap closes at most one layer.
  struct Layer {
    bool isUp;
    Popup::Close close;
  };
  const Ref<M> menu = M::selfReference;
  std::vector<Layer> layers;
  for (const Popup& popup : AllPopups(*menu)) {
    // A pointer popup is recognised by its closing method and counts as closable when its okay
    // button is active.
    const bool isPointer = popup.close == &M::CloseTutorialPopupCorrectly;  // it may have no button to press
    const bool isClosable = isPointer ? IsActiveTutorialPopupBlocker() : popup.close != nullptr;
    // A popup without a way to close counts as not up, so the key passes on to whatever lies below
    // it.
    layers.push_back({IsActive(popup.object) && isClosable, popup.close});
  }
  // The order is the priority. If a ribbon lies over the results while the pause menu is also
  // active, the first tap removes the ribbon and a later one resumes the run.
  layers.insert(layers.end(),
                {{menu->IsAnimatedResultsActive() && menu->currentSelectionRibbon, &M::DestroyRibbon},
                 {IsActive(menu->rangePauseMenu), &M::ResumeRange},
                 {IsActive(menu->replayScreen), &M::SkipReplay},
                 {IsActive(menu->rangeOptionsMenu) || IsActive(menu->rangeStartedMenu), &M::PauseMenu},
                 {menu->IsDealerCloseUp(), &M::DealerToggleFullscreen},
                 {IsBackButtonOnScreen(), &M::TabBarBack}});
  const auto topmost = std::ranges::find_if(layers, &Layer::isUp);
  // Nothing was up, which tells the caller to consider leaving the game.
  if (topmost == layers.end()) return false;
  ((*menu).*topmost->close)();
  return true;
}

bool BackNavigation::IsBackButtonOnScreen() const {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  const Ref<Button> back = menu->tabBarBackBtn;
  // The button counts with the tab bar showing and itself not hidden; failing that, the
  // simulator's own interface may offer an exit.
  const bool isBarUp = menu->tabBarShowing && back && !back->IsHidden();
  if (!isBarUp && !IsActive(menu->simuiMain)) return false;
  // Casts a ray where back buttons stand, to learn whether one can really be touched there or is
  // covered.
  for (const RayHit& hit : Physics::CastAll({androidBackPosition->Position(), Forward}, BackButtonReach)) {
    const Ref<SceneObject> found = hit.collider->object;
    const Ref<Control> control = found->Get<Control>();
    // As for a finger.
    if (control && (control->IsHidden() || !control->takesTouches)) continue;
    // A collider may reach beyond the opening its object is shown through; a hit outside it can't
    // be seen and is passed over.
    if (!Opening::Shows(*found, hit.point)) continue;
    // The first hit that isn't passed over decides: if it is something other than a back button,
    // the key doesn't act as one.
    return (back && found == back->object) || found == menu->simuiExit;
  }
  return false;
}

// On the bare menu the key asks whether to end the game.
void BackNavigation::LeaveByKey() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  // A showcase, another mode, a popup or a store means this isn't the bare menu, and then the key
  // does nothing.
  if (menu->showcaseHandler || GameFlow::CURRENTGAMEMODE != GameMode::Menu || menu->IsTutorialPopupActive() ||
      Popups::popUpActive || GameFlow::STOREMODE != StoreMode::NoStore) {
    return;
  }
  menu->ShowDialoguePopup(Question("Are you sure you want to leave? Things were just starting to heat up!",
                                   "ARE YOU SURE", "Are you sure you want to quit?", "ExitAndroidBack"));
}

Routine BackNavigation::DelayAndroidBackTap() {
  androidBackTapDelay = true;
  // One frame is enough to make several reports of the key within a frame count as one.
  co_await NextFrame();
  androidBackTapDelay = false;
}

void BackNavigation::ExitAndroidBack() { Start(ExitAndroidBackDelay()); }

Routine BackNavigation::ExitAndroidBackDelay() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  menu->FadeOut();
  co_await NextFrame();
  // Quitting waits for the fade, with a frame on either side, so the game doesn't vanish from a
  // lit screen.
  co_await Seconds(menu->GetFadeTime());
  co_await NextFrame();
  Application::Quit();
}

void BackNavigation::CloseDialogueCorrectly() {
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  if (!menu->IsDialogueActive()) return;
  const Ref<Button> only = menu->dpwButtons[0], left = menu->dpwButtons[1];
  // The key answers the dialogue through one of its buttons instead of just taking it down, so
  // that button's operation runs. Button 0 is used if it is visible, otherwise button 1.
  menu->RedirectDialoguePopup(only->IsHidden() ? left : only);
}

bool BackNavigation::IsActiveTutorialPopupBlocker() const {
  const Ref<TutorialPopupHandler> popup = Menu<TutorialPopups>()->PresentPointerPopup();
  // Without an active button to press, the key mustn't stop at this popup, and CloseTopmost looks
  // further down.
  return popup && IsActive(popup->okayBtn);
}

void BackNavigation::CloseTutorialPopupCorrectly() {
  // Looked up again because the popup may have changed since it was tested; if none is there,
  // nothing happens.
  if (const Ref<TutorialPopupHandler> popup = Menu<TutorialPopups>()->PresentPointerPopup())
    popup->ButtonPressed();
}

// ExitAndroidBack is also named as text in LeaveByKey, so a new name has to be changed in both
// places.
OPERATIONS(BackNavigation, TabBarBack, ReturnToPreviousMode, ExitAndroidBack)
