#include "game/InterfaceWarmUp.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "events/MapPages.h"
#include "game/MenuInterface.h"
#include "game/MenuSceneHandler.h"
#include "game/PopupTable.h"
#include "screens/popups/Popups.h"
#include "state/InterfaceFlags.h"

namespace {

Ref<SceneObject> ObjectOf(const Ref<SceneObject>& object) { return object; }
Ref<SceneObject> ObjectOf(const Ref<Component>& component) { return component ? component->object : nullptr; }

// Everything that is switched off until it is needed, but for the landing screen.
std::vector<Ref<SceneObject>> ObjectsToWarm(MenuInterface& menu) {
  std::vector<Ref<SceneObject>> objects;
  const auto add = [&](const auto&... things) { (objects.push_back(ObjectOf(things)), ...); };
  const auto addScreens = [&](std::initializer_list<std::string_view> names) {
    for (const std::string_view name : names) objects.push_back(menu.object->Find(name));
  };
  add(menu.mainFade, menu.achEarnedPopup);
  for (const Popup& popup : AllPopups(menu)) add(popup.object);
  add(menu.snapshotFade, menu.tournFade, menu.cameraUIObject);
  addScreens({"AltShowcaseUI", "AudioOptionsUI", "ChallengeUI", "DealerUI", "EmptyDealerUI", "EmptyUI",
              "FriendsListUI"});
  add(menu.FriendUI);
  addScreens({"GunSelectionUI", "LeaderBoardsUI", "MapViewUI"});
  add(menu.scNxtBtn);
  addScreens({"NotificationOptionsUI", "OptionsUI", "PersonalUI"});
  add(menu.profilePanel);
  addScreens({"RangeUI", "RangeUI-AnimatedResults", "RangeUI-ChallengeResults", "RangeUI-Options",
              "RangeUI-PauseMenu", "RangeUI-Replay", "RangeUI-Results"});
  add(menu.endGameFriendUI, menu.simpleRangeUI);
  addScreens({"RangeUI-Started", "RangeUI-TournamentEnd", "SimpleUpgradesUI", "SimulatorUI",
              "SimulatorUI-Menu", "StatisticsUI", "StoreUI", "StoreUI-Coins", "UpgradesUI"});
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
    const size_t end = std::min(begin + batch, objects.size());
    const auto switchBatch = [&](bool on) {
      for (size_t i = begin; i < end; ++i) {
        if (objects[i]) objects[i]->SetActive(on);
      }
    };
    switchBatch(true);
    co_await NextFrame();
    co_await NextFrame();
    switchBatch(false);
  }
  co_await MapPages::WarmUp();
  if (const auto landing = menu->object->Find("LandingUI")) landing->SetActive(true);
  menu->object->Get<Camera>()->SetEnabled(true);
  Popups::ForgetPopUp();  // one that was open when the menu was loaded again is gone
  InterfaceFlags::EndWarmUp();
  Screen::staysOnFor = 0;
  menu->RemoveLeaderBoardBtn();
}
