/*
 * Switches the menu's screens and popups on and off again in small batches, a few frames each, so
 * that the cost of their first activation falls while a scene loads. ObjectsToWarm gathers them in
 * a flat list from the menu's fields and from its children by name. WarmUp walks that list, lets
 * the map pages do the same work, and then leaves the landing screen on and the menu's camera
 * enabled. LoadingScreen::LoadLevel awaits the end of it before it fades the picture back in.
 */
#include "game/InterfaceWarmUp.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "events/MapPages.h"
#include "game/MenuInterface.h"
#include "game/MenuSceneHandler.h"
#include "screens/popups/Popups.h"
#include "state/InterfaceFlags.h"

namespace {

// The two overloads let one list mix scene objects and components; a missing component becomes a
// null entry.
Ref<SceneObject> ObjectOf(const Ref<SceneObject>& object) { return object; }
Ref<SceneObject> ObjectOf(const Ref<Component>& component) { return component ? component->object : nullptr; }

// Everything that is switched off until it is needed, but for the landing screen.
std::vector<Ref<SceneObject>> ObjectsToWarm(const MenuInterface& menu) {
  const auto screen = [&](std::string_view name) { return menu.object->Find(name); };
  std::vector<Ref<SceneObject>> objects;
  // Appends in the order of the arguments and keeps null entries, so whoever walks the list must
  // test each one.
  const auto add = [&](const auto&... things) { (objects.push_back(ObjectOf(things)), ...); };
  add(menu.mainFade, menu.achEarnedPopup, menu.achievementPanel, menu.ammoBoxPanel, menu.attachPurchPopup,
      menu.snapshotFade, menu.challengeComingSoon, menu.cspPopup, menu.ispPopup, menu.screenShotConfirm,
      menu.drpPopup, menu.dealerPurchPopup, menu.dpwPopup, menu.glpPopup, menu.genericPopup,
      menu.inviteFriendPanel, menu.levelUpPopup, menu.loginMergePanel, menu.loginOffline, menu.progMergePanel,
      menu.loginSelectionPopup, menu.loginViaEmailPopup, menu.loginViaEmailPasswordPopup,
      menu.loginViaEmailUsernamePopup, menu.OptionsConfirmRestart, menu.imageProccessPopup,
      menu.dealerPurchPopup, menu.rangeTutorialPopup, menu.rangeTutorialPopupThin, menu.screenshotPopup,
      menu.simOptionsPopup, menu.purchaseWeaponSimConfirmation, menu.speechPopup, menu.popup_SU,
      menu.timegatePopup, menu.timegateUnlockPopup, menu.tournFade, menu.tpdPopup, menu.trainingPopup,
      menu.cameraUIObject);
  add(screen("AltShowcaseUI"), screen("AudioOptionsUI"), screen("ChallengeUI"), screen("DealerUI"),
      screen("EmptyDealerUI"), screen("EmptyUI"), screen("FriendsListUI"), menu.FriendUI,
      screen("GunSelectionUI"), screen("LeaderBoardsUI"), screen("MapViewUI"), menu.scNxtBtn,
      screen("NotificationOptionsUI"), screen("OptionsUI"), screen("PersonalUI"), menu.profilePanel,
      screen("RangeUI"), screen("RangeUI-AnimatedResults"), screen("RangeUI-ChallengeResults"),
      screen("RangeUI-Options"), screen("RangeUI-PauseMenu"), screen("RangeUI-Replay"),
      screen("RangeUI-Results"), menu.endGameFriendUI, menu.simpleRangeUI, screen("RangeUI-Started"),
      screen("RangeUI-TournamentEnd"), screen("SimpleUpgradesUI"), screen("SimulatorUI"),
      screen("SimulatorUI-Menu"), screen("StatisticsUI"), screen("StoreUI"), screen("StoreUI-Coins"),
      screen("UpgradesUI"));
  return objects;
}

}  // namespace

Running InterfaceWarmUp::InitSpriteUI() { return Start(WarmUp()); }

Routine InterfaceWarmUp::WarmUp() {
  InterfaceFlags::BeginWarmUp();
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  const std::vector<Ref<SceneObject>> objects = ObjectsToWarm(*menu);
  constexpr size_t batch = initSpriteUIInterval;
  for (size_t begin = 0; begin < objects.size(); begin += batch) {
    // The last batch may be short: with 74 entries and 7 at a time, the eleventh begins at 70 and
    // ends at 74, not 77.
    const size_t end = std::min(begin + batch, objects.size());
    const auto switchBatch = [&](bool on) {
      for (size_t i = begin; i < end; ++i) {
        if (objects[i]) objects[i]->SetActive(on);
      }
    };
    switchBatch(true);
    // The batch has to stay on while frames pass; switched off at once, its screens would never
    // live through a frame.
    co_await NextFrame();
    co_await NextFrame();
    switchBatch(false);
  }
  co_await MapPages::WarmUp();
  // Each listed screen is off by now, so the landing screen is what the player meets first.
  if (const auto landing = menu->object->Find("LandingUI")) landing->SetActive(true);
  // MenuInterface::StartUp switched this camera off.
  menu->object->Get<Camera>()->SetEnabled(true);
  Popups::ForgetPopUp();  // one that was open when the menu was loaded again is gone
  InterfaceFlags::EndWarmUp();
  Screen::staysOnFor = 0;
  menu->RemoveLeaderBoardBtn();
}
